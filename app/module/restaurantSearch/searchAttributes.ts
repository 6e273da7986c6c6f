/*
 * Builds flat records that describe a restaurant search: dining option, kitchen, click source,
 * cart status and result counts. Each result kind or dining option leads to its own part of the
 * root state, which is read afresh on every call, so a caller gets the state as it stands and
 * should call once the results to be described are stored. Nothing is written back. Gaps mostly
 * become an empty string, an empty list or 0.
 */
import { getRootState } from '@/framework';
import { SessionService } from '@/service/SessionService';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { SearchSourceType, TolvikDiningOptionView } from '@/shared/vocabulary';
import { type FoundRestaurantRecord, searchPerformedClickSource, SearchResultType } from './type';

const { PICKUP } = TolvikDiningOptionView;

/**
 * Asking for the brand category alone lets found restaurants, type-ahead restaurants and
 * type-ahead items all pass through the same checks.
 */
type Categorised = Pick<FoundRestaurantRecord, 'brand_category'>;

export const isLocal = ({ brand_category }: Categorised): boolean => GlobalUtil.checkIsMP(brand_category);
export const isHDR = ({ brand_category }: Categorised): boolean =>
  GlobalUtil.checkIsTolvikHDR(brand_category);

export const zoneOf = (restaurant: Maybe<Pick<FoundRestaurantRecord, 'delivery_zone'>>) =>
  restaurant?.delivery_zone?.delivery_zone_name;

/**
 * A missing restaurant and a null or absent dish list both count as 0, which keeps sums in
 * dishCounts numeric.
 */
export const dishCountOf = (restaurant: Maybe<FoundRestaurantRecord>): number =>
  restaurant?.from_you_search_item_list?.length ?? 0;

/** The restaurants of a full search or of the list's cuisine filter. Type-ahead hits are records of another kind. */
export function getRestaurants(kind: SearchResultType): readonly FoundRestaurantRecord[] {
  const { restaurantSearch, rlp, restaurant, pickUp } = getRootState().app;
  if (kind === SearchResultType.Instant_Result) return [];
  if (kind === SearchResultType.Search_Result)
    return restaurantSearch.resultsSearchResponse?.restaurants ?? [];
  // The dining option comes from the list, not from the search; anything but pickup, unset
  // included, reads the delivery restaurants.
  return (rlp.diningOption === PICKUP ? pickUp : restaurant).cuisineRestaurants;
}

export function getTypeAheadHits() {
  const result = getRootState().app.restaurantSearch.instantSearchResult;
  return {
    queryId: result?.ta_query_history_id ?? '',
    restaurants: result?.restaurants ?? [],
    items: result?.items ?? [],
  };
}

/** The kitchen that serves the delivery address, as the restaurant list knows it, or else the Home tab. */
export function getDeliveryKitchen() {
  const { restaurant, home } = getRootState().app;
  const onHome = home.data?.hdr_info;
  // The id and name fall back one by one, but the zone comes from one record as a whole: once
  // hdrInfo exists, the Home tab's zone is not consulted.
  return {
    id: restaurant.hdrInfo?.id ?? onHome?.hdr_id,
    name: restaurant.hdrInfo?.name ?? onHome?.hdr_name,
    zone: (restaurant.hdrInfo ?? onHome)?.delivery_zone_name,
  };
}

function pickupAttributes() {
  const location = getRootState().app.main.currentHdrItem;
  return {
    Dining_Option: 'Pickup',
    HDR_Name: location?.name ?? '',
    HDR_ID: location?.id ?? '',
    Address_Full: location?.formatted_address ?? '',
    Address_Delivery_Zone: location?.delivery_zone_name ?? '',
  };
}

/**
 * The || treats an empty zone like a missing one, so the fallback steps in for both; the zone can
 * still end up undefined.
 */
function deliveryAttributes(fallbackZone: Maybe<string>) {
  const { id, name, zone } = getDeliveryKitchen();
  return {
    Dining_Option: 'Delivery',
    HDR_Name: name ?? '',
    HDR_ID: id ?? '',
    Address_Full: SessionService.eventAddress,
    Address_Delivery_Zone: zone || fallbackZone,
  };
}

/**
 * A null or undefined dining option is reported as delivery, and fallbackZone has no effect on
 * pickup.
 */
export const searchCommonParams = (
  pageSource: Maybe<string>,
  diningOption: Maybe<TolvikDiningOptionView>,
  fallbackZone?: Maybe<string>,
) => ({
  ...(diningOption === PICKUP ? pickupAttributes() : deliveryAttributes(fallbackZone)),
  Page_Source: pageSource,
  Click_Source:
    pageSource === SearchSourceType.CUISINE_FILTER_RESULT
      ? searchPerformedClickSource.CUISINE_FILTER
      : 'Search Icon',
  Cart_Status: FormatUtil.getCartStatus(getRootState().app.cart.cartInfo),
});

export const brandCounts = (results: readonly Categorised[]) => ({
  Tolvik_Local_Result_Count: results.filter(isLocal).length,
  Tolvik_HDR_Result_Count: results.filter(isHDR).length,
});

/** How many dishes were found, for each restaurant and in all. */
export function dishCounts(kind: SearchResultType) {
  if (kind === SearchResultType.Instant_Result) {
    const { restaurants, items } = getTypeAheadHits();
    // Type-ahead restaurants carry no dishes, so hits a and b with 4 items give "a: 0, b: 0" and a
    // total of 4.
    return {
      Restaurant_Result_Count: restaurants.map(({ id }) => `${id}: 0`).join(', '),
      Total_Item_Result_Count: items.length,
    };
  }
  const restaurants = getRestaurants(kind);
  // Restaurant a with 3 dishes and b with a null list give "a: 3, b: 0" and a total of 3.
  return {
    Restaurant_Result_Count: restaurants.map((one) => `${one.id}: ${dishCountOf(one)}`).join(', '),
    Total_Item_Result_Count: restaurants.reduce((total, one) => total + dishCountOf(one), 0),
  };
}
