/*
 * Loads the details of a single restaurant and moves the customer between the restaurant list, the
 * About page and linked restaurants or dishes. The loaders return promises to their caller, while
 * the other functions act through navigation and dispatched actions.
 */
import { actionsOf, delay, dispatch, type Operation, put } from '@/framework';
import type { TolvikSpotLink } from '@/module/address/common/type';
import type { AboutRestaurantRouteParams } from '@/module/restaurantDetail/about/type';
import type { RestaurantAboutInfoRecord, RestaurantRatingRecord } from '@/module/restaurantDetail/type';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

/**
 * The restaurant comes first here but the kitchen comes first in the service call; both are
 * strings, so the compiler would not notice a swap.
 */
export const loadAboutInfo = (restaurantId: string, hdrId: string): Promise<RestaurantAboutInfoRecord> =>
  TolvikHDRWebService.restaurantInfo(hdrId, restaurantId, { time_zone: currentTimeZone() });

export async function loadRating(
  restaurantId: string,
  hdr_id: string | null,
): Promise<RestaurantRatingRecord | null> {
  // The rating is requested as for pickup and without a location, whatever the customer's own
  // dining option is.
  const request = { hdr_id, dining_option: TolvikDiningOptionView.PICKUP, location: null };
  const { restaurant_rating } = await TolvikRestaurantWebService.get(restaurantId, request);
  return restaurant_rating;
}

/** Opens a restaurant's About page; one that is open already gets the new restaurant. */
export function openAboutPage(params: AboutRestaurantRouteParams): void {
  // Switching to a page that is already in front is avoided; its data is fetched for the new
  // params instead.
  if (Navigation.currentRoute?.name === 'AboutRestaurantPage') {
    dispatch(actionsOf('aboutRestaurant').getData(params));
  } else {
    Navigation.switch('AboutRestaurantPage', params);
  }
}

export const reloadRestaurants = (diningOption: TolvikDiningOptionView = TolvikDiningOptionView.DELIVERY) =>
  dispatch(actionsOf('rlp').setDiningOption({ diningOption, getListData: true, sendEvent: true }));

/** Shows the restaurant list and then what the link to an organisation's delivery point names: a restaurant or a dish. */
export function* followOrganisationLink(
  diningOption: TolvikDiningOptionView,
  { restaurant_brand_id, menu_item_id }: TolvikSpotLink = {},
): Operation {
  // The route reset is requested only when the bottom route is Welcome. The reload is handed over
  // as a callback, so navigation decides when it runs.
  Navigation.switchToHomepage({
    routeName: TabsType.RLP,
    withoutWaiting: true,
    isResetRoute: Navigation.routes[0]?.name === 'Welcome',
    callback: () => reloadRestaurants(diningOption),
  });
  // Leaves a short pause between the switch to the list and the action that opens a detail on top
  // of it.
  yield delay(50);
  // The restaurant wins when the link names both. With neither, the customer stays on the list.
  if (restaurant_brand_id) {
    yield put(actionsOf('main').restaurantDetailDeepLink({ brand_id: restaurant_brand_id }));
  } else if (menu_item_id) {
    yield put(actionsOf('meal').getItemType(menu_item_id));
  }
}
