/*
 * Previews and saves a customer's edits to one week of a meal plan. previewWeek prices the
 * requested items on a copy of the week and throws neither for sold-out items nor for a small
 * order. saveWeek is strict: the plan, the cut-off, the delivery, the items and the payment must
 * all pass before the week is assigned, and only then are the address, payment and day carried
 * over to later weeks. Both paths turn request items into lines and use those for all price
 * arithmetic.
 */
import type { YKDeliveryDateRecord } from '@/module/mealKit/common/type';
import type {
  YKPeriodPreviewRecord,
  YKPeriodPreviewRequest,
  YKPeriodUpdateRequest,
} from '@/module/mealKit/subscription/type';
import { ErrorCode } from '@/service/ErrorCode';
import { DayOfWeekView } from '@/shared/vocabulary/mealKit';
import { BackendError } from '../../BackendError';
import type { BackendRequest } from '../../routing';
import { accountOf } from '../../session';
import { findCard, isExpired } from '../account/cards';
import { eligibilityOf } from '../cart/promotions';
import { priceText } from '../formatting';
import { STANDARD_DELIVERY_TIME } from './boxes';
import { type Cycle, deliveryDatesOf, findCycle } from './cycles';
import { centsOf, type Line, lineOf, subtotalOf } from './lines';
import {
  attachPayment,
  checkAddress,
  deliveryDaysAt,
  openWeeksOf,
  setAddress,
  setDay,
  setPayment,
} from './plan';
import { BRAND_ID, DISCOUNT, isAvailable, ORDER_MINIMUM } from './products';
import { dayIn, isPastCutoff, requireSubscription, type Week, weekOf } from './subscriptions';
import { priceSummaryOf, smallOrderRule, weekAmountsOf, weekTimeSlots } from './weekPrices';
import { addressRecordOf, periodItemOf } from './weekRecords';

type Items = YKPeriodPreviewRequest['preview']['items'];

/**
 * Preview items name their serving size differently from what lineOf reads, hence the renamed
 * field. The request's own id is put on last, so the client can match each answered line to the
 * item it sent.
 */
export const linesOf = (items: Items): Line[] =>
  items.map((item) => ({
    ...lineOf({ ...item, selected_servings: item.selected_serving_size }),
    id: item.id,
  }));

/**
 * A date is available when the cycle still offers it and one of the delivery days at the zip code
 * falls on it. Dates that fail stay in the list, marked unavailable.
 */
export const datesAt = (
  cycle: Cycle,
  zipCode: string | null | undefined,
  now: Date,
): YKDeliveryDateRecord[] =>
  deliveryDatesOf(cycle, now).map(({ date, available }) => ({
    date,
    available: available && deliveryDaysAt(zipCode, now).some((day) => dayIn(cycle, day) === date),
  }));

/**
 * Throws instead of returning an empty list, so callers can count on at least one date.
 */
export function openDatesAt(cycle: Cycle, zipCode: string | null | undefined, now: Date): string[] {
  const dates = datesAt(cycle, zipCode, now).flatMap(({ date, available }) => (available ? [date] : []));
  if (dates.length === 0) throw new BackendError(ErrorCode.NO_MORE_DELIVERY_DATE_AVAILABLE);
  return dates;
}

export function previewWeek(request: BackendRequest<YKPeriodPreviewRequest>): YKPeriodPreviewRecord {
  const plan = requireSubscription(request);
  const { preview, remove_promotion_manually, subscription_promotion_code } = request.body;
  const cycle = findCycle(preview.cycle_id);
  // The plan's code is offered for the first cycle only, and not after the customer has removed it
  // by hand. A code in the preview itself wins in either case.
  const takesPlanCode = cycle.id === plan.firstCycle.id && !remove_promotion_manually;
  const promotionCode = preview.promotion_code ?? (takesPlanCode ? subscription_promotion_code : null);
  const lines = linesOf(preview.items);
  const available = lines.filter(({ product }) => isAvailable(request.backend, cycle, product));
  // Sold-out lines are left out of the amounts but are still listed below with their status. The
  // spread keeps the week's id and prepaid balances while the requested lines and code replace the
  // stored ones, without writing to the week.
  const amounts = weekAmountsOf(request, { ...weekOf(plan, cycle), lines: available, promotionCode });
  // The price summary depends on the requested lines, not on the available ones: a week whose
  // items are all sold out still gets a summary, and only an empty request gets null.
  return {
    cycle_id: cycle.id,
    delivery_date: preview.delivery_date,
    standard_delivery_time: STANDARD_DELIVERY_TIME,
    show_time_slot_section: true,
    delivery_time_slot: preview.delivery_time_slot,
    delivery_address: addressRecordOf(request, preview.address),
    payment: preview.payment,
    promotion_code: promotionCode,
    items: lines.map((line) => ({
      item: periodItemOf(request, cycle, line),
      formatted_subtotal: priceText(centsOf(line, true)),
      formatted_original_subtotal: priceText(centsOf(line, false)),
    })),
    price_summary: lines.length > 0 ? priceSummaryOf(amounts) : null,
    subscription_save_discount: DISCOUNT,
    small_order_delivery_fee_configuration: smallOrderRule,
    brand_id: BRAND_ID,
  };
}

export function requireOpenWeek(request: BackendRequest, cycleId: string): Week {
  const week = weekOf(requireSubscription(request), findCycle(cycleId));
  if (isPastCutoff(week, request.backend.clock.now())) throw new BackendError(ErrorCode.EXCEED_CUTOFF_TIME);
  return week;
}

/**
 * Checks in order: stock first, then the minimum, then the code, so the customer hears of sold-out
 * items before anything that depends on the subtotal. The sold-out items travel as JSON in the
 * error's message.
 */
function checkedLinesOf(request: BackendRequest<YKPeriodUpdateRequest>, { id, cycle }: Week): Line[] {
  const { items, promotion_code: code } = request.body;
  const lines = items.map(lineOf);
  const soldOut = lines
    .filter(({ product }) => !isAvailable(request.backend, cycle, product))
    .map(({ product, variant }) => ({ item_id: variant.id, item_name: product.name }));
  if (soldOut.length > 0) throw new BackendError(ErrorCode.UNAVAILABLE_ITEMS, JSON.stringify(soldOut));
  // The minimum is held against the subscriber prices, before any promotion is taken off.
  const subtotal = subtotalOf(lines, true);
  if (subtotal < ORDER_MINIMUM) throw new BackendError(ErrorCode.LESS_THAN_YARROWBY_ORDER_MINIMUM);
  if (code && eligibilityOf(request, code, subtotal, id) !== 'APPLICABLE')
    throw new BackendError(ErrorCode.APPLY_PROMOTION_FAIL);
  return lines;
}

/**
 * The address goes first because the open dates depend on its zip code.
 */
function checkedDeliveryOf({ backend, body }: BackendRequest<YKPeriodUpdateRequest>, cycle: Cycle) {
  const now = backend.clock.now();
  const { delivery_address: address } = body.delivery_address_config;
  const { delivery_date: deliveryDate } = body.delivery_date_config;
  checkAddress(address, now);
  if (!openDatesAt(cycle, address.zip_code, now).includes(deliveryDate)) {
    throw new BackendError(ErrorCode.SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE);
  }
  // No requested slot means null, the standard delivery time. An unknown id and a slot without
  // capacity, such as slot-12, are both refused. What gets stored is the table's record, not the
  // one the client sent.
  const timeSlot = weekTimeSlots.find(({ id }) => id === body.delivery_time_slot?.id) ?? null;
  if (body.delivery_time_slot && !timeSlot?.capacity)
    throw new BackendError(ErrorCode.SELECTED_DELIVERY_TIME_NO_LONGER_AVAILABLE);
  return { address, deliveryDate, timeSlot };
}

/**
 * An expired card is refused before attachPayment sees it. Of the two wallet tokens the Apple Pay
 * one is taken first.
 */
function checkedPaymentOf(request: BackendRequest<YKPeriodUpdateRequest>) {
  const {
    payment_method: method,
    credit_card_id: cardId,
    ...tokens
  } = request.body.payment_method_config.payment;
  const card = findCard(request.backend, accountOf(request), cardId);
  if (card && isExpired(request.backend, card)) throw new BackendError(ErrorCode.CREDIT_CARD_EXPIRED);
  return attachPayment(request, { method, cardId, token: tokens.apple_pay_token ?? tokens.google_pay_token });
}

export function saveWeek(request: BackendRequest<YKPeriodUpdateRequest>): {
  exist_preserved_delivery_date: boolean;
} {
  const { backend, body } = request;
  const now = backend.clock.now();
  const plan = requireSubscription(request);
  const week = requireOpenWeek(request, body.cycle_id);
  // The flag must be true for a skipped week and false for any other, so a client with an outdated
  // view can neither revive a week by accident nor un-skip one that is already on.
  if (body.un_skip !== (week.choice === 'SKIPPED'))
    throw new BackendError('VALIDATION_ERROR', 'un_skip does not fit the week');
  // The three checks run in this order and each may throw, so attachPayment is reached only once
  // delivery and items have passed, and the week is not assigned until all are done.
  const change = {
    ...checkedDeliveryOf(request, week.cycle),
    lines: checkedLinesOf(request, week),
    payment: checkedPaymentOf(request),
  };
  // Confirming also ends a skip. The customer has now chosen the date, so the mark for a date
  // moved by the system is cleared.
  Object.assign(week, change, { choice: 'CONFIRMED', promotionCode: body.promotion_code, wasMoved: false });
  // If the first week is saved with another code or none, the plan gives up its own code, and
  // periodListOf stops sending it as the subscription's code.
  if (week.cycle.id === plan.firstCycle.id && week.promotionCode !== plan.promotionCode)
    plan.promotionCode = null;

  // The strict comparison leaves out the week just saved. The address is carried over before the
  // day, so later weeks already have the new address when setDay runs.
  const later = openWeeksOf(plan, now).filter(({ cycle }) => cycle.monday > week.cycle.monday);
  if (body.delivery_address_config.update_all) setAddress(plan, later, week.address);
  if (body.payment_method_config.update_all) setPayment(request, later, week.payment);
  // Later weeks have other dates, so the chosen date is turned back into its weekday, which setDay
  // can apply to each of them.
  const day = Object.values(DayOfWeekView).find((one) => dayIn(week.cycle, one) === week.deliveryDate);
  return {
    exist_preserved_delivery_date:
      !!day && body.delivery_date_config.update_all && setDay(plan, later, day, now),
  };
}
