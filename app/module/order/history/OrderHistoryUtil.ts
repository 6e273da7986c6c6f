import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { MobileOrderStatusView, ScheduleTypeView } from '@/shared/vocabulary';

interface Estimate {
  estimated_delivery_time_lower?: Maybe<Date>;
  estimated_delivery_time_upper?: Maybe<Date>;
}

interface TrackedOrder extends Estimate {
  status: string;
  schedule_type: Maybe<ScheduleTypeView>;
  tolvik_eta_time?: Maybe<Date>;
}

const { FOOD_IS_READY, PAID, PENDING } = MobileOrderStatusView;

const boundsOf = (order: Estimate) => ({
  timeLower: order.estimated_delivery_time_lower,
  timeUpper: order.estimated_delivery_time_upper,
});

/** A scheduled order on which the kitchen hasn't started. */
const checkIsScheduledOrderForTrackingBanner = (
  scheduleType: Maybe<ScheduleTypeView>,
  status: string,
): boolean => scheduleType === ScheduleTypeView.SCHEDULED && (status === PENDING || status === PAID);

function getTolvikOrderETAForTrackingBanner(order: TrackedOrder): string {
  const { timeLower, timeUpper } = boundsOf(order);
  if (!timeLower || !timeUpper) return 'Time to be finalized';
  const range = DateUtil.getEstimatedHours({ timeLower, timeUpper });
  if (checkIsScheduledOrderForTrackingBanner(order.schedule_type, order.status)) {
    const day = DateUtil.checkIsToday(timeLower) ? '' : `${DateUtil.getWeekday(timeLower, true)}, `;
    return `Scheduled for ${day}${range}`;
  }
  return (order.status === FOOD_IS_READY && DateUtil.getHours({ date: order.tolvik_eta_time })) || range;
}

function getYKTrackingBannerETADesc(order: Estimate): string {
  const hours = DateUtil.getEstimatedHours({ ...boundsOf(order), hideMinutes: 'zero', combine: true });
  return !hours || hours.includes('-') ? hours : `By ${hours}`;
}

export const OrderHistoryUtil = {
  checkIsScheduledOrderForTrackingBanner,
  getTolvikOrderETAForTrackingBanner,
  getYKTrackingBannerETADesc,
};
