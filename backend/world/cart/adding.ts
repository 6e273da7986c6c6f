/*
 * Guards and performs changes to the lines of a cart. `orderingForAdd` runs the checks on the
 * restaurant and then on the existing cart, and returns the ordering that `addLines` takes;
 * `addLines` checks nothing itself, so it relies on that having happened. Adding merges equal
 * selections into one line, while a rewrite keeps the line's identity. Every refusal is a thrown
 * `BackendError`, and the checks run before anything is written to the cart.
 */
import { isDeepStrictEqual } from 'node:util';
import type { KitchenAndDiningOption } from '@/module/restaurantList/delivery/type';
import { ErrorCode } from '@/service/ErrorCode';
import { TolvikDiningOptionView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { sessionOf } from '../../session';
import { fulfilmentOptionsOf, isInReach, listingOf } from '../restaurant/listings';
import { browsingOf, type Ordering, orderingOf } from '../restaurant/ordering';
import { isLocal, type Restaurant } from '../restaurant/restaurant';
import {
  type Cart,
  cartOf,
  cartOrderingOf,
  checkRestaurants,
  fillCart,
  setLines,
  switchCart,
  takesOrders,
} from './carts';
import { type CartLine, restaurantsIn } from './lines';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

/** The app reads the name and the time out of the message. */
function unavailable(restaurant: Restaurant, opensAt?: Date | null): BackendError {
  // A missing or null opening time leaves the whole part out, comma included, so the message then
  // ends with the restaurant's name.
  const openTime = opensAt ? `,openTime=${opensAt.toISOString()}` : '';
  const message = `anyAvailableRestaurant=true,restaurantName=${restaurant.name}${openTime}`;
  return new BackendError(ErrorCode.UNAVAILABLE_RESTAURANT, message);
}

export function rejectClosedRestaurant(restaurant: Restaurant, ordering: Ordering): void {
  if (!takesOrders(restaurant, ordering))
    throw unavailable(restaurant, listingOf(restaurant, ordering).opensAt);
}

/** Throws when the cart's restaurants can't serve this ordering. */
export function rejectUnfitCart(cart: Cart, ordering: Ordering): void {
  const check = checkRestaurants(cart, ordering);
  // No result from the check means that every restaurant in the cart fits.
  if (!check) return;
  const subject = `Unfortunately, ${check.restaurant_name_view?.name}`;
  // The order of the tests picks the error when more than one flag is set: not existing first,
  // then closed. What remains is put down to the dining option.
  if (check.any_restaurant_not_existed) {
    throw new BackendError(
      ErrorCode.ANY_RESTAURANT_NOT_EXISTED,
      `${subject} is not available at this address`,
    );
  }
  if (check.any_restaurant_unavailable) {
    throw new BackendError(ErrorCode.ANY_RESTAURANT_UNAVAILABLE, `${subject} is now closed`);
  }
  throw new BackendError(
    ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE,
    `${subject} is not available for ${ordering.diningOption.toLowerCase()}`,
  );
}

function rejectConflict(
  request: BackendRequest,
  cart: Cart,
  restaurant: Restaurant,
  ordering: Ordering,
): void {
  // Leaves out the restaurant being added, since more of the same restaurant is no conflict by
  // itself.
  const others = restaurantsIn(cart.lines).filter(({ id }) => id !== restaurant.id);
  // A local restaurant can't share a cart. Two restaurants that aren't local may go together, but
  // one local among them, whether new or already in the cart, is a conflict.
  if (others.length > 0 && [restaurant, ...others].some(isLocal)) {
    throw new BackendError(ErrorCode.CONFLICT_RESTAURANT);
  }
  const { kitchen } = cartOrderingOf(request, cart);
  // Everything that isn't local must come from the cart's kitchen. A local restaurant skips this;
  // by now it is known to be the only one in the cart.
  if (!isLocal(restaurant) && kitchen.id !== ordering.kitchen.id) {
    throw new BackendError(
      ErrorCode.CONFLICT_HDR_WITH_CART,
      `You already have an order from ${kitchen.name}`,
    );
  }
  // The cart will follow the new ordering, so what is already in it must be able to switch as
  // well. With an unchanged dining option there is nothing to switch.
  if (cart.diningOption !== ordering.diningOption) rejectUnfitCart(cart, ordering);
}

/** Where an item of this restaurant would be ordered to. Throws when it can't be, or can't join the cart. */
export function orderingForAdd(
  request: BackendRequest,
  restaurant: Restaurant,
  params: Partial<KitchenAndDiningOption>,
): Ordering {
  // A request that names no dining option is treated as a delivery.
  const option = params.dining_option ?? DELIVERY;
  if (!fulfilmentOptionsOf(restaurant).includes(option)) {
    const message = `Unfortunately, ${restaurant.name} is not available for ${option.toLowerCase()}`;
    throw new BackendError(ErrorCode.UNAVAILABLE_RESTAURANT_DINING_OPTION, message);
  }
  const ordering = (option === PICKUP ? orderingOf : browsingOf)(request, params);
  if (!ordering.isServed) throw unavailable(restaurant);
  if (ordering.organisation?.isClosed) throw new BackendError(ErrorCode.TOLVIK_SPOT_INELIGIBLE);
  if (!isInReach(restaurant, ordering)) {
    // A plain delivery from a restaurant that isn't local gets a conflict error of its own.
    // Pickup, organisations and local restaurants are reported as unavailable, without an opening
    // time.
    const needsAnotherAddress = option === DELIVERY && !ordering.organisation && !isLocal(restaurant);
    throw needsAnotherAddress ? new BackendError(ErrorCode.CONFLICT_HDR) : unavailable(restaurant);
  }
  rejectClosedRestaurant(restaurant, ordering);
  // The cart comes last, so a restaurant that can't take the order is reported as such even if it
  // would also conflict with the cart.
  const cart = cartOf(request);
  if (cart) rejectConflict(request, cart, restaurant, ordering);
  return ordering;
}

/**
 * What makes two lines the same choice; ids and quantities are left out. Undefined becomes null
 * for the variation and the instructions, because the strict comparison would treat the two as
 * different.
 */
const selectionIn = ({ itemId, options, variationId, instructions, choices }: CartLine) => [
  [itemId, options, choices],
  [variationId ?? null, instructions ?? null],
];

/** Units of the same selection share one line; every bundle has a line of its own. */
function joined(lines: readonly CartLine[], added: CartLine): CartLine[] {
  // Skipping lines with `choices` keeps bundles already in the cart apart. An added bundle doesn't
  // match either, as `choices` is part of the selection.
  const same = lines.find(
    (line) => !line.choices && isDeepStrictEqual(selectionIn(line), selectionIn(added)),
  );
  if (!same) return [...lines, added];
  // Two units, one of them an upsell, plus three ordinary ones make a quantity of 5 with an upsell
  // quantity of 1.
  const quantity = same.quantity + added.quantity;
  const upsellQuantity = same.upsellQuantity + added.upsellQuantity;
  // The existing line keeps its id and its place, and the added line's id is dropped. A new object
  // is made, so the old lines stay unchanged.
  return lines.map((line) => (line === same ? { ...line, quantity, upsellQuantity } : line));
}

/** Puts checked and priced lines into the cart, which then follows the ordering. */
export function addLines(request: BackendRequest, ordering: Ordering, lines: Cart['lines']): Cart {
  const { kitchen, diningOption } = ordering;
  const cart = cartOf(request);
  if (!cart) return fillCart(request, sessionOf(request), { kitchenId: kitchen.id, diningOption, lines });
  switchCart(cart, ordering);
  // Each added line is merged into the result so far, so equal lines within one call are joined
  // too.
  setLines(request, cart, lines.reduce<readonly CartLine[]>(joined, cart.lines));
  return cart;
}

/** The line that the path names as `:itemId`. */
export function requireLine({ params }: BackendRequest, cart: Cart): CartLine {
  const line = cart.lines.find(({ id }) => id === params.itemId);
  if (!line) throw new BackendError(ErrorCode.NOT_FOUND, 'There is no such line in the cart');
  return line;
}

/** Rewrites a line, which keeps its id and its place. */
export function replaceLine(request: BackendRequest, cart: Cart, line: CartLine, changed: CartLine): void {
  // The upsell part can't exceed the new quantity: 3 upsell units on a line reduced to 2 become 2.
  // Raising the quantity doesn't raise it. `kept` is spread last below, so it wins over what
  // `changed` holds.
  const kept = { id: line.id, upsellQuantity: Math.min(line.upsellQuantity, changed.quantity) };
  setLines(
    request,
    cart,
    cart.lines.map((one) => (one === line ? { ...changed, ...kept } : one)),
  );
}
