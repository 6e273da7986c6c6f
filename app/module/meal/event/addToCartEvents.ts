/*
 * Reports dishes that were put into the cart, one commerce event for each dish. `addToCartEvent`
 * serves a whole screen: it builds the order attributes from the cart response, reports the main
 * dish and then the dishes paired with it. `addToCart` and `addDishItems` serve callers that
 * already have those attributes and the cart id. The paths meet in `logAdd`, which fixes the shape
 * of the event, and the response must be there first, because the added records are read from it.
 */
import { inventoryAttributes, itemTypeAttributes } from '@/analytics/commerceAttributes';
import { harmless } from '@/analytics/harmless';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MembershipUtil } from '@/module/membership';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { AddedItemRecord, AddToCartResponse } from '@/service/api/records/cart';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { getIDPSource, getMenuSource, IDPViewed$PageSource } from '../sources';
import type { DishState, MenuItemDetail, SelectedOptions } from '../type';
import { isMaxQuantityHit, orderAttributes, type OrderedDish, orderedDishAttributes } from './attributes';
import { getAddToCartChanges } from './customizationChanges';

const ACTION = 'ADD_TO_CART';

/**
 * What the main dish and its paired dishes have in common within one add.
 */
interface Add {
  response: AddToCartResponse;
  /**
   * Attributes of the event as a whole; those of the single dish travel in `AddedProduct`.
   */
  eventAttr: object;
  quantity: number;
  cartId: string;
}

interface AddedProduct {
  item: AddedItemRecord;
  basePrice: Maybe<number>;
  /** One dish with its options. */
  totalPrice: Maybe<number>;
  attributes: object;
}

/**
 * Price and revenue differ on purpose: the product carries the base price of one dish, while the
 * transaction carries the price with options times the quantity. At 12.35 and a quantity of 3, the
 * revenue is 37.05. Rounding to two decimals drops the tail that floating-point multiplication can
 * leave, and `Number` turns the text back into a number. A missing price counts as 0.
 */
function logAdd({ response, eventAttr, quantity, cartId }: Add, product: AddedProduct): void {
  const { item, basePrice, totalPrice, attributes } = product;
  logCommerceEvent({
    action: ProductAction.AddToCart,
    products: [
      { name: item.menu_item_name, id: item.menu_item_id, price: basePrice ?? 0, quantity, attributes },
    ],
    transaction: { id: cartId, revenue: Number(((totalPrice ?? 0) * quantity).toFixed(2)) },
    attributes: {
      ...eventAttr,
      Service_Time_Type: FormatUtil.capitalizeFirst(response.service_time_type) ?? '',
    },
  });
}

interface DishAdd extends Add, OrderedDish {
  totalPrice?: Maybe<number>;
  /**
   * The dish was opened with a saved choice, so the changes are counted from that choice.
   */
  isModifyCart?: boolean;
  selectedOptions?: SelectedOptions;
}

function logDishAdd(add: DishAdd): void {
  const { response, mealData, routeParams, isModifyCart, totalPrice } = add;
  // A card without options has changed none, which is not the same as not knowing the selection.
  const selectedOptions = 'featured_options' in mealData ? add.selectedOptions : {};
  // The choice saved with the opener, if there is one; it becomes the baseline in
  // `getAddToCartChanges`.
  const gotosSelectedOptions = routeParams?.selectedOptions;
  // A card may lack `base_price`, so its `price` steps in. When the selection isn't known,
  // `getAddToCartChanges` gives undefined, and spreading that adds no change fields.
  logAdd(add, {
    item: response.added_item,
    basePrice: mealData.base_price ?? mealData.price,
    totalPrice,
    attributes: {
      ...orderedDishAttributes(add, response.added_item),
      ...getMenuSource({ routeParams }),
      ...getAddToCartChanges({ mealData, selectedOptions, isModifyCart, gotosSelectedOptions }),
    },
  });
}

export const addToCart = harmless(ACTION, logDishAdd);

/**
 * Reports one paired dish. The cart's record supplies names, ids and stock; the price comes from
 * the pairing list and the customer's data on the screen.
 */
const addPairedDish = harmless(ACTION, (add: Add, item: AddedItemRecord, dishes: DishState) => {
  // Can be undefined when the dish isn't in the list; the base price is then 0 and the quantity
  // limit counts as not reached.
  const dish = dishes.dishPairing?.paired_menu_items?.find(
    (paired) => paired.menu_item_id === item.menu_item_id,
  );
  // The quantity is that of the whole add, so a paired dish is reported with the same number as
  // the main one.
  logAdd(add, {
    item,
    basePrice: dish?.base_price,
    totalPrice: dishes.dishCustomerData[item.menu_item_id]?.totalPrice,
    attributes: {
      Menu_Item_ID: item.menu_item_id,
      Menu_Item_Name: item.menu_item_name,
      ...itemTypeAttributes(item),
      ...inventoryAttributes({
        isCustomizable: false,
        isCustomized: item.is_item_customized,
        isMaxQuantityHit: isMaxQuantityHit(dish, add.quantity),
        availableQuantity: item.inventory_available_quantity,
      }),
      ...getIDPSource({ pageSource: IDPViewed$PageSource.IDP }),
      Item_Rating_Visible: false,
      Item_Rating: item.rating?.taste_rating || '',
      Brand_Item_ID: item.brand_item_id ?? '',
      Menu_Item_Type: item.sub_type && FormatUtil.formatMenuItemType(item.sub_type),
    },
  });
});

/**
 * A response without paired items reports nothing.
 */
export const addDishItems = harmless(
  ACTION,
  (response: AddToCartResponse, dishes: DishState, eventAttr: object, quantity: number, cartId: string) =>
    response.added_paired_items?.forEach((item) =>
      addPairedDish({ response, eventAttr, quantity, cartId }, item, dishes),
    ),
);

interface ScreenAdd extends Omit<DishAdd, 'eventAttr' | 'cartId' | 'isModifyCart'> {
  mealData: MenuItemDetail;
  dishPairingParams?: DishState;
  membership: Maybe<MembershipSummaryRecord>;
  diningOption: Maybe<TolvikDiningOptionView>;
}

/** Reports the cart of the response, since the stored summary is still the old one. */
export const addToCartEvent = harmless(ACTION, (add: ScreenAdd) => {
  const { response, routeParams, membership, dishPairingParams, quantity } = add;
  // These two replace the stored cart's values for the rest of the function.
  const { cart_id: cartId, cart_restaurants: cartRestaurants } = response.cart_summary;
  const memberStatus = membership && MembershipUtil.formatAccountMembershipStatus(membership);
  const eventAttr = orderAttributes({ ...add, cartRestaurants, memberStatus });
  // The bare function is called and not `addToCart`, as this code already runs inside `harmless`.
  // An opener that brings a saved selection marks the add as a change.
  logDishAdd({ ...add, eventAttr, cartId, isModifyCart: Boolean(routeParams?.selectedOptions) });
  // The main dish has been reported by now; without pairing data there is nothing more to send.
  if (!dishPairingParams) return;
  // The names are taken over as attribute keys, so that the spread below can use them directly.
  const { menu_item_name: Pairing_Parent_Item, menu_item_id: Pairing_Parent_ID } = response.added_item;
  // Tells which dish the paired ones came with. The main dish's own event doesn't carry these two
  // keys.
  const pairedAttr = { ...eventAttr, Pairing_Parent_Item, Pairing_Parent_ID };
  addDishItems(response, dishPairingParams, pairedAttr, quantity, cartId);
});
