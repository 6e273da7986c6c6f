import type { KitchenAndDiningOption } from '../../module/restaurant/type';
import type { RDPRecommendationRecord } from '../../module/restaurantDetail/type';
import { NetworkService } from '../NetworkService';

export class TolvikRestaurantRecommendationWebService {
  static get(id: string, request: KitchenAndDiningOption): Promise<RDPRecommendationRecord> {
    return NetworkService.ajax('GET', '/restaurant/rdp-recommendation/:id', { id }, request);
  }
}
