/*
 * Loads and saves delivery slots through the checkout web service and handles what can go wrong
 * with either. Loading and saving let their errors reach the caller, which can then use isGone to
 * recognise a slot that was taken away and the handlers here for the rest. A cart that no longer
 * exists is passed to the general checkout handler in both cases.
 */
import { QuibToastType } from '@/component/QuibToast/QuibToastType';
import { messageOf } from '@/framework';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { APP_FORCE_TIMEOUT } from '@/service/exchange';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { hasErrorCode, responseErrorCode } from '@/service/responseErrorCode';
import type { WithMaybe } from '@/shared/format/Maybe';
import { ScheduleErrorMessageCode } from '@/shared/vocabulary';
import { CheckoutErrorHandle } from '../CheckoutErrorHandle';
import { getCheckoutHandle } from '../errors';
import { CheckoutEvent } from '../event/CheckoutEvent';
import type {
  CheckoutDataRecord,
  ScheduleTimeSlotRecord,
  ScheduleTimeSlotSelection,
  ScheduleTimeSlotsRecord,
} from '../type';

/**
 * A slot as the service lists it, where the start and the end may be missing.
 */
type ListedSlot = WithMaybe<ScheduleTimeSlotRecord, 'start_time' | 'end_time'>;

const UNAVAILABLE =
  'Unfortunately, scheduling times are unavailable at the moment. Please select a different delivery method.';

const { TIME_SLOT_NO_LONGER_AVAILABLE } = ScheduleErrorMessageCode;

/** A slot that comes without its start or end can't be offered. */
const isComplete = (slot: ListedSlot): slot is ScheduleTimeSlotRecord => !!slot.start_time && !!slot.end_time;

export async function load(): Promise<ScheduleTimeSlotsRecord> {
  const list = await TolvikCheckoutWebService.listScheduleTimeSlot();
  // A missing list becomes an empty one. The type guard also narrows the element type, so code
  // that receives the result can use both times without checking them.
  const time_slots = (list.time_slots ?? []).filter(isComplete);
  return { ...list, time_slots };
}

export async function save(
  timeSlot: ScheduleTimeSlotSelection,
  checkoutData: CheckoutDataRecord | null,
): Promise<void> {
  // Awaited before the event is sent, so a selection that the service refuses is never recorded as
  // made. The error goes to the caller.
  await TolvikCheckoutWebService.updateScheduleTimeSlot(timeSlot);
  // The event needs the checkout data; without it the slot is still saved.
  if (checkoutData) CheckoutEvent.scheduledTimeSelected({ checkoutData, timeSlot });
}

export const isGone = (error: unknown): boolean => hasErrorCode(error, [TIME_SLOT_NO_LONGER_AVAILABLE]);

/** For the page of time slots, which shows a fresh list beneath. */
export const showGoneSheet = (): void =>
  CheckoutErrorHandle.handleScheduleError({
    errorCode: TIME_SLOT_NO_LONGER_AVAILABLE,
    isFormTimeSlotsPage: true,
  });

/**
 * Only the missing cart gets a handler of its own here; what happens with other codes is left to
 * handleErrorByCode.
 */
export const handleSaveError = (error: unknown): void =>
  handleErrorByCode(error, { [ErrorCode.CART_NOT_FOUND]: () => getCheckoutHandle(error) });

export function handleListError(error: unknown, checkoutData: CheckoutDataRecord | null): void {
  if (responseErrorCode(error) === ErrorCode.CART_NOT_FOUND) return getCheckoutHandle(error);
  // Timeouts are kept out of the analytics event, but the customer still sees the toast.
  if (checkoutData && messageOf(error) !== APP_FORCE_TIMEOUT) {
    CheckoutEvent.scheduledErrorMessageShown({ checkoutData, isFormTimeSlotsPage: true });
  }
  // Looked up now and remembered by key, so the callback closes the very page that was open when
  // loading failed, and not one opened since. If there was no such page, the key is undefined and
  // matches no route that has one.
  const slotPage = Navigation.routes.find(({ name }) => name === 'ScheduleTimeSlots');
  Navigation.quibMessage({
    type: QuibToastType.FADEOUT,
    text: UNAVAILABLE,
    innerTestID: 'limited_quantity_message',
    callback: () => Navigation.close(({ key }) => key === slotPage?.key),
  });
}
