// The analytics attributes that the events of all meal-kit pages share.
import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { BrandCategoryType } from '@/shared/vocabulary';
import { getCalendarDay, toDateOnly } from './dates';
import { isBeforeCutoff } from './periods';
import type { DateOnly, YKBadgeRecord, YKConvertedOrderRecord } from './type';

export const YKMenuItemType = 'Food';

/**
 * Translates a week's raw status into the word reported to analytics. SKIPPED and CONVERTED need a
 * second input, the cut-off time or the converted order; an unknown status gives undefined.
 */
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
      // A skipped week is reported as Skipped while the cut-off is still ahead, and as Canceled
      // once it has passed, so the same record can give different words over time.
      return isBeforeCutoff(cutoffTime) ? 'Skipped' : 'Canceled';
    case 'CONVERTED':
      // A converted week whose order failed payment or was canceled counts as Canceled; a missing
      // order leaves it Converted.
      return orderStatus === 'PAYMENT_FAILED' || orderStatus === 'CANCELED' ? 'Canceled' : 'Converted';
    default:
      return undefined;
  }
}

/** Unlike the rule for editing, this applies the cut-off to every status. */
export const getCycleEditable = (cutoffTime: Maybe<Date>, status: Maybe<string>): boolean =>
  status !== 'CONVERTED' && status !== 'CANCELED' && isBeforeCutoff(cutoffTime);

/**
 * Without a valid day the date attribute is an empty string, so both keys are present in every
 * result.
 */
export function formatDeliveryDateAttributes(date?: Maybe<DateOnly>) {
  const day = getCalendarDay(date);
  return { Cycle_Delivery_Date: day ? toDateOnly(day) : '', Cycle_Delivery_Day: DateUtil.getWeekday(day) };
}

export function getSpotLightAttributes(tag: Maybe<{ name: string }>, badge: Maybe<YKBadgeRecord>) {
  // The order is tag, primary badge, then secondary badges, with missing ones dropped. A tag "New"
  // and a primary badge "Spicy" give "New,Spicy". Equal names are not merged.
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

/**
 * Values that do not depend on the purchase. Types are mixed on purpose of the fields: some flags
 * are the text 'False' and one is the boolean false, so keep each as it stands when editing.
 */
export const FIXED_PURCHASE_ATTRIBUTES = {
  Multi_Restaurant_Order: 'False',
  Transaction_Restaurant_Count: 1,
  Fee_Service_Amount: 0,
  Fee_Service_Discount: 0,
  Brand_Category: BrandCategoryType.YARROWBY,
  Delivery_Time_Exact: '',
  Delivery_Time_Exact_UTC: '',
  Delivery_Time_Lower: '',
  Delivery_Time_Lower_UTC: '',
  Delivery_Time_Upper: '',
  Delivery_Time_Upper_UTC: '',
  ETA_Type_Displayed: '',
  O2E_Time: '',
  O2E_Duration_Midpoint: '',
  Service_Time_Type: '',
  Address_Delivery_Zone: '',
  Contains_Alcohol_Item: false,
  Scheduling_Status: 'Available',
  Order_Type: 'Scheduled',
  Order_Business_Type: BrandCategoryType.YARROWBY,
};
