/*
 * Fetches the dish for the page and builds the request that adds it to the cart. A first load
 * starts from a cart line or from a dish id, while a reload goes by the dish id and sends the
 * paired dishes along. Both loads drop the pairings where they can't be ordered, so the rest of
 * the page needs no test for that.
 */
import type { CartMenuItemRequest, DishSelection } from '@/service/api/records/cart';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { TolvikMenuItemWebService } from '@/service/api/TolvikMenuItemWebService';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getCartLine } from '../common/cartLine';
import { getAddToCartDish } from '../rules/pairing';
import { formatCartResponse } from '../rules/requests';
import { IDPSource } from '../sources';
import type { MealRouteParams, MealState, MenuItemDetail } from '../type';

/** A bundle's dish goes without pairings, and the update of a cart line can't send any. */
const withOfferedPairing = (item: MenuItemDetail, params: MealRouteParams): MenuItemDetail =>
  params.source === IDPSource.BDP || params.shopCartItemId ? { ...item, dish_pairing: null } : item;

/**
 * What a first load and a reload have in common. Missing values are sent as null, not left out.
 */
const orderedAt = (params: MealRouteParams) => ({
  menu_id: null,
  hdr_id: params.hdrID ?? null,
  dining_option: params.diningOption ?? null,
  bundle_item_selected_option_value_ids: null,
});

/** Null when the parameters name neither a cart line nor a dish. */
export async function loadItem(
  params: MealRouteParams,
): Promise<{ item: MenuItemDetail; quantity: number } | null> {
  if (params.shopCartItemId) {
    const line = await TolvikCartWebService.getMenuItem(params.shopCartItemId);
    // A line with a quantity of 3 keeps it, even if the maximum is now 0. A line with none gets 0
    // when the maximum is 0, and otherwise 1, also when no maximum is given.
    const quantity = line.quantity || (line.max_available_qty === 0 ? 0 : 1);
    return { item: withOfferedPairing(formatCartResponse(line), params), quantity };
  }
  if (!params.itemId) return null;
  // Asks for one piece with nothing chosen and nothing paired, as the customer hasn't made any
  // choice yet.
  const item = await TolvikMenuItemWebService.getMenuItemWithInventoryV2(params.itemId, {
    ...orderedAt(params),
    cart_item_id: null,
    menu_item_in_bundle_item: null,
    options: [],
    quantity: 1,
    paired_menu_items: [],
    restaurant_id: params.restaurantInfo?.id ?? null,
  });
  return { item: withOfferedPairing(item, params), quantity: 1 };
}

export async function reloadItem(
  id: string,
  params: MealRouteParams,
  pairedDishes: DishSelection[],
): Promise<MenuItemDetail> {
  const item = await TolvikMenuItemWebService.getMenuItemWithInventoryV2(id, {
    ...orderedAt(params),
    cart_item_id: params.shopCartItemId ?? null,
    paired_menu_items: pairedDishes,
  });
  // Needed on each reload too, or the pairings removed by the first load would reappear with the
  // first refresh.
  return withOfferedPairing(item, params);
}

/** `chosenOption` is the customer's answer in a dining-option sheet, which wins over what the opener fixed. */
export function getAddRequest(
  item: MenuItemDetail,
  state: MealState,
  chosenOption: TolvikDiningOptionView | undefined,
): CartMenuItemRequest {
  // Falls back to an empty object, so that a state without route parameters gives no dining option
  // and no category. A category's name is sent only together with its id: a name without an id
  // leaves both null.
  const { addToCartDiningOption, rdpCategoryEventInfo: category } = state.routeParams ?? {};
  return {
    ...getCartLine(item, state, chosenOption ?? addToCartDiningOption),
    category_id: category?.id || null,
    category_name: (category?.id && category.name) || null,
    paired_menu_items: getAddToCartDish(state.dishCustomerData, state.dishPairing),
  };
}
