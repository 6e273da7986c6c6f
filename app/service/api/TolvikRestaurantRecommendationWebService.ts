/*
 * Fetches the recommendations shown for one restaurant, whose id fills the path while the kitchen
 * and dining option go in the request.
 */
import type { RDPRecommendationRecord } from '@/module/restaurantDetail/type';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import { NetworkService } from '../NetworkService';

export class TolvikRestaurantRecommendationWebService {
  static get(id: string, request: KitchenAndDiningOption): Promise<RDPRecommendationRecord> {
    return NetworkService.ajax('GET', '/restaurant/rdp-recommendation/:id', { id }, request);
  }
}
