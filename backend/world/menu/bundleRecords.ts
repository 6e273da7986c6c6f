/*
 * Builds the client's records for a bundle: the menu card, the saved bundle, the detail page and
 * the nutrition page. bundleDetailOf is the largest; it collects the offers once, derives stock,
 * allergens and calories from them, and has valueRecordOf describe each offer within its choice.
 * Dish facts come from the same helpers that serve single dishes, with the bundle's own ids and
 * prices laid over them. The Context carries the cart's usage and the customer's picks down
 * through these calls.
 */
import type { BundleChoiceValueRecord, BundleNutritionRecord } from '@/module/bundle_detail/type';
import type { BundleItemSummary } from '@/module/restaurantDetail/type';
import type { BundleRecord } from '@/service/api/TolvikBundleItemWebService';
import { recipeUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import { priceText, toDollars } from '../formatting';
import { dishImage } from '../restaurant/cards';
import { listingOf } from '../restaurant/listings';
import type { Ordering } from '../restaurant/ordering';
import {
  type BundleChoice,
  bundleStockOf,
  choiceIdOf,
  type MenuBundle,
  type OfferedDish,
  offersOf,
} from './bundle';
import { describePick, picksByChoice, type FilledBundle, type RequestedPick } from './bundleLine';
import { baseIngredientsOf, dietsFor, hasRequiredOptions } from './dish';
import { dishDetailOf, nutritionOf, restaurantFieldsOf } from './dishDetail';
import { defaultChoicesOf, readChoices, selectionOf } from './dishLine';
import { badgesOf, commonFieldsOf } from './dishSummary';
import { allergensOf, ingredientsWith, nutritionValueOf } from './nutrition';
import { stockOf, type Usage } from './stock';

/**
 * Passed unchanged from bundleDetailOf to each offer's record, and spread from there into the call
 * for the dish's detail, so a field added here reaches that call too.
 */
interface Context {
  backend: Backend;
  ordering: Ordering;
  /** What the cart takes from the stock, without the line that is being changed. */
  used: Usage;
  /** They come back with today's stock. */
  picks: readonly RequestedPick[];
}

/**
 * Shared by the card and the detail page, so that name, price, images and badges agree between
 * them.
 */
function displayFieldsOf({ id, bundle }: MenuBundle, address: string) {
  const { rating, spotlight_tag, featured_collection_badge_info } = badgesOf(bundle, address);
  return {
    id,
    brand_item_id: `brand-${id}`,
    name: bundle.name,
    long_description: `${bundle.about}.`,
    formatted_base_price: priceText(bundle.cents),
    feature_images: [
      { image_url: dishImage(address, bundle), original_file_name: 'table.webp' },
      { image_url: recipeUrl(address, `${bundle.recipe} closeUp`), original_file_name: 'close-up.webp' },
    ],
    feature_videos: [],
    rating,
    spotlight_tag,
    featured_collection_badge_info,
  };
}

/** A bundle as a menu's card shows it. */
export const bundleSummaryOf = (backend: Backend, item: MenuBundle, address: string): BundleItemSummary => ({
  ...displayFieldsOf(item, address),
  short_description: item.bundle.about,
  thumbnail_image: { image_url: dishImage(address, item.bundle) },
  diets: [],
  max_available_qty: bundleStockOf(backend, item),
  nutrition_fact_value: null,
  customizable: true,
  choices: [],
});

/**
 * A saved bundle is the plain card with its picks filled in, so the spread has to come first: the
 * summary's own list of choices is empty. The diets are worked out from the ingredients of all
 * picks together, so they describe the bundle as a whole and not each dish.
 */
export const goToBundleSummaryOf = (
  backend: Backend,
  saved: FilledBundle,
  address: string,
): BundleItemSummary => ({
  ...bundleSummaryOf(backend, saved, address),
  choices: picksByChoice(saved).map(({ choice_id, picks }) => ({
    choice_id,
    choice_values: picks.map(({ offer, priced, units }) => ({
      choice_value_id: offer.id,
      menu_item_id: priced.id,
      selected_quantity: units,
      selected_choice_menu_item: { options: selectionOf(priced.choices) },
      oos_ingredient_items: commonFieldsOf(backend, priced).oos_ingredient_items,
      max_available_qty: stockOf(backend, priced),
    })),
  })),
  go_tos_bundle_item_info: {
    choice_value_descriptions: saved.picks.map(describePick),
    go_tos_diets: dietsFor(saved.picks.flatMap(({ priced }) => ingredientsWith(priced.dish, priced.choices))),
  },
});

function valueRecordOf(
  { id, item, cents = 0, units }: OfferedDish,
  context: Context,
): BundleChoiceValueRecord {
  // An offer that the customer hasn't picked has no match here. It is then read with an empty list
  // of options, and its quantity stays undefined.
  const pick = context.picks.find((one) => one.id === id);
  // The choices are added for this dish alone, on top of the shared context, so the detail marks
  // as selected what the customer picked for this offer.
  const detail = dishDetailOf(item, { ...context, choices: readChoices(item.dish, pick?.options ?? []) });
  // Featured options and special requests form one list, which feeds both the preset options and
  // the selected ones below.
  const options = [...detail.featured_options, ...detail.special_requests.flatMap((group) => group.options)];
  // The dish's standard choices, independent of the customer's picks. A value that isn't among
  // them gets a null default quantity.
  const defaults = defaultChoicesOf(item.dish);
  // The dish's common fields come first so that later fields win: `id` is the offer's id, the one
  // a RequestedPick has to send back, and the dish's own id goes into menu_item_id. Without a
  // surcharge the numeric price is 0 but the formatted one is null. Options with no selected value
  // are dropped from selected_options.
  return {
    ...commonFieldsOf(context.backend, item),
    id,
    menu_item_id: item.id,
    menu_item_name: detail.name,
    thumbnail_image_url: item.dish.subType ? null : detail.small_image_url,
    thumbnail_description: detail.short_description,
    diets: detail.diets,
    spicy: detail.spicy,
    spice_level: detail.spice_level,
    discrete_unit: detail.discrete_unit,
    additional_price: toDollars(cents),
    formatted_additional_price: cents > 0 ? priceText(cents) : null,
    preset_quantity: units ?? null,
    quantity: pick?.quantity,
    need_update_option: hasRequiredOptions(item.dish),
    is_in_default_menu: true,
    preset_menu_item_options: (detail.has_preset_customizations ? options : []).map((option) => ({
      option_id: option.id,
      is_preset_customization: option.is_preset_customization,
      option_values: option.values.map((value) => ({
        option_value_id: value.id,
        option_value_name: value.name,
        preset_selected: value.preset_customization_selected,
        default_quantity: defaults.find((choice) => choice.value.id === value.id)?.quantity ?? null,
      })),
    })),
    selected_options: options
      .map((option) => ({
        option_id: option.id,
        custom_type: option.custom_type,
        type_name: option.type_name,
        freemium: option.freemium,
        min_choices: option.min_choices,
        max_choices: option.max_choices,
        option_value: option.values.filter(({ selected }) => selected),
      }))
      .filter(({ option_value }) => option_value.length > 0),
    usage_quantity_in_cart: detail.usage_quantity_in_cart,
    allergens: detail.allergens,
    // A dish that consists of its options has no figures of its own.
    nutrition_fact_value: item.dish.kind ? null : (detail.nutrition?.nutrition_fact_value ?? null),
    servings_per_dish: detail.servings_per_dish,
  };
}

/**
 * A minimum takes precedence over the maximum: limits of 2 to 3 read "Choose 2", 0 to 3 "Up to 3",
 * and 0 without a maximum "Optional". A preset choice has nothing to choose and gets null.
 */
function descriptorOf({ limits }: BundleChoice): string | null {
  if (!limits) return null;
  if (limits.min > 0) return `Choose ${limits.min}`;
  return limits.max === null ? 'Optional' : `Up to ${limits.max}`;
}

/**
 * Uses the default choices and not the customer's, so the calorie range stays the same while a
 * bundle is being put together.
 */
const usualIngredientsOf = ({ item: { dish } }: OfferedDish) => ingredientsWith(dish, defaultChoicesOf(dish));

/** From the lightest picks that are required to the richest that are allowed; endless extras don't count. */
function caloriesRangeOf({ bundle }: MenuBundle, offers: readonly OfferedDish[]) {
  const range = { min_round_calories: 0, max_round_calories: 0 };
  for (const choice of bundle.choices) {
    // Calories of each offer in this choice; a preset dish counts with its fixed units, any other
    // with one.
    const calories = offers
      .filter((offer) => offer.choice === choice)
      .map((offer) => nutritionValueOf(usualIngredientsOf(offer)).round_calories * (offer.units ?? 1));
    // A preset choice adds the same sum to both ends. Say its dishes have 300 and 2 * 200
    // calories, and a second choice asks for exactly one of 250 or 400: the range is 700 + 250 =
    // 950 to 700 + 400 = 1100.
    const fixed = calories.reduce((total, one) => total + one, 0);
    const { limits } = choice;
    range.min_round_calories += limits ? Math.min(...calories) * limits.min : fixed;
    // Without a maximum the required number stands in for it, so an optional choice with no upper
    // limit adds nothing to the top of the range.
    range.max_round_calories += limits ? Math.max(...calories) * (limits.max ?? limits.min) : fixed;
  }
  return range;
}

/** A bundle for its own page, or for the page that changes a cart line. */
export function bundleDetailOf(item: MenuBundle, context: Context): BundleRecord {
  const { backend, ordering, used } = context;
  const offers = offersOf(backend, item);
  // The status and the kitchen are taken out of the spread because they are sent in another shape:
  // the kitchen is flattened to an id and a name, both null when there is none.
  const { restaurant_status, hdr_basic_info, ...restaurant } = restaurantFieldsOf(item, ordering);
  // This stock ignores the cart, while the inventory status below counts it in. Null means
  // unlimited and is never equal to 0, so such a bundle is always SUFFICIENT.
  const stock = bundleStockOf(backend, item);
  // Tells two kinds of empty apart: SOLD_OUT when the kitchen has none, NONE_LEFT when the cart
  // has taken the rest. If 2 can be made and the cart uses both, the status is NONE_LEFT.
  const shortStatus = stock === 0 ? 'SOLD_OUT' : 'NONE_LEFT';
  // The basic allergens cover only the preset dishes, which are part of every such bundle; those
  // of the other offers are given with each value. Sold-out dishes are listed separately but also
  // remain among the values of their choice, so the client can show them as unavailable.
  return {
    ...displayFieldsOf(item, ordering.address),
    ...restaurant,
    formatted_restaurant_business_line: restaurant.formatted_brand_category,
    restaurant_status,
    restaurant_status_v2: listingOf(item.restaurant, ordering).status ?? 'CLOSED',
    hdr_id: hdr_basic_info?.id ?? null,
    hdr_name: hdr_basic_info?.name ?? null,
    base_price: toDollars(item.bundle.cents),
    max_available_quantity: stock,
    bundle_item_inventory_status: bundleStockOf(backend, item, used) === 0 ? shortStatus : 'SUFFICIENT',
    display_calories: true,
    display_sodium: true,
    calories_range: caloriesRangeOf(item, offers),
    user_allergens: ordering.allergens,
    basic_allergens: allergensOf(
      offers.flatMap((offer) => (offer.units ? baseIngredientsOf(offer.item.dish) : [])),
    ),
    bundle_options_count: item.bundle.choices.length,
    out_of_stock_items: offers
      .filter((offer) => stockOf(backend, offer.item) === 0)
      .map((offer) => ({ menu_item_id: offer.item.id, menu_item_name: offer.dishName })),
    choices: item.bundle.choices.map((choice) => ({
      id: choiceIdOf(choice),
      name: choice.name,
      descriptor: descriptorOf(choice),
      is_preset: !choice.limits,
      min_choices: choice.limits?.min ?? 0,
      max_choices: choice.limits?.max ?? null,
      multiple_selection: choice.allowsRepeats ?? false,
      values: offers.filter((offer) => offer.choice === choice).map((offer) => valueRecordOf(offer, context)),
    })),
  };
}

/**
 * Describes each dish as the menu has it, without the customer's picks or options, so no Context
 * is needed. Offers whose dish is off the menu are left out, as on the detail page.
 */
export const bundleNutritionOf = (
  backend: Backend,
  item: MenuBundle,
  address: string,
): BundleNutritionRecord => ({
  choices: item.bundle.choices.map((choice) => ({
    choice_id: choiceIdOf(choice),
    name: choice.name,
    choice_values: offersOf(backend, item)
      .filter((offer) => offer.choice === choice)
      .map(({ id, item: { id: menu_item_id, dish } }) => {
        const nutrition = nutritionOf(dish, address);
        // The nutrition fields are spread first so that the offer's id and the dish's name take
        // precedence. The allergens come from the base ingredients alone, and the ingredient text
        // stays undefined for a dish without nutrition facts.
        return {
          ...nutrition,
          id,
          menu_item_id,
          name: dish.name,
          brand_item_id: `brand-${menu_item_id}`,
          allergens: allergensOf(baseIngredientsOf(dish)),
          ingredient_desc: nutrition.nutrition_fact?.ingredient_desc,
          display_kids_calories_disclaimer: dish.nutrition === 'forChildren',
        };
      }),
  })),
});
