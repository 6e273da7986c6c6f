/*
 * Builds the response for the checkout page from the cart's details, the current checkout and the
 * promotion. loadSummary is the entry point and changes state on the way: it settles the promotion
 * on the cart, then has the checkout calculated, then updates the stored time slots. refreshOf
 * gives the part with estimates and restaurants by itself, and can work from a checkout that
 * already exists.
 */
import type {
  CheckoutDataRecord,
  CheckoutRestaurantRecord,
  EtaTimeRangeRecord,
} from '@/module/checkout/type';
import type { EtaTimeRange } from '@/module/restaurantList/delivery/type';
import { ScheduleTypeView } from '@/shared/vocabulary/checkout';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import type { BackendRequest } from '../../routing';
import { cardRecordOf, checkoutPaymentOf } from '../account/cards';
import { findPlace } from '../address/places';
import { type Amounts, memberSavingsOf, priceSummaryOf } from '../cart/amounts';
import { cartDetailsOf, cartRestaurantsOf } from '../cart/cartPage';
import { promotableOf, requireCart } from '../cart/carts';
import { restaurantsIn } from '../cart/lines';
import { loadPromotion } from '../cart/promotions';
import { priceText } from '../formatting';
import { deliveryZoneOf, logoOf } from '../restaurant/cards';
import { estimateForMembers } from '../restaurant/estimate';
import { listingOf } from '../restaurant/listings';
import { isLocal, type Restaurant } from '../restaurant/restaurant';
import { findRestaurantById } from '../restaurant/restaurants';
import { type Checkout, checkoutOf, choicesOf, FAST_PASS_FEE, spotCreditRuleOf } from './checkout';
import { tipOptionsOf } from './tips';

/**
 * Added to the membership offer when the cart's details contain one.
 */
const membership_price = { formatted_discounted_price: '$7.99', interval: 'MONTH' } as const;

/** The balance that counts as the payment when nothing is left to pay. */
export function coveringBalanceOf({ total, giftCard }: Amounts): PaymentMethodView | null {
  if (total > 0) return null;
  // The gift card wins when both balances were used. CREDIT is also the answer when neither was,
  // for instance when a discount alone covers the order.
  return giftCard > 0 ? PaymentMethodView.GIFT_CARD : PaymentMethodView.CREDIT;
}

/**
 * Null unless the restaurant is a Local one whose place can be found.
 */
function ownAddressOf(restaurant: Restaurant): CheckoutRestaurantRecord['address'] {
  const place = isLocal(restaurant) && findPlace({ place_id: restaurant.address });
  if (!place) return null;
  const { address_name = '', city, state, location } = place;
  return { address_name, formatted_address: `${address_name}, ${city}, ${state}`, location };
}

const restaurantsOf = (request: BackendRequest, { cart, ordering }: Checkout): CheckoutRestaurantRecord[] =>
  cartRestaurantsOf(request, cart).map((record) => {
    const restaurant = findRestaurantById(request.backend, record.restaurant_id);
    return {
      ...record,
      small_logo_image_url: logoOf(request.address, restaurant),
      delivery_zone: deliveryZoneOf(ordering),
      address: ownAddressOf(restaurant),
    };
  });

/**
 * The null times come before the spread, so that a range with its own times keeps them. The eta is
 * counted from now: 35 minutes at 18:00 gives 18:35. No range gives null.
 */
const rangeRecordOf = (range: EtaTimeRange | null | undefined, now: Date): EtaTimeRangeRecord | null =>
  range
    ? {
        min_time: null,
        max_time: null,
        ...range,
        eta: new Date(now.getTime() + range.eta_in_minutes * 60_000),
      }
    : null;

/** The slowest restaurant sets the time. */
function estimatesOf({ cart, ordering, isOnDemand, offersFastPass, hasFastPass }: Checkout) {
  // Restaurants without an estimate drop out, and all of them do when the cart isn't on demand,
  // which leaves `slowest` undefined and the ranges null. Of maximum times 30 and 45, the
  // restaurant with 45 is taken.
  const [slowest] = restaurantsIn(cart.lines)
    .flatMap((restaurant) => (isOnDemand && listingOf(restaurant, ordering).estimate) || [])
    .toSorted((a, b) => b.max_time_in_minutes - a.max_time_in_minutes);
  const { now } = ordering;
  const normal = rangeRecordOf(slowest, now);
  // Uses the same restaurant as the normal range, so the two estimates describe one kitchen's
  // delay with and without the pass.
  const fast = rangeRecordOf(offersFastPass && slowest ? estimateForMembers(slowest, now) : null, now);
  return {
    normal_eta_time_range: normal,
    fast_pass_eta_time_range: fast,
    current_eta_time_range: hasFastPass ? fast : normal,
  };
}

/** What changes with time alone. */
export const refreshOf = (request: BackendRequest, checkout = checkoutOf(request)) => ({
  ...estimatesOf(checkout),
  cart_restaurants: restaurantsOf(request, checkout),
});

/**
 * A member's fast pass is shown through membership_fast_pass alone: the fee is null and
 * apply_fast_pass is false for members, even when hasFastPass is true.
 */
function timingOf(checkout: Checkout, isSchedulable: boolean) {
  const { slots, timeSlot, isOnDemand, offersFastPass, hasFastPass, ordering } = checkout;
  // Slots can be listed and yet all be full, so the length of the list wouldn't answer this.
  const any_time_slot_available = slots.some(({ selectable }) => selectable);
  return {
    supported_schedule_types: [
      ...(isOnDemand ? [ScheduleTypeView.ON_DEMAND] : []),
      ...(isSchedulable ? [ScheduleTypeView.SCHEDULED] : []),
    ],
    schedule_option: isSchedulable ? { selected_time_slot: timeSlot, any_time_slot_available } : null,
    schedule_error_message_code: checkout.scheduleError,
    formatted_fast_pass_fee: offersFastPass && !ordering.isMember ? priceText(FAST_PASS_FEE) : null,
    apply_fast_pass: hasFastPass && !ordering.isMember,
    membership_fast_pass: offersFastPass && ordering.isMember,
  };
}

/**
 * A balance that covers the whole order replaces the account's usual method in the response; the
 * card is still sent along if there is one.
 */
function paymentOf({ backend, address }: BackendRequest, { account, amounts, ordering, tip }: Checkout) {
  const { method, card } = checkoutPaymentOf(backend, account);
  return {
    price_summary: priceSummaryOf(amounts),
    membership_benefit_applied: memberSavingsOf(amounts) > 0,
    final_payment_method: coveringBalanceOf(amounts) ?? method,
    credit_card: card ? cardRecordOf(backend, card) : null,
    tip: priceText(amounts.tip),
    tip_type: tip.tip_type,
    tip_type_value: tip.tip_type_value,
    tip_options: tipOptionsOf(ordering),
    tolvik_spot_credit_configuration: spotCreditRuleOf(ordering.organisation?.id, address),
  };
}

/** Reports a promo code or a time slot that is gone once, and drops it. */
export function loadSummary(request: BackendRequest): CheckoutDataRecord {
  const cart = requireCart(request);
  const autoApply = request.query.need_auto_apply_promotion_code === 'true';
  // Has to run before checkoutOf, since it may put a code on the cart or take one off, and the
  // amounts must reflect that.
  const promotion = loadPromotion(request, cart, { subtotal: promotableOf(cart), autoApply });
  const choices = choicesOf(request, cart);
  // Forgets the previous promise so that timingOf takes the organisation's current slot. Without
  // this the summary would go on judging the old one.
  choices.spotTimeSlot = undefined;
  const checkout = checkoutOf(request);
  // Cleared after the checkout was built: this response still carries the error, while the next
  // summary finds no wanted slot and hence no error.
  if (checkout.scheduleError) choices.timeSlot = undefined;
  // Remembers the slot shown now, against which the check and the order will be measured. A closed
  // window leaves no promise.
  if (checkout.ordering.organisation) choices.spotTimeSlot = checkout.timeSlot ?? undefined;
  // These two are taken out because they are extended below; the rest is spread first, so later
  // parts win over fields of the same name.
  const { hdr_info, eligible_membership_product: offer, ...details } = cartDetailsOf(request, cart);
  return {
    ...details,
    ...refreshOf(request, checkout),
    ...timingOf(checkout, details.support_schedule_order),
    ...paymentOf(request, checkout),
    address: checkout.address,
    hdr_info: { ...hdr_info, ...checkout.ordering.kitchen.location },
    eligible_membership_product: offer && { ...offer, membership_price },
    promotion,
  };
}
