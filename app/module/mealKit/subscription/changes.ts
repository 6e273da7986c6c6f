// Changes of a subscription and of its weeks. When a response is lost, the backend shows whether the change was made.
import { dispatch } from '@/framework';
import { currentTimeZone } from '@/platform/timeZone';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikYarrowbySubscriptionPeriodWebService } from '@/service/api/TolvikYarrowbySubscriptionPeriodWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { sendOnce } from '@/service/unknownOutcome';
import { YKSSRDPActions } from '../common/actions';
import type { YKPeriodRecord } from '../common/type';
import type { YKSubscriptionRecord } from './type';

/** A plan that is canceled already, or a week that is already back, can't be canceled or brought back again. */
const alreadyDone = [ErrorCode.INVALID_SUBSCRIPTION_STATUS, ErrorCode.VALIDATION_ERROR];

/**
 * Resolves to null when the change was made and its response was lost. The menu loads the weeks again, whatever became of
 * the request and wherever the customer is by then.
 */
async function changeOnce<Response>(
  send: () => Promise<Response>,
  isMade: () => Promise<boolean>,
): Promise<Response | null> {
  try {
    return await sendOnce<Response | null>(send, {
      alreadyDone,
      find: async () => ((await isMade()) ? null : undefined),
    });
  } finally {
    dispatch(YKSSRDPActions.setForceRefreshFlag());
  }
}

/** `isMade` gets null when there is no plan any more. */
export const changePlan = <Response>(
  send: () => Promise<Response>,
  isMade: (plan: YKSubscriptionRecord | null) => boolean,
): Promise<Response | null> =>
  changeOnce(send, async () => isMade((await AccountWebService.getActiveSubscription()).active_subscription));

export const changeWeek = <Response>(
  cycle_id: string,
  send: () => Promise<Response>,
  isMade: (week: YKPeriodRecord) => boolean,
): Promise<Response | null> =>
  changeOnce(send, async () => {
    const query = { cycle_id, time_zone: currentTimeZone() };
    const { subscription_periods: weeks } =
      await TolvikYarrowbySubscriptionPeriodWebService.listPeriodV2(query);
    return weeks.some((week) => week.cycle_id === cycle_id && isMade(week));
  });
