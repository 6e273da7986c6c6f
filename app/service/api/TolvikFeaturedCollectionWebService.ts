import type {
  FeaturedCollectionListResponse,
  TolvikGetFeaturedCollectionResponse,
} from '@/module/collections/type';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import { NetworkService } from '../NetworkService';

export class TolvikFeaturedCollectionWebService {
  static list(request: KitchenAndDiningOption): Promise<FeaturedCollectionListResponse> {
    return NetworkService.ajax('GET', '/featured-collections', {}, request);
  }

  static get(id: string, request: KitchenAndDiningOption): Promise<TolvikGetFeaturedCollectionResponse> {
    return NetworkService.ajax('GET', '/featured-collections/:id', { id }, request);
  }
}
