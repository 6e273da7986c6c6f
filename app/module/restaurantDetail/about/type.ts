import type { RestaurantNameView } from '@/service/api/records/restaurant';
import type { TolvikDiningOptionView, TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import type { RestaurantAboutInfoRecord, RestaurantRatingRecord } from '../type';

/** A card of the restaurant list, or the record of the restaurant's page. */
export interface AboutRestaurant {
  id: string;
  isComingSoon?: boolean;
  restaurant_name_view: RestaurantNameView | null;
  cuisine_name?: string | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category?: string | null;
  support_schedule_order?: boolean;
}

export interface AboutRestaurantRouteParams {
  restaurant: AboutRestaurant;
  diningOption?: TolvikDiningOptionView;
  hdrInfo?: RestaurantAboutInfoRecord;
  restaurantRating?: RestaurantRatingRecord | null;
  /** Shown to somebody on the wait list. */
  isPreview?: boolean;
}
