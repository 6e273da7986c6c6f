/** Where the page of a dish or a bundle was opened from: its route parameter `source`. */
export const IDPSource = {
  MENU: 'Menu',
  GOTOS: 'GoTos',
  SEARCH: 'RDP Search',
  BDP: 'BDP Condensed Hopup',
  Deeplink: 'Deeplink',
  ShopCart: 'ShopCart',
  SearchItemResult: 'Search Item Result',
  InstantSearch: 'InstantSearch',
  FROM_YOUR_SEARCH: 'From Your Search',
  RDP_RECOMMENDATION: 'RDP Recommendation',
  HOME_PAGE_POPULAR_DISHES: 'Home Page Popular Dishes',
  HOME_PAGE_ORDER_AGAIN: 'Home Page Order Again',
  HOME_PAGE_RECOMMENDED_FOR_YOU: 'Home Page Recommended For You',
  COLLECTIONS: 'Collection Page',
  COLLECTIONS_HOME_PAGE: 'Home page',
  ORDER_RECEIPT_PAGE: 'Order Receipt Page',
  CUISINE_FILTER: 'Cuisine Filter',
} as const;
export type IDPSource = (typeof IDPSource)[keyof typeof IDPSource];

/** The page from which a dish was viewed, as analytics names it: the route parameter `pageSource`. */
export const IDPViewed$PageSource = {
  RDP: 'RDP',
  IDP: 'IDP',
  MEAL_KIT_BOX: 'MEAL_KIT_BOX',
  RDP_SPOTLIGHT: 'RDP Spotlight',
  DEEP_LINK: 'Deeplink',
  RDP_SEARCH: 'RDP Search',
  Search_Result_Page: 'Search Result Page',
  Global_Search: 'Global Search',
  HOME_PAGE_POPULAR_DISHES: 'Home Page Popular Dishes',
  HOME_PAGE_ORDER_AGAIN: 'Home Page Order Again',
  HOME_PAGE_RECOMMENDED_FOR_YOU: 'Home Page Recommended For You',
  CART: 'Cart',
  RDP_RECOMMENDATION: 'RDP Recommendation',
  COLLECTIONS: 'Collection Page',
  COLLECTIONS_HOME_PAGE: 'Home page',
  ORDER_RECEIPT_PAGE: 'Order Receipt Page',
  CUISINE_FILTER_RESULT: 'Cuisine Filter Result',
} as const;
export type IDPViewed$PageSource = (typeof IDPViewed$PageSource)[keyof typeof IDPViewed$PageSource];

/** What was tapped there: the route parameter `clickSource`. */
export const IDPViewed$ClickSource = {
  POPULAR_DISHES: 'Popular Dishes',
  ORDER_AGAIN: 'Order Again',
  RDP_SEARCH_RESULT: 'RDP Search Result',
  MODIFY_ITEM: 'Modify Item',
  CART_UPSELL: 'Cart Upsell',
  SEARCH_ITEM_RESULT: 'Search Item Result',
  ITEM_INSTANT_RESULT: 'Item Instant Result',
  SEARCH_RECOMMENDED_DISHES: 'Search Recommended Dishes',
  MEAL_KIT_BOX: 'MEAL_KIT_BOX',
  CUISINE_FILTER_RESTAURANT_ITEM: 'Cuisine Filter Restaurant Item',
} as const;
export type IDPViewed$ClickSource = (typeof IDPViewed$ClickSource)[keyof typeof IDPViewed$ClickSource];
