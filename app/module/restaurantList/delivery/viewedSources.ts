/*
 * Names, for analytics, the page and the control that led to the restaurant list. Both answers
 * derive from one shared slot, PageSources.rlpViewedPageSource, which other code must set before
 * the event is built. The slot is read afresh on each call and never changed here, so the two
 * functions can be called in any order. With PICKUP_RLP in the slot, for instance, the page is
 * that same source and the click is Dining Option Toggle.
 */
import { PageSources, RestaurantListingViewed$PageSource as PageSource } from '@/analytics/PageSources';

/** What in the app led to the restaurant list, as analytics names it. */
export const RestaurantListingViewed$ClickSource = {
  ONBOARDING: 'Onboarding',
  ORDER_TAB: 'Order Tab',
  DINING_OPTION_TOGGLE: 'Dining Option Toggle',
  PAGE_RETURN: 'Page Return',
  BROWSE_CTA: 'Browse CTA',
  DELIVERY_SHORTCUT: 'Delivery Shortcut',
  PICKUP_SHORTCUT: 'Pickup Shortcut',
  MRO_CARD: 'MRO Card',
  POPULAR_ALL: 'Popular Restaurant See All',
  CHALLENGES_EXPLORE_RESTAURANTS: 'Explore Restaurants CTA',
  CHALLENGES_PLACE_AN_ORDER: 'Place An Order CTA',
  SELECT_LOCATION: 'Select Location',
  TOLVIK_SPOT: 'Tolvik Spot',
} as const;
/**
 * The union of the texts above, under the same name as the object, so one import serves as both
 * value and type.
 */
export type RestaurantListingViewed$ClickSource =
  (typeof RestaurantListingViewed$ClickSource)[keyof typeof RestaurantListingViewed$ClickSource];

const ClickSource = RestaurantListingViewed$ClickSource;

/**
 * Several pages may share a click source, but each page has just one. Pages without an entry, such
 * as DEFAULT, yield undefined. The key type admits null so that the slot can be looked up without
 * a check.
 */
const clickSources = new Map<PageSource | null, RestaurantListingViewed$ClickSource>([
  [PageSource.ONBOARDING, ClickSource.ONBOARDING],
  [PageSource.HOME_PAGE_ORDER_TAB, ClickSource.ORDER_TAB],
  [PageSource.ACCOUNT, ClickSource.ORDER_TAB],
  [PageSource.DELIVERY_RLP, ClickSource.DINING_OPTION_TOGGLE],
  [PageSource.PICKUP_RLP, ClickSource.DINING_OPTION_TOGGLE],
  [PageSource.CART, ClickSource.PAGE_RETURN],
  [PageSource.RDP, ClickSource.PAGE_RETURN],
  [PageSource.POST_PURCHASE, ClickSource.PAGE_RETURN],
  [PageSource.RATE_ORDER, ClickSource.PAGE_RETURN],
  [PageSource.LOGIN, ClickSource.PAGE_RETURN],
  [PageSource.ERROR_MESSAGE, ClickSource.BROWSE_CTA],
  [PageSource.HOME_PAGE_DELIVERY_SHORTCUT, ClickSource.DELIVERY_SHORTCUT],
  [PageSource.HOME_PAGE_PICKUP_SHORTCUT, ClickSource.PICKUP_SHORTCUT],
  [PageSource.HOME_PAGE_MRO_CARD, ClickSource.MRO_CARD],
  [PageSource.HOME_PAGE_POPULAR_ALL, ClickSource.POPULAR_ALL],
  [PageSource.CHALLENGES, ClickSource.CHALLENGES_EXPLORE_RESTAURANTS],
  [PageSource.CHALLENGES_CONGRATS_MODAL, ClickSource.CHALLENGES_PLACE_AN_ORDER],
  [PageSource.PICKUP_LOCATION_DETAIL_MODAL, ClickSource.SELECT_LOCATION],
  [PageSource.TOLVIK_SPOT_CONFIRMATION, ClickSource.TOLVIK_SPOT],
]);

/** These differ only in the click source; as page source they all count as the home page. */
const homePageBlocks: readonly (PageSource | null)[] = [
  PageSource.HOME_PAGE_ORDER_TAB,
  PageSource.HOME_PAGE_DELIVERY_SHORTCUT,
  PageSource.HOME_PAGE_PICKUP_SHORTCUT,
  PageSource.HOME_PAGE_MRO_CARD,
  PageSource.HOME_PAGE_POPULAR_ALL,
];

/**
 * HOME_PAGE_MRO_CARD comes back as HOME_PAGE, while a source outside the home page blocks, or
 * null, comes back as it is.
 */
export function formatRLPViewedPageSource(): PageSource | null {
  const source = PageSources.rlpViewedPageSource;
  return homePageBlocks.includes(source) ? PageSource.HOME_PAGE : source;
}

/**
 * The raw slot is looked up, not the formatted page: formatting turns all the home page blocks
 * into HOME_PAGE, which has no entry in the map, and the click source would be lost.
 */
export const getRLPViewedClickSource = (): RestaurantListingViewed$ClickSource | undefined =>
  clickSources.get(PageSources.rlpViewedPageSource);
