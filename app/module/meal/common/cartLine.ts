/*
 * Builds the cart's requests from the state of a dish's screen. A new line is an update's fields
 * plus the dish, its restaurant and the dining option, so adding and updating send the same
 * options and quantity.
 */
import { getRootState } from '@/framework';
import { CartEvent } from '@/module/cart';
import type { CartMenuItemRequest, CartMenuItemUpdateRequest } from '@/service/api/records/cart';
import type { Maybe } from '@/shared/format/Maybe';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getAddToCartOptions, getOrderedSelection } from '../rules/requests';
import type { ItemParams, ItemState, MenuItemDetail } from '../type';
import { getActiveDiningOption } from './restaurantPage';

/**
 * Shared by both requests; the selection is put in order before it is turned into the request's
 * options.
 */
export const getLineUpdate = ({ selectedOptions, quantity }: ItemState): CartMenuItemUpdateRequest => ({
  options: getAddToCartOptions({ selectedOptions: getOrderedSelection(selectedOptions) }),
  quantity,
  variation_id: null,
  special_instructions: null,
});

/** A line without a category and without paired dishes. */
export function getCartLine(
  item: MenuItemDetail,
  state: ItemState & { routeParams: ItemParams | null },
  diningOption: Maybe<TolvikDiningOptionView>,
): CartMenuItemRequest {
  const { routeParams } = state;
  // The restaurant page's HDR id wins over the route's. For the dining option the caller's
  // argument comes first, then the active one, and delivery is the last resort.
  return {
    hdr_id: getRootState().app.detail.restaurantInfo?.hdr_info?.id ?? routeParams?.hdrID ?? null,
    dining_option: diningOption ?? getActiveDiningOption(routeParams) ?? TolvikDiningOptionView.DELIVERY,
    menu_item_id: item.id,
    menu_item_name: item.name,
    restaurant_id: item.restaurant_id,
    category_id: null,
    category_name: null,
    paired_menu_items: [],
    added_from_upsell: false,
    ...getLineUpdate(state),
  };
}

export const logInventoryWarning = (): void =>
  CartEvent.inventoryWarning({ cart_id: getRootState().app.cart.cartInfo.cart_id, source: 'Add to Cart' });
