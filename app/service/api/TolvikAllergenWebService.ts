import type { ItemAllergen } from '@/module/meal/type';
import { NetworkService } from '../NetworkService';

export class TolvikAllergenWebService {
  static update(request: { allergen_names: string[] }): Promise<void> {
    return NetworkService.ajax('PUT', '/allergen', {}, request);
  }

  static listVisibleAllergen(): Promise<{ allergens: ItemAllergen[] }> {
    return NetworkService.ajax('GET', '/allergen/visible', {}, null);
  }
}
