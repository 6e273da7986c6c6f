/*
 * Builds support's two views of an order: a self-service record, and a fuller one for an active
 * order. The fuller view spreads the plain one first and adds fields from the order's receipt.
 * Both need the request as well as the order, because image addresses are built from its address,
 * and the menu and the resolved state are looked up through its backend.
 */
import type {
  OrderOptionValueRecord,
  SelfServiceActiveOrderRecord,
  SelfServiceOrderRecord,
} from '@/module/support/type';
import { recipeUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import type { CartLine } from '../cart/lines';
import { priceText } from '../formatting';
import { optionsOf } from '../menu/dish';
import { lookUpDish } from '../menu/menu';
import type { Order } from '../order/order';
import { receiptOf } from '../order/receipt';
import { basicsOf } from '../order/records';
import { isLocal } from '../restaurant/restaurant';
import { isResolved } from './cases';

/**
 * Names come from the menu's dish, ids and quantities from the cart line. If the dish isn't found
 * there are no values to match, so the result is an empty list instead of an error.
 */
function optionValuesOf(backend: Backend, line: CartLine): OrderOptionValueRecord[] {
  const dish = lookUpDish(backend, line.itemId)?.dish;
  const values = dish ? optionsOf(dish).flatMap((option) => option.values) : [];
  return line.options
    .flatMap(({ option_values }) => option_values)
    .flatMap(({ option_value_id, quantity }) => {
      const value = values.find(({ id }) => id === option_value_id);
      // flatMap drops the empty array, so a choice that the dish doesn't offer disappears: with
      // ids 1 and 9 chosen and only 1 known, one record remains.
      return value ? { option_value_id, option_value_name: value.name, quantity } : [];
    });
}

export function selfServiceOrderOf(order: Order, request: BackendRequest): SelfServiceOrderRecord {
  const basics = basicsOf(order, request);
  const order_items = order.lines.map((line) => ({
    order_item_id: line.id,
    menu_item_id: line.itemId,
    menu_item_name: line.name,
    thumbnail_image_url: recipeUrl(request.address, line.recipe),
    quantity: line.quantity,
    resolved: isResolved(request.backend, order, line),
    option_values: optionValuesOf(request.backend, line),
  }));
  // The basics go first, so that the reshaped restaurants replace theirs. One unresolved line
  // among three makes self_serviced false.
  return {
    ...basics,
    order_id: order.id,
    restaurants: basics.restaurants.map((restaurant) => ({
      ...restaurant,
      restaurant_name: restaurant.restaurant_name_view && { name: restaurant.restaurant_name_view.name },
    })),
    order_items,
    self_serviced: order_items.every(({ resolved }) => resolved),
    subtotal: priceText(order.amounts.subtotal),
  };
}

/**
 * Needs at least one line: the first line's restaurant speaks for the whole order. If it is local,
 * the order counts as marketplace and can't be canceled, whatever the receipt says.
 */
export function activeOrderOf(order: Order, request: BackendRequest): SelfServiceActiveOrderRecord {
  const receipt = receiptOf(order, request);
  const address = receipt.shipping_address;
  return {
    ...selfServiceOrderOf(order, request),
    schedule_type: receipt.schedule_type,
    address: address && { ...address, drop_off: address.drop_off_type },
    hdr_info: receipt.hdr_info,
    order_cancelable: receipt.order_cancelable && !isLocal(order.lines[0].restaurant),
    has_alcohol_item: receipt.has_alcohol_item,
    is_marketplace_order: isLocal(order.lines[0].restaurant),
    dining_option_changeable: receipt.dining_option_changeable,
    delivery_information_changeable: receipt.delivery_information_changeable,
  };
}
