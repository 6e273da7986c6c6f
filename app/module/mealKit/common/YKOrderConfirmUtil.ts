/*
 * Turns the raw status, delivery times and address of a meal-kit order into texts for the screen.
 * A raw status string is first mapped to one of five YKOrderStatus values, and titles and arrival
 * sentences are then chosen from that value. Missing input gives an empty string or null instead
 * of an error, so callers can hide a text by testing it. The functions keep no state and are
 * exported together as one object.
 */
import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { MobileOrderStatusView } from '@/shared/vocabulary';
import { getWeekdayAndDate } from './dates';

/** A meal-kit order is followed in fewer steps than a restaurant's. */
export const YKOrderStatus = {
  Confirmed: 0,
  OutOfDelivery: 1,
  Delivered: 2,
  Canceled: 3,
  PaymentFailed: 4,
} as const;
/**
 * Confirmed is 0 and therefore falsy, so test a status with === and not by truthiness.
 */
export type YKOrderStatus = (typeof YKOrderStatus)[keyof typeof YKOrderStatus];

const { Confirmed, OutOfDelivery, Delivered, Canceled, PaymentFailed } = YKOrderStatus;

/**
 * Holds the raw statuses that have a step of their own; one that is absent here counts as
 * Confirmed.
 */
const STATUSES = new Map<Maybe<string>, YKOrderStatus>([
  [MobileOrderStatusView.DELIVERING, OutOfDelivery],
  [MobileOrderStatusView.COMPLETE, Delivered],
  [MobileOrderStatusView.CANCELED, Canceled],
  [MobileOrderStatusView.PAYMENT_FAILED, PaymentFailed],
]);

const TITLES = new Map<Maybe<YKOrderStatus>, { short: string; long: string }>([
  [Confirmed, { short: 'Scheduled', long: 'Your order is confirmed' }],
  [OutOfDelivery, { short: 'Out for delivery', long: 'Your order is out for delivery' }],
  [Delivered, { short: 'Delivered', long: 'Your order has been delivered' }],
  [Canceled, { short: 'Canceled', long: 'Your order has been canceled' }],
  [PaymentFailed, { short: 'Payment failed', long: 'Your order was canceled due to a payment issue' }],
]);

interface DeliveryTimes {
  estimated_delivery_time_lower?: Maybe<Date>;
  estimated_delivery_time_upper?: Maybe<Date>;
  actual_delivery_time?: Maybe<Date>;
}

interface Place {
  unit_number_or_company?: Maybe<string>;
  city?: Maybe<string>;
  state?: Maybe<string>;
}

/**
 * Null, undefined and unlisted statuses all end up as Confirmed, so a new raw status reads as a
 * scheduled order until it is added to STATUSES.
 */
const getOrderStatus = (status: Maybe<string>): YKOrderStatus => STATUSES.get(status) ?? Confirmed;

/**
 * A failed capture changes the title of a Confirmed order and no other: a Canceled order keeps its
 * own title even when captureFailed is true.
 */
const getOrderTitle = (status: Maybe<YKOrderStatus>, captureFailed?: Maybe<boolean>): string =>
  status === Confirmed && captureFailed ? 'Your order is pending payment' : (TITLES.get(status)?.long ?? '');

const getStatusTitle = (status: Maybe<YKOrderStatus>): string => TITLES.get(status)?.short ?? '';

const getOrderDate = (date: Maybe<Date>): string => getWeekdayAndDate(date);

const getETA = (
  timeLower: Maybe<Date>,
  timeUpper: Maybe<Date>,
  hideMinutes: boolean | 'zero' = false,
): string => DateUtil.getEstimatedHours({ timeLower, timeUpper, hideMinutes });

/** "by 5pm" or "between 2-5pm"; empty without both estimates. */
function getArrivalWindow(order: DeliveryTimes): string {
  const { estimated_delivery_time_lower: lower, estimated_delivery_time_upper: upper } = order;
  if (!lower || !upper) return '';
  // Compares getTime() because two Date objects with the same moment are not === to each other.
  // Equal estimates give the "by" form, different ones the "between" form.
  return lower.getTime() === upper.getTime()
    ? `by ${DateUtil.getHours({ date: lower, hideMinutes: 'zero' })}`
    : `between ${getETA(lower, upper, 'zero')}`;
}

function getETADesc(order: DeliveryTimes & { current_status: Maybe<string> }): string | null {
  const status = getOrderStatus(order.current_status);
  if (status === Delivered && order.actual_delivery_time) {
    return `Your order was delivered at ${DateUtil.getHours({ date: order.actual_delivery_time })}.`;
  }
  // A canceled or failed order gets no arrival sentence, nor does a Delivered one without an
  // actual time. An empty window is falsy too, so the result is null and never a sentence with a
  // gap.
  const window = (status === Confirmed || status === OutOfDelivery) && getArrivalWindow(order);
  return window ? `Your order will arrive ${window}.` : null;
}

/**
 * Leaves out null and empty parts before joining, so "12 Elm St", null, "Austin", "TX" becomes "12
 * Elm St, Austin, TX" without a doubled comma.
 */
const joinAddress = (firstLine: Maybe<string>, { unit_number_or_company, city, state }: Place): string =>
  [firstLine, unit_number_or_company, city, state].filter(Boolean).join(', ');

const formatDeliveryAddress = (address: Maybe<Place & { address_line: string }>): string =>
  address ? joinAddress(address.address_line, address) : '';

const formatSubscriptionDeliveryAddress = (address: Maybe<Place & { address_name: string }>): string =>
  address ? joinAddress(address.address_name, address) : '';

export const YKOrderConfirmUtil = {
  getOrderStatus,
  getOrderTitle,
  getStatusTitle,
  getOrderDate,
  getETA,
  getArrivalWindow,
  getETADesc,
  formatDeliveryAddress,
  formatSubscriptionDeliveryAddress,
};
