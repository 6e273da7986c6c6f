/*
 * Keeps one meal-kit cart for each session and carries out the changes to it. Adding and updating
 * both go through orderableLineOf, which checks the cycle and the product. Each change makes its
 * checks before touching the cart, so a thrown BackendError leaves the cart as it was.
 */
import { randomUUID } from 'node:crypto';
import type {
  DateOnly,
  YKAddToCartRequest,
  YKCartBannerRecord,
  YKDeliveryTimeSlotRecord,
  YKUpdateCartItemRequest,
} from '@/module/mealKit/common/type';
import { ErrorCode } from '@/service/ErrorCode';
import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary/mealKit';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { type Session, sessionOf } from '../../session';
import type { AppliedPromotion } from '../cart/promotions';
import { priceText } from '../formatting';
import { type Cycle, deliveryIssueOf, earliestDeliveryOf, findCycle, isOffered } from './cycles';
import { type Line, lineOf, type LineRequest, subtotalOf } from './lines';
import { isAvailable } from './products';

export interface MealKitCart {
  id: string;
  /**
   * All lines belong to this one cycle; addItem refuses a line of another.
   */
  cycle: Cycle;
  program: TolvikYarrowbyCartProgramView;
  lines: Line[];
  deliveryDate: DateOnly;
  /** Null for the standard delivery time. */
  timeSlot: YKDeliveryTimeSlotRecord | null;
  promotion: AppliedPromotion | null;
  /** The sold-out lines of which the customer has been told. */
  reportedLines: Line[];
  updatedAt: Date;
}

const createCarts = () => new Map<Session, MealKitCart>();

export const cartsOf = (backend: Backend): Map<Session, MealKitCart> => backend.data(createCarts);

/**
 * Undefined until something has been added; looking up a cart doesn't create one.
 */
export const cartOf = (request: BackendRequest): MealKitCart | undefined =>
  cartsOf(request.backend).get(sessionOf(request));

export function requireCart(request: BackendRequest): MealKitCart {
  const cart = cartOf(request);
  if (!cart) throw new BackendError(ErrorCode.YARROWBY_CART_NOT_FOUND);
  return cart;
}

export function deleteCart(request: BackendRequest): void {
  cartsOf(request.backend).delete(sessionOf(request));
}

export const isSubscription = ({ program }: MealKitCart): boolean => program === 'SUBSCRIBE_AND_SAVE';

/** The line that the path names. */
export function requireLine(request: BackendRequest): Line {
  const line = requireCart(request).lines.find(({ id }) => id === request.params.cartItemId);
  if (!line) throw new BackendError(ErrorCode.NOT_FOUND);
  return line;
}

/**
 * The cycle is checked first; the availability check has to wait for lineOf, which finds the
 * product.
 */
function orderableLineOf({ backend, body }: BackendRequest<LineRequest>, cycle: Cycle): Line {
  if (!isOffered(cycle, backend.clock.now())) throw new BackendError(ErrorCode.UNAVAILABLE_CYCLE);
  const line = lineOf(body);
  if (!isAvailable(backend, cycle, line.product)) throw new BackendError(ErrorCode.UNAVAILABLE_ITEM);
  return line;
}

export function addItem(request: BackendRequest<YKAddToCartRequest>): void {
  const { backend, body } = request;
  const cycle = findCycle(body.cycle_id);
  const line = orderableLineOf(request, cycle);
  const held = cartOf(request);
  // A cart without lines counts as no cart: it is replaced by a new one with its own id, program
  // and delivery date, and without a promotion. A cart with lines keeps its program and date,
  // whatever the request says.
  const cart: MealKitCart = held?.lines.length
    ? held
    : {
        id: randomUUID(),
        cycle,
        program: body.cart_program,
        lines: [],
        deliveryDate: body.delivery_date ?? earliestDeliveryOf(cycle),
        timeSlot: null,
        promotion: null,
        reportedLines: [],
        updatedAt: backend.clock.now(),
      };
  // Can only fail for a cart that was already held, since a new one takes the requested cycle.
  if (cart.cycle.id !== cycle.id) throw new BackendError(ErrorCode.CONFLICT_CYCLE);
  // Servings are part of the match: 1 more of a variant held twice for two makes 3, but the same
  // variant for four gets a line of its own.
  const twin = cart.lines.find((other) => other.variant === line.variant && other.servings === line.servings);
  if (twin) {
    twin.quantity += line.quantity;
  } else {
    cart.lines.push(line);
  }
  cart.updatedAt = backend.clock.now();
  cartsOf(backend).set(sessionOf(request), cart);
}

export function updateItem(request: BackendRequest<YKUpdateCartItemRequest>): void {
  const cart = requireCart(request);
  const line = requireLine(request);
  // The line is changed in place, so it keeps its position. Its id comes last because the freshly
  // built line brings another, and the client would lose track of the item.
  Object.assign(line, orderableLineOf(request, cart.cycle), { id: line.id });
  cart.updatedAt = request.backend.clock.now();
}

export function setDeliveryDate(request: BackendRequest<{ delivery_date: DateOnly }>): void {
  const cart = requireCart(request);
  const day = request.body.delivery_date;
  const issue = deliveryIssueOf(cart.cycle, day, request.backend.clock.now());
  if (issue) throw new BackendError(issue);
  // A time slot goes with its day, so a new day falls back to the standard time; choosing the same
  // day again keeps the slot.
  if (day !== cart.deliveryDate) cart.timeSlot = null;
  cart.deliveryDate = day;
}

/**
 * Counts units, not lines: quantities of 2 and 3 give an item count of 5. The subtotal depends on
 * whether the cart is a subscription.
 */
export const bannerOf = (cart: MealKitCart): YKCartBannerRecord => ({
  cart_id: cart.id,
  cycle_id: cart.cycle.id,
  cart_updated_time: cart.updatedAt,
  cart_summary: {
    item_count: cart.lines.reduce((count, { quantity }) => count + quantity, 0),
    formatted_subtotal: priceText(subtotalOf(cart.lines, isSubscription(cart))),
    cart_items: cart.lines.map(({ product, quantity }) => ({ product_id: product.id, quantity })),
  },
});
