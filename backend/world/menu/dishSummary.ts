/*
 * Builds the flat record of a dish that a menu card shows, from the dish's own data and from the
 * backend's stock. commonFieldsOf and badgesOf each make one part, and dishSummaryOf spreads both
 * before it adds the texts, price, images and nutrition. The two parts are exported on their own
 * because the menu search puts the same fields into its results.
 */
import type { MenuItemDetail } from '@/module/meal/type';
import type { MenuItemSummary } from '@/module/restaurantDetail/type';
import type { MenuItemType } from '@/shared/vocabulary/item';
import { iconUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import { priceText } from '../formatting';
import { dishImage } from '../restaurant/cards';
import { slugOf } from '../words';
import { dietsOf, type Dish, hasRequiredOptions, isCustomizable } from './dish';
import { defaultChoicesOf } from './dishLine';
import { factsOf } from './ingredients';
import type { MenuDish } from './menu';
import { ingredientsWith, nutritionValueOf } from './nutrition';
import { missingIngredientsOf, stockOf } from './stock';
import { spotlightTagOf } from './tags';

/**
 * The bound is inclusive: a rating of 9.4 gets the text, 9.3 gets null in its place.
 */
const TOP_RATING = 9.4;

/**
 * Kits are tested first, so a dish with both kits and cooking minutes is a box. Zero cooking
 * minutes count as none.
 */
const typeOf = ({ kits, cookingMinutes }: Dish): MenuItemType =>
  kits ? 'MEAL_KIT_BOX' : cookingMinutes ? 'MEAL_KIT' : 'MENU_ITEM';

/** The fields that nearly every record of a dish has, under the same names. */
export const commonFieldsOf = (backend: Backend, item: MenuDish) => {
  // A subType marks a drink and steers three fields at once. A drink's global id comes from its
  // name alone, so it is the same at every restaurant; food gets null, 'Entrees' and 'FOOD'.
  const { id, dish } = item;
  return {
    brand_item_id: `brand-${id}`,
    global_menu_item_id: dish.subType ? `global-${slugOf(dish.name)}` : null,
    classification_level_2_name: dish.subType ? 'Beverages' : 'Entrees',
    menu_item_type: typeOf(dish),
    sub_type: dish.subType ?? 'FOOD',
    is_byo_menu_item: dish.kind === 'buildYourOwn',
    has_preset_customizations: dish.kind === 'preset',
    customizable: isCustomizable(dish),
    max_available_qty: stockOf(backend, item),
    oos_ingredient_items: missingIngredientsOf(backend, item).map((ingredient) => ({
      item_name: factsOf(ingredient).name,
      item_number: ingredient,
    })),
  } satisfies Partial<MenuItemDetail>;
};

/**
 * Spice is compared with undefined, so even 'MILD' counts as spicy. A missing rating or collection
 * gives null for the whole group.
 */
export const badgesOf = (dish: Dish, address: string) =>
  ({
    diets: dietsOf(dish),
    spicy: dish.spice !== undefined,
    spice_level: dish.spice ?? null,
    rating: dish.rating
      ? { taste_rating: dish.rating, top_rating_text: dish.rating >= TOP_RATING ? 'Top rated' : null }
      : null,
    spotlight_tag: spotlightTagOf(dish.tag, address),
    featured_collection_badge_info: dish.collection
      ? {
          featured_collection_name: dish.collection,
          badge_title: dish.collection,
          collection_badge_icon: { image_url: iconUrl(address, 'leaf') },
        }
      : null,
  }) satisfies Partial<MenuItemDetail>;

/** A dish as a menu's card shows it. */
export function dishSummaryOf(backend: Backend, item: MenuDish, address: string): MenuItemSummary {
  // The price is that of the bare dish, while the nutrition value counts the ingredients with the
  // default choices.
  const { id, dish } = item;
  return {
    ...commonFieldsOf(backend, item),
    ...badgesOf(dish, address),
    id,
    item_name: dish.name,
    short_description: dish.about,
    long_description: dish.about,
    formatted_price: priceText(dish.cents),
    small_image_url: dishImage(address, dish),
    large_images: [{ image_url: dishImage(address, dish) }],
    has_required_options: hasRequiredOptions(dish),
    nutrition_fact_value: nutritionValueOf(ingredientsWith(dish, defaultChoicesOf(dish))),
  };
}
