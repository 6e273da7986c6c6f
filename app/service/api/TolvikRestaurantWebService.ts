/*
 * Lists restaurants, loads their details and resolves deep links and recommendations through
 * NetworkService.ajax. Several request types extend KitchenAndDiningOption, so the same kitchen
 * and dining choice can be spread into them, with the extra fields added per call. The class holds
 * no state: that choice has to be passed again on the next call.
 */
import type { RestaurantMoreInfoRecord } from '@/module/marketplace/type';
import type { RLPRecommendationRecord, RestaurantDetailRecord } from '@/module/restaurantDetail/type';
import type { KitchenAndDiningOption, RestaurantListResponse } from '@/module/restaurantList/delivery/type';
import type { Coordinate } from '@/shared/Coordinate';
import type {
  RestaurantSortStrategy,
  TolvikDiningOptionView,
  TolvikGetRLPRecommendationRequest$Source,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export interface RestaurantListRequest extends KitchenAndDiningOption {
  restaurant_sort_strategy: RestaurantSortStrategy;
}

/**
 * location must be given explicitly; pass null when there are no coordinates, since leaving the
 * key out fails type checking.
 */
export interface RestaurantDetailRequest extends KitchenAndDiningOption {
  location: Coordinate | null;
}

/**
 * The two tab flags are independent, so a restaurant may be shown in one tab, in both or in
 * neither; false in one says nothing about the other.
 */
export interface RestaurantExistenceRecord {
  show_in_delivery_tab: boolean;
  show_in_pickup_tab: boolean;
  hdr_id: string;
}

export interface RestaurantMoreInfoRequest extends KitchenAndDiningOption {
  time_zone: string;
}

/**
 * The three ids are nullable separately, and the type doesn't demand that one of them is set. A
 * link with just a brand still has to send the other two keys as null.
 */
export interface RestaurantDeepLinkRequest {
  selected_hdr_id: string | null;
  brand_id: string | null;
  restaurant_id: string | null;
  dining_option: TolvikDiningOptionView;
}

/**
 * Check two levels: restaurant may be missing or null, and a restaurant that is there may still
 * lack restaurant_id or dining_options. For example, a brand_category with hdr_id null is a
 * complete restaurant object by this type.
 */
export interface RestaurantDeepLinkResponse {
  restaurant?: {
    restaurant_id?: string | null;
    dining_options?: TolvikDiningOptionView[] | null;
    brand_category: TolvikRestaurantBrandCategoryView;
    hdr_id: string | null;
  } | null;
}

/**
 * Null and an empty array are both accepted for cart_restaurant_brand_ids, and they are sent as
 * different values.
 */
export interface RLPRecommendationRequest extends KitchenAndDiningOption {
  source: TolvikGetRLPRecommendationRequest$Source;
  cart_restaurant_brand_ids: string[] | null;
}

export class TolvikRestaurantWebService {
  static list(request: RestaurantListRequest): Promise<RestaurantListResponse> {
    return NetworkService.ajax('GET', '/restaurant', {}, request);
  }

  /**
   * A PUT although it loads a record, with the location carried in the request beside the dining
   * option.
   */
  static get(id: string, request: RestaurantDetailRequest): Promise<RestaurantDetailRecord> {
    return NetworkService.ajax('PUT', '/restaurant/:id', { id }, request);
  }

  static checkExistence(id: string): Promise<RestaurantExistenceRecord> {
    return NetworkService.ajax('PUT', '/restaurant/:id/existence', { id }, null);
  }

  static restaurantInfo(id: string, request: RestaurantMoreInfoRequest): Promise<RestaurantMoreInfoRecord> {
    return NetworkService.ajax('GET', '/restaurant/:id/more-info', { id }, request);
  }

  static deeplink(request: RestaurantDeepLinkRequest): Promise<RestaurantDeepLinkResponse> {
    return NetworkService.ajax('PUT', '/restaurant/deeplink', {}, request);
  }

  static getRLPRecommendationV2(request: RLPRecommendationRequest): Promise<RLPRecommendationRecord> {
    return NetworkService.ajax('PUT', '/v2/restaurant/rlp-recommendation', {}, request);
  }
}
