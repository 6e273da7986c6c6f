/*
 * Shapes selections and cart lines for the services. Values can come with one element per unit or
 * in the counted form, with each value once and its units in selected_quantity; requests need the
 * latter, so getOrderedSelection goes before getAddToCartOptions, while getNutritionRequestOptions
 * converts by itself.
 */
import type { CartOptionSelection } from '@/service/api/records/cart';
import type { ItemOptionSelection, OptionValueQuantity } from '@/service/api/records/dish';
import type { CartLineItemDetail, MenuItemDetail, MenuItemOptionValue, SelectedOptions } from '../type';
import { getFilledEntries, toCountedForm } from './SelectedOptionUtil';
import { getAllSelectedValuesWithoutSoldOut } from './stock';

type CountedValues = readonly Pick<MenuItemOptionValue, 'id' | 'selected_quantity'>[];

/**
 * Only a missing quantity becomes 1; a 0 is passed on as 0.
 */
export const toQuantities = (values: CountedValues): OptionValueQuantity[] =>
  values.map(({ id, selected_quantity }) => ({ option_value_id: id, quantity: selected_quantity ?? 1 }));

/**
 * Both lists have the same order. The id list carries no counts, so the units are found in
 * option_values alone.
 */
export const toItemOptionSelection = (option_id: string, values: CountedValues): ItemOptionSelection => ({
  option_id,
  option_value_ids: values.map(({ id }) => id),
  option_values: toQuantities(values),
});

/** The selection as it is ordered: in the counted form, without sold-out values. */
export const getOrderedSelection = (selection: SelectedOptions): SelectedOptions =>
  toCountedForm(getAllSelectedValuesWithoutSoldOut(selection));

interface Selection {
  selectedOptions: SelectedOptions;
}

/** For a selection in the counted form. */
export const getAddToCartOptions = ({ selectedOptions }: Selection): CartOptionSelection[] =>
  getFilledEntries(selectedOptions).map(({ optionData, selectedValues }) => ({
    option_id: optionData.id,
    parent_option_value_id: null,
    option_values: toQuantities(selectedValues),
  }));

/**
 * Sold-out values stay in, unlike in getOrderedSelection.
 */
export const getNutritionRequestOptions = ({ selectedOptions }: Selection): ItemOptionSelection[] =>
  getFilledEntries(toCountedForm(selectedOptions)).map(({ optionData, selectedValues }) =>
    toItemOptionSelection(optionData.id, selectedValues),
  );

/**
 * Drops the quantity, which belongs to the cart line and not to the dish, and fills fields that a
 * line may lack, so undefined doesn't reach the detail.
 */
export const formatCartResponse = ({ quantity: _quantity, ...line }: CartLineItemDetail): MenuItemDetail => ({
  ...line,
  long_description: line.long_description ?? '',
  short_description: line.short_description ?? null,
  dish_pairing: line.dish_pairing ?? null,
  is_preparing_to_open: line.is_preparing_to_open ?? null,
});
