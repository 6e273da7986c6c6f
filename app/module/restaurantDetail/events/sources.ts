/*
 * Turns the exact place that opened a restaurant page into the two values analytics expects. Two
 * tables share that place as their key, and one formatter reads each, so the page and the tap can
 * be looked up independently.
 */
import { RDPViewed$ClickSource as Click, RDPViewed$PageSource as Page } from '@/analytics/PageSources';
import type { Maybe } from '@/shared/format/Maybe';

/** Openers name their place exactly; analytics gets it as a page and what was tapped there. */

const PAGES = new Map<Maybe<string>, string>([
  [Page.HOME_PAGE_FAVORITE_RESTAURANTS, Page.HOME_PAGE],
  [Page.HOME_PAGE_NEW_RESTAURANT, Page.HOME_PAGE],
  [Page.HOME_PAGE_POPULAR_RESTAURANTS, Page.HOME_PAGE],
  [Page.HOME_PAGE_CHEF_FEATURE, Page.HOME_PAGE],
  [Page.RECOMMENDATION_EXPLORE_FULL_MENU, Page.RDP],
  [Page.RDP_RECOMMENDATION, Page.RDP],
  [Page.RDP_RECOMMENDATION_SEE_ALL, Page.RDP],
]);

/**
 * Several places may share one tap: five restaurant lists give RESTAURANT_CARD. The three places
 * that PAGES maps to RDP have no entry here.
 */
const CLICKS = new Map<Maybe<string>, string>([
  [Page.SEARCH_RESULT_PAGE, Click.SEARCH_RESULT],
  [Page.SEARCH_LANDING_PAGE, Click.SEARCH_INSTANT_RESULT],
  [Page.CUISINE_FILTER_RESULT, Click.CUISINE_FILTER],
  [Page.DELIVERY_RLP, Click.RESTAURANT_CARD],
  [Page.PICKUP_RLP, Click.RESTAURANT_CARD],
  [Page.CONDENSED_RLP_CART, Click.RESTAURANT_CARD],
  [Page.CONDENSED_RLP_RDP_NAV, Click.RESTAURANT_CARD],
  [Page.CONDENSED_RLP_CART_BANNER, Click.RESTAURANT_CARD],
  [Page.DEEP_LINK, Click.DEEP_LINK],
  [Page.CART, Click.ADD_ITEMS],
  [Page.ORDER_RECEIPT, Click.RESTAURANT_NAME],
  [Page.CART_UPSELL, Click.CART_UPSELL_MORE_ITEMS],
  [Page.HOME_PAGE_NEW_RESTAURANT, Click.NEW_RESTAURANT],
  [Page.HOME_PAGE_FAVORITE_RESTAURANTS, Click.FAVORITE_RESTAURANTS],
  [Page.HOME_PAGE_POPULAR_RESTAURANTS, Click.POPULAR_RESTAURANTS],
  [Page.IDP, Click.EXPLORE_FULL_MENU],
  [Page.HOME_PAGE_CHEF_FEATURE, Click.CHEF_FEATURE],
  [Page.RESTAURANT_COLLECTION, Click.CHEF_FEATURE],
]);

/**
 * HOME_PAGE_NEW_RESTAURANT gives HOME_PAGE here and NEW_RESTAURANT below. A place without an entry
 * is returned unchanged.
 */
export const formatRDPViewedPageSource = (source: Maybe<string>): string => PAGES.get(source) ?? source ?? '';

/**
 * Null and undefined end as an empty string, so the result is always text.
 */
export const formatRDPViewedClickSource = (source: Maybe<string>): string =>
  CLICKS.get(source) ?? source ?? '';
