/*
 * Translates kitchens and weeks into the flat attributes that analytics events carry, and holds
 * the fixed words for kinds of change. Missing records become empty texts, so callers can spread
 * the results without checking first.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { formatDeliveryDateAttributes, getCycleEditable, getSSCycleStatus } from '../common/attributes';
import type { YKHdrRecord, YKPeriodListRecord } from '../common/type';

export const ChangeType = { SINGLE_WEEK: 'Single Week', SUBSCRIPTION: 'Subscription' } as const;

export const DetailType = { DAY: 'Day', ADDRESS: 'Address' } as const;
export type DetailType = (typeof DetailType)[keyof typeof DetailType];

export const getKitchenAttributes = (kitchen: Maybe<YKHdrRecord>) => ({
  HDR_ID: kitchen?.hdr_id ?? '',
  HDR_Name: kitchen?.hdr_name ?? '',
});

/** Empty texts for a week that isn't listed. */
export function getWeekAttributes(listPeriod: Maybe<YKPeriodListRecord>, cycleId: Maybe<string>) {
  const weeks = listPeriod?.subscription_periods ?? [];
  // An unknown cycle gives -1, and weeks[-1] is undefined, which is what the fallbacks below rely
  // on. For a listed week the position counts from 1, so index 2 is sent as 3.
  const index = weeks.findIndex(({ cycle_id }) => cycle_id === cycleId);
  const week = weeks[index];
  return {
    Cycle_ID: week?.cycle_id ?? '',
    Cycle_Date: week?.cycle_start_date ?? '',
    ...formatDeliveryDateAttributes(week?.delivery_date),
    Cycle_Status: week ? getSSCycleStatus(week.status, week.cutoff_time, week.converted_order) : '',
    Cycle_Editable: week ? getCycleEditable(week.cutoff_time, week.status) : '',
    Cycle_Position: listPeriod ? index + 1 : '',
  };
}
