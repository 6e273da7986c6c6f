import { actionsOf, dispatch } from '@/framework';
import type { AboutRestaurantRouteParams } from '@/module/restaurantDetail/about/type';
import type { RestaurantAboutInfoRecord, RestaurantRatingRecord } from '@/module/restaurantDetail/type';
import { currentTimeZone } from '@/platform/timeZone';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { TolvikRestaurantWebService } from '@/service/api/TolvikRestaurantWebService';
import { Navigation } from '@/service/Navigation';
import { TolvikDiningOptionView } from '@/shared/vocabulary';

export const loadAboutInfo = (restaurantId: string, hdrId: string): Promise<RestaurantAboutInfoRecord> =>
  TolvikHDRWebService.restaurantInfo(hdrId, restaurantId, { time_zone: currentTimeZone() });

export async function loadRating(
  restaurantId: string,
  hdr_id: string | null,
): Promise<RestaurantRatingRecord | null> {
  const request = { hdr_id, dining_option: TolvikDiningOptionView.PICKUP, location: null };
  const { restaurant_rating } = await TolvikRestaurantWebService.get(restaurantId, request);
  return restaurant_rating;
}

/** Opens a restaurant's About page; one that is open already gets the new restaurant. */
export function openAboutPage(params: AboutRestaurantRouteParams): void {
  if (Navigation.currentRoute?.name === 'AboutRestaurantPage') {
    dispatch(actionsOf('aboutRestaurant').getData(params));
  } else {
    Navigation.switch('AboutRestaurantPage', params);
  }
}
