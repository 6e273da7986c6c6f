/*
 * Handles the checkout's routes for tip, delivery time, payment and placing the order. checkoutOf
 * supplies the state for the tip and time handlers, which assign to its choices object in place,
 * so what they store has to be checked beforehand. Fast pass and a scheduled slot exclude each
 * other: setting either clears the other. Payment is kept with the account instead and works
 * without a checkout.
 */
import type {
  ScheduleTimeSlotSelection,
  ScheduleTimeSlotsRecord,
  UpdateTipRequest,
} from '@/module/checkout/type';
import type { CreateCardRequest } from '@/module/payment/type';
import type { ChosenPaymentRequest } from '@/service/api/records/payment';
import { ScheduleErrorMessageCode } from '@/shared/vocabulary/checkout';
import { PaymentMethodView } from '@/shared/vocabulary/payment';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { paymentMethodsOf, requireCard, saveCard } from '../world/account/cards';
import { checkoutOf } from '../world/checkout/checkout';
import { checkOrder, placeOrder } from '../world/checkout/placing';
import { loadSummary, refreshOf } from '../world/checkout/summary';
import { isSlotFree, slotListOf } from '../world/checkout/timeSlots';
import { checkTip } from '../world/checkout/tips';

function setTip(request: BackendRequest<UpdateTipRequest>): void {
  const { ordering, choices } = checkoutOf(request);
  // Must come before the assignment, so that a tip which fails the check leaves the earlier one in
  // place.
  checkTip(ordering, request.body);
  choices.tip = request.body;
}

/** Either choice is an order for now, in the place of a scheduled one. */
function setFastPass(request: BackendRequest<{ fast_pass: boolean }>): void {
  const { choices } = checkoutOf(request);
  choices.wantsFastPass = request.body.fast_pass;
  // Cleared even when fast_pass is false, because choosing standard delivery also gives up the
  // slot.
  choices.timeSlot = undefined;
}

function listTimeSlots(request: BackendRequest): ScheduleTimeSlotsRecord {
  const { slots, ordering } = checkoutOf(request);
  return slotListOf(slots, ordering.now);
}

function setTimeSlot(request: BackendRequest<ScheduleTimeSlotSelection>): void {
  const { slots, choices } = checkoutOf(request);
  const timeSlot = { start_time: request.body.schedule_start_time, end_time: request.body.schedule_end_time };
  // The slot may have gone since the list was shown, so it is tested again against the current
  // slots. On failure both earlier choices stay.
  if (!isSlotFree(slots, timeSlot))
    throw new BackendError(ScheduleErrorMessageCode.TIME_SLOT_NO_LONGER_AVAILABLE);
  choices.timeSlot = timeSlot;
  choices.wantsFastPass = false;
}

/** Needs no cart: the membership's chooser stores its choice here too. */
export function setPayment(request: BackendRequest<ChosenPaymentRequest>): void {
  const { backend, body } = request;
  const account = accountOf(request);
  // A card id is verified against this account before it is stored; a method without a card skips
  // the lookup.
  if (body.credit_card_id) requireCard(backend, account, body.credit_card_id);
  paymentMethodsOf(backend, account).chosen = body;
}

/**
 * Saving comes first because the choice needs the new card's id. The card becomes the chosen
 * payment for this account whether or not is_default is set, replacing the earlier choice.
 */
function addCard(request: BackendRequest<CreateCardRequest>): void {
  const { backend, body } = request;
  const account = accountOf(request);
  const { id } = saveCard(backend, account, body.stripe_payment_method_id, body.is_default);
  paymentMethodsOf(backend, account).chosen = {
    credit_card_id: id,
    payment_method: PaymentMethodView.CREDIT_CARD,
  };
}

export const checkoutRoutes = {
  'GET /v4/checkout': loadSummary,
  'GET /v4/checkout/refresh': (request: BackendRequest) => refreshOf(request),
  'PUT /v3/checkout/tip': setTip,
  'PUT /checkout/fast-pass': setFastPass,
  'GET /checkout/schedule-time-slots': listTimeSlots,
  'PUT /checkout/schedule-time-slot': setTimeSlot,
  'PUT /checkout/payment': setPayment,
  'POST /v2/checkout/credit-card-payment': addCard,
  'PUT /v8/checkout/order/check': checkOrder,
  'POST /v3/checkout/order': placeOrder,
} satisfies Routes;
