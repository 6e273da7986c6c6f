/*
 * Carries a dish between the bundle page and the item sheet, and answers stock questions about
 * bundles. `resetData` readies a loaded dish for the sheet by filling in its choices and cart
 * usage. `getUnitOptions` then turns the sheet's selection into the list the bundle page holds,
 * and `getSelectedOptions` turns that list back into saved quantities when the sheet is opened
 * again.
 */
import type { OutOfStockIngredient } from '@/service/api/records/dish';
import type { Maybe } from '@/shared/format/Maybe';
import { TypeNameView } from '@/shared/vocabulary';
import type {
  BundleInfo,
  BundleUnitOption,
  MenuItemDetail,
  MenuItemOption,
  MenuItemOptionValue,
  SavedSelectionMap,
  SelectedOption,
  SelectedOptions,
} from '../type';
import * as description from './bundleDescription';
import { getOrderedSelection, toQuantities } from './requests';
import { getFilledEntries, getUnits, SelectedOptionUtil } from './SelectedOptionUtil';
import { getAllOptions, optionValueItemNumbersToString } from './selection';
import { getIngredientOOSIdsString, isInStock, isOutOfStock } from './stock';
import { IDPCommonUtil, isRestaurantUnavailable } from './validation';

interface BundleUsage extends Pick<
  BundleInfo,
  'valueUseInCartQty' | 'originValueUseInCartQty' | 'usageInCartQty'
> {
  /** The dish's saved choice; without it the values keep their own flags. */
  selectedObj?: SelectedOptions;
}

interface PreparedDish {
  data: MenuItemDetail;
  /** The stock by value id. */
  valuesMaxQtyObj: Record<string, number | null>;
}

/** Prepares a dish for the item sheet: what the rest of the bundle takes counts as being in the cart. */
function resetData({ data, params }: { data: MenuItemDetail; params: BundleUsage }): PreparedDish {
  const { selectedObj, valueUseInCartQty, originValueUseInCartQty, usageInCartQty } = params;
  // Once a saved choice is given, it decides alone: an option missing from it has no units, so its
  // values are unselected even if their own flags say otherwise.
  const isChosen = (option: MenuItemOption, value: MenuItemOptionValue) =>
    selectedObj
      ? SelectedOptionUtil.isValueSelected(getUnits(selectedObj, option.id), value.id)
      : value.selected;
  // A value is selected only while both the dish and the value are in stock, so a saved choice
  // that has since sold out comes back unticked. Cart usage starts from `originValueUseInCartQty`,
  // or from the value's own figure when there is none, and adds what the bundle takes. An origin
  // of 1, an own figure of 3 and a bundle use of 2 give 3, not 5. An origin of 0 replaces the own
  // figure too.
  const prepare = (option: MenuItemOption): MenuItemOption => ({
    ...option,
    values: option.values.map((value) => ({
      ...value,
      selected: isInStock(data) && isInStock(value) && isChosen(option, value),
      usage_quantity_in_cart:
        (originValueUseInCartQty?.[value.id] ?? value.usage_quantity_in_cart ?? 0) +
        (valueUseInCartQty?.[value.id] ?? 0),
    })),
  });
  // Stock is collected in a flat map by value id, so if two options share an id, the later one's
  // figure stays.
  const values = getAllOptions(data).flatMap((option) => option.values);
  return {
    data: {
      ...data,
      usage_quantity_in_cart: usageInCartQty ?? data.usage_quantity_in_cart,
      featured_options: (data.featured_options ?? []).map(prepare),
      special_requests: (data.special_requests ?? []).map((group) => ({
        ...group,
        options: group.options.map(prepare),
      })),
    },
    valuesMaxQtyObj: Object.fromEntries(values.map((value) => [value.id, value.max_available_qty])),
  };
}

/**
 * Counts list elements and does not look at `selected_quantity`: two values that each list Gluten
 * once give a count of 2.
 */
function countAllergens(values: readonly MenuItemOptionValue[]): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const { name } of values.flatMap((value) => value.allergens ?? [])) {
    counts[name] = (counts[name] ?? 0) + 1;
  }
  return counts;
}

/**
 * A removal takes allergens out of the dish, so its values list none and the counts go to
 * `removableAllergens` instead. For other options the spread of `false` adds no key, so that field
 * is absent, not empty.
 */
function toUnitOption({ optionData: option, selectedValues }: SelectedOption): BundleUnitOption {
  const isRemoval = option.type_name === TypeNameView.OPTIONAL_SUBTRACTION;
  return {
    optionId: option.id,
    typeName: option.type_name,
    is_preset_customization: option.is_preset_customization,
    minChoices: option.min_choices,
    maxChoices: option.max_choices,
    freemium: option.freemium,
    optionValues: selectedValues.map((value) => ({
      id: value.id,
      name: value.name,
      price: value.price,
      allergens: isRemoval ? [] : (value.allergens ?? []),
      display_on_summary: value.name,
      max_available_qty: value.max_available_qty,
      usage_quantity_in_cart: value.usage_quantity_in_cart,
      nutrition_fact_value: value.nutrition_fact_value,
      selected_quantity: value.selected_quantity,
      is_none_type: value.is_none_type,
    })),
    ...(isRemoval && { removableAllergens: countAllergens(selectedValues) }),
  };
}

interface DishStock {
  oos_ingredient_items?: Maybe<readonly OutOfStockIngredient[]>;
  max_available_qty?: Maybe<number>;
}

/** A choice of the bundle page, a group of picked dishes, or a choice of a menu card. */
export interface DishGroup {
  values?: readonly DishStock[];
  items?: readonly DishStock[];
  choice_values?: Maybe<readonly DishStock[]>;
}

/**
 * Uses the first list a group has, in the order `values`, `items`, `choice_values`. An empty
 * `values` still counts as present, so the other two are then ignored. Sold-out dishes are left
 * out of `values` and `choice_values`, whereas `items` are taken unfiltered. Missing groups count
 * as none.
 */
function getBundleIngredientOOSIds(groups: Maybe<readonly DishGroup[]>): string {
  const dishes = (groups ?? []).flatMap(
    (group) => group.values?.filter(isInStock) ?? group.items ?? group.choice_values?.filter(isInStock) ?? [],
  );
  return getIngredientOOSIdsString(dishes.flatMap((dish) => dish.oos_ingredient_items ?? []));
}

interface ChoiceModifications {
  choiceId: string;
  items: readonly { choiceValueId: string; isModified?: boolean }[];
}

/** What the item sheet and the bundle page share. */
export const BundleUtil = {
  ...IDPCommonUtil,
  ...description,
  optionValueItemNumbersToString,
  isRestaurantUnavailable,
  resetData,
  getBundleIngredientOOSIds,

  /** The item sheet's selection, as the bundle page holds it. */
  getUnitOptions: (selection: SelectedOptions): BundleUnitOption[] =>
    getFilledEntries(getOrderedSelection(selection)).map(toUnitOption),

  /** The way back: a picked dish's options, as the item sheet is opened with them. */
  getSelectedOptions: (options: Maybe<readonly BundleUnitOption[]>): SavedSelectionMap | null =>
    options
      ? Object.fromEntries(
          options.map(({ optionId, optionValues }) => [optionId, toQuantities(optionValues)]),
        )
      : null,

  // An unknown choice, an unknown value and an unset flag all give false.
  getIsModified: (choices: readonly ChoiceModifications[], choiceId: string, valueId: string): boolean =>
    choices
      .find((choice) => choice.choiceId === choiceId)
      ?.items.find((item) => item.choiceValueId === valueId)?.isModified ?? false,

  // A missing limit becomes Infinity and never blocks, while a limit of 0 blocks any positive
  // quantity. With a limit of 2, a quantity of 2 passes this test and 3 disables the button. The
  // stock and the restaurant's status can still disable it.
  checkAddButtonDisabled: (
    quantity: number,
    optionLimit: Maybe<number>,
    item: Maybe<MenuItemDetail>,
  ): boolean =>
    (optionLimit ?? Infinity) < quantity ||
    isOutOfStock(item?.max_available_qty, item?.usage_quantity_in_cart, quantity) ||
    IDPCommonUtil.checkIDPButtonIsDisabledAboutRestaurantStatus(item),
};
