import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryType, type ServingsPerRecipeView } from '@/shared/vocabulary';
import type { YKMenuPreferencesRequest, YKProteinPreferencesRecord, YKSubscriptionRecord } from './type';

export function getPreferenceChoices(preferences: Maybe<YKProteinPreferencesRecord>): string {
  switch (preferences?.type) {
    case 'EAT_EVERYTHING':
      return 'I eat everything';
    case 'VEGETARIAN':
      return 'I’m vegetarian';
    case 'AVOID_CERTAIN_PROTEIN':
      return preferences.avoid_proteins.map((code) => `No ${FormatUtil.capitalizeFirst(code)}`).join(', ');
    default:
      return '';
  }
}

const countRecipes = (
  { meal_kits_customizations: kits }: YKMenuPreferencesRequest,
  size: ServingsPerRecipeView,
) => kits.find(({ servings_per_recipe }) => servings_per_recipe === size)?.recipe_per_week ?? 0;

const getMealCounts = (age: 'New' | 'Old', preferences: YKMenuPreferencesRequest) => ({
  [`${age}_2P_Meals_Number`]: countRecipes(preferences, 'TWO_PEOPLE'),
  [`${age}_4P_Meals_Number`]: countRecipes(preferences, 'FOUR_PEOPLE'),
  [`${age}_PnR_Number`]: preferences.prepare_and_ready_customization?.tray_per_week ?? 0,
});

export class YKLandingPageEvent {
  static readonly logMenuPreferencesViewed = harmless(
    'logMenuPreferencesViewed',
    ({
      hdrId,
      hdrName,
      ...sources
    }: {
      hdrId: string;
      hdrName: string;
      Page_Source: string;
      Click_Source: string;
    }) =>
      EventCollectService.logCustomAction('Menu_Preferences_Viewed', {
        Product_Line: 'Meal Kit, PnR',
        Brand_Category: BrandCategoryType.YARROWBY,
        HDR_ID: hdrId,
        HDR_Name: hdrName,
        ...sources,
      }),
  );

  static readonly logMenuPreferencesSaved = harmless(
    'logMenuPreferencesSaved',
    (change: { active_subscription: YKSubscriptionRecord; newMenuPreferences: YKMenuPreferencesRequest }) => {
      const { delivery_address, menu_preferences } = change.active_subscription;
      return EventCollectService.logCustomAction('Menu_Preferences_Saved', {
        Brand_Category: BrandCategoryType.YARROWBY,
        HDR_ID: delivery_address.hdr_info?.hdr_id ?? '',
        HDR_Name: delivery_address.hdr_info?.hdr_name ?? '',
        ...getMealCounts('Old', menu_preferences),
        ...getMealCounts('New', change.newMenuPreferences),
      });
    },
  );

  static readonly logProteinPreferencesSaved = harmless(
    'logProteinPreferencesSaved',
    (change: {
      active_subscription: YKSubscriptionRecord;
      newProteinPreferences: YKProteinPreferencesRecord;
    }) => {
      const { delivery_address, protein_preferences, subscription_id } = change.active_subscription;
      return EventCollectService.logCustomAction('Protein_Preferences_Saved', {
        Brand_Category: BrandCategoryType.YARROWBY,
        HDR_ID: delivery_address.hdr_info?.hdr_id,
        HDR_Name: delivery_address.hdr_info?.hdr_name,
        Subscription_ID: subscription_id,
        Old_Preference_Choices: getPreferenceChoices(protein_preferences),
        New_Preference_Choices: getPreferenceChoices(change.newProteinPreferences),
      });
    },
  );
}
