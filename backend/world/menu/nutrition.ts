/*
 * Turns a dish and the customer's choices into a flat list of ingredients, from which the
 * allergens and nutrition figures are worked out. The list repeats an ingredient for each portion,
 * so plain sums over it already account for quantities. Callers build it with `ingredientsWith`
 * and hand it to the other functions, which don't look at the choices themselves.
 */
import type { NutritionFact, NutritionFactValue } from '@/module/meal/type';
import type { ItemAllergen } from '@/service/api/records/dish';
import { baseIngredientsOf, type Dish } from './dish';
import type { Choice } from './dishLine';
import { factsOf, type Ingredient } from './ingredients';

/** One entry for each portion, without what the customer has left out. */
export function ingredientsWith(dish: Dish, choices: readonly Choice[]): Ingredient[] {
  const portionsIn = (some: readonly Choice[]) =>
    some.flatMap(({ value: { ingredient }, quantity }) =>
      ingredient ? Array.from({ length: quantity }, () => ingredient) : [],
    );
  const isRemoval = ({ option }: Choice) => option.type === 'OPTIONAL_SUBTRACTION';
  // Only the presence of an ingredient matters here, not its quantity: one removal drops every
  // matching entry of the base.
  const removed = portionsIn(choices.filter(isRemoval));
  // Additions are joined after the filter, so a removal never takes away a portion that was added
  // through another option.
  return [
    ...baseIngredientsOf(dish).filter((ingredient) => !removed.includes(ingredient)),
    ...portionsIn(choices.filter((choice) => !isRemoval(choice))),
  ];
}

/** An allergen comes once for each ingredient that carries it. */
export const allergensOf = (ingredients: readonly Ingredient[]): ItemAllergen[] =>
  ingredients.flatMap((one) => factsOf(one).allergens).map((name) => ({ name, display_name: name }));

export const nutritionValueOf = (ingredients: readonly Ingredient[]): NutritionFactValue => ({
  round_calories: ingredients.reduce((sum, one) => sum + factsOf(one).calories, 0),
  round_sodium: ingredients.reduce((sum, one) => sum + factsOf(one).sodium, 0),
});

/** The other nutrients are plausible shares of the calories. */
export function nutritionFactOf({ servings = 1 }: Dish, ingredients: readonly Ingredient[]): NutritionFact {
  const { round_calories: calories, round_sodium: sodium } = nutritionValueOf(ingredients);
  // At 520 calories, `share(26)` gives "20g".
  const share = (divisor: number, unit = 'g') => `${Math.round(calories / divisor)}${unit}`;
  // These figures cover the whole list and aren't divided by `servings`. At 500 calories the size
  // is 120 + 200 = 320 g. The set names a repeated ingredient once, in order of first appearance.
  return {
    servings_size_quantity: Math.round(120 + calories / 2.5),
    servings_size_unit: 'g',
    servings_per_dish: servings,
    round_calories_text: String(calories),
    round_total_fat_text: share(26),
    round_saturated_fat_text: share(90),
    round_trans_fat_text: '0g',
    round_cholesterol_text: share(12, 'mg'),
    round_sodium_text: `${sodium}mg`,
    round_carbs_text: share(9),
    round_fiber_text: share(110),
    round_sugar_text: share(75),
    round_protein_text: share(21),
    ingredient_desc: [...new Set(ingredients)].map((one) => factsOf(one).name).join(', '),
  };
}
