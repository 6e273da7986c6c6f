import type { StartedActivity } from '@/platform/native/OrderLiveActivity';
import type { Maybe } from '@/shared/format/Maybe';
import type { MobileOrderStatusView, TolvikDiningOptionView } from '@/shared/vocabulary';

/** By order id. Earlier versions of the app stored the activity's id alone. */
export type StoredLiveActivities = Record<string, StartedActivity | string>;

/** By order id; the checkout writes it. */
export type StoredLiveActivityAddresses = Record<string, { addressName: string }>;

export interface LiveActivityUpdate {
  orderId: string;
  orderStatus?: Maybe<MobileOrderStatusView>;
  diningOption?: Maybe<TolvikDiningOptionView>;
  facingEstimatedTimeLower?: Maybe<Date>;
  facingEstimatedTimeUpper?: Maybe<Date>;
  addressName?: Maybe<string>;
}
