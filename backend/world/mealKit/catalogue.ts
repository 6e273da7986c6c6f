/*
 * Defines the shape of meal-kit products and holds the whole range as a table. productOf takes the
 * traits shared by one kind of product and returns a builder; the three builders made from it turn
 * each row of the table into a finished product with its variants. Rows give prices in dollars,
 * and the builders store cents. Ids are derived from names, so renaming a product changes its id
 * and those of its variants.
 */
import type {
  TolvikYarrowbyProductLineView,
  TolvikYarrowbyProductTypeView,
  TolvikYarrowbySpiceLevelView,
} from '@/shared/vocabulary/mealKit';
import { toCents } from '../formatting';
import type { Ingredient } from '../menu/ingredients';
import type { Tag } from '../menu/tags';
import { slugOf } from '../words';

export interface Variant {
  /** "<product>.<name>" */
  id: string;
  /**
   * Empty for a product that comes in one form only.
   */
  name: string;
  /** A form and its ingredients, from which follow the image, the diets and the nutrition. */
  recipe: string;
  /** On top of the product's price. */
  extraCents: number;
}

export interface Product {
  /** The name in kebab case. */
  id: string;
  name: string;
  subtitle: string;
  line: TolvikYarrowbyProductLineView;
  type: TolvikYarrowbyProductTypeView;
  /** For one unit of `servings` servings. */
  cents: number;
  /**
   * What the price covers: a kit at 23.98 is stored as 2398 cents for 2 servings.
   */
  servings: number;
  /** It comes for two or for four. */
  canChooseServings: boolean;
  minutes: number;
  /** The first is the usual one. */
  variants: [Variant, ...Variant[]];
  spice?: TolvikYarrowbySpiceLevelView;
  tag?: Tag;
  /** The first is the primary badge. */
  badges?: string[];
  /** Its steps and its nutrition label aren't written yet. */
  isUnfinished?: boolean;
  /** On the menu every other week only. */
  weeks?: 'odd' | 'even';
}

/**
 * The protein must be spelled as in the recipe text, where it is swapped in; the extra is in
 * dollars.
 */
type Swap = [name: string, protein: Ingredient, extra: number];

/**
 * Variants can't be given directly, as they are built from the swaps. Any other field may be set,
 * even one that the kind or the builder fills in.
 */
type Traits = Partial<Omit<Product, 'variants'>> & {
  /** The first names the recipe's own protein, the others take its place. */
  swaps?: [Swap, ...Swap[]];
};

function productOf(usual: Pick<Product, 'canChooseServings' | 'line' | 'servings' | 'type'>) {
  return (
    name: string,
    subtitle: string,
    price: number,
    minutes: number,
    recipe: string,
    { swaps, ...traits }: Traits = {},
  ): Product => {
    const id = slugOf(name);
    // Without swaps, own is undefined and others is empty, so variantOf isn't called at all.
    const [own, ...others] = swaps ?? [];
    // Puts this protein in the place of the recipe's own: for the Sesame Chicken Bowls, Shrimp
    // turns "bowl rice chicken edamame ..." into "bowl rice shrimp edamame ..." with 300 extra
    // cents. Only the first occurrence is replaced, and if the first swap's protein isn't in the
    // recipe, all variants keep the same recipe. For the first swap itself the text stays as it
    // is.
    const variantOf = ([label, protein, extra]: Swap): Variant => ({
      id: `${id}.${slugOf(label)}`,
      name: label,
      recipe: recipe.replace(own?.[1] ?? protein, protein),
      extraCents: toCents(extra),
    });
    // Each product has at least one variant: without swaps it is a nameless one, with an id ending
    // in ".classic", the recipe unchanged and no extra charge.
    const first = own ? variantOf(own) : { id: `${id}.classic`, name: '', recipe, extraCents: 0 };
    // Later spreads win, so a row's traits override those of its kind: the Steak and Garlic
    // Potatoes are a kit, but their type becomes PREMIUM_MEAL_KIT. The swaps were taken out of the
    // traits above and don't end up in the product.
    return {
      id,
      name,
      subtitle,
      cents: toCents(price),
      minutes,
      variants: [first, ...others.map(variantOf)],
      ...usual,
      ...traits,
    };
  };
}

/**
 * The only kind that lets the customer choose between two and four servings; its prices are for
 * two.
 */
const kit = productOf({ line: 'MEAL_KIT', type: 'STANDARD_MEAL_KIT', servings: 2, canChooseServings: true });
/**
 * Priced for a single serving, with no choice of size.
 */
const prepared = productOf({
  line: 'PREPARED_AND_READY',
  type: 'STANDARD_PREPARED_AND_READY',
  servings: 1,
  canChooseServings: false,
});
/**
 * Sold for two like the kits, but in that size only.
 */
const addOn = productOf({
  line: 'ADD_ON',
  type: 'EXTRA_PROTEINS_ADD_ON',
  servings: 2,
  canChooseServings: false,
});

/**
 * A heading of the menu with its products. One without isStaple, such as 'Weekend Cooking', gets
 * no shortcut on a subscriber's menu.
 */
export interface Category {
  name: string;
  description?: string;
  /** A subscriber's menu has shortcuts to the staples only, the others' to every category. */
  isStaple?: boolean;
  products: Product[];
}

// prettier-ignore
export const catalogue: Category[] = [
  {
    name: 'Meal Kits',
    description: 'Fresh ingredients for two or for four',
    isStaple: true,
    products: [
      kit('Sesame Chicken Bowls', 'with jasmine rice, edamame and quick pickles', 23.98, 25, 'bowl rice chicken edamame cucumber carrot sesame', { badges: ['Customer Favorite', 'Family Friendly', 'High Protein'], swaps: [['Chicken breast', 'chicken', 0], ['Crispy chicken', 'friedChicken', 0], ['Crisp tofu', 'tofu', 0], ['Shrimp', 'shrimp', 3], ['Flank steak', 'steak', 6.5]] }),
      kit('Lemon Butter Salmon', 'with roast potatoes and broccoli', 27.98, 30, 'plate salmon potato broccoli lemon butter herbs', { tag: 'chefsPick', badges: ['Carb Conscious'] }),
      kit('Pesto Rigatoni', 'with blistered tomatoes and mozzarella', 19.98, 15, 'plate rigatoni pesto tomato mozzarella basil'),
      kit('Chipotle Beef Tacos', 'with charred corn and lime', 22.98, 20, 'tacos beef corn onion jalapeno herbs lime', { spice: 'MEDIUM', weeks: 'odd', swaps: [['Braised beef', 'beef', 0], ['Black beans', 'beans', 0]] }),
      kit('Miso Pork Noodles', 'with a jammy egg and scallions', 22.98, 20, 'bowl miso noodles pork egg nori scallion', { tag: 'new', weeks: 'even' }),
      kit('Green Coconut Curry with Tofu, Sweet Peppers and Thai Basil', 'over steamed rice, with a squeeze of lime and as much chilli as you dare', 20.98, 35, 'bowl greenCurry tofu pepper chilli basil', { spice: 'HOT', badges: ['Plant Based'] }),
    ],
  },
  {
    name: 'Weekend Cooking',
    products: [
      kit('Steak and Garlic Potatoes', 'with green sauce', 35.98, 45, 'board steak potato tomato herbs greenSauce', { type: 'PREMIUM_MEAL_KIT', badges: ['Premium'] }),
      kit('Slow Lamb with Apricots', 'on saffron rice with almonds', 33.98, 75, 'pan pilaf lamb apricot almond mint', { type: 'PREMIUM_MEAL_KIT', tag: 'seasonal', spice: 'MILD', weeks: 'odd' }),
      kit('Shrimp and Mussel Paella', 'one pan, straight to the table', 33.98, 50, 'pan pilaf shrimp mussel pepper lemon herbs', { type: 'PREMIUM_MEAL_KIT', weeks: 'even' }),
    ],
  },
  {
    name: 'Ready to Eat',
    description: 'Cooked by us, hot in minutes',
    isStaple: true,
    products: [
      prepared('Butter Chicken', 'with basmati rice', 12.5, 5, 'bowl curry chicken herbs', { spice: 'MILD', swaps: [['Chicken', 'chicken', 0], ['Lamb', 'lamb', 2]] }),
      prepared('Red Lentil Dal', 'with spinach and lemon', 10.99, 4, 'bowl dal spinach lemon chilliOil', { badges: ['Reduced Sodium'] }),
      prepared('Sunday Ragu', 'on fresh pasta with parmesan', 11.99, 5, 'plate pasta ragu parmesan basil'),
      prepared('Falafel Plate', 'with hummus and chopped salad', 11.49, 3, 'plate hummus falafel cucumber tomato herbs', { tag: 'new', isUnfinished: true }),
    ],
  },
  {
    name: 'Add-ons',
    isStaple: true,
    products: [
      addOn('Garden Salad', 'with feta and olives', 8.49, 5, 'salad greens tomato cucumber feta olive'),
      addOn('Extra Salmon Fillets', 'two, skin on', 12.99, 10, 'board salmon lemon herbs'),
    ],
  },
  {
    name: 'Breakfast and Sweets',
    products: [
      addOn('Berry Yogurt Bowls', 'with honey and walnuts', 7.99, 5, 'bowl yogurt strawberry blueberry walnut honey'),
      addOn('Fudge Brownies', 'bake and share', 6.99, 25, 'plate brownie fudge', { weeks: 'odd' }),
    ],
  },
];
