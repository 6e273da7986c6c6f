/**
 * Holds the texts that name where a customer came from, one set per kind of page, and the shared
 * `PageSources` object that carries the latest of them to a page's view event. Each set used for a
 * slot also gives a type of the same name, so a slot accepts only the texts of its own set. The
 * slots are plain module state: they live as long as the app runs and start out as null.
 */
export const RDPViewed$PageSource = {
  SEARCH_RESULT_PAGE: 'Search Result Page',
  SEARCH_LANDING_PAGE: 'Search Landing Page',
  CUISINE_FILTER_RESULT: 'Cuisine Filter Result',
  DELIVERY_RLP: 'Delivery RLP',
  PICKUP_RLP: 'Pickup RLP',
  DEEP_LINK: 'Deeplink',
  CART: 'Cart',
  ORDER_RECEIPT: 'Order Receipt',
  RDP_RECOMMENDATION: 'RDP Recommendation',
  RDP_RECOMMENDATION_SEE_ALL: 'RDP Recommendation See All',
  CART_UPSELL: 'Cart Upsell',
  CONDENSED_RLP_CART: 'Condensed RLP Cart',
  CONDENSED_RLP_RDP_NAV: 'Condensed RLP RDP NAV',
  CONDENSED_RLP_CART_BANNER: 'Condensed RLP Cart Banner',
  HOME_PAGE: 'Home page',
  HOME_PAGE_NEW_RESTAURANT: 'Home page new restaurant',
  HOME_PAGE_POPULAR_RESTAURANTS: 'Home page popular restaurants',
  HOME_PAGE_FAVORITE_RESTAURANTS: 'Home page favorite restaurants',
  HOME_PAGE_CHEF_FEATURE: 'Home page Chef Feature',
  RESTAURANT_COLLECTION: 'Restaurant Collection',
  IDP: 'IDP',
  RDP: 'RDP',
  RECOMMENDATION_EXPLORE_FULL_MENU: 'Recommendation Explore Full Menu',
  COLLECTION_PAGE: 'Collection Page',
} as const;
/**
 * The union of the texts above. A type and a constant may share a name in TypeScript, so one
 * import brings both.
 */
export type RDPViewed$PageSource = (typeof RDPViewed$PageSource)[keyof typeof RDPViewed$PageSource];

/**
 * Names what was tapped, not the page it was on. It has no slot in `PageSources`, so a source from
 * here isn't carried over by that object.
 */
export const RDPViewed$ClickSource = {
  SEARCH_RESULT: 'Search Result',
  SEARCH_INSTANT_RESULT: 'Search Instant Result',
  CUISINE_FILTER: 'Cuisine Filter',
  RESTAURANT_CARD: 'Restaurant Card',
  DEEP_LINK: 'Deeplink',
  ADD_ITEMS: 'Add Items',
  RESTAURANT_NAME: 'Restaurant Name',
  CART_UPSELL_MORE_ITEMS: 'Cart Upsell More Items',
  NEW_RESTAURANT: 'New Restaurant',
  POPULAR_RESTAURANTS: 'Popular Restaurants',
  FAVORITE_RESTAURANTS: 'Favorite Restaurants',
  EXPLORE_FULL_MENU: 'Explore Full Menu',
  CHEF_FEATURE: 'Chef Feature',
} as const;

/**
 * The text can't be worked out from the key: `HOME_PAGE` is 'Home Page', but `HOME_PAGE_ORDER_TAB`
 * is its own text. Go through the constant instead of writing the text by hand.
 */
export const RestaurantListingViewed$PageSource = {
  DEFAULT: 'Default',
  ONBOARDING: 'Onboarding',
  HOME_PAGE: 'Home Page',
  HOME_PAGE_ORDER_TAB: 'HOME_PAGE_ORDER_TAB',
  HOME_PAGE_DELIVERY_SHORTCUT: 'HOME_PAGE_DELIVERY_SHORTCUT',
  HOME_PAGE_PICKUP_SHORTCUT: 'HOME_PAGE_PICKUP_SHORTCUT',
  HOME_PAGE_MRO_CARD: 'HOME_PAGE_MRO_CARD',
  HOME_PAGE_POPULAR_ALL: 'HOME_PAGE_POPULAR_ALL',
  ACCOUNT: 'Account',
  DELIVERY_RLP: 'Delivery RLP',
  PICKUP_RLP: 'Pickup RLP',
  CART: 'Cart',
  RDP: 'RDP',
  POST_PURCHASE: 'Post Purchase',
  ERROR_MESSAGE: 'Error Message',
  RATE_ORDER: 'Rate Order',
  LOGIN: 'Login',
  CHALLENGES: 'Challenges Landing Page',
  CHALLENGES_CONGRATS_MODAL: 'Challenges Congrats Modal',
  PICKUP_LOCATION_DETAIL_MODAL: 'Pickup Location Details Modal',
  TOLVIK_SPOT_CONFIRMATION: 'Tolvik Spot Confirmation',
} as const;
export type RestaurantListingViewed$PageSource =
  (typeof RestaurantListingViewed$PageSource)[keyof typeof RestaurantListingViewed$PageSource];

/**
 * Shares some texts with the other sets, such as 'RDP' and 'Rate Order', but has its own slot, so
 * setting one page's source leaves the others' alone.
 */
export const HomePageViewed$PageSource = {
  DEFAULT: 'Default',
  ACCOUNT_TAB: 'Account Tab',
  ORDER_TAB: 'Order Tab',
  POST_PURCHASE_TRACKING: 'Post Purchase Tracking',
  RATE_ORDER: 'Rate Order',
  REFERRAL: 'Referral',
  MEMBERSHIP: 'Membership',
  RDP: 'RDP',
  IDP: 'IDP',
} as const;
export type HomePageViewed$PageSource =
  (typeof HomePageViewed$PageSource)[keyof typeof HomePageViewed$PageSource];

/**
 * The keys `Deeplink` and `Self_Service` aren't in capitals like the rest, and
 * `RDPViewed$PageSource` spells the first one `DEEP_LINK` for the same text.
 */
export const MembershipLandingPageSource = {
  ACCOUNT: 'Account',
  RDP_LEARN_MORE: 'RDP Learn More',
  CART_LEARN_MORE: 'Cart Learn More',
  CHECKOUT_LEARN_MORE: 'Checkout Learn More',
  TOOLTIP: 'Tooltip',
  Deeplink: 'Deeplink',
  ACCOUNT_MEMBERSHIP_BANNER: 'Membership Banner',
  HOME_PAGE: 'Home Page',
  Self_Service: 'Self Service',
} as const;
export type MembershipLandingPageSource =
  (typeof MembershipLandingPageSource)[keyof typeof MembershipLandingPageSource];

/**
 * The home page is 'Home' here but 'Home Page' in the membership set, so the two constants can't
 * stand in for each other.
 */
export const AccountPageSource = {
  DELIVERY_RLP: 'Delivery RLP',
  PICKUP_RLP: 'Pickup RLP',
  HOME: 'Home',
} as const;
export type AccountPageSource = (typeof AccountPageSource)[keyof typeof AccountPageSource];

/**
 * Types are compared by text, not by the constant used: 'Cart' fits both of the first two slots,
 * while 'Home page' fits only the first, as the restaurant list's set writes 'Home Page'.
 */
interface Slots {
  RDPViewedPageSource: RDPViewed$PageSource | null;
  rlpViewedPageSource: RestaurantListingViewed$PageSource | null;
  homePageViewedPageSource: HomePageViewed$PageSource | null;
  /**
   * Belongs to the membership page, which the slot's name doesn't say.
   */
  landingPageSource: MembershipLandingPageSource | null;
  accountPageSource: AccountPageSource | null;
}

/**
 * Where a customer comes from, for the next view event of a page. Whoever leads to the page sets its slot just before;
 * nothing empties it, so the page reports the last source again when it is opened from elsewhere.
 */
export const PageSources: Slots = {
  RDPViewedPageSource: null,
  rlpViewedPageSource: null,
  homePageViewedPageSource: null,
  landingPageSource: null,
  accountPageSource: null,
};
