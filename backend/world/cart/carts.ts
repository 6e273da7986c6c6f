/*
 * Keeps one cart per session and answers questions about it: what it costs, what membership would
 * save, and whether its restaurants can serve a given ordering. The cart objects are changed in
 * place, so whoever holds one sees new lines at once. Kitchen, membership and discount are worked
 * out anew from the request for each answer instead of being read from the cart. A cart comes into
 * being through `fillCart` and ends when `setLines` gets no lines or `deleteCart` is called.
 */
import { randomUUID } from 'node:crypto';
import type { CartInfoRecord } from '@/module/cart/type';
import type { RestaurantCheckRecord } from '@/service/api/records/cart';
import type { EligibleMembershipProductRecord } from '@/service/api/records/price';
import { ErrorCode } from '@/service/ErrorCode';
import { CheckOrChangeAddressRequest$RequestSource } from '@/shared/vocabulary/address';
import { TolvikFeeTypeView } from '@/shared/vocabulary/checkout';
import { type TolvikDiningOptionView, TolvikRestaurantStatusView } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { type Session, sessionOf } from '../../session';
import { membershipOf, trialDaysOf } from '../account/membership';
import { priceText } from '../formatting';
import type { Usage } from '../menu/stock';
import { brandCategoryOf, deliveryZoneOf, nameViewOf } from '../restaurant/cards';
import { fulfilmentOptionsOf, isInReach, listingOf } from '../restaurant/listings';
import { browsingOf, type Ordering } from '../restaurant/ordering';
import { isLocal, type Restaurant } from '../restaurant/restaurant';
import { type Amounts, amountsOf, type Extras, memberSavingsOf, type Purchase } from './amounts';
import {
  type CartLine,
  foodIn,
  hasAlcohol,
  linesFrom,
  restaurantsIn,
  subtotalOf,
  unitsIn,
  usageIn,
} from './lines';
import { type AppliedPromotion, discountOf } from './promotions';

/** Belongs to the session, so it survives a login. A cart without lines doesn't exist. */
export interface Cart {
  id: string;
  /**
   * Only a starting point for `cartOrderingOf`: for a delivery, the ordering's kitchen can be
   * another one.
   */
  kitchenId: string;
  diningOption: TolvikDiningOptionView;
  updatedAt: Date;
  /**
   * The type demands at least one line, which lets other code read `lines[0]` without a check.
   */
  lines: readonly [CartLine, ...CartLine[]];
  /**
   * Amounts use only its code; `purchaseOf` works out the discount again.
   */
  promotion: AppliedPromotion | null;
  needsUtensils: boolean;
  hasDonation: boolean;
}

/**
 * Readers and writers all pass this same function to `backend.data` and depend on getting the same
 * Map back. The key is the session object itself, compared by identity, so a copy of a session
 * wouldn't find its cart.
 */
const createCarts = (): Map<Session, Cart> => new Map();

export const cartOf = (request: BackendRequest): Cart | undefined =>
  request.backend.data(createCarts).get(sessionOf(request));

/**
 * For callers that can't go on without a cart; they can pick the error code that the app receives.
 */
export function requireCart(request: BackendRequest, errorCode: string = ErrorCode.CART_NOT_FOUND): Cart {
  const cart = cartOf(request);
  if (!cart) throw new BackendError(errorCode);
  return cart;
}

/**
 * Does nothing when the session has no cart.
 */
export function deleteCart(request: BackendRequest): void {
  request.backend.data(createCarts).delete(sessionOf(request));
}

/** Starts a new cart in the place of the session's present one. */
export function fillCart(
  { backend }: Pick<BackendRequest, 'backend'>,
  session: Session,
  content: Pick<Cart, 'kitchenId' | 'diningOption' | 'lines'>,
): Cart {
  // The content is spread first, so the fresh id and the defaults win over it. No promotion,
  // utensil choice or donation is carried over from an earlier cart.
  const cart = {
    ...content,
    id: randomUUID(),
    updatedAt: backend.clock.now(),
    promotion: null,
    needsUtensils: false,
    hasDonation: false,
  };
  // Replaces the session's entry; the previous cart object itself isn't touched.
  backend.data(createCarts).set(session, cart);
  return cart;
}

/** Deletes the cart when no line is left. */
export function setLines(request: BackendRequest, cart: Cart, [first, ...others]: readonly CartLine[]): void {
  // Only the entry in the Map goes. The `cart` object keeps its last lines, so a caller must ask
  // `cartOf` to learn whether the cart still exists.
  if (!first) return deleteCart(request);
  // Putting the list together from `first` and the rest proves to the compiler that it isn't
  // empty.
  cart.lines = [first, ...others];
  cart.updatedAt = request.backend.clock.now();
}

/** Where the cart would be ordered to now; a delivery follows the session's address. */
export const cartOrderingOf = (request: BackendRequest, cart: Cart): Ordering =>
  browsingOf(request, { dining_option: cart.diningOption, hdr_id: cart.kitchenId });

/** What a promo code can apply to, in cents. */
export const promotableOf = ({ lines }: Cart): number => subtotalOf(foodIn(lines));

function purchaseOf(request: BackendRequest, cart: Cart): Purchase {
  const { isMember, organisation } = cartOrderingOf(request, cart);
  // `promotion` must follow the spread to replace the cart's own. The discount is computed from
  // the code and the current food subtotal, so it follows each change of the lines.
  return {
    ...cart,
    isMember,
    isToOrganisation: organisation !== undefined,
    promotion: discountOf(request, cart.promotion?.code, promotableOf(cart)),
  };
}

export const cartAmountsOf = (request: BackendRequest, cart: Cart, extras?: Extras): Amounts =>
  amountsOf(purchaseOf(request, cart), extras);

/** What the membership would save on this cart; null for members. */
export function membershipOfferOf(
  request: BackendRequest,
  cart: Cart,
): EligibleMembershipProductRecord | null {
  const ordering = cartOrderingOf(request, cart);
  const { account } = sessionOf(request);
  // Prices the same cart as if the customer were a member; the savings in that result are what the
  // offer promises.
  const savings = memberSavingsOf(amountsOf({ ...purchaseOf(request, cart), isMember: true }));
  // An offer that would save nothing is left out too.
  return ordering.isMember || savings === 0
    ? null
    : {
        address_name: sessionOf(request).address?.address_name,
        hdr_id: ordering.kitchen.id,
        hdr_name: ordering.kitchen.name,
        ...deliveryZoneOf(ordering),
        trial_in_days: trialDaysOf(request.backend, account),
        formatted_can_save_amount: priceText(savings),
        fast_pass: !isLocal(cart.lines[0].restaurant),
        waive_fees: [TolvikFeeTypeView.DELIVERY_FEE, TolvikFeeTypeView.SERVICE_FEE],
        used_to_be_member: !!membershipOf(request.backend, account),
      };
}

/** Our own restaurants also take orders for later while they are paused or about to open. */
export function takesOrders(restaurant: Restaurant, ordering: Ordering): boolean {
  const { status } = listingOf(restaurant, ordering);
  // A null status counts as not taking orders on both sides. A Local restaurant has to be open,
  // while for the others any status but closed will do.
  return isLocal(restaurant)
    ? status === TolvikRestaurantStatusView.OPEN
    : status !== null && status !== TolvikRestaurantStatusView.CLOSED;
}

export function problemsOf(restaurant: Restaurant, ordering: Ordering) {
  const options = fulfilmentOptionsOf(restaurant);
  // Reach is tested with each option that the restaurant has, not just the chosen one. If delivery
  // is chosen and the restaurant has only pickup, within reach, then `lacksDiningOption` is true
  // and `isOutOfReach` is false. A restaurant without options counts as out of reach.
  return {
    isOutOfReach: !options.some((diningOption) => isInReach(restaurant, { ...ordering, diningOption })),
    isClosed: !takesOrders(restaurant, ordering),
    lacksDiningOption: !options.includes(ordering.diningOption),
  };
}

/**
 * Looks at all values of the result, so a flag added to `problemsOf` counts here by itself. Each
 * must be a boolean that is true when something is wrong.
 */
export const hasProblem = (restaurant: Restaurant, ordering: Ordering): boolean =>
  Object.values(problemsOf(restaurant, ordering)).includes(true);

/** What keeps the cart's restaurants from serving this ordering; null when nothing does. */
export function checkRestaurants(cart: Cart, ordering: Ordering): RestaurantCheckRecord | null {
  const restaurants = restaurantsIn(cart.lines);
  // The first restaurant with a problem, in cart order, is the one named in the record.
  const concerned = restaurants.find((restaurant) => hasProblem(restaurant, ordering));
  if (!concerned) return null;
  const problems = restaurants.map((restaurant) => problemsOf(restaurant, ordering));
  // The flags cover all restaurants in the cart, while the name, brand category and options are
  // those of `concerned`. With two restaurants in trouble, a flag can thus come from the one that
  // isn't named.
  return {
    any_restaurant_not_existed: problems.some(({ isOutOfReach }) => isOutOfReach),
    any_restaurant_unavailable: problems.some(({ isClosed }) => isClosed),
    any_restaurant_dining_option_unavailable: problems.some(({ lacksDiningOption }) => lacksDiningOption),
    is_multi_restaurant: restaurants.length > 1,
    restaurant_name_view: nameViewOf(concerned),
    cart_brand_category: brandCategoryOf(concerned).brand_category,
    cart_dining_option: cart.diningOption,
    cart_restaurant_fulfillment_options: fulfilmentOptionsOf(concerned),
  };
}

const { CART_PAGE, CHECKOUT } = CheckOrChangeAddressRequest$RequestSource;

/**
 * Only the way and place of ordering change; lines, promotion and `updatedAt` stay. Whether the
 * restaurants can serve the new ordering isn't tested here, which is what `checkRestaurants`
 * answers.
 */
export function switchCart(cart: Cart, { diningOption, kitchen }: Ordering): void {
  cart.diningOption = diningOption;
  cart.kitchenId = kitchen.id;
}

/** Rejects a request from a cart page when the cart no longer exists. */
export function checkCartExists(
  request: BackendRequest,
  source: CheckOrChangeAddressRequest$RequestSource,
): void {
  // Requests from other sources pass without a cart, since an address can be chosen before
  // anything is added.
  if (source === CART_PAGE || source === CHECKOUT) requireCart(request);
}

export function cartSummaryOf(request: BackendRequest, cart: Cart): CartInfoRecord {
  const { lines } = cart;
  // The kitchen id comes from the current ordering, not from `cart.kitchenId`. `choices` stays
  // undefined for a dish, and for a bundle the fields of a value other than its id and quantity
  // become `menu_item`.
  return {
    cart_id: cart.id,
    cart_hdr_id: cartOrderingOf(request, cart).kitchen.id,
    brand_category: brandCategoryOf(lines[0].restaurant).brand_category,
    dining_option: cart.diningOption,
    cart_updated_time: cart.updatedAt,
    cart_summary: {
      item_count: unitsIn(lines),
      formatted_subtotal: priceText(subtotalOf(lines)),
      has_alcohol_item: hasAlcohol(lines),
      cart_restaurants: restaurantsIn(lines).map((restaurant) => ({
        id: restaurant.id,
        restaurant_brand_name: restaurant.name,
        items: linesFrom(restaurant, lines).map(({ itemId, quantity, options, choices }) => ({
          item_id: itemId,
          quantity,
          options,
          choices: choices?.map(({ choice_id, values }) => ({
            choice_id,
            choice_values: values.map(({ choice_value_id, quantity: units, ...menu_item }) => ({
              choice_value_id,
              quantity: units,
              menu_item,
            })),
          })),
        })),
      })),
    },
    membership_saving_banner: membershipOfferOf(request, cart),
  };
}

/** What the cart takes from the stock, without the line that is being changed. */
export const cartUsageOf = (request: BackendRequest, exceptLineId?: string): Usage =>
  usageIn((cartOf(request)?.lines ?? []).filter(({ id }) => id !== exceptLineId));
