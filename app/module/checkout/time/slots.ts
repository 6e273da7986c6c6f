import { QuibToastType } from '@/component/QuibToast/QuibToastType';
import { messageOf } from '@/framework';
import { TolvikCheckoutWebService } from '@/service/api/TolvikCheckoutWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { APP_FORCE_TIMEOUT } from '@/service/exchange';
import { handleErrorByCode } from '@/service/handleErrorByCode';
import { Navigation } from '@/service/Navigation';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import { hasErrorCode, responseErrorCode } from '@/service/responseErrorCode';
import { ScheduleErrorMessageCode } from '@/shared/vocabulary';
import { CheckoutErrorHandle } from '../CheckoutErrorHandle';
import { getCheckoutHandle } from '../errors';
import { CheckoutEvent } from '../event/CheckoutEvent';
import type { CheckoutDataRecord, ScheduleTimeSlotSelection, ScheduleTimeSlotsRecord } from '../type';

const UNAVAILABLE =
  'Unfortunately, scheduling times are unavailable at the moment. Please select a different delivery method.';

const { TIME_SLOT_NO_LONGER_AVAILABLE } = ScheduleErrorMessageCode;

/** A slot that comes without its start or end can't be offered. */
export async function load(): Promise<ScheduleTimeSlotsRecord> {
  const list = await TolvikCheckoutWebService.listScheduleTimeSlot();
  const time_slots = (list.time_slots ?? []).filter((slot) => slot.start_time && slot.end_time);
  return { ...list, time_slots };
}

export async function save(
  timeSlot: ScheduleTimeSlotSelection,
  checkoutData: CheckoutDataRecord | null,
): Promise<void> {
  await TolvikCheckoutWebService.updateScheduleTimeSlot(timeSlot);
  if (checkoutData) CheckoutEvent.scheduledTimeSelected({ checkoutData, timeSlot });
}

export const isGone = (error: unknown): boolean => hasErrorCode(error, [TIME_SLOT_NO_LONGER_AVAILABLE]);

/** For the page of time slots, which shows a fresh list beneath. */
export const showGoneSheet = (): void =>
  CheckoutErrorHandle.handleScheduleError({
    errorCode: TIME_SLOT_NO_LONGER_AVAILABLE,
    isFormTimeSlotsPage: true,
  });

export const handleSaveError = (error: unknown): void =>
  handleErrorByCode(error, { [ErrorCode.CART_NOT_FOUND]: () => getCheckoutHandle(error) });

export function handleListError(error: unknown, checkoutData: CheckoutDataRecord | null): void {
  if (responseErrorCode(error) === ErrorCode.CART_NOT_FOUND) return getCheckoutHandle(error);
  if (checkoutData && messageOf(error) !== APP_FORCE_TIMEOUT) {
    CheckoutEvent.scheduledErrorMessageShown({ checkoutData, isFormTimeSlotsPage: true });
  }
  const slotPage = topRouteVisit();
  Navigation.quibMessage({
    type: QuibToastType.FADEOUT,
    text: UNAVAILABLE,
    innerTestID: 'limited_quantity_message',
    callback: () => {
      if (!slotPage.isOver && Navigation.currentRoute?.name === 'ScheduleTimeSlots') Navigation.goBack();
    },
  });
}
