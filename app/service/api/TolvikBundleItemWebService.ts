import type {
  BundleInventoryRequest,
  BundleItemRecord,
  BundleNutritionRecord,
} from '@/module/bundle_detail/type';
import { NetworkService } from '../NetworkService';

export class TolvikBundleItemWebService {
  static getNutrition(id: string): Promise<BundleNutritionRecord> {
    return NetworkService.ajax('GET', '/bundle-item/:id/nutrition', { id }, null);
  }

  static getBundleItemWithInventory(id: string, request: BundleInventoryRequest): Promise<BundleItemRecord> {
    return NetworkService.ajax('PUT', '/bundle-item/:id/with-inventory', { id }, request);
  }
}
