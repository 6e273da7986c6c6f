import type { MenuItemSubTypeView, TolvikDisclaimerType } from '@/shared/vocabulary/item';
import type { DietCode, SpiceLevelView } from '@/shared/vocabulary/restaurant';
import { toCents } from '../formatting';
import { factsOf, type Ingredient, isIngredient } from './ingredients';
import type { Option } from './options';
import type { Tag } from './tags';

export interface Dish {
  name: string;
  about: string;
  cents: number;
  /** How it is served and what is in it, such as "bowl rice salmon sesame". Its image is made from this too. */
  recipe: string;
  /** A preset dish comes with its options' defaults in it; the other kind starts empty. */
  kind?: 'preset' | 'buildYourOwn';
  /** Food, unless it says otherwise. */
  subType?: MenuItemSubTypeView;
  /** The options in the body of its page. */
  options?: readonly Option[];
  /** The options in its customise drawer, by the name of their group. */
  drawer?: Readonly<Record<string, readonly Option[]>>;
  isDrawerOpen?: true;
  /** Local items only: its sizes, and what each adds to the price. */
  variations?: readonly { name: string; cents: number }[];
  /** Dishes of the same menu that are offered with it. */
  pairings?: readonly Dish[];
  /** The portions left at the start; unlimited when absent. */
  stock?: number;
  /** Ingredients that it has to do without today. */
  missing?: readonly Ingredient[];
  spice?: SpiceLevelView;
  /** Out of ten. */
  rating?: number;
  tag?: Tag;
  /** The name of the collection that features it. */
  collection?: string;
  isLargeCard?: true;
  hasVideo?: true;
  servings?: number;
  /** Its servings are separate pieces. */
  isInPieces?: true;
  /** Set when its nutrition is not the usual figures that follow the selection. */
  nutrition?: 'pdf' | 'fixed' | 'forChildren' | 'unknown';
  disclaimer?: TolvikDisclaimerType;
  /** Set for a dish that is finished at home. */
  instructions?: readonly string[];
  /** Makes it a meal kit that takes so long to cook. */
  cookingMinutes?: number;
  /** Makes it a box of these meal kits. */
  kits?: readonly Dish[];
}

export const dish = (
  name: string,
  about: string,
  dollars: number,
  recipe: string,
  details: Partial<Dish> = {},
): Dish => ({ name, about, cents: toCents(dollars), recipe, ...details });

/** The featured options, then those of the drawer. */
export const optionsOf = ({ options = [], drawer = {} }: Dish): Option[] => [
  ...options,
  ...Object.values(drawer).flat(),
];

export const isCustomizable = (item: Dish): boolean => optionsOf(item).length > 0;

export const hasRequiredOptions = (item: Dish): boolean =>
  item.kind !== undefined || optionsOf(item).some(({ min }) => min > 0);

const ingredientsIn = (options: readonly Option[]): Ingredient[] =>
  options.flatMap(({ values }) => values.flatMap(({ ingredient }) => ingredient ?? []));

/** What is in it before anything is chosen: the recipe without what its required or preset options bring. */
export function baseIngredientsOf({ recipe, options = [], kind }: Dish): Ingredient[] {
  const chosen = ingredientsIn(options.filter(({ min }) => kind !== undefined || min > 0));
  return recipe
    .split(' ')
    .filter(isIngredient)
    .filter((ingredient) => !chosen.includes(ingredient));
}

const meat = ['Beef', 'Fish', 'Lamb', 'Pork', 'Poultry', 'Shellfish'];

const contains = (ingredients: readonly Ingredient[], allergens: readonly string[]): boolean =>
  ingredients.some((ingredient) => factsOf(ingredient).allergens.some((name) => allergens.includes(name)));

export const dietsFor = (ingredients: readonly Ingredient[]): DietCode[] => [
  ...(contains(ingredients, ['Gluten']) ? [] : (['GLUTEN_FREE'] as const)),
  ...(contains(ingredients, meat)
    ? []
    : ([contains(ingredients, ['Milk', 'Eggs']) ? 'VEGETARIAN' : 'VEGAN'] as const)),
];

/** The diets of the dish as its recipe has it. Drinks and dishes that are yet to be built carry none. */
export function dietsOf(item: Dish): DietCode[] {
  if (item.subType || item.kind === 'buildYourOwn') {
    return [];
  }
  const ingredients = item.recipe.split(' ').filter(isIngredient);
  const removable = ingredientsIn(optionsOf(item).filter(({ type }) => type === 'OPTIONAL_SUBTRACTION'));
  const kept = ingredients.filter((ingredient) => !removable.includes(ingredient));
  const canLoseGluten = contains(ingredients, ['Gluten']) && !contains(kept, ['Gluten']);
  return [...(canLoseGluten ? (['GLUTEN_FREE_OPTIONAL'] as const) : []), ...dietsFor(ingredients)];
}
