/*
 * Checks a checkout, takes the payment and turns the cart into an order. checkOrder and placeOrder
 * share findingsOf and rejectionOf, so both judge the cart by the same rules; the first reports
 * the outcome as data, the second throws. placeOrder also compares the amounts with those the
 * customer saw, and changes balances, promotion and cart after the payment has gone through.
 */
import type {
  PlaceOrderCheckRecord,
  PlaceOrderCheckRequest,
  PlaceOrderRequest,
  PlaceOrderResponse,
} from '@/module/checkout/type';
import { ErrorCode } from '@/service/ErrorCode';
import { ScheduleErrorMessageCode } from '@/shared/vocabulary/checkout';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { balancesOf } from '../account/balances';
import { checkoutPaymentOf, findCard } from '../account/cards';
import { type Charge, charge } from '../account/charges';
import { cartDetailsOf, cartRestaurantsOf, checkoutCheckOf } from '../cart/cartPage';
import { deleteCart, promotableOf } from '../cart/carts';
import { reviewLines } from '../cart/lineRecords';
import { descriptionOf, discountOf, markCodeUsed } from '../cart/promotions';
import { toCents } from '../formatting';
import { keepOrder } from '../order/orders';
import { type Checkout, checkoutOf } from './checkout';
import { coveringBalanceOf } from './summary';

/** An order needs a slot when a restaurant has stopped cooking meanwhile. */
const scheduleErrorOf = ({ scheduleError, isOnDemand, timeSlot, slots }: Checkout) =>
  scheduleError ??
  (!isOnDemand && !timeSlot && slots.length > 0
    ? ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE
    : null);

/**
 * Looks at single dishes and at the choices inside bundles alike. A missing dish or an empty list
 * counts as nothing lacking.
 */
const lacksIngredient = (request: BackendRequest, { cart }: Checkout): boolean =>
  cartRestaurantsOf(request, cart)
    .flatMap(({ cart_items }) => cart_items)
    .flatMap(({ menu_item, bundle_item }) => [menu_item, ...(bundle_item?.choice_values ?? [])])
    .some((dish) => dish?.oos_ingredient_items?.length);

/** What is checked before an order and again when it is placed, apart from its payment. */
function findingsOf(request: BackendRequest, checkout: Checkout) {
  // The address is null for a pickup, but also for a delivery whose session has no address, so a
  // missing address has to be caught by the cart's own check.
  const { cart, address, ordering } = checkout;
  const scheduleError = scheduleErrorOf(checkout);
  // An organisation's order goes without street details and drop-off type, so both flags below are
  // true for it, as they are for a pickup.
  const needsDetails = address !== null && !ordering.organisation;
  return {
    ...checkoutCheckOf(request, cart),
    schedule_order_check: scheduleError && { schedule_error_message_code: scheduleError },
    address_id: address?.id ?? ordering.organisation?.id,
    has_street_number_or_delivery_instructions:
      !needsDetails || !!address.street_number || !!address.delivery_instructions,
    has_drop_off_type: !needsDetails || !!address.drop_off_type,
    unavailable_item_count: reviewLines(request.backend, cart.lines).filter(
      ({ problem }) => problem === 'OFF_THE_MENU',
    ).length,
  };
}

/** The error code with which an order would be rejected for these findings. */
function rejectionOf(findings: ReturnType<typeof findingsOf>): string | undefined {
  const restaurants = findings.restaurant_check;
  // The order is the precedence: the first reason that applies decides the code, however many
  // others do. The row with the bare restaurant check matches any non-null check, so it must stay
  // below the rows that read its flags, or it would hide them.
  const reasons: [applies: unknown, errorCode: string][] = [
    [findings.tolvik_spot_ineligible, ErrorCode.TOLVIK_SPOT_INELIGIBLE],
    [findings.address_not_exist, ErrorCode.ADDRESS_NOT_EXISTS],
    [findings.show_zip_code_input_hop_up, ErrorCode.INVALID_ADDRESS],
    [
      !findings.has_street_number_or_delivery_instructions || !findings.has_drop_off_type,
      ErrorCode.INVALID_ADDRESS,
    ],
    [restaurants?.any_restaurant_not_existed, ErrorCode.ANY_RESTAURANT_UNAVAILABLE],
    [restaurants?.any_restaurant_unavailable, ErrorCode.ANY_RESTAURANT_NOT_EXISTED],
    [restaurants, ErrorCode.ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE],
    [findings.schedule_order_check, ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE],
    [findings.has_unavailable_item || !findings.is_inventory_valid, ErrorCode.UNAVAILABLE_ITEMS],
    [!findings.is_subtotal_valid, ErrorCode.EMPTY_CART],
  ];
  // Undefined means that nothing stands in the way, which both callers test for.
  return reasons.find(([applies]) => applies)?.[1];
}

/**
 * Problems come back as fields instead of errors, though checkoutOf still throws for a guest or a
 * missing cart.
 */
export function checkOrder(request: BackendRequest<PlaceOrderCheckRequest>): PlaceOrderCheckRecord {
  const { payment_method, credit_card_id } = request.body;
  const checkout = checkoutOf(request);
  const findings = findingsOf(request, checkout);
  const hasCard = !!findCard(request.backend, checkout.account, credit_card_id);
  // Once the balances and discounts have brought the total to 0, no card is needed whatever method
  // is named.
  const isCharged = checkout.amounts.total > 0;
  // Naming a balance isn't enough while something is left to pay. With 1200 cents left, GIFT_CARD
  // and no known card, need_provide_credit_card is true and the order can't be placed.
  const namesBalance =
    payment_method === PaymentMethodView.CREDIT || payment_method === PaymentMethodView.GIFT_CARD;
  // Only the card method depends on a known card here; other methods pass.
  const is_payment_available = !isCharged || payment_method !== PaymentMethodView.CREDIT_CARD || hasCard;
  const need_provide_credit_card = isCharged && namesBalance && !hasCard;
  return {
    ...findings,
    is_payment_available,
    need_provide_credit_card,
    exist_oos_ingredient_item: lacksIngredient(request, checkout),
    can_place_order: !rejectionOf(findings) && is_payment_available && !need_provide_credit_card,
  };
}

/** Rejects an order whose amounts aren't those that the customer has seen. */
function checkAmounts(request: BackendRequest<PlaceOrderRequest>, { cart, amounts }: Checkout): void {
  const code = cart.promotion?.code;
  // discountOf gives 0 for a code that has been used, has expired or misses its minimum since the
  // summary. The terms travel as JSON in the message, which is the text null for a code without
  // terms.
  if (code && discountOf(request, code, promotableOf(cart)) === 0) {
    throw new BackendError(ErrorCode.APPLY_PROMOTION_FAIL, JSON.stringify(descriptionOf(code)));
  }
  const { body } = request;
  // The first mismatch decides the error, so the payable total comes last: a change in credit
  // would usually alter it too, and would otherwise be reported as a mere price change.
  const comparisons = [
    [body.tip_amount, amounts.tip, ErrorCode.PRICE_CHANGED],
    [body.tolvik_spot_credit, amounts.spotCredit, ErrorCode.TOLVIK_SPOT_CREDIT_CHANGED],
    [body.credit, amounts.credit, ErrorCode.CREDIT_CHANGED],
    [body.gift_card, amounts.giftCard, ErrorCode.GIFT_CARD_CHANGED],
    [body.payable, amounts.total, ErrorCode.PRICE_CHANGED],
  ] as const;
  for (const [shown, cents, errorCode] of comparisons) {
    // The request's amounts are converted first, so that whole cents are compared exactly.
    if (toCents(shown) !== cents) throw new BackendError(errorCode);
  }
}

function pay(
  { backend, body }: BackendRequest<PlaceOrderRequest>,
  { account, amounts }: Checkout,
): Pick<Charge, 'method' | 'cardId' | 'paymentInfo' | 'clientSecret'> {
  // With nothing left to pay no charge is made, hence no card and no client secret.
  const balance = coveringBalanceOf(amounts);
  if (balance) {
    const paymentInfo = balance === PaymentMethodView.GIFT_CARD ? 'Gift Card' : 'Credit';
    return { method: balance, paymentInfo, cardId: null, clientSecret: null };
  }
  // Falls back to the account's checkout card when the request names none.
  const credit_card_id = body.credit_card_id ?? checkoutPaymentOf(backend, account).card?.id;
  // Charges just the remaining total; placeOrder takes the balances' shares separately.
  return charge(backend, account, { ...body, credit_card_id }, { cents: amounts.total, purpose: 'order' });
}

const SOLD_OUT_MESSAGE = 'Some of your dishes are no longer available.';

/** The order takes the cart with it, so a request that is sent twice finds none the second time. */
export function placeOrder(request: BackendRequest<PlaceOrderRequest>): PlaceOrderResponse {
  const checkout = checkoutOf(request);
  const { account, cart, amounts, ordering, address, timeSlot, hasFastPass } = checkout;
  const rejection = rejectionOf(findingsOf(request, checkout));
  if (rejection) {
    throw new BackendError(
      rejection,
      rejection === ErrorCode.UNAVAILABLE_ITEMS ? SOLD_OUT_MESSAGE : rejection,
    );
  }
  if (!cartDetailsOf(request, cart).allow_alcohol) throw new BackendError(ErrorCode.ALCOHOL_ITEM_INVALID);
  checkAmounts(request, checkout);

  // Must come before the spending below: if the charge throws, the credit, the gift card, the code
  // and the cart stay as they were.
  const { method, cardId, paymentInfo, clientSecret } = pay(request, checkout);
  const { credit, giftCard } = balancesOf(request.backend, account);
  credit.spend(amounts.credit, 'Order');
  giftCard.spend(amounts.giftCard, 'Order');
  // No holder is given, so the code is stored with null and later counts as used for this customer
  // on any cart.
  if (cart.promotion) markCodeUsed(request, cart.promotion.code);
  // The amounts are kept with the order because spotCreditOf reads them to reduce what is left of
  // today's credit.
  const order = keepOrder(request, {
    lines: cart.lines,
    diningOption: cart.diningOption,
    kitchen: ordering.kitchen,
    payment: { method, cardId, info: paymentInfo },
    promotionCode: cart.promotion?.code,
    amounts,
    address,
    timeSlot,
    hasFastPass,
  });
  deleteCart(request);
  return { order_id: order.id, order_date: order.placedAt, client_secret: clientSecret };
}
