import type { MenuItemDetail, MenuItemInventoryRequest, SelectionNutritionRecord } from '@/module/meal/type';
import { NetworkService } from '../NetworkService';
import type { ItemOptionSelection } from './records/dish';

export class TolvikMenuItemWebService {
  static getMenuItemNutrition(
    id: string,
    request: { options: ItemOptionSelection[] },
  ): Promise<SelectionNutritionRecord> {
    return NetworkService.ajax('PUT', '/menu-item/:id/nutrition', { id }, request);
  }

  static getMenuItemWithInventoryV2(id: string, request: MenuItemInventoryRequest): Promise<MenuItemDetail> {
    return NetworkService.ajax('PUT', '/menu-item/:id/with-inventory/v2', { id }, request);
  }
}
