/*
 * Builds the rows of the condensed restaurant list, shows them and reports the view.
 * openCondensedList fetches the recommendations and reads the cart after the response has arrived,
 * so the unit counts belong to that moment. getCondensedRows orders the rows, suggestedRows picks
 * from the finished rows for the event, and brandCategoryOf judges the response as a whole.
 * getTimeText stands apart from this flow and words a restaurant's status or estimate.
 */
import { getRootState, type Operation, requestDuring } from '@/framework';
import type { CartInfoRecord } from '@/module/cart/type';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { withLoadingMask } from '@/service/loadingMask';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import {
  BrandCategoryType,
  TolvikGetRLPRecommendationRequest$Source,
  TolvikRestaurantStatusView,
} from '@/shared/vocabulary';
import { restaurantLines, unitsIn } from './cartLines';
import { RestaurantDetailEvent } from './RestaurantDetailEvent';
import { showCondensedList } from './sheets';
import {
  type RDPRecommendationListItem,
  RDPRecommendationListItemTitle,
  type RecommendedRestaurantRecord,
  type RestaurantDetailRecord,
  type RestaurantDetailRouteParams,
} from './type';

/** The condensed restaurant list, in which a customer switches to another restaurant. */

type Restaurants = readonly RecommendedRestaurantRecord[];
type Row = RDPRecommendationListItem;

const isSignature = (restaurant: Maybe<RecommendedRestaurantRecord>) =>
  GlobalUtil.checkIsTolvikHDR(restaurant?.brand_category);
const isLocal = (restaurant: Maybe<RecommendedRestaurantRecord>) =>
  GlobalUtil.checkIsMP(restaurant?.brand_category);

/**
 * A heading has no restaurant, so suggestedRows drops it: its status is undefined and not OPEN.
 */
const heading = (title: RDPRecommendationListItemTitle): Row => ({
  title,
  restaurant: null,
  shopCount: 0,
  isCurrent: false,
});

/** The cart's restaurants come first, with the others under headings; without any, the current restaurant does. */
export function getCondensedRows(
  restaurants: Restaurants,
  currentId: Maybe<string>,
  cart: Maybe<CartInfoRecord>,
): Row[] {
  const rows = restaurants.map((restaurant) => ({
    restaurant,
    shopCount: unitsIn(restaurantLines(cart, restaurant.restaurant_id)),
    isCurrent: restaurant.restaurant_id === currentId,
  }));
  // A restaurant with units in the cart is kept whatever its brand category; one without must be
  // signature or local, or it gets no row at all.
  const inCart = rows.filter((row) => row.shopCount > 0);
  const others = rows.filter(
    (row) => !row.shopCount && (isSignature(row.restaurant) || isLocal(row.restaurant)),
  );
  if (inCart.length === 0) {
    // Filtering twice moves the current restaurant to the front and leaves the rest in the
    // response's order: A, B, C with B current becomes B, A, C. These rows carry no headings and
    // no groupIndex.
    return [...others.filter((row) => row.isCurrent), ...others.filter((row) => !row.isCurrent)];
  }
  // The index is taken after the filter, so it counts from 0 within each group and not across the
  // list.
  const group = (belongs: typeof isLocal) =>
    others.filter((row) => belongs(row.restaurant)).map((row, groupIndex) => ({ ...row, groupIndex }));
  const signature = group(isSignature);
  const local = group(isLocal);
  const { LOCAL_RESTAURANTS, SIGNATURE_RESTAURANTS } = RDPRecommendationListItemTitle;
  // The signature heading needs both groups, while the local one needs local rows alone. One cart
  // row with two signature rows gives three rows and no heading; adding one local row gives six,
  // two of them headings.
  return [
    ...inCart,
    ...(signature.length > 0 && local.length > 0 ? [heading(SIGNATURE_RESTAURANTS)] : []),
    ...signature,
    ...(local.length > 0 ? [heading(LOCAL_RESTAURANTS), ...local] : []),
  ];
}

/** The open restaurants that the list suggests: neither the current one nor those in the cart. */
export const suggestedRows = (rows: readonly Row[]): Row[] =>
  rows.filter(
    (row) => !row.isCurrent && !row.shopCount && row.restaurant?.status === TolvikRestaurantStatusView.OPEN,
  );

/**
 * Restaurants of neither kind have no influence, and an empty list gives null.
 */
export function brandCategoryOf(restaurants: Restaurants): BrandCategoryType | null {
  const hasSignature = restaurants.some(isSignature);
  if (restaurants.some(isLocal)) {
    return hasSignature ? BrandCategoryType.TOLVIK_MIXED : BrandCategoryType.TOLVIK_LOCAL;
  }
  return hasSignature ? BrandCategoryType.TOLVIK_HDR : null;
}

export interface EstimateOptions {
  isMember: boolean;
  exactETA: boolean;
}

function estimateText(restaurant: RecommendedRestaurantRecord, { isMember, exactETA }: EstimateOptions) {
  const { corporate_order_time_slot: slot, fast_pass_eta_time_range: fastPass } = restaurant;
  // A scheduled slot takes precedence over every estimate, and over the member's fast pass as
  // well.
  if (slot) return FormatUtil.formatScheduledTimeSlots(slot.start_time, slot.end_time);
  // The fast pass range needs a member and a signature restaurant; if any part is absent, the
  // ordinary range is used.
  const range = (isMember && isSignature(restaurant) && fastPass) || restaurant.eta_time_range;
  if (!range) return '';
  // With an estimate of 25 minutes in a range of 20 to 30, a signature restaurant under exactETA
  // reads "25min" and any other case "20-30min".
  return exactETA && isSignature(restaurant)
    ? `${range.eta_in_minutes}min`
    : `${range.min_time_in_minutes}-${range.max_time_in_minutes}min`;
}

export function getTimeText(restaurant: RecommendedRestaurantRecord, options: EstimateOptions): string {
  const opens = `Open ${FormatUtil.formatOpensTimeV2({ date: restaurant.opening_time })}`;
  switch (restaurant.status) {
    case TolvikRestaurantStatusView.OPEN:
      return estimateText(restaurant, options);
    case TolvikRestaurantStatusView.OPENING_SOON:
      return opens;
    case TolvikRestaurantStatusView.CLOSED:
      return restaurant.opening_time ? opens : 'Closed';
    case TolvikRestaurantStatusView.PAUSED_FOR_ORDER:
      return 'Paused for orders';
    default:
      return '';
  }
}

/** Opens the list over the page of a restaurant, ours or a partner's. */
export function* openCondensedList(
  restaurantInfo: RestaurantDetailRecord | null,
  routerParams: RestaurantDetailRouteParams | null,
): Operation {
  if (!routerParams?.diningOption) return;
  const request = {
    source: TolvikGetRLPRecommendationRequest$Source.RDP,
    dining_option: routerParams.diningOption,
    hdr_id: routerParams.hdrID ?? null,
    cart_restaurant_brand_ids: null,
  };
  const response = yield* withLoadingMask(
    requestDuring(topRouteVisit(), () => TolvikRestaurantWebService.getRLPRecommendationV2(request)),
  );
  // Without a response there is neither a sheet nor a view event.
  if (!response) return;
  const restaurants = response.recommended_restaurants ?? [];
  const rows = getCondensedRows(restaurants, restaurantInfo?.id, getRootState().app.cart.cartInfo);
  showCondensedList(rows, routerParams);
  const shown = { rlpOpenList: suggestedRows(rows), brandCategory: brandCategoryOf(restaurants) };
  RestaurantDetailEvent.logCondensedRLPViewed({ ...shown, restaurantInfo, routerParams });
}
