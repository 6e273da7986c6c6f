/*
 * Turns menu preferences into serving counts, texts and request bodies. The minimum check builds
 * on getServingCount, and the preview request on toMenuRequest. Missing kits, trays or minimums
 * are read as none or zero, so incomplete preferences can still be counted and sent.
 */
import type { ServingsPerRecipeView } from '@/shared/vocabulary';
import type { YKPriceSummaryRecord } from '../../order/type';
import type {
  YKMealKitsCustomization,
  YKMenuPreferencesRecord,
  YKMenuPreferencesRequest,
  YKPreferencesConfirmRecord,
} from '../type';

export const FormatServingsPerRecipe = {
  TWO_PEOPLE: 2,
  FOUR_PEOPLE: 4,
} as const satisfies Record<ServingsPerRecipeView, number>;

export const getKitName = (kit: YKMealKitsCustomization): string =>
  `Meal Kits for ${FormatServingsPerRecipe[kit.servings_per_recipe] ?? ''}`;

/**
 * A size that the app doesn't know counts as 0 servings, which keeps the sum a number instead of
 * NaN.
 */
export const getKitServings = (kit: YKMealKitsCustomization): number =>
  kit.recipe_per_week * (FormatServingsPerRecipe[kit.servings_per_recipe] ?? 0);

/** A tray is one serving. */
export function getServingCount(preferences: YKMenuPreferencesRecord) {
  // With 3 recipes for two and 1 recipe for four this gives 3 * 2 + 1 * 4 = 10, and 5 trays bring
  // the total to 15.
  const mealKit = (preferences.meal_kits_customizations ?? []).reduce(
    (sum, kit) => sum + getKitServings(kit),
    0,
  );
  const prepareAndReady = preferences.prepare_and_ready_customization?.tray_per_week ?? 0;
  return { mealKit, prepareAndReady, total: mealKit + prepareAndReady };
}

/**
 * The minimum itself is enough, and kits and trays count together: 2 recipes for two plus 2 trays
 * meet a minimum of 6. Without a minimum even an empty selection passes.
 */
export const reachesMinimum = (preferences: YKMenuPreferencesRecord): boolean =>
  getServingCount(preferences).total >= (preferences.min_total_servings ?? 0);

/** "6 total servings", or with `isTotalLast` "6 servings total". */
export function renderServingsCopy(count: number, isTotalLast = false): string {
  const servings = count < 2 ? 'serving' : 'servings';
  return isTotalLast ? `${count} ${servings} total` : `${count} total ${servings}`;
}

/**
 * Passes the customizations on as they are and fills the gaps, so both fields are present in the
 * request.
 */
export const toMenuRequest = (preferences: YKMenuPreferencesRecord): YKMenuPreferencesRequest => ({
  meal_kits_customizations: preferences.meal_kits_customizations ?? [],
  prepare_and_ready_customization: preferences.prepare_and_ready_customization ?? null,
});

/** Without whatever else the backend has put into the customizations. */
export function toPreviewRequest(preferences: YKMenuPreferencesRecord): YKMenuPreferencesRequest {
  // Going through toMenuRequest first means that the kits can be mapped without a null check.
  const { meal_kits_customizations: kits, prepare_and_ready_customization: trays } =
    toMenuRequest(preferences);
  // The && keeps missing trays as null instead of reading a count from them.
  return {
    meal_kits_customizations: kits.map(({ recipe_per_week, servings_per_recipe }) => ({
      recipe_per_week,
      servings_per_recipe,
    })),
    prepare_and_ready_customization: trays && { tray_per_week: trays.tray_per_week },
  };
}

/** The amount rows read only the texts. */
const getPriceSummary = (preview: YKPreferencesConfirmRecord): YKPriceSummaryRecord => ({
  total: preview.total,
  total_full: 0,
  subtotal: 0,
  credit: 0,
  gift_card: 0,
  delivery_fee: 0,
  promotion_amount: 0,
  minimum_order_amount: 0,
  formatted_subtotal: preview.formatted_discounted_subtotal,
  formatted_original_subtotal: preview.formatted_subtotal,
  formatted_delivery_fee: preview.formatted_delivery_fee,
  formatted_small_order_delivery_fee: preview.formatted_small_order_fee,
  formatted_tax: preview.formatted_taxes,
  formatted_total: preview.formatted_total,
});

/**
 * In the summary, formatted_subtotal is the discounted one, and the undiscounted one goes to
 * formatted_original_subtotal. Apart from total, the numeric fields are 0, so don't calculate with
 * them.
 */
export const YKLandingPageUtils = { getPriceSummary };
