import type {
  ItemTypeView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import { NetworkService } from '../NetworkService';

export interface ItemTypeResponse {
  item_type: ItemTypeView;
  hdr_id: string | null;
  restaurant_fulfillment_options?: TolvikDiningOptionView[] | null;
  brand_category: TolvikRestaurantBrandCategoryView;
}

export class TolvikItemWebService {
  static getItemType(id: string): Promise<ItemTypeResponse> {
    return NetworkService.ajax('GET', '/item/:id/type', { id }, null);
  }
}
