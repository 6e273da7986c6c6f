/*
 * Requests a dish together with its stock and turns the answer into data for a selection and for a
 * dish pairing. The ids taken from the saved options go into the request, the same saved options
 * and the loaded dish give the selection to start with, and a selection is then joined with the
 * dish's price and stock in a patch.
 */
import { TolvikMenuItemWebService } from '@/service/api/TolvikMenuItemWebService';
import { MealUtil } from '../rules/MealUtil';
import { getPairedOptionValues } from '../rules/pairing';
import { toCountedForm } from '../rules/SelectedOptionUtil';
import type { MealHopUpParams, MenuItemDetail, PairedDishPatch, SelectedOptions } from '../type';

export const loadItem = (params: MealHopUpParams, chosenValueIds: string[] | null): Promise<MenuItemDetail> =>
  TolvikMenuItemWebService.getMenuItemWithInventoryV2(params.itemId, {
    cart_item_id: null,
    menu_id: null,
    paired_menu_items: params.paired_menu_items ?? [],
    hdr_id: params.hdrID ?? null,
    dining_option: params.diningOption ?? null,
    bundle_item_selected_option_value_ids: chosenValueIds,
  });

/**
 * An empty selection gives null, not an empty list, so `{}` and absent `selectedOptions` lead to
 * the same request.
 */
export function getSavedValueIds({ selectedOptions }: MealHopUpParams): string[] | null {
  const values = Object.values(selectedOptions ?? {}).flat();
  return values.length > 0 ? values.map(({ option_value_id }) => option_value_id) : null;
}

export const getSavedSelection = (item: MenuItemDetail, { selectedOptions }: MealHopUpParams) =>
  MealUtil.getSelectedOptionsByDishPairing(item.featured_options, item.special_requests, selectedOptions);

export const getPairedDishPatch = (item: MenuItemDetail, selection: SelectedOptions): PairedDishPatch => ({
  max_available_qty: item.max_available_qty,
  usage_quantity_in_cart: item.usage_quantity_in_cart ?? 0,
  base_price: item.base_price,
  selected_options: getPairedOptionValues(toCountedForm(selection)),
});
