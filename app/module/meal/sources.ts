/*
 * Turns the place a dish was opened from into the page and click names that analytics reports.
 * Constant tables hold the texts that callers pass as route parameters, and two lookup maps
 * translate them: one keyed by `pageSource` for views, one keyed by `source` for adds to the cart.
 * Both draw on the same shared pairs, so an origin listed in both is reported alike. Menu cards
 * are worked out from their category instead, and an add without a row falls back to that reading,
 * while a view without one gives undefined.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { TolvikCategoryViewV2$CategoryFlag } from '@/shared/vocabulary';
import type { ItemEventParams } from './type';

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
/**
 * A union of the texts, not of the keys: 'RDP Search' fits, 'SEARCH' doesn't. A new entry above
 * widens it by itself.
 */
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
/**
 * These texts are the keys of `VIEW_SOURCES`, and some differ from their counterpart in
 * `IDPSource`, such as 'Cart' beside 'ShopCart', so the two sets can't be swapped.
 */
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
/**
 * Some of these texts are also fixed in the rows below, so editing one changes reports even where
 * the opener passes no click source.
 */
export type IDPViewed$ClickSource = (typeof IDPViewed$ClickSource)[keyof typeof IDPViewed$ClickSource];

/** Where the item sheet was opened from. */
export const MealHopUpSource = {
  RDP_IMAGE_CAROUSEL: 'RDP Image Carousel',
  DISH_PAIRING: 'Dish Pairing',
  UPSELL: 'Cart_Upsell',
  GO_TOS: "Spotlight_Category_Go-To's",
  BUNDLE_ITEM: 'Bundle Item',
} as const;
/**
 * `source` may hold these too: two of them have rows in `ADD_SOURCES`. The others are reported
 * there as menu cards.
 */
export type MealHopUpSource = (typeof MealHopUpSource)[keyof typeof MealHopUpSource];

/** The page from which a dish was put into the cart. */
export const AddToCard$PageSource = {
  RDP: 'RDP',
  IDP: 'IDP',
  RDP_SPOTLIGHT: 'RDP Spotlight',
  DEEP_LINK: 'Deeplink',
  RDP_SEARCH: 'RDP Search',
  GLOBAL_SEARCH: 'Global Search',
  HOME_PAGE: 'Home Page',
  HOME_PAGE_POPULAR_DISHES: 'Home Page Popular Dishes',
  HOME_PAGE_ORDER_AGAIN: 'Home Page Order Again',
  Cart: 'Cart',
  GO_TOS: 'GO TOS',
} as const;
export type AddToCard$PageSource = (typeof AddToCard$PageSource)[keyof typeof AddToCard$PageSource];

export const CustomizationDetail$PageSource = {
  PRESET_IDP: 'Preset IDP',
  BYO_IDP: 'BYO IDP',
  BDP: 'BDP',
} as const;

/**
 * Both fields are optional because a table row may set one, both or neither.
 */
export interface EventSource {
  Page_Source?: string;
  Click_Source?: string;
}

/**
 * Views use these page names too, so 'Home Page Popular Dishes' is reported as page 'Home Page'
 * with click 'Popular Dishes'.
 */
const { RDP, IDP, HOME_PAGE, DEEP_LINK, Cart } = AddToCard$PageSource;
const { SPOTLIGHT } = TolvikCategoryViewV2$CategoryFlag;

/**
 * Sets both fields, so a row built with it leaves nothing of what the opener passed.
 */
const from = (Page_Source: string, Click_Source: string): EventSource => ({ Page_Source, Click_Source });

const FROM = {
  menuCard: from(RDP, 'Category Item Card'),
  popular: from(RDP, 'Spotlight Category Popular'),
  goTos: from(RDP, "Spotlight Category Go-To's"),
  menuSearch: from(RDP, IDPViewed$ClickSource.RDP_SEARCH_RESULT),
  recommendation: from(RDP, 'RDP Recommendation'),
  deepLink: from(DEEP_LINK, DEEP_LINK),
  popularDishes: from(HOME_PAGE, IDPViewed$ClickSource.POPULAR_DISHES),
  orderAgain: from(HOME_PAGE, IDPViewed$ClickSource.ORDER_AGAIN),
  recommendedForYou: from(HOME_PAGE, 'Recommended For You'),
  cartLine: from(Cart, IDPViewed$ClickSource.MODIFY_ITEM),
};

/** What a row leaves out is reported as the opener named it. */
const VIEW_SOURCES = new Map<Maybe<string>, EventSource>([
  [IDPViewed$PageSource.RDP_RECOMMENDATION, FROM.recommendation],
  [IDPViewed$PageSource.IDP, from(IDP, MealHopUpSource.DISH_PAIRING)],
  [IDPViewed$PageSource.MEAL_KIT_BOX, from(IDP, IDP)],
  [IDPViewed$PageSource.DEEP_LINK, FROM.deepLink],
  [IDPViewed$PageSource.RDP_SEARCH, FROM.menuSearch],
  [IDPViewed$PageSource.HOME_PAGE_POPULAR_DISHES, FROM.popularDishes],
  [IDPViewed$PageSource.HOME_PAGE_ORDER_AGAIN, FROM.orderAgain],
  [IDPViewed$PageSource.HOME_PAGE_RECOMMENDED_FOR_YOU, FROM.recommendedForYou],
  [IDPViewed$PageSource.CART, FROM.cartLine],
  [IDPViewed$PageSource.Search_Result_Page, {}],
  [IDPViewed$PageSource.Global_Search, {}],
  [IDPViewed$PageSource.CUISINE_FILTER_RESULT, {}],
  [IDPViewed$PageSource.COLLECTIONS, {}],
  [IDPViewed$PageSource.COLLECTIONS_HOME_PAGE, {}],
  [IDPViewed$PageSource.ORDER_RECEIPT_PAGE, {}],
]);

/**
 * Keyed by `source`, with texts from two constant tables, so a text must not mean different things
 * in them. A row that sets only the page keeps the opener's click source.
 */
const ADD_SOURCES = new Map<Maybe<string>, EventSource>([
  [IDPSource.BDP, FROM.menuCard],
  [IDPSource.Deeplink, FROM.deepLink],
  [IDPSource.SEARCH, FROM.menuSearch],
  [IDPSource.RDP_RECOMMENDATION, FROM.recommendation],
  [MealHopUpSource.UPSELL, from(Cart, IDPViewed$ClickSource.CART_UPSELL)],
  [IDPSource.HOME_PAGE_POPULAR_DISHES, FROM.popularDishes],
  [IDPSource.HOME_PAGE_ORDER_AGAIN, FROM.orderAgain],
  [IDPSource.HOME_PAGE_RECOMMENDED_FOR_YOU, FROM.recommendedForYou],
  [IDPSource.ShopCart, FROM.cartLine],
  [IDPSource.GOTOS, FROM.goTos],
  [MealHopUpSource.GO_TOS, FROM.goTos],
  [IDPSource.COLLECTIONS, { Page_Source: IDPSource.COLLECTIONS }],
  [IDPSource.COLLECTIONS_HOME_PAGE, { Page_Source: IDPSource.COLLECTIONS_HOME_PAGE }],
  [IDPSource.SearchItemResult, {}],
  [IDPSource.InstantSearch, {}],
  [IDPSource.CUISINE_FILTER, {}],
]);

/**
 * `pageSource` alone picks the branch. The category fields count only for the two menu pages,
 * where `clickSource` is ignored.
 */
interface ViewOrigin {
  pageSource?: string;
  clickSource?: string;
  categoryFlag?: Maybe<string>;
  categoryName?: Maybe<string>;
  isGotos?: boolean;
  isPopular?: boolean;
}

/**
 * The order matters: a popular dish in a spotlight category is reported as 'Spotlight Category
 * Popular', not by the category's name. The shared pairs are returned uncopied, so a caller must
 * not change the result.
 */
function getMenuCardSource({ categoryFlag, categoryName, isGotos, isPopular }: ViewOrigin): EventSource {
  if (isPopular) return FROM.popular;
  if (isGotos) return FROM.goTos;
  if (categoryFlag !== SPOTLIGHT) return FROM.menuCard;
  return from(RDP, categoryName ? `Spotlight Category ${categoryName}` : 'Spotlight Category');
}

/** The source of a dish's view; undefined for a page that analytics doesn't know. */
export function getIDPSource(origin: ViewOrigin): EventSource | undefined {
  const { pageSource, clickSource } = origin;
  // These two pages have no row in `VIEW_SOURCES`, so without this branch their views would come
  // out as undefined.
  if (pageSource === IDPViewed$PageSource.RDP || pageSource === IDPViewed$PageSource.RDP_SPOTLIGHT) {
    return getMenuCardSource(origin);
  }
  const known = VIEW_SOURCES.get(pageSource);
  // An empty row is still truthy, so it passes the opener's names through. The row is spread last
  // to win, and must leave a field out rather than set it to undefined, which would erase the
  // opener's value.
  return known && { Page_Source: pageSource, Click_Source: clickSource, ...known };
}

/**
 * `source` is a plain string here, so the values of both screens fit.
 */
type AddOrigin = Pick<ItemEventParams, 'source' | 'pageSource' | 'clickSource' | 'rdpCategoryEventInfo'>;

/** The source of an add to the cart. */
export function getMenuSource({ routeParams }: { routeParams: Maybe<AddOrigin> }): EventSource {
  // Without route parameters everything is undefined, no row matches, and the result is 'RDP' with
  // 'Category Item Card'.
  const { source, pageSource, clickSource, rdpCategoryEventInfo: category } = routeParams ?? {};
  const known = ADD_SOURCES.get(source);
  if (known) return { Page_Source: pageSource, Click_Source: clickSource, ...known };
  // Reached by a source without a row, such as 'Menu'. Only the category flag decides here; the
  // opener's page and click names are dropped.
  return category?.category_flag === SPOTLIGHT
    ? from(RDP, `Spotlight Category ${category.name ?? ''}`)
    : FROM.menuCard;
}
