/*
 * Answers a failed request for time slots. A missing cart goes to the general checkout handler;
 * any other error brings up a toast, whose callback leaves the slot page.
 */
import { QuibToastType } from '@/component/QuibToast/QuibToastType';
import { messageOf } from '@/framework';
import { ErrorCode } from '@/service/ErrorCode';
import { APP_FORCE_TIMEOUT } from '@/service/exchange';
import { Navigation } from '@/service/Navigation';
import { responseErrorCode } from '@/service/responseErrorCode';
import { getCheckoutHandle } from '../errors';
import { CheckoutEvent } from '../event/CheckoutEvent';
import type { CheckoutDataRecord } from '../type';

const UNAVAILABLE =
  'Unfortunately, scheduling times are unavailable at the moment. Please select a different delivery method.';

export function handleTimeSlotsError(error: unknown, checkoutData: CheckoutDataRecord | null): void {
  if (responseErrorCode(error) === ErrorCode.CART_NOT_FOUND) return getCheckoutHandle(error);
  // A timeout isn't recorded as a shown scheduling error, and without checkout data there is
  // nothing to record. The toast appears in either case.
  if (checkoutData && messageOf(error) !== APP_FORCE_TIMEOUT) {
    CheckoutEvent.scheduledErrorMessageShown({ checkoutData, isFormTimeSlotsPage: true });
  }
  Navigation.quibMessage({
    type: QuibToastType.FADEOUT,
    text: UNAVAILABLE,
    innerTestID: 'limited_quantity_message',
    callback: () => {
      // The route is checked when the callback runs, not when the toast is raised, so a customer
      // who has already left the slot page isn't sent back a further step.
      if (Navigation.currentRoute?.name === 'ScheduleTimeSlots') Navigation.goBack();
    },
  });
}
