import type { ComingSoonRestaurantRecord } from '@/module/restaurantDetail/type';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import { NetworkService } from '../NetworkService';

export class TolvikComingSoonRestaurantWebService {
  static get(id: string, request: KitchenAndDiningOption): Promise<ComingSoonRestaurantRecord> {
    return NetworkService.ajax('GET', '/coming-soon-restaurant/:id', { id }, request);
  }

  static activeEnrollV2(id: string, request: KitchenAndDiningOption): Promise<void> {
    return NetworkService.ajax('POST', '/v2/coming-soon-restaurant/:id/active-enroll', { id }, request);
  }
}
