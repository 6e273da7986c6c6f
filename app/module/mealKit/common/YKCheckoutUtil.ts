/*
 * Formats delivery times, recognises subscriptions and settles on a usable payment method, for the
 * checkout's pages and order steps alike. Slots are written with the same function as single
 * times, so both show hours in the same way.
 */
import { NativePaymentUtil, PaymentUtil } from '@/module/payment';
import type { Maybe } from '@/shared/format/Maybe';
import type { YKCheckoutRecord } from '../order/type';
import { formatDeliveryDate } from './dates';
import type { YKDeliveryTimeSlotRecord } from './type';

/** Returns a copy with a payment method that this phone can use. */
async function restCheckoutData(data: YKCheckoutRecord): Promise<YKCheckoutRecord> {
  const final_payment_method = await PaymentUtil.resetPaymentMethod({
    paymentMethod: data.final_payment_method,
    creditCard: data.credit_card,
    supportNativePay: await NativePaymentUtil.isSupported(),
  });
  return { ...data, final_payment_method };
}

/** "20:00" as 8pm, and "14:30" as 2:30pm. */
function formatStandardDeliveryTime(time: Maybe<string>, noSuffix = false, forceMinutes = false): string {
  if (!time) return '';
  const [hour, minutes] = [Number(time.slice(0, 2)), time.slice(3, 5)];
  // `hour % 12 || 12` shows both midnight and noon as 12, so "00:15" becomes 12:15am and "12:00"
  // becomes 12pm. Minutes of "00" are left out unless they are forced.
  const clock = `${hour % 12 || 12}${forceMinutes || Number(minutes) ? `:${minutes}` : ''}`;
  return noSuffix ? clock : clock + (hour < 12 ? 'am' : 'pm');
}

/** 10-12pm */
const formatDeliveryTimeSlot = (
  { start_time, end_time }: Pick<YKDeliveryTimeSlotRecord, 'start_time' | 'end_time'>,
  forceMinutes = false,
): string =>
  `${formatStandardDeliveryTime(start_time, true, forceMinutes)}-${formatStandardDeliveryTime(end_time, false, forceMinutes)}`;

/**
 * A missing program counts as a one-off order.
 */
const isSubscribeOrder = (program: Maybe<string>): boolean => program === 'SUBSCRIBE_AND_SAVE';

export const YKCheckoutUtil = {
  restCheckoutData,
  formatDeliveryDate,
  formatStandardDeliveryTime,
  formatDeliveryTimeSlot,
  isSubscribeOrder,
};
