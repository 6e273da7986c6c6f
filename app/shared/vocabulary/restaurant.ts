/**
 * Collects the texts for restaurants and their menus: brand, opening state, sort order, menu
 * categories, diets, spice levels and the rows of a menu list. Most entries are an object for use
 * at run time and a union type derived from it under the same name. The section type at the end is
 * derived from the row types by the ending of their texts, so the spelling of a row type has an
 * effect beyond its own table.
 */
export const TolvikDiningOptionView = {
  DELIVERY: 'DELIVERY',
  PICKUP: 'PICKUP',
} as const;
/**
 * Has the same texts as `DiningOption` and `DiningOptionView` in order.ts, so the three types
 * accept each other's values.
 */
export type TolvikDiningOptionView = (typeof TolvikDiningOptionView)[keyof typeof TolvikDiningOptionView];

/** TOLVIK_HDR: our own kitchens. TOLVIK_LOCAL: partner restaurants. YARROWBY: the meal-kit line. */
export const TolvikRestaurantBrandCategoryView = {
  TOLVIK_MARKET: 'TOLVIK_MARKET',
  TOLVIK_MRC: 'TOLVIK_MRC',
  PELLAN: 'PELLAN',
  TOLVIK_HDR: 'TOLVIK_HDR',
  TOLVIK_LOCAL: 'TOLVIK_LOCAL',
  YARROWBY: 'YARROWBY',
} as const;
export type TolvikRestaurantBrandCategoryView =
  (typeof TolvikRestaurantBrandCategoryView)[keyof typeof TolvikRestaurantBrandCategoryView];

export const TolvikRestaurantStatusView = {
  OPEN: 'OPEN',
  PAUSED_FOR_ORDER: 'PAUSED_FOR_ORDER',
  OPENING_SOON: 'OPENING_SOON',
  CLOSED: 'CLOSED',
} as const;
/**
 * Shares only OPENING_SOON with `RestaurantStatusView`. The other states need a mapping, because a
 * text such as CLOSED is not a member of the older union.
 */
export type TolvikRestaurantStatusView =
  (typeof TolvikRestaurantStatusView)[keyof typeof TolvikRestaurantStatusView];

/** The older words for the states of `TolvikRestaurantStatusView`; some responses still use them. */
export const RestaurantStatusView = {
  AVAILABLE: 'AVAILABLE',
  DINNER_RUSH: 'DINNER_RUSH',
  CLOSED_FOR_TONIGHT: 'CLOSED_FOR_TONIGHT',
  OPENING_SOON: 'OPENING_SOON',
} as const;
export type RestaurantStatusView = (typeof RestaurantStatusView)[keyof typeof RestaurantStatusView];

export const RestaurantSortStrategy = {
  RECOMMENDED: 'RECOMMENDED',
  DELIVERY_TIME: 'DELIVERY_TIME',
  PRICE_ASC: 'PRICE_ASC',
} as const;
export type RestaurantSortStrategy = (typeof RestaurantSortStrategy)[keyof typeof RestaurantSortStrategy];

export const TolvikCategoryViewV2$CategoryType = {
  TOLVIK_CATEGORY: 'TOLVIK_CATEGORY',
  GO_TOS: 'GO_TOS',
  POPULAR: 'POPULAR',
} as const;
/**
 * A category's type and its flag are separate unions with no text in common, so a flag such as
 * SPOTLIGHT can't be given where a type is expected.
 */
export type TolvikCategoryViewV2$CategoryType =
  (typeof TolvikCategoryViewV2$CategoryType)[keyof typeof TolvikCategoryViewV2$CategoryType];

export const TolvikCategoryViewV2$CategoryFlag = {
  SPOTLIGHT: 'SPOTLIGHT',
  RESTAURANT_FEATURED: 'RESTAURANT_FEATURED',
} as const;
export type TolvikCategoryViewV2$CategoryFlag =
  (typeof TolvikCategoryViewV2$CategoryFlag)[keyof typeof TolvikCategoryViewV2$CategoryFlag];

export const SpotlightTagTypeView = {
  ICON: 'ICON',
  PILL: 'PILL',
} as const;
export type SpotlightTagTypeView = (typeof SpotlightTagTypeView)[keyof typeof SpotlightTagTypeView];

export const TolvikGetRLPRecommendationRequest$Source = {
  RDP: 'RDP',
  CART_BANNER: 'CART_BANNER',
  CART: 'CART',
} as const;
export type TolvikGetRLPRecommendationRequest$Source =
  (typeof TolvikGetRLPRecommendationRequest$Source)[keyof typeof TolvikGetRLPRecommendationRequest$Source];

/**
 * GLUTEN_FREE and GLUTEN_FREE_OPTIONAL are two codes, and the first is a prefix of the second.
 * Compare whole codes: a test by prefix or by `includes` on a string would take one for the other.
 */
export const DietCode = {
  GLUTEN_FREE: 'GLUTEN_FREE',
  VEGAN: 'VEGAN',
  VEGETARIAN: 'VEGETARIAN',
  GLUTEN_FREE_OPTIONAL: 'GLUTEN_FREE_OPTIONAL',
} as const;
export type DietCode = (typeof DietCode)[keyof typeof DietCode];

export const SpiceLevelView = {
  MILD: 'MILD',
  MEDIUM: 'MEDIUM',
  HOT: 'HOT',
} as const;
export type SpiceLevelView = (typeof SpiceLevelView)[keyof typeof SpiceLevelView];

/** The kind of a row in a restaurant's menu list. */
export const RDPListItemType = {
  GO_TOS_SECTION: 'GO_TOS_SECTION',
  POPULAR_SECTION: 'POPULAR_SECTION',
  NORMAL_SECTION: 'NORMAL_SECTION',
  FROM_YOUR_SEARCH_SECTION: 'FROM_YOUR_SEARCH_SECTION',
  GO_TOS_BUNDLE: 'GO_TOS_BUNDLE',
  GO_TOS_ITEM: 'GO_TOS_ITEM',
  NORMAL_BIG_ITEM: 'NORMAL_BIG_ITEM',
  NORMAL_ITEM: 'NORMAL_ITEM',
  HEADER: 'HEADER',
  FROM_YOUR_SEARCH_ITEM: 'FROM_YOUR_SEARCH_ITEM',
  CAROUSEL_LIST: 'CAROUSEL_LIST',
} as const;
/**
 * Texts that end in `_SECTION` also become members of `RDPSectionType`. At present these are
 * GO_TOS_SECTION, POPULAR_SECTION, NORMAL_SECTION and FROM_YOUR_SEARCH_SECTION, while HEADER and
 * CAROUSEL_LIST stay out. A new row type joins or misses that union by its ending alone.
 */
export type RDPListItemType = (typeof RDPListItemType)[keyof typeof RDPListItemType];

/** The kinds of header rows, which also name their sections. */
export type RDPSectionType = Extract<RDPListItemType, `${string}_SECTION`>;
