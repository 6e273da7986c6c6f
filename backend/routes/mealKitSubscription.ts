/*
 * Connects the endpoints of a meal kit subscription to handlers that unpack the request and leave
 * the work to the plan and week modules. Handlers that change the plan get it from requirePlan; a
 * new address, delivery day or payment method is also applied to the weeks openWeeksOf still finds
 * open. The check and preview handlers answer from the address, zip code, date or items sent
 * along, and save nothing themselves. A refusal travels as a thrown error, so the checks stand
 * before the changes they guard.
 */
import type {
  YKMenuPreferencesRequest,
  YKPeriodSkipRequest,
  YKProteinPreferencesRecord,
} from '@/module/mealKit/subscription/type';
import type { AddressRecord } from '@/service/api/records/address';
import type {
  YKPreviewAddressRequest,
  YKPreviewDeliveryDateRequest,
  YKPreviewPromotionRequest,
} from '@/service/api/TolvikYarrowbySubscriptionPeriodWebService';
import type {
  YKCancelSubscriptionRequest,
  YKDeliveryDayRequest,
  YKPaymentMethodRequest,
} from '@/service/api/TolvikYarrowbySubscriptionWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { descriptionOf, eligibilityOf } from '../world/cart/promotions';
import { findCycle } from '../world/mealKit/cycles';
import { subtotalOf } from '../world/mealKit/lines';
import { mealKitOrdersOf } from '../world/mealKit/orders';
import {
  attachPayment,
  cancelPlan,
  checkAddress,
  deliveryDaysAt,
  openWeeksOf,
  requirePlan,
  setAddress,
  setDay,
  setMenu,
  setPayment,
} from '../world/mealKit/plan';
import { menuPricesOf } from '../world/mealKit/planRecord';
import { checkReasons, reasons } from '../world/mealKit/reasons';
import {
  datesAt,
  linesOf,
  openDatesAt,
  previewWeek,
  requireOpenWeek,
  saveWeek,
} from '../world/mealKit/weekEditing';
import { weekTimeSlots } from '../world/mealKit/weekPrices';

type Proteins = { protein_preferences: YKProteinPreferencesRecord };

/**
 * Goes through the backend's clock and not the system time, because that clock can be advanced,
 * and which weeks are open and which days can be delivered is worked out from this value.
 */
const nowOf = ({ backend }: BackendRequest): Date => backend.clock.now();

function updateAddress(request: BackendRequest<{ delivery_address: AddressRecord }>): void {
  const plan = requirePlan(request);
  // Works by throwing: a refused address stops the handler here, before the plan or an open week
  // has been changed.
  checkAddress(request.body.delivery_address, nowOf(request));
  setAddress(plan, openWeeksOf(plan, nowOf(request)), request.body.delivery_address);
}

/**
 * Checks the wanted day against the zip code in the body, then moves the plan and its open weeks.
 * The reply passes on what setDay returns.
 */
function updateDay(request: BackendRequest<YKDeliveryDayRequest>) {
  const plan = requirePlan(request);
  const { zip_code, delivery_day } = request.body;
  // One reading serves the day check, the choice of open weeks and the change itself, so no
  // cut-off can fall between these steps.
  const now = nowOf(request);
  if (!deliveryDaysAt(zip_code, now).includes(delivery_day))
    throw new BackendError(ErrorCode.SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE);
  return { exist_preserved_delivery_date: setDay(plan, openWeeksOf(plan, now), delivery_day, now) };
}

/**
 * Asks the same question as updateDay, but needs no plan and changes none. The first day of the
 * list is reported as the earliest, so the reply depends on the order deliveryDaysAt gives. If the
 * list is Tuesday, Friday and the request says Monday, the answer is false with Tuesday; an empty
 * list gives false with undefined.
 */
function checkDay(request: BackendRequest<YKDeliveryDayRequest>) {
  const days = deliveryDaysAt(request.body.zip_code, nowOf(request));
  return {
    delivery_day_available: days.includes(request.body.delivery_day),
    earliest_available_delivery_day: days[0],
  };
}

function updatePayment(request: BackendRequest<{ payment_method: YKPaymentMethodRequest }>): void {
  // Looked up before attachPayment runs, so a request that fails here attaches no payment method.
  const weeks = openWeeksOf(requirePlan(request), nowOf(request));
  const {
    payment_method: method,
    credit_card_id: cardId,
    stripe_payment_method_id: token,
  } = request.body.payment_method;
  // The argument is evaluated first: if attachPayment throws, setPayment is never entered and the
  // open weeks keep the payment they had.
  setPayment(request, weeks, attachPayment(request, { method, cardId, token }));
}

const updateMenu = (request: BackendRequest<YKMenuPreferencesRequest>): void =>
  setMenu(requirePlan(request), request.body);

function updateProteins(request: BackendRequest<Proteins>): void {
  // Replaces the stored record as a whole, so a preference missing from the body is not carried
  // over from the old one.
  requirePlan(request).proteins = request.body.protein_preferences;
}

function checkDate(request: BackendRequest<YKPreviewDeliveryDateRequest>) {
  const { cycle_id, zip_code, delivery_date } = request.body;
  // Works with the open dates of the cycle, whereas the delivery date list route below takes its
  // dates from datesAt. If no date is open, available is false and the suggested date is
  // undefined.
  const dates = openDatesAt(findCycle(cycle_id), zip_code, nowOf(request));
  return { available: dates.includes(delivery_date), available_delivery_date: dates[0] };
}

/**
 * The subtotal comes from the items in the body and not from the saved week, so the eligibility
 * follows a selection that has not been saved yet.
 */
function checkPromotion(request: BackendRequest<YKPreviewPromotionRequest>) {
  const { promotion_code: code, items } = request.body;
  return {
    promotion_eligibility: eligibilityOf(request, code, subtotalOf(linesOf(items), true)),
    promotion_description: descriptionOf(code),
  };
}

function skipWeek(request: BackendRequest<YKPeriodSkipRequest>): void {
  // checkReasons takes a list, as the cancel route sends several codes, so the single code is
  // wrapped. It runs first, so that a refused reason leaves the week untouched.
  checkReasons('SKIP', [request.body.skip_reason_code_number]);
  // Changes the week's own record in place. The lines are emptied together with the choice, so
  // that a skipped week holds no dishes.
  Object.assign(requireOpenWeek(request, request.body.cycle_id), { choice: 'SKIPPED', lines: [] });
}

export const mealKitSubscriptionRoutes = {
  'PUT /yarrowby/subscription/:id/update-delivery-address': updateAddress,
  'PUT /yarrowby/subscription/:id/update-delivery-day': updateDay,
  'PUT /yarrowby/subscription/:id/update-payment-method': updatePayment,
  'PUT /yarrowby/subscription/:id/update-preferences': updateMenu,
  'PUT /yarrowby/subscription/:id/update-protein-preferences': updateProteins,
  'PUT /yarrowby/subscription/:id/update-preferences-and-protein-preferences': (
    request: BackendRequest<YKMenuPreferencesRequest & Proteins>,
  ) => {
    // The menu goes first; if saving it throws, the proteins stay as they were.
    updateMenu(request);
    updateProteins(request);
  },
  'PUT /yarrowby/subscription/:id/preferences-confirm': menuPricesOf,
  'PUT /yarrowby/subscription/check-delivery-day': checkDay,
  'PUT /yarrowby/subscription/available-delivery-days': (request: BackendRequest<{ zip_code: string }>) => ({
    day_of_weeks: deliveryDaysAt(request.body.zip_code, nowOf(request)),
  }),
  'PUT /v2/yarrowby/subscription/skip-or-cancel-reason': ({
    body,
  }: BackendRequest<{ type: keyof typeof reasons }>) => ({ reason_codes: reasons[body.type] }),
  'PUT /v2/yarrowby/subscription/cancel': (request: BackendRequest<YKCancelSubscriptionRequest>) => {
    // Refused reasons stop the request before any orders are made from the weeks or the plan is
    // cancelled.
    checkReasons('CANCEL', request.body.cancel_reason_code_numbers);
    // Weeks past their cut-off become orders while there still is a plan to take them from.
    mealKitOrdersOf(request);
    cancelPlan(request);
  },

  'PUT /yarrowby/subscription/period': saveWeek,
  'PUT /v2/yarrowby/subscription/period/skip': skipWeek,
  'PUT /yarrowby/subscription/period/preview': previewWeek,
  'PUT /yarrowby/subscription/period/preview/address-check': (
    request: BackendRequest<YKPreviewAddressRequest>,
  ) => checkAddress(request.body.address, nowOf(request)),
  'PUT /yarrowby/subscription/period/preview/delivery-date-check': checkDate,
  'PUT /yarrowby/subscription/period/preview/promotion-eligible-check': checkPromotion,
  'GET /yarrowby/subscription/period/preview/delivery-date/list': (request) => ({
    delivery_dates: datesAt(findCycle(request.query.cycle_id), request.query.zip_code, nowOf(request)),
  }),
  'GET /yarrowby/subscription/period/preview/delivery-time-slot/list': () => ({
    delivery_time_slots: weekTimeSlots,
  }),
} satisfies Routes;
