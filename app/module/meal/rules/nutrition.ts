import type { ItemAllergen } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import { DietCode, TypeNameView } from '@/shared/vocabulary';
import { GLUTEN_ALLERGEN } from '../constants';
import type {
  GlutenLabel,
  MenuItemDetail,
  MenuItemOptionValue,
  NutritionFactValue,
  SelectedOption,
  SelectedOptions,
} from '../type';
import { countValues, getEntries } from './SelectedOptionUtil';
import { isInStock } from './stock';

/** The daily limit in milligrams; a dish above it carries a warning. */
export const SODIUM_LIMIT = 2300;

const isRemoval = ({ optionData }: SelectedOption): boolean =>
  optionData.type_name === TypeNameView.OPTIONAL_SUBTRACTION;

export interface CalorieSource {
  selectedOptions: SelectedOptions;
  /** One serving of the dish as it is served by default. */
  baseValue: Maybe<NutritionFactValue>;
  servings_per_dish: Maybe<number>;
  discrete_unit?: Maybe<boolean>;
  display_calories: Maybe<boolean>;
  display_sodium: Maybe<boolean>;
}

function totalOf(fact: keyof NutritionFactValue, { selectedOptions, baseValue }: CalorieSource): number {
  let total = baseValue?.[fact] ?? 0;
  for (const entry of getEntries(selectedOptions)) {
    const sign = isRemoval(entry) ? -1 : 1;
    for (const unit of entry.selectedValues) total += sign * (unit.nutrition_fact_value?.[fact] ?? 0);
  }
  return total;
}

/** Calories are those of one serving; sodium is that of the whole dish, unless its servings are separate pieces. */
export function getMenuItemCaloriesAndSodium(dish: CalorieSource): {
  totalCalories: number | null;
  totalSodium: number | null;
} {
  if (!dish.servings_per_dish) return { totalCalories: null, totalSodium: null };
  const servings = dish.discrete_unit ? 1 : Math.max(dish.servings_per_dish, 1);
  return {
    totalCalories: dish.display_calories ? totalOf('round_calories', dish) : null,
    totalSodium: dish.display_sodium ? totalOf('round_sodium', dish) * servings : null,
  };
}

export const showCalUI = (
  item: Maybe<Pick<MenuItemDetail, 'display_calories' | 'servings_per_dish'>>,
): boolean => Boolean(item?.display_calories) && (item?.servings_per_dish ?? 0) > 0;

/** A dish with many options repeats its calories in the collapsed header. */
export const showCalInHeader = (
  item: Maybe<Pick<MenuItemDetail, 'featured_options' | 'special_requests'>>,
): boolean => (item?.featured_options?.length ?? 0) + (item?.special_requests?.length ? 1 : 0) > 3;

interface SelectionAllergens {
  /** Added to the dish; a name may come once for each value. */
  featureAllergens: ItemAllergen[];
  /** Taken from the dish, once for each unit. */
  removableAllergens: ItemAllergen[];
}

const allergensOf = (values: readonly MenuItemOptionValue[]) =>
  values.flatMap((value) => value.allergens ?? []);

/** A sold-out removal never reaches the kitchen, so it takes no allergen away. */
export function getAllergenFromOptionValue(selection: SelectedOptions): SelectionAllergens {
  const entries = getEntries(selection);
  const added = entries.filter((entry) => !isRemoval(entry)).flatMap((entry) => entry.selectedValues);
  const removed = entries.filter(isRemoval).flatMap((entry) => entry.selectedValues);
  return {
    featureAllergens: allergensOf(countValues(added)),
    removableAllergens: allergensOf(removed.filter(isInStock)),
  };
}

export function addUniqueAllergen(allergens: ItemAllergen[], allergen: ItemAllergen): void {
  if (!allergens.some(({ name }) => name === allergen.name)) allergens.push(allergen);
}

/** The dish's allergens that the customer has declared, in the customer's order. */
export const checkSelectedAllergens = (
  userAllergens: Maybe<readonly ItemAllergen[]>,
  dishAllergens: Maybe<readonly ItemAllergen[]>,
): ItemAllergen[] =>
  (userAllergens ?? []).flatMap((own) => dishAllergens?.find(({ name }) => name === own.name) ?? []);

const countGluten = (allergens: Maybe<readonly ItemAllergen[]>): number =>
  (allergens ?? []).filter(({ name }) => name === GLUTEN_ALLERGEN).length;

/** Whether the dish is gluten-free as chosen, or could be; undefined for a dish that never is. */
export function getGlutenLabel(
  item: Pick<MenuItemDetail, 'diets' | 'allergens'>,
  { featureAllergens, removableAllergens }: SelectionAllergens,
): GlutenLabel | undefined {
  const isFreeByDefault = item.diets?.includes(DietCode.GLUTEN_FREE);
  if (!isFreeByDefault && !item.diets?.includes(DietCode.GLUTEN_FREE_OPTIONAL)) return undefined;
  const hasGlutenLeft = !isFreeByDefault && countGluten(item.allergens) > countGluten(removableAllergens);
  return hasGlutenLeft || countGluten(featureAllergens) > 0
    ? DietCode.GLUTEN_FREE_OPTIONAL
    : DietCode.GLUTEN_FREE;
}

export const GFTipsBannerUtil = {
  /** The banner comes when the customer has just made the dish gluten-free. Undefined leaves it as it is. */
  returnShowGFTipsBanner(
    isFirstLoad: boolean,
    previous: Maybe<DietCode>,
    current: Maybe<DietCode>,
  ): boolean | undefined {
    if (current !== DietCode.GLUTEN_FREE || isFirstLoad) return false;
    return previous === current ? undefined : true;
  },
};
