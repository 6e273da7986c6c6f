import type {
  BundleChoiceRecord,
  BundleInventoryRequest,
  BundleItemRecord,
  BundleNutritionRecord,
} from '@/module/bundle_detail/type';
import type { Maybe, WithMaybe } from '@/shared/format/Maybe';
import { NetworkService } from '../NetworkService';

/** A bundle as the backend sends it. */
type BundleRecord = Omit<BundleItemRecord, 'choices'> & {
  choices: WithMaybe<BundleChoiceRecord, 'values'>[];
};

interface NutritionRecord {
  choices?: Maybe<WithMaybe<BundleNutritionRecord['choices'][number], 'choice_values'>[]>;
}

/** A choice that comes without its dishes mustn't cost the whole bundle. */
export const withChoiceValues = (bundle: BundleRecord): BundleItemRecord => ({
  ...bundle,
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
    return withChoiceValues(
      await NetworkService.ajax('PUT', '/bundle-item/:id/with-inventory', { id }, request),
    );
  }
}
