// The analytics attributes that the events of all meal-kit pages share.
import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { getCalendarDay, toDateOnly } from './dates';
import { isBeforeCutoff } from './periods';
import type { DateOnly, YKBadgeRecord, YKConvertedOrderRecord } from './type';

export const YKMenuItemType = 'Food';

export function getSSCycleStatus(
  status: Maybe<string>,
  cutoffTime: Maybe<Date>,
  convertedOrder: Maybe<YKConvertedOrderRecord>,
): string | undefined {
  const orderStatus = convertedOrder?.order_status;
  switch (status) {
    case 'ACTIVE':
      return 'Active';
    case 'CONFIRMED':
      return 'Confirmed';
    case 'CANCELED':
      return 'Canceled';
    case 'SKIPPED':
      return isBeforeCutoff(cutoffTime) ? 'Skipped' : 'Canceled';
    case 'CONVERTED':
      return orderStatus === 'PAYMENT_FAILED' || orderStatus === 'CANCELED' ? 'Canceled' : 'Converted';
    default:
      return undefined;
  }
}

/** Unlike the rule for editing, this applies the cut-off to every status. */
export const getCycleEditable = (cutoffTime: Maybe<Date>, status: Maybe<string>): boolean =>
  status !== 'CONVERTED' && status !== 'CANCELED' && isBeforeCutoff(cutoffTime);

export function formatDeliveryDateAttributes(date?: Maybe<DateOnly>) {
  const day = getCalendarDay(date);
  return { Cycle_Delivery_Date: day ? toDateOnly(day) : '', Cycle_Delivery_Day: DateUtil.getWeekday(day) };
}

export function getSpotLightAttributes(tag: Maybe<{ name: string }>, badge: Maybe<YKBadgeRecord>) {
  const names = [tag, badge?.primary_badge, ...(badge?.secondary_badges ?? [])].flatMap((one) =>
    one ? [one.name] : [],
  );
  return names.length > 0
    ? { Item_Spotlight: 'True', Spotlight_Tag: names.join(',') }
    : { Item_Spotlight: 'False' };
}

/** PREPARED_AND_READY as "Prepared and Ready". */
export const formatProductAttributes = (value: Maybe<string>): string =>
  (value ?? '')
    .split('_')
    .map((word) => (word === 'AND' ? 'and' : FormatUtil.capitalizeFirst(word)))
    .join(' ');

export const getProductTypeAndLine = (line: Maybe<string>, type: Maybe<string>) => ({
  Product_Line: formatProductAttributes(line),
  Product_Type: formatProductAttributes(type),
});
