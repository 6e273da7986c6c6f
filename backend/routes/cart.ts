/*
 * Handles the routes that read and change the cart, its dish lines, its promotion and its checkout
 * check. Handlers that change lines look up or price everything first, run the checks, and store
 * through addLines, replaceLine or setLines at the end, so a failed check changes no line.
 * Cart-wide settings such as the donation and utensils flags are instead assigned directly on the
 * cart object that requireCart returns. Most handlers need an existing cart; the banner accepts
 * that there is none, and adding a dish leaves the cart to addLines.
 */
import type { CartDataRecord, CheckoutCheckRecord } from '@/module/cart/shopCart/type';
import type { ApplyPromotionResponse, CartInfoRecord } from '@/module/cart/type';
import type { CartLineItemDetail } from '@/module/meal/type';
import type {
  AddedItemRecord,
  AddToCartResponse,
  CartMenuItemRequest,
  CartMenuItemUpdateRequest,
} from '@/service/api/records/cart';
import type { DishRecord } from '@/service/api/TolvikMenuItemWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { Backend } from '../index';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import {
  addLines,
  orderingForAdd,
  rejectClosedRestaurant,
  replaceLine,
  requireLine,
} from '../world/cart/adding';
import { checkoutCheckOf, loadCartPage } from '../world/cart/cartPage';
import {
  cartOf,
  cartOrderingOf,
  cartSummaryOf,
  cartUsageOf,
  deleteCart,
  hasProblem,
  promotableOf,
  requireCart,
  setLines,
} from '../world/cart/carts';
import { dishLineOf, pricedDishOf } from '../world/cart/dishLines';
import type { CartLine } from '../world/cart/lines';
import { applyCode, descriptionOf } from '../world/cart/promotions';
import { optionsOf } from '../world/menu/dish';
import { dishDetailOf } from '../world/menu/dishDetail';
import { type Choice, isCustomized, type PricedDish, priceDish } from '../world/menu/dishLine';
import { commonFieldsOf } from '../world/menu/dishSummary';
import { rejectOutsideMenuHours } from '../world/menu/localMenu';
import { findDish, type MenuDish } from '../world/menu/menu';
import { checkStock, stockOf } from '../world/menu/stock';
import { serviceTimeAt } from '../world/restaurant/restaurantList';

/**
 * Throws for 0, negative numbers, fractions such as 1.5 and NaN. Number.isInteger converts
 * nothing, so the string "2" is refused as well.
 */
function checkQuantity(quantity: number): void {
  if (!Number.isInteger(quantity) || quantity < 1) {
    throw new BackendError(ErrorCode.VALIDATION_ERROR, 'A line needs a quantity of 1 or more');
  }
}

/**
 * Used for the main dish and for each paired one, so both appear in the response in the same
 * shape. The fields after the spread win over common fields of the same name.
 */
const addedItemOf = (backend: Backend, priced: PricedDish): AddedItemRecord => ({
  ...commonFieldsOf(backend, priced),
  menu_item_id: priced.id,
  menu_item_name: priced.dish.name,
  is_item_customized: isCustomized(priced),
  inventory_available_quantity: stockOf(backend, priced),
  rating: { taste_rating: priced.dish.rating },
});

/** Each paired dish becomes a line of its own, with the dish's quantity. */
function addDish(request: BackendRequest<CartMenuItemRequest>): AddToCartResponse {
  const { backend, body } = request;
  const { quantity } = body;
  // Runs before any pricing, because this one quantity goes on to the stock check and to every
  // line built below.
  checkQuantity(quantity);
  const dish = priceDish(backend, body);
  // Null or absent pairings become an empty list, so the steps below need no special case for a
  // dish added alone.
  const paired = (body.paired_menu_items ?? []).map((item) => priceDish(backend, item));
  const ordering = orderingForAdd(request, dish.restaurant, body);
  // Needs the ordering from the step above, since the menu hours are compared with its time.
  rejectOutsideMenuHours(dish, ordering.now);
  // All dishes are checked in one call before a line is stored. A dish with one pairing and
  // quantity 2 is checked as two dishes at 2 each, and if that throws, neither is added.
  checkStock(backend, [dish, ...paired], quantity, cartUsageOf(request));
  // Instructions and the upsell count belong to the main dish's line only. Quantity 3 added from
  // an upsell records 3 there; otherwise it records 0.
  const cart = addLines(request, ordering, [
    {
      ...dishLineOf(dish, quantity),
      instructions: body.special_instructions,
      upsellQuantity: body.added_from_upsell ? quantity : 0,
    },
    ...paired.map((item) => dishLineOf(item, quantity)),
  ]);
  return {
    added_item: addedItemOf(backend, dish),
    added_paired_items: paired.map((item) => addedItemOf(backend, item)),
    service_time_type: serviceTimeAt(ordering.now),
    cart_summary: { ...cartSummaryOf(request, cart).cart_summary, cart_id: cart.id },
  };
}

/** Those of a line's choices that the menu still has. */
const choicesOf = ({ dish }: MenuDish, line: CartLine): Choice[] =>
  optionsOf(dish).flatMap((option) =>
    option.values.flatMap((value) =>
      line.options
        .flatMap(({ option_values }) => option_values)
        .filter(({ option_value_id }) => option_value_id === value.id)
        .map(({ quantity }) => ({ option, value, quantity })),
    ),
  );

/**
 * Rebuilds the dish page from today's menu with the choices stored on the line. Stored values that
 * the menu no longer has are dropped by choicesOf, so the page can show fewer choices than the
 * line holds.
 */
function showDishLine(request: BackendRequest): DishRecord<CartLineItemDetail> {
  const { backend } = request;
  const cart = requireCart(request, ErrorCode.NOT_FOUND);
  const line = requireLine(request, cart);
  const item = findDish(backend, line.itemId);
  const ordering = cartOrderingOf(request, cart);
  const used = cartUsageOf(request, line.id);
  // The line's own fields come after the spread so that they win: the quantity and instructions
  // are those in the cart, and no pairing is offered while a line is edited.
  return {
    ...dishDetailOf(item, {
      backend,
      ordering,
      used,
      choices: choicesOf(item, line),
      variationId: line.variationId,
    }),
    dish_pairing: null,
    quantity: line.quantity,
    special_instructions: line.instructions,
  };
}

/**
 * Prices the new options against the dish already on the line, so the body cannot swap the dish.
 * The line's id goes into the usage lookup, which ties the stock check to the line being changed.
 */
function changeDishLine(request: BackendRequest<CartMenuItemUpdateRequest>): void {
  const { quantity, options, variation_id: variationId, special_instructions: instructions } = request.body;
  checkQuantity(quantity);
  const cart = requireCart(request, ErrorCode.NOT_FOUND);
  const line = requireLine(request, cart);
  const dish = pricedDishOf(request.backend, { itemId: line.itemId, options, variationId });
  rejectClosedRestaurant(dish.restaurant, cartOrderingOf(request, cart));
  checkStock(request.backend, [dish], quantity, cartUsageOf(request, line.id));
  // Instructions are replaced, not merged: a request that leaves them out sets them to undefined
  // on the new line.
  replaceLine(request, cart, line, { ...dishLineOf(dish, quantity), instructions });
}

/**
 * Serves both the plain delete and the removal after an inventory issue. An id that matches no
 * line filters out nothing and raises no error here, so repeating the request is harmless.
 * Removing the last line passes an empty list to setLines.
 */
function deleteLine(request: BackendRequest): void {
  const cart = requireCart(request);
  const kept = cart.lines.filter(({ id }) => id !== request.params.itemId);
  setLines(request, cart, kept);
}

function deleteUnavailableLines(request: BackendRequest): void {
  const cart = requireCart(request);
  const ordering = cartOrderingOf(request, cart);
  // Judges each line by its restaurant under the cart's current ordering, so lines from one
  // restaurant stay or go together. If all have a problem, setLines gets an empty list.
  const kept = cart.lines.filter(({ restaurant }) => !hasProblem(restaurant, ordering));
  setLines(request, cart, kept);
}

function applyPromotion(request: BackendRequest<{ code: string }>): ApplyPromotionResponse {
  const { code } = request.body;
  // The result is unused; the call matters only if it throws, which then happens before the cart
  // is looked up.
  accountOf(request);
  const cart = requireCart(request);
  // Properties are evaluated in order, so applyCode runs first, and if it throws, no description
  // is looked up.
  return {
    promotion_eligibility: applyCode(request, cart, { code, subtotal: promotableOf(cart) }),
    promotion_description: descriptionOf(code),
  };
}

export const cartRoutes = {
  'GET /cart/banner': (request: BackendRequest): CartInfoRecord | null => {
    // Uses cartOf rather than requireCart, so a customer without a cart gets null instead of an
    // error.
    const cart = cartOf(request);
    return cart ? cartSummaryOf(request, cart) : null;
  },
  'GET /v7/cart': (request: BackendRequest): CartDataRecord => loadCartPage(request, requireCart(request)),
  'DELETE /v2/cart': deleteCart,
  'POST /cart/menu-item': addDish,
  'GET /cart/menu-item/:itemId': showDishLine,
  'PUT /v3/cart/menu-item/:itemId': changeDishLine,
  'DELETE /v7/cart/item/:itemId': deleteLine,
  'POST /v5/cart/item/:itemId/remove-inventory-issue': deleteLine,
  'PUT /cart/hdr/delete-unavailable-items': deleteUnavailableLines,
  'PUT /cart/donation': (request: BackendRequest<{ has_donation: boolean }>): void => {
    // Passes its own error code for a missing cart. The assignment changes the shared cart object
    // in place, so no separate save step follows.
    requireCart(request, ErrorCode.EMPTY_CART).hasDonation = request.body.has_donation;
  },
  'PUT /v2/cart/utensils': (request: BackendRequest<{ need_utensils: boolean }>): void => {
    requireCart(request).needsUtensils = request.body.need_utensils;
  },
  'PUT /cart/promotion': applyPromotion,
  'DELETE /cart/promotion': (request: BackendRequest): void => {
    // Clears whatever is there without looking at it, so the request also succeeds when no
    // promotion was set.
    requireCart(request).promotion = null;
  },
  'PUT /v8/checkout/check': (request: BackendRequest): CheckoutCheckRecord =>
    checkoutCheckOf(request, requireCart(request)),
} satisfies Routes;
