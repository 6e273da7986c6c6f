/*
 * Builds the full record of one dish for its page: options, pairings, nutrition, images, meal kit
 * data and the state of its restaurant. `dishDetailOf` hands one `Context` down to the option,
 * value and pairing records, which take from it the stock, the cart's usage and the choices made
 * so far. Whether `choices` is present decides between a fresh page, which shows defaults, and a
 * cart line being changed, which shows what was chosen. Prices are kept in cents until a record is
 * written, then given as dollars or as text.
 */
import type {
  DishPairing,
  MealKitRecord,
  MenuItemNutrition,
  MenuItemOption,
  MenuItemOptionValue,
  PairedMenuItem,
} from '@/module/meal/type';
import type { DishSelection } from '@/service/api/records/cart';
import type { DishRecord } from '@/service/api/TolvikMenuItemWebService';
import { documentUrl, recipeUrl, videoOf } from '../../images/imageUrl';
import type { Backend } from '../../index';
import { priceText, toDollars } from '../formatting';
import { brandCategoryOf, dishImage, nameViewOf } from '../restaurant/cards';
import { itemStatusOf, listingOf } from '../restaurant/listings';
import type { Ordering } from '../restaurant/ordering';
import { isLocal } from '../restaurant/restaurant';
import { kitchenRecordOf, serviceTimeAt, spotInfoOf } from '../restaurant/restaurantList';
import { baseIngredientsOf, dietsOf, type Dish, hasRequiredOptions } from './dish';
import { type Choice, defaultChoicesOf, readChoices } from './dishLine';
import { badgesOf, commonFieldsOf } from './dishSummary';
import { localFieldsOf } from './localRecords';
import { type MenuDish, menuDishOf } from './menu';
import { allergensOf, ingredientsWith, nutritionFactOf, nutritionValueOf } from './nutrition';
import type { Option, OptionValue } from './options';
import { stockOf, type Usage } from './stock';

/**
 * An absent `choices` and an empty one mean different things: absent shows the defaults of the
 * dish, while an empty list is a cart line on which nothing was chosen, so no value is selected
 * and no pairing is offered.
 */
interface Context {
  backend: Backend;
  ordering: Ordering;
  /** What the cart takes from the stock, without the line that is being changed. */
  used: Usage;
  /** The choices of the cart line that is being changed. */
  choices?: readonly Choice[];
  /** The paired dishes that the customer has ticked; they come back with the options chosen for them. */
  ticked?: readonly DishSelection[];
  /** For a Local item: the menu from which it was opened, and the variation of the cart line. */
  menuId?: string | null;
  variationId?: string | null;
}

/**
 * One value as the app shows it. On the fresh page of a preset dish, a default of 2 units gives
 * `selected_quantity` 2 and `preset_customization_selected` true, but `selected` false. Once
 * `choices` is given, the same 2 units make `selected` true. Zero units become a null quantity.
 */
function valueRecordOf(
  dish: Dish,
  option: Option,
  value: OptionValue,
  context: Context,
): MenuItemOptionValue {
  const { backend, ordering, used, choices } = context;
  const { ingredient, defaultUnits = 0 } = value;
  // A value missing from `choices` counts as 0 and does not fall back to its default, or a default
  // that the customer took out would come back. Values are matched by identity, so the choices
  // must have been read from this same dish.
  const units = choices ? (choices.find((choice) => choice.value === value)?.quantity ?? 0) : defaultUnits;
  // Leaving out an ingredient and asking for more of it are separate values with separate ids.
  // Both carry the ingredient here, which ties the two together; `checkChoices` refuses them when
  // they are chosen at once.
  const hasTwin = option.type === 'OPTIONAL_SUBTRACTION' || option.type === 'EXTRA_REQUESTS';
  return {
    id: value.id,
    name: value.name,
    price: toDollars(value.cents),
    formatted_price: priceText(value.cents),
    image_url: ingredient ? recipeUrl(ordering.address, `side ${ingredient}`) : null,
    selected: units > 0 && (choices !== undefined || dish.kind !== 'preset'),
    preset_customization_selected: dish.kind === 'preset' && defaultUnits > 0,
    selected_quantity: units || null,
    max_available_qty: stockOf(backend, value),
    usage_quantity_in_cart: used[value.id] ?? 0,
    is_none_type: value.isNone ?? false,
    option_value_item_numbers: ingredient && hasTwin ? [ingredient] : null,
    allergens: ingredient ? allergensOf([ingredient]) : null,
    nutrition_fact_value: ingredient ? nutritionValueOf([ingredient]) : null,
  };
}

/**
 * An option counts as a preset customization when the dish is preset and at least one of its
 * values has default units; a default of 0 does not count.
 */
const optionRecordOf = (dish: Dish, option: Option, context: Context): MenuItemOption => ({
  id: option.id,
  name: option.name,
  custom_type: option.select,
  type_name: option.type,
  min_choices: option.min,
  max_choices: option.max,
  freemium: option.free,
  is_preset_customization: dish.kind === 'preset' && option.values.some((value) => value.defaultUnits),
  values: option.values.map((value) => valueRecordOf(dish, option, value, context)),
});

/**
 * A ticked dish comes back with the options sent for it, any other with its defaults. The sent
 * options pass through `readChoices`, which throws on an unknown option or value but accepts an
 * incomplete selection, so a half-filled pairing can still be shown.
 */
function pairedRecordOf(item: MenuDish, { backend, ordering, used, ticked }: Context): PairedMenuItem {
  const { id, dish } = item;
  // An empty options list is still a selection and gives no choices. The defaults are used when
  // the dish is not ticked or its options are missing.
  const chosen = ticked?.find(({ menu_item_id }) => menu_item_id === id)?.options;
  const choices = chosen ? readChoices(dish, chosen) : defaultChoicesOf(dish);
  // `selected_options` holds just the options with a choice, once each, in the order of the
  // choices. Passing `choices` on makes `valueRecordOf` mark these values as selected, also for a
  // preset dish.
  return {
    menu_item_id: id,
    menu_item_name: dish.name,
    base_price: toDollars(dish.cents),
    max_available_qty: stockOf(backend, item),
    usage_quantity_in_cart: used[id] ?? 0,
    selected_options: [...new Set(choices.map(({ option }) => option))].map((option) => ({
      option_id: option.id,
      freemium: option.free,
      option_values: choices
        .filter((choice) => choice.option === option)
        .map(({ value }) => valueRecordOf(dish, option, value, { backend, ordering, used, choices })),
    })),
    thumbnail_image: { image_url: dishImage(ordering.address, dish) },
    allergens: allergensOf(ingredientsWith(dish, choices)),
    spicy: dish.spice !== undefined,
    spice_level: dish.spice ?? null,
    has_preset_customizations: dish.kind === 'preset',
    show_hop_up: hasRequiredOptions(dish),
  };
}

/**
 * Pairings are offered while a dish is being added. With the choices of a cart line in the context
 * the result is null, as it is for a dish without pairings.
 */
const pairingOf = ({ restaurant, dish: { pairings } }: MenuDish, context: Context): DishPairing | null =>
  pairings && !context.choices
    ? {
        heading: 'Goes well with',
        sub_copy: 'What the kitchen would order with it',
        paired_menu_items: pairings.map((dish) => pairedRecordOf(menuDishOf(restaurant, dish), context)),
      }
    : null;

/**
 * The two figures cover different things. `nutrition_fact_value` counts the base ingredients
 * alone, since including chosen values would count them twice in the app, while `nutrition_fact`
 * describes the dish with its defaults in it. When the nutrition is unknown both are null.
 */
export function nutritionOf(dish: Dish, address: string): MenuItemNutrition {
  const isKnown = dish.nutrition !== 'unknown';
  return {
    nutrition_data_available: isKnown,
    hide_nutrition_data_not_available_message: false,
    // The app adds the figures of the chosen values itself.
    nutrition_fact_value: isKnown ? nutritionValueOf(baseIngredientsOf(dish)) : null,
    nutrition_fact: isKnown ? nutritionFactOf(dish, ingredientsWith(dish, defaultChoicesOf(dish))) : null,
    nutrition_facts_pdf_url: dish.nutrition === 'pdf' ? documentUrl(address, 'Nutrition facts') : null,
  };
}

/**
 * The check on `about` keeps an empty description empty, where the template alone would give a
 * single full stop.
 */
const longDescriptionOf = ({ about }: Dish): string => about && `${about}.`;

const imagesOf = (dish: Dish, address: string) => [
  { image_url: dishImage(address, dish), original_file_name: 'plate.webp' },
  { image_url: recipeUrl(address, `${dish.recipe} closeUp`), original_file_name: 'close-up.webp' },
];

/**
 * Applies to meal kits and boxes of them; other dishes, and those without servings, give null. For
 * a box, `servings` counts per kit, so the price is also divided by the number of kits: 9000 cents
 * with 2 servings and 3 kits is 1500 cents a serving. A single kit divides by 1.
 */
const costPerServingOf = ({ cents, servings, kits = [], cookingMinutes }: Dish): string | null =>
  servings && (cookingMinutes || kits.length > 0)
    ? priceText(Math.round(cents / servings / (kits.length || 1)))
    : null;

/**
 * Used both for a dish that is itself a kit and for each kit inside a box, so everything here
 * comes from the item passed in and nothing from the box around it.
 */
const mealKitOf = ({ id, dish }: MenuDish, address: string): MealKitRecord => ({
  id,
  name: dish.name,
  short_description: dish.about,
  long_description: longDescriptionOf(dish),
  preparation_time: dish.cookingMinutes ?? null,
  diets: dietsOf(dish),
  large_images: imagesOf(dish, address),
  cost_per_serving: costPerServingOf(dish),
  brand_item_id: `brand-${id}`,
  is_byo_menu_item: false,
  has_preset_customizations: false,
  meal_kit_tag: dish.tag ? 'Customer favorite' : null,
  recipe_card_pdf_url: documentUrl(address, 'Recipe card'),
  nutrition_facts_pdf_url: documentUrl(address, 'Nutrition facts'),
});

/**
 * `cookingMinutes` makes the dish a kit and `kits` makes it a box; each structure is null without
 * its field, so an ordinary dish gets null for all three. The kits go through `menuDishOf` with
 * the box's restaurant to get their ids.
 */
const mealKitFieldsOf = (item: MenuDish, address: string) => {
  const { restaurant, dish } = item;
  return {
    cost_per_serving: costPerServingOf(dish),
    meal_kit_structure: dish.cookingMinutes ? mealKitOf(item, address) : null,
    meal_kit_box_structure: dish.kits
      ? {
          meal_kits: dish.kits.map((kit) => mealKitOf(menuDishOf(restaurant, kit), address)),
          number_of_kits: dish.kits.length,
          serving_per_kit: dish.servings ?? 1,
          diets: dietsOf(dish),
        }
      : null,
  };
};

/**
 * Needs no more than the restaurant, so a caller without a dish can use it too. The opening state
 * comes from the listing for this ordering, and the service time from its `now`.
 */
export function restaurantFieldsOf({ restaurant }: Pick<MenuDish, 'restaurant'>, ordering: Ordering) {
  const listing = listingOf(restaurant, ordering);
  return {
    restaurant_id: restaurant.id,
    restaurant_name_view: nameViewOf(restaurant),
    cuisine_name: restaurant.cuisine,
    ...brandCategoryOf(restaurant),
    restaurant_status: itemStatusOf(listing),
    convert_paused_to_available: false,
    opening_time: listing.opensAt,
    support_schedule_order: !isLocal(restaurant),
    restaurant_level_tolvik_spot_info: spotInfoOf(ordering),
    hdr_basic_info: kitchenRecordOf(ordering),
    service_time_type: serviceTimeAt(ordering.now),
    is_preparing_to_open: false,
  } satisfies Partial<DishRecord>;
}

/** A dish for its own page, or for the page that changes a cart line. */
export function dishDetailOf(item: MenuDish, context: Context) {
  // The order of the spreads below matters, because a later field replaces an earlier one of the
  // same name. The Local fields come last and so win over the general ones; for other restaurants
  // the spread of `false` adds nothing.
  const { id, dish } = item;
  // These are the allergens held with the ordering, sent as `user_allergens`. The dish's own are
  // worked out from its base ingredients, without those that required or preset options bring.
  const { address, allergens } = context.ordering;
  // Shared by the featured options and each drawer group, so both show stock, cart usage and
  // selection in the same way.
  const recordsOf = (options: readonly Option[]) => options.map((one) => optionRecordOf(dish, one, context));
  return {
    ...commonFieldsOf(context.backend, item),
    ...badgesOf(dish, address),
    ...restaurantFieldsOf(item, context.ordering),
    ...mealKitFieldsOf(item, address),
    id,
    name: dish.name,
    featured_options: recordsOf(dish.options ?? []),
    special_requests: Object.entries(dish.drawer ?? {}).map(([category_name, options]) => ({
      category_name,
      options: recordsOf(options),
    })),
    customize_drawer_setting: dish.isDrawerOpen ? 'EXPANDED' : 'COLLAPSED',
    dish_pairing: pairingOf(item, context),
    base_price: toDollars(dish.cents),
    formatted_base_price: priceText(dish.cents),
    usage_quantity_in_cart: context.used[id] ?? 0,
    allergens: allergensOf(baseIngredientsOf(dish)),
    user_allergens: allergens,
    nutrition: nutritionOf(dish, address),
    display_calories: dish.nutrition !== 'unknown',
    display_sodium: dish.nutrition !== 'unknown',
    servings_per_dish: dish.servings ?? 1,
    discrete_unit: dish.isInPieces ?? false,
    short_description: dish.about,
    long_description: longDescriptionOf(dish),
    large_images: imagesOf(dish, address),
    small_image_url: dishImage(address, dish),
    feature_videos: dish.hasVideo ? [videoOf(address)] : [],
    preparation_time: dish.instructions ? '10 min' : null,
    instructions: dish.instructions ? [...dish.instructions] : null,
    instructions_pdf_url:
      dish.instructions && dish.nutrition === 'pdf' ? documentUrl(address, 'Instructions') : null,
    legal_disclaimer: dish.disclaimer
      ? 'Nutrition figures are averages; every portion is made by hand.'
      : null,
    disclaimer_banner: dish.disclaimer
      ? { disclaimer_type: dish.disclaimer, other_description: 'May contain pieces of shell or bone.' }
      : null,
    ...(isLocal(item.restaurant) && localFieldsOf(item, context)),
  } satisfies DishRecord;
}
