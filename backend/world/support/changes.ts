/*
 * Changes an order that was already placed: a new delivery address, a switch between pickup and
 * delivery, or a cancellation. Each change runs its checks first and then edits the order in
 * place, so a rejected request leaves it as it was. `priceSwitch` prices a switch for both the
 * preview and the submission, which lets `submitSwitch` compare the total that the customer agreed
 * to with the current one. Amounts are calculated in cents and turned into dollars only for the
 * records. Credit and gift card amounts on the order are kept in step with what was returned,
 * because a later cancellation pays them back.
 */
import type {
  CancelReasonRecord,
  ChangeDiningOptionPreviewRecord,
  ChangeDiningOptionPreviewRequest,
  ChangeDiningOptionSubmitRequest,
  SelfServicePaymentMethodRecord,
} from '@/module/support/type';
import type { AddressRecord } from '@/service/api/records/address';
import { ErrorCode } from '@/service/ErrorCode';
import type { Coordinate } from '@/shared/Coordinate';
import type { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { accountOf, sessionOf } from '../../session';
import { balancesOf } from '../account/balances';
import { type Card, defaultPaymentOf, findCard, isExpired } from '../account/cards';
import { charge } from '../account/charges';
import { saveAddress } from '../address/savedAddresses';
import { isServed, kitchenFor } from '../address/serviceArea';
import { sessionAddressOf } from '../address/sessionAddress';
import { amountsOf } from '../cart/amounts';
import { hasAlcohol } from '../cart/lines';
import { priceText, toCents, toDollars } from '../formatting';
import type { Order } from '../order/order';
import { isActive, isChangeable } from '../order/progress';

export const cancelReasons: CancelReasonRecord[] = [
  { survey_code: 'WAIT_TOO_LONG', description: 'The wait is too long' },
  { survey_code: 'ORDER_FROM_DIFFERENT_RESTAURANT', description: 'I want a different restaurant' },
  { survey_code: 'CHANGE_DINING_OPTION', description: 'I want to switch pickup or delivery' },
  { survey_code: 'CHANGE_TIME_SLOT', description: 'I need it at another time' },
  { survey_code: 'NO_LONGER_WANTED', description: 'I no longer want it' },
  { survey_code: 'OTHER', description: 'Other' },
];

/** The ids of the orders whose delivery information was changed; that can be done once. */
const createMovedOrders = () => new Set<string>();

/**
 * False as well when no kitchen serves the place.
 */
export const isInZoneOf = ({ kitchen }: Order, place: Coordinate, now: Date): boolean =>
  kitchenFor(place, now)?.id === kitchen.id;

/** An order can only go to an address of the kitchen that cooks it. */
export function checkZone(order: Order, place: Coordinate, now: Date): void {
  // The order of the checks decides the error. A place without service fails first; a place served
  // by another kitchen gets one of two codes, depending on whether the order can still be changed.
  if (!isServed(place, now)) throw new BackendError(ErrorCode.DELIVERY_ZONE_NOT_FOUND);
  if (isInZoneOf(order, place, now)) return;
  throw new BackendError(
    isChangeable(order, now)
      ? ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR
      : ErrorCode.IN_DELIVERY_ZONE_AND_NOT_IN_CONCERNED_HDR_BUT_CAN_NOT_CANCEL_ORDER,
  );
}

function checkChangeable({ clock }: Backend, order: Order): void {
  if (!isChangeable(order, clock.now())) throw new BackendError(ErrorCode.UNABLE_TO_MAKE_ORDER_UPDATE);
}

function checkAddress({ clock }: Backend, order: Order, address: AddressRecord | null): void {
  // An order with alcohol has to be handed over in person, so it accepts no other drop-off type.
  // Without alcohol any type passes, even for a null address, which the next line rejects.
  const isHandedOver = address?.drop_off_type === 'MEET_AT_DOOR' || !hasAlcohol(order.lines);
  if (!address?.zip_code || !isHandedOver) throw new BackendError(ErrorCode.INVALID_ADDRESS);
  checkZone(order, address, clock.now());
}

/** The order's new address is also saved, and becomes the session's. */
function deliverTo(request: BackendRequest, order: Order, address: AddressRecord): void {
  // The order keeps its own copy, with the id under which the address was saved.
  order.address = { ...address, id: saveAddress(request, address) };
  sessionOf(request).address = sessionAddressOf(address);
}

export function changeDeliveryInfo(request: BackendRequest, order: Order, address: AddressRecord): void {
  const moved = request.backend.data(createMovedOrders);
  // An order without an address is a pickup and has no delivery to change.
  if (moved.has(order.id) || !order.address) {
    throw new BackendError(ErrorCode.MAKE_ORDER_UPDATED_IN_OTHER_CASE);
  }
  checkChangeable(request.backend, order);
  checkAddress(request.backend, order, address);
  deliverTo(request, order, address);
  // Marked last, so an attempt that fails a check doesn't use up the one change.
  moved.add(order.id);
}

/** The fees and the tip after a switch, and how much more they are than now, in cents. */
function priceSwitch(request: BackendRequest<ChangeDiningOptionPreviewRequest>, order: Order) {
  const { dining_option: diningOption, tip_amount } = request.body;
  const isMember = !!accountOf(request).info.is_member;
  // A missing or negative tip counts as 0, so leaving it out of a switch takes the old tip off the
  // order.
  const tip = toCents(Math.max(0, tip_amount ?? 0));
  const { deliveryFee, serviceFee, waived } = amountsOf({ lines: order.lines, diningOption, isMember });
  const before = order.amounts;
  // Differences from what the order holds now, negative where the switch makes it cheaper. If the
  // delivery fee falls from 399 to 0, the service fee from 250 to 150 and the tip from 500 to 0,
  // the adjustment is -399 - 100 - 500 = -999.
  const added = {
    deliveryFee: deliveryFee - before.deliveryFee,
    serviceFee: serviceFee - before.serviceFee,
    tip: tip - before.tip,
  };
  // `fees` holds the new full amounts, ready to overwrite those of the order. The dishes,
  // discounts and tax aren't part of the adjustment.
  return {
    fees: { deliveryFee, serviceFee, tip, waived },
    added,
    adjustment: added.deliveryFee + added.serviceFee + added.tip,
  };
}

/**
 * Puts the minus in front of the whole price, so `priceText` gets no negative amount from here.
 */
const signedPrice = (cents: number): string => (cents < 0 ? `-${priceText(-cents)}` : priceText(cents));

function methodOf(
  backend: Backend,
  method: PaymentMethodView | null,
  card: Card | undefined,
): SelfServicePaymentMethodRecord | null {
  // A card payment whose card can't be found is treated as no method at all. For other methods the
  // card is ignored and its fields stay null.
  if (!method || (method === 'CREDIT_CARD' && !card)) return null;
  const paying = method === 'CREDIT_CARD' ? card : undefined;
  return {
    payment_method: method,
    credit_card_id: paying?.id ?? null,
    brand: paying?.brand ?? null,
    last_four_digits: paying?.lastFour ?? null,
    is_expire: paying ? isExpired(backend, paying) : null,
  };
}

export function previewSwitch(
  request: BackendRequest<ChangeDiningOptionPreviewRequest>,
  order: Order,
): ChangeDiningOptionPreviewRecord {
  const [{ backend }, account] = [request, accountOf(request)];
  const { added, adjustment } = priceSwitch(request, order);
  const paidWith = methodOf(backend, order.payment.method, findCard(backend, account, order.payment.cardId));
  const usual = defaultPaymentOf(backend, account);
  // `payable` stops at 0 while `adjust_total` may be negative, which means money comes back.
  // `total_amount` is the figure that `submitSwitch` expects to receive again.
  return {
    payable: toDollars(Math.max(0, adjustment)),
    payment_method: paidWith ? [paidWith] : [],
    default_payment: methodOf(backend, usual.method, usual.card),
    delivery_fee: toDollars(added.deliveryFee),
    formatted_delivery_fee: signedPrice(added.deliveryFee),
    service_fee: toDollars(added.serviceFee),
    formatted_service_fee: signedPrice(added.serviceFee),
    tip: toDollars(added.tip),
    formatted_tip: signedPrice(added.tip),
    tax: 0,
    formatted_tax: priceText(0),
    adjust_total: toDollars(adjustment),
    formatted_adjust_total: signedPrice(adjustment),
    total_amount: toDollars(order.amounts.fullTotal + adjustment),
  };
}

/** A request that is sent twice finds the order switched already, and charges nothing. */
export function submitSwitch(request: BackendRequest<ChangeDiningOptionSubmitRequest>, order: Order) {
  const [{ backend, body }, account] = [request, accountOf(request)];
  // Comes before the other checks, so a repeated request gets this error even when the order can
  // no longer be changed.
  if (body.dining_option === order.diningOption) {
    throw new BackendError(ErrorCode.MAKE_ORDER_UPDATED_IN_OTHER_CASE);
  }
  checkChangeable(backend, order);
  const isToDelivery = body.dining_option === 'DELIVERY';
  // A switch to delivery needs a valid address before any money moves. A null address fails here.
  if (isToDelivery) checkAddress(backend, order, body.address);
  const { fees, adjustment } = priceSwitch(request, order);
  const fullTotal = order.amounts.fullTotal + adjustment;
  // Compared in cents, before charging. Another tip or a changed fee since the preview gives a
  // different total, and the customer has to confirm again.
  if (toCents(body.total_amount) !== fullTotal) throw new BackendError(ErrorCode.PRICE_CHANGED);

  const purchase = { cents: adjustment, purpose: 'order change' };
  // Only an increase is charged. If the charge throws, the order and the balances are still
  // untouched.
  const paid = adjustment > 0 ? charge(backend, account, body.payment ?? {}, purchase) : null;
  // What the card didn't pay can't go back to it.
  const total = order.amounts.total + adjustment;
  // With a total of 300 and an adjustment of -999, the new total would be -699, so 699 goes to
  // credit and the total ends at 0. With a total of 2000 it drops to 1001 and nothing goes to
  // credit.
  const returnedCredit = Math.max(0, -total);
  balancesOf(backend, account).credit.add(returnedCredit, 'Refund');
  // The returned amount is taken off the order's credit first and off its gift card amount after
  // that. Of 699 with 500 paid from credit, 500 comes off the credit and 199 off the gift card.
  // Otherwise `cancelOrder` would return the same money a second time.
  const fromCredit = Math.min(returnedCredit, order.amounts.credit);
  order.amounts = {
    ...order.amounts,
    ...fees,
    fullTotal,
    total: total + returnedCredit,
    credit: order.amounts.credit - fromCredit,
    giftCard: Math.max(0, order.amounts.giftCard - (returnedCredit - fromCredit)),
  };
  order.diningOption = body.dining_option;
  // Cleared for both directions; `deliverTo` then fills it in for a delivery. A pickup is left
  // with null, which `changeDeliveryInfo` tests for.
  order.address = null;
  if (isToDelivery && body.address) deliverTo(request, order, body.address);
  // Null when nothing had to be charged.
  return { client_secret: paid?.clientSecret ?? null };
}

/** What was paid from the balances returns to them. */
export function cancelOrder(request: BackendRequest, order: Order): void {
  // Read once, so both checks judge the order at the same moment. An order that isn't active gets
  // a different error from one that is active but too far along to cancel.
  const now = request.backend.clock.now();
  if (!isActive(order, now)) throw new BackendError(ErrorCode.INVALID_ORDER_STATUS);
  if (!isChangeable(order, now)) throw new BackendError(ErrorCode.OUT_OF_CANCEL_TIME);
  order.stoppedAs = 'CANCELED';
  const { credit, giftCard } = balancesOf(request.backend, accountOf(request));
  // Uses the amounts as the last switch left them, so what `submitSwitch` already returned isn't
  // paid again.
  credit.add(order.amounts.credit, 'Order canceled');
  giftCard.add(order.amounts.giftCard, 'Order canceled');
}
