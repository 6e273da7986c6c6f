import { NetworkService } from '../NetworkService';
import type { ItemAllergen } from './records/dish';

export class TolvikAllergenWebService {
  static update(request: { allergen_names: string[] }): Promise<void> {
    return NetworkService.ajax('PUT', '/allergen', {}, request);
  }

  static listVisibleAllergen(): Promise<{ allergens?: ItemAllergen[] | null }> {
    return NetworkService.ajax('GET', '/allergen/visible', {}, null);
  }
}
