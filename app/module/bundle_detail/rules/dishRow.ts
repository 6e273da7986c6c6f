import { getDiets } from '@/component';
import { lowestLimit, MealUtil, SODIUM_LIMIT, sum } from '@/module/meal';
import type { NutritionFactValue } from '@/module/meal/type';
import type { ItemAllergen } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import { TypeNameView } from '@/shared/vocabulary';
import type { AllergenMap, BundleData, ChoiceValue, GroupedUnit } from '../type';
import { countOf, getStockLeft, isPresetSoldOut } from './stock';
import { toAllergenMap } from './totals';

/** What the row of a dish shows. */

type AllergenEntry = readonly [name: string, displayName: Maybe<string>];

export function allergensSortFn([, first]: AllergenEntry, [, second]: AllergenEntry): -1 | 0 | 1 {
  const [a, b] = [(first ?? '').toUpperCase(), (second ?? '').toUpperCase()];
  if (a === b) return 0;
  return a < b ? -1 : 1;
}

export const toSortedAllergens = (allergens: AllergenMap): ItemAllergen[] =>
  Object.entries(allergens)
    .sort(allergensSortFn)
    .map(([name, display_name]) => ({ name, display_name }));

const isDeclared = ({ name }: ItemAllergen, userAllergens: BundleData['user_allergens']): boolean =>
  !!userAllergens?.some((own) => own.name === name && own.display_name);

export interface RowStock {
  isSoldOut: boolean;
  /** The stock allows no further unit. */
  isLimited: boolean;
  stockText: string;
}

export function getChoiceRowStock(dish: ChoiceValue): RowStock {
  const isSoldOut = MealUtil.isItemSoldOut(dish.max_available_qty);
  const left = lowestLimit([getStockLeft(dish, dish.useQtyInOtherChoice), dish.optionOssMinQty]);
  const isLimited = left !== null && dish.qty >= left;
  const text = left ? `Only ${left} left!` : 'None left!';
  return { isSoldOut, isLimited, stockText: isLimited && !isSoldOut ? text : '' };
}

export function getPresetRowStock(dish: ChoiceValue): RowStock {
  const isSoldOut = isPresetSoldOut(dish);
  const isLimited = dish.qty > (lowestLimit([getStockLeft(dish), dish.optionOssMinQty]) ?? Infinity);
  return { isSoldOut, isLimited, stockText: isLimited && !isSoldOut ? 'None left!' : '' };
}

function totalOf(fact: keyof NutritionFactValue, dish: ChoiceValue, pick: GroupedUnit | undefined): number {
  const changes = (pick?.selectedOptions ?? []).flatMap(({ typeName, optionValues }) => {
    const sign = typeName === TypeNameView.OPTIONAL_SUBTRACTION ? -1 : 1;
    return optionValues.map((value) => sign * countOf(value) * (value.nutrition_fact_value?.[fact] ?? 0));
  });
  return (dish.nutrition_fact_value?.[fact] ?? 0) + sum(changes);
}

export const MAX_ALLERGEN_BADGES = 2;

type Display = Pick<BundleData, 'display_calories' | 'display_sodium' | 'user_allergens'>;

function getNutrition(dish: ChoiceValue, pick: GroupedUnit | undefined, display: Display) {
  const { servings_per_dish: servings, discrete_unit: isInPieces } = dish;
  if (!dish.nutrition_fact_value || !servings || !display.display_calories)
    return { calorieText: '', sodium: 0 };
  const calories = totalOf('round_calories', dish, pick);
  const perDish = isInPieces ? `, ${servings} servings` : ` (${calories * servings} Cal)`;
  const portions = isInPieces ? 1 : Math.max(servings, 1);
  return {
    calorieText: `${calories} Cal${servings > 1 ? `/Serving${perDish}` : ''}`,
    sodium: display.display_sodium ? totalOf('round_sodium', dish, pick) * portions : 0,
  };
}

/** The calories go where there is room for them; beside an image there is less. */
function getCaloriePlace(
  dish: ChoiceValue,
  iconCount: number,
  isPreset: boolean,
): 'price' | 'icons' | 'line' {
  const hasImage = !!dish.thumbnail_image_url;
  if ((dish.servings_per_dish ?? 0) > 1) return hasImage && !isPreset && iconCount === 0 ? 'icons' : 'line';
  if (dish.formatted_additional_price) return 'price';
  return hasImage && iconCount > 3 ? 'line' : 'icons';
}

export function getRowFacts(
  dish: ChoiceValue,
  pick: GroupedUnit | undefined,
  display: Display,
  isPreset: boolean,
) {
  const nutrition = getNutrition(dish, pick, display);
  const allergens = toSortedAllergens(toAllergenMap(dish.allergens)).filter((allergen) =>
    isDeclared(allergen, display.user_allergens),
  );
  const iconCount =
    Math.min(allergens.length, MAX_ALLERGEN_BADGES) +
    getDiets(dish.diets).length +
    [dish.spicy, nutrition.sodium > SODIUM_LIMIT].filter(Boolean).length;
  return { ...nutrition, allergens, iconCount, caloriePlace: getCaloriePlace(dish, iconCount, isPreset) };
}
