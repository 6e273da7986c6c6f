/*
 * Decides from the checkout state whether the order can be placed yet. The conditions run in order
 * and the first that holds disables the button; the price summary comes first because the payment
 * condition needs its total.
 */
import { isWalletMethod } from '@/module/payment';
import { PaymentMethodView } from '@/shared/vocabulary';
import { CheckoutUtil, isScheduledOnly, isTolvikSpot, lacksAddress } from '../CheckoutUtil';
import type { CheckoutState } from '../state';
import type { CheckoutDataRecord } from '../type';

type Payment = Pick<CheckoutState, 'credit_card' | 'isSupportNativePay' | 'payment_method'>;

function cannotPay({ payment_method, credit_card, isSupportNativePay }: Payment, total: number): boolean {
  if (payment_method === PaymentMethodView.CREDIT_CARD) return !!credit_card?.is_expired;
  // With a total of 0 this is false even without a method, while an expired card above blocks the
  // order whatever the total is.
  return total > 0 && (!payment_method || (isWalletMethod(payment_method) && !isSupportNativePay));
}

function lacksTime(summary: CheckoutDataRecord): boolean {
  const { schedule_option, schedule_error_message_code } = summary;
  // An order that isn't scheduled-only still needs a slot once the error code means fully booked.
  const needsSlot = isScheduledOnly(summary) || CheckoutUtil.isFullyBooked(schedule_error_message_code);
  return (
    (needsSlot && !schedule_option?.selected_time_slot) ||
    (isTolvikSpot(summary) && !schedule_option?.any_time_slot_available)
  );
}

/** Whether the button that places the order is disabled. */
export function checkDisabled({
  checkoutData,
  ...payment
}: Payment & Pick<CheckoutState, 'checkoutData'>): boolean {
  return (
    !checkoutData?.price_summary ||
    lacksAddress(checkoutData) ||
    cannotPay(payment, checkoutData.price_summary.total) ||
    checkoutData.allow_alcohol === false ||
    lacksTime(checkoutData)
  );
}
