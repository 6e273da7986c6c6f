/*
 * Builds what the client shows of the catalogue: the menu with its cards, the detail page of a
 * product and the brand's images. Much of it is derived from a variant's recipe, a string of
 * words: the known ingredients among them give amounts, allergens, diets, cooking steps and
 * nutrition, and the string as a whole names the picture. The card is the common base, which the
 * menu lists and the detail page extends with a record for each variant. Prices stay in cents
 * until they are written into a record.
 */
import type {
  YKBadgeRecord,
  YKBrandAssetRecord,
  YKMenuProductRecord,
  YKMenuRecord,
  YKProductDetailRecord,
  YKProductVariantRecord,
} from '@/module/mealKit/common/type';
import type { TolvikYarrowbyDietCodeView } from '@/shared/vocabulary/mealKit';
import { recipeUrl, sizedUrl } from '../../images/imageUrl';
import { priceText, toDollars } from '../formatting';
import { factsOf, isIngredient } from '../menu/ingredients';
import { spotlightTagOf } from '../menu/tags';
import { slugOf } from '../words';
import { catalogue, type Product, type Variant } from './catalogue';
import type { Cycle } from './cycles';
import { BRAND_ID, DISCOUNT, discounted, menuOf } from './products';

/**
 * Compared with the allergen names of the ingredients, so the spelling must match exactly. A
 * variant with one of these doesn't count as vegetarian.
 */
const PROTEINS = ['Beef', 'Pork', 'Fish', 'Lamb', 'Shellfish', 'Poultry'];

/** How much of an ingredient a kit for two holds; of the others there are 2 oz. */
const AMOUNTS: Record<string, string> = {
  '10 oz': 'beef chicken lamb mussel pork salmon shrimp steak tofu',
  '8 oz': 'broccoli noodles pasta potato rigatoni tomato',
  '1 cup': 'beans corn curry dal edamame greenCurry pilaf ragu rice yogurt',
  '2 tbsp': 'butter chilliOil greenSauce honey miso pesto sesame',
  '¼ oz': 'basil herbs mint nori',
  '1': 'carrot chilli cucumber jalapeno lemon lime onion pepper',
  '2': 'egg scallion',
};

const PROMISES: Record<Product['line'], string> = {
  MEAL_KIT: 'Everything comes measured out and packed cold, with a recipe of three easy steps.',
  PREPARED_AND_READY: 'Cooked in our kitchen and packed cold: all it needs is heating.',
  ADD_ON: 'A little something on the side, packed cold with the rest of your box.',
};

/** These badges are printed as pills, the others as plain text. */
const PILLS = ['Reduced Sodium', 'Carb Conscious'];

/**
 * The lists are split so that only whole names match; a search in the plain string would also find
 * parts of words. Salmon gives 10 oz, and a name in no list falls back to 2 oz. Keep each name in
 * one list: JavaScript visits the keys '1' and '2' before the others, whatever order they are
 * written in.
 */
const amountOf = (ingredient: string): string =>
  Object.entries(AMOUNTS).find(([, names]) => names.split(' ').includes(ingredient))?.[0] ?? '2 oz';

/**
 * Words that aren't ingredients drop out and the rest keep the order of the recipe, which
 * `stepsOf` relies on. An ingredient named twice is listed twice and counts twice in the
 * nutrition.
 */
const ingredientsOf = ({ recipe }: Variant) =>
  recipe
    .split(' ')
    .filter(isIngredient)
    .map((ingredient) => ({ ...factsOf(ingredient), amount: amountOf(ingredient) }));

/**
 * Names repeat when several ingredients share an allergen, so use this to test for one, not to
 * count.
 */
const allergensOf = (variant: Variant): string[] =>
  ingredientsOf(variant).flatMap(({ allergens }) => allergens);

const proteinsOf = (variant: Variant) => PROTEINS.filter((protein) => allergensOf(variant).includes(protein));

/**
 * Diets follow from what is absent. A variant with Gluten and Milk but none of `PROTEINS` is
 * VEGETARIAN only: the gluten rules out WHEAT_FREE and the milk VEGAN.
 */
export function dietsOf(variant: Variant): TolvikYarrowbyDietCodeView[] {
  const has = (allergen: string) => allergensOf(variant).includes(allergen);
  const isVegetarian = proteinsOf(variant).length === 0;
  return [
    ...(has('Gluten') ? [] : (['WHEAT_FREE'] as const)),
    ...(isVegetarian ? (['VEGETARIAN'] as const) : []),
    ...(isVegetarian && !has('Milk') && !has('Eggs') ? (['VEGAN'] as const) : []),
  ];
}

export const imageOf = (address: string, { recipe }: Variant) => ({ image_url: recipeUrl(address, recipe) });

export const badgeUrlOf = (address: string): string => sizedUrl(address, 'mealKit.badge', 200, 248);

export const smallLogoUrlOf = (address: string): string => sizedUrl(address, 'mealKit.badge', 270, 270);

export const logoUrlOf = (address: string): string => sizedUrl(address, 'mealKit.logo', 400, 164);

/** The ids by which other systems know a variant. */
export const codesOf = ({ id }: Variant) => ({ menu_item_id: `item-${id}`, sku: id.toUpperCase() });

export function badgeOf({ badges = [] }: Product): YKBadgeRecord | null {
  // The order in the catalogue decides: the first badge is the primary one and alone sets the
  // display type. Without badges `primary` is undefined and the result is null.
  const [primary, ...secondary] = badges.map((name) => ({ id: slugOf(name), name }));
  return primary
    ? {
        primary_badge: primary,
        secondary_badges: secondary,
        primary_badge_display_type: PILLS.includes(primary.name) ? 'BADGE' : 'TEXT',
      }
    : null;
}

/**
 * Subscribers get jump links to staple categories only, everyone else to all that have a product.
 * A category without products is left out because its icon is the picture of the first one. The
 * link ids must be made as in `menuRecordOf`, or a link won't find its category.
 */
export const brandAssetOf = (address: string, isSubscriber: boolean): YKBrandAssetRecord => ({
  featured_logo_image: { image_url: logoUrlOf(address) },
  small_logo_image: { image_url: logoUrlOf(address) },
  background_image: { image_url: sizedUrl(address, 'mealKit.backdrop', 1125, 1245) },
  jump_links: catalogue.flatMap(({ name, isStaple, products: [first] }) =>
    first && (isStaple || !isSubscriber)
      ? [{ jump_link_id: slugOf(name), category_name: name, icon: imageOf(address, first.variants[0]) }]
      : [],
  ),
});

/**
 * Picture and diet codes are those of the first variant, but the protein types are gathered from
 * all variants, so a dish also counts for a protein that is only offered as a swap.
 */
const cardOf = (address: string, product: Product): YKMenuProductRecord => ({
  id: product.id,
  name: product.name,
  subtitle: product.subtitle,
  thumbnail_image: imageOf(address, product.variants[0]),
  badge: badgeOf(product),
  spotlight_tag: spotlightTagOf(product.tag, address),
  formatted_price: priceText(product.cents),
  formatted_subscribe_and_save_price: priceText(discounted(product.cents)),
  average_cook_time: product.minutes,
  diet_codes: dietsOf(product.variants[0]),
  spice_level: product.spice ?? null,
  protein_types: product.variants
    .flatMap((variant) => (dietsOf(variant).includes('VEGETARIAN') ? ['Vegetarian'] : proteinsOf(variant)))
    .map((protein) => protein.toUpperCase()),
});

export const menuRecordOf = (address: string, cycle: Cycle, isSubscriber: boolean): YKMenuRecord => ({
  categories: menuOf(cycle).map(({ name, description, products }) => ({
    name,
    description,
    jump_link_id: slugOf(name),
    products: products.map((product) => cardOf(address, product)),
  })),
  brand_asset: brandAssetOf(address, isSubscriber),
  subscribe_and_save_discount: DISCOUNT,
});

function stepsOf(
  address: string,
  product: Product,
  variant: Variant,
): YKProductVariantRecord['preparation_steps'] {
  if (product.line !== 'MEAL_KIT') {
    return [
      {
        title: 'Open and enjoy',
        instruction: `<p>Follow the sleeve. It takes <strong>${product.minutes} minutes</strong>.</p>`,
      },
    ];
  }
  // The order of the recipe carries meaning here: the first ingredient is cooked as the base, the
  // second is the main, and the rest are set out beforehand. With rice, salmon, lemon and herbs,
  // the first step lists "lemon and herbs" and the second starts with the rice and adds the
  // salmon.
  const [base = '', main = '', ...rest] = ingredientsOf(variant).map(({ name }) => name.toLowerCase());
  return [
    {
      title: 'Get everything ready',
      instruction: `<p>Wash and dry the fresh produce, then set out the <strong>${new Intl.ListFormat('en').format(rest)}</strong>.</p>`,
    },
    {
      title: 'Cook',
      image: { image_url: recipeUrl(address, `${variant.recipe} closeUp`) },
      instruction: `<p>Start with the <strong>${base}</strong>. Meanwhile heat a drizzle of oil, add the <strong>${main}</strong> and season well.</p>`,
    },
    {
      title: 'Finish and serve',
      instruction: '<p>Divide between warm plates, add the toppings and eat straight away.</p>',
    },
  ];
}

function variantRecordOf(address: string, product: Product, variant: Variant): YKProductVariantRecord {
  const cents = product.cents + variant.extraCents;
  // Taken as the difference of two rounded prices, so that the product's discounted price plus
  // this extra is exactly the variant's. For 1110 cents and an extra of 110 it is 1037 − 944 = 93,
  // whereas discounting the 110 alone would give 94 and be a cent out.
  const discountedExtra = discounted(cents) - discounted(product.cents);
  const ingredients = ingredientsOf(variant);
  const total = (key: 'calories' | 'sodium') => ingredients.reduce((sum, facts) => sum + facts[key], 0);
  // The totals are part of the picture's name, so the nutrition image shows the same figures that
  // the record is based on. An unfinished product gets neither image nor calories, and no steps.
  const label = `mealKit nutrition ${total('calories')} ${total('sodium')}`;
  return {
    id: variant.id,
    is_core: variant === product.variants[0],
    customization_display_name: variant.name,
    ...codesOf(variant),
    product_type: product.type,
    diet_codes: dietsOf(variant),
    otp_price: toDollars(cents),
    discounted_otp_price: toDollars(discounted(cents)),
    serving_size: product.servings,
    additional_price: toDollars(variant.extraCents),
    formatted_additional_price: variant.extraCents ? `+${priceText(variant.extraCents)}` : null,
    subscribe_and_save_additional_price: discountedExtra ? toDollars(discountedExtra) : null,
    formatted_subscribe_and_save_additional_price: discountedExtra ? `+${priceText(discountedExtra)}` : null,
    preparation_steps: product.isUnfinished ? [] : stepsOf(address, product, variant),
    ingredient_image: { image_url: recipeUrl(address, variant.recipe.replace(/^\w+/, 'board')) },
    ingredients: ingredients.map(({ name, amount }) => ({ name, quantity_unicode_str: amount })),
    nutrition_image: product.isUnfinished ? null : { image_url: recipeUrl(address, label) },
    calories_per_serving: product.isUnfinished ? 0 : total('calories'),
  };
}

export function productRecordOf(address: string, product: Product): YKProductDetailRecord {
  // The detail record is the card without its protein types, so a field added to `cardOf` turns up
  // here as well.
  const { protein_types: _, ...card } = cardOf(address, product);
  return {
    brand_id: BRAND_ID,
    product_basic: {
      ...card,
      description: `${PROMISES[product.line]} On the table in about ${product.minutes} minutes.`,
      featured_image: card.thumbnail_image ?? null,
      price: toDollars(product.cents),
      servings_display: product.servings === 1 ? '1 serving' : `${product.servings} servings`,
      can_choose_servings: product.canChooseServings,
      product_line: product.line,
      tax_category_id: 'groceries',
    },
    items: product.variants.map((variant) => variantRecordOf(address, product, variant)),
  };
}
