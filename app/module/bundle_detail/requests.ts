/*
 * Turns the page's picks, and choices saved earlier, into the shapes that the requests expect.
 * `toChoices` does the shared work for the picks, and its variants differ in how they count a
 * dish; the add request reuses the update's result and renames its fields. Apart from
 * `getAddRequest`, which also reads the root state, the results depend on the arguments alone.
 */
import { getRootState } from '@/framework';
import { getActiveDiningOption, toItemOptionSelection } from '@/module/meal';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type {
  BundleChoiceSelection,
  BundleData,
  BundleDetailRouteParams,
  BundleDetailState,
  BundleInventoryRequest,
  CartBundleChoice,
  CartBundleItemRequest,
  ChoicePicks,
  GoTosSelectedChoice,
  GroupedUnit,
} from './type';

type Groups = readonly ChoicePicks<GroupedUnit>[];

/**
 * The groups become new objects in the same order, and a choice without dishes stays in the list
 * with empty `values`.
 */
const toChoices = (groups: Groups, quantityOf: (dish: GroupedUnit) => number): BundleChoiceSelection[] =>
  groups.map(({ choiceId, items }) => ({
    id: choiceId,
    values: items.map((dish) => ({
      id: dish.choiceValueId,
      menu_item_id: dish.itemId,
      quantity: quantityOf(dish),
      options: dish.selectedOptions.map(({ optionId, optionValues }) =>
        toItemOptionSelection(optionId, optionValues),
      ),
    })),
  }));

/**
 * Sends the quantity as it stands: a preset dish with quantity 2 goes out as 2 here, but as 1 from
 * `toUpdateChoices`.
 */
export const toRefreshChoices = (groups: Groups): BundleChoiceSelection[] =>
  toChoices(groups, ({ quantity }) => quantity);

/** The cart knows how many units of a preset dish there are, and expects 1. */
export const toUpdateChoices = (groups: Groups): BundleChoiceSelection[] =>
  toChoices(groups, ({ isPreset, quantity }) => (isPreset ? 1 : quantity));

/** The same as for an update, under other names. */
const toAddChoices = (groups: Groups): CartBundleChoice[] =>
  toUpdateChoices(groups).map(({ id: choice_id, values }) => ({
    choice_id,
    values: values.map(({ id: choice_value_id, menu_item_id, quantity, options }) => ({
      choice_value_id,
      menu_item_id,
      quantity,
      options: options.map(({ option_id, option_value_ids: option_value, option_values }) => ({
        option_id,
        option_value,
        option_values,
      })),
    })),
  }));

/**
 * Saved records may have gaps. Missing dishes or options become empty lists, and a missing
 * quantity becomes 1, while a saved 0 stays 0. An option is kept only if it has both value ids and
 * values; the empty array makes `flatMap` drop it otherwise.
 */
export const toSavedChoices = (saved: readonly GoTosSelectedChoice[]): BundleChoiceSelection[] =>
  saved.map(({ choice_id, choice_values }) => ({
    id: choice_id,
    values: (choice_values ?? []).map((value) => ({
      id: value.choice_value_id,
      menu_item_id: value.menu_item_id,
      quantity: value.selected_quantity ?? 1,
      options: (value.selected_choice_menu_item?.options ?? []).flatMap(
        ({ option_id, option_value_ids, option_values }) =>
          option_value_ids?.length && option_values?.length
            ? { option_id, option_value_ids, option_values }
            : [],
      ),
    })),
  }));

/**
 * `fields` is spread last, so it overrides the defaults, even with a key that is set to undefined.
 * The `||` also turns empty strings into null.
 */
export const getInventoryRequest = (
  params: BundleDetailRouteParams,
  fields: Partial<BundleInventoryRequest>,
): BundleInventoryRequest => ({
  cart_item_id: null,
  choices: [],
  hdr_id: params.hdrID || null,
  dining_option: params.diningOption || null,
  restaurant_id: params.restaurantInfo?.id || null,
  ...fields,
});

/** `chosenOption` is the customer's answer in a dining-option sheet, which wins over what the opener fixed. */
export function getAddRequest(
  bundle: BundleData & { name: string },
  { routeParams: params, finalSelectedItemOptions }: BundleDetailState,
  chosenOption: TolvikDiningOptionView | undefined,
): CartBundleItemRequest {
  const category = params?.rdpCategoryEventInfo;
  // The `hdr_id` of the restaurant in the root state goes before the one in the route's params.
  // The dining option is the first one present: the answer, the opener's fixed option, then the
  // active one. A category's name is sent only along with its id.
  return {
    hdr_id: getRootState().app.detail.restaurantInfo?.hdr_info?.id ?? params?.hdrID ?? null,
    dining_option: chosenOption ?? params?.addToCartDiningOption ?? getActiveDiningOption(params) ?? null,
    restaurant_id: bundle.restaurant_id,
    bundle_item_id: bundle.id,
    bundle_item_name: bundle.name,
    choices: toAddChoices(finalSelectedItemOptions),
    category_id: category?.id || null,
    category_name: (category?.id && category.name) || null,
  };
}
