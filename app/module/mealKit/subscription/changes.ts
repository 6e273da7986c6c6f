// Changes of a subscription and of its weeks.
import { dispatch } from '@/framework';
import { currentTimeZone } from '@/platform/timeZone';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikYarrowbySubscriptionPeriodWebService } from '@/service/api/TolvikYarrowbySubscriptionPeriodWebService';
import {
  TolvikYarrowbySubscriptionWebService,
  type YKCancelSubscriptionRequest,
} from '@/service/api/TolvikYarrowbySubscriptionWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { sendOnce } from '@/service/unknownOutcome';
import { YKSSRDPActions } from '../common/actions';
import type { YKPeriodRecord } from '../common/type';

/** The menu loads the weeks again, whatever became of the request and wherever the customer is by then. */
export async function withNewWeeks<Response>(send: () => Promise<Response>): Promise<Response> {
  try {
    return await send();
  } finally {
    dispatch(YKSSRDPActions.setForceRefreshFlag());
  }
}

/** A canceled plan can't be brought back, nor canceled again. */
export const cancelOnce = (request: YKCancelSubscriptionRequest): Promise<unknown> =>
  sendOnce<unknown>(() => TolvikYarrowbySubscriptionWebService.cancelSubscriptionV2(request), {
    alreadyDone: [ErrorCode.INVALID_SUBSCRIPTION_STATUS],
    find: async () =>
      (await AccountWebService.getActiveSubscription()).active_subscription ? undefined : null,
  });

/** Doesn't fail when the change was made and only its response was lost. */
export const changeWeekOnce = (
  cycle_id: string,
  send: () => Promise<void>,
  isMade: (week: YKPeriodRecord) => boolean,
): Promise<unknown> =>
  withNewWeeks(() =>
    sendOnce<unknown>(send, {
      find: async () => {
        const query = { cycle_id, time_zone: currentTimeZone() };
        const { subscription_periods: weeks } =
          await TolvikYarrowbySubscriptionPeriodWebService.listPeriodV2(query);
        return weeks.some((week) => week.cycle_id === cycle_id && isMade(week)) ? null : undefined;
      },
    }),
  );
