import type {
  BundleChoiceRecord,
  BundleInventoryRequest,
  BundleItemRecord,
  BundleNutritionRecord,
} from '@/module/bundle_detail/type';
import type { Maybe, WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';
import { currentStatusOf, type SentRestaurantStatus } from './records/restaurant';

/** A bundle as the backend sends it. */
export type BundleRecord = Omit<BundleItemRecord, 'choices' | 'restaurant_status'> & {
  restaurant_status: SentRestaurantStatus;
  choices: WithMaybe<BundleChoiceRecord, 'values'>[];
};

interface NutritionRecord {
  choices?: Maybe<WithMaybe<BundleNutritionRecord['choices'][number], 'choice_values'>[]>;
}

/** A choice that comes without its dishes mustn't cost the whole bundle. */
export const readBundle = (bundle: BundleRecord): BundleItemRecord => ({
  ...bundle,
  restaurant_status: currentStatusOf(bundle.restaurant_status),
  choices: bundle.choices.map((choice) => ({ ...choice, values: choice.values ?? [] })),
});

export class TolvikBundleItemWebService {
  static async getNutrition(id: string): Promise<BundleNutritionRecord> {
    const nutrition: NutritionRecord = await NetworkService.ajax(
      'GET',
      '/bundle-item/:id/nutrition',
      { id },
      null,
    );
    const choices = nutrition.choices ?? [];
    return {
      choices: choices.map((choice) => ({ ...choice, choice_values: choice.choice_values ?? [] })),
    };
  }

  static async getBundleItemWithInventory(
    id: string,
    request: BundleInventoryRequest,
  ): Promise<BundleItemRecord> {
    return readBundle(await NetworkService.ajax('PUT', '/bundle-item/:id/with-inventory', { id }, request));
  }
}
