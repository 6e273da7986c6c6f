import { AccountWebService } from '@/service/api/AccountWebService';
import {
  type MembershipPaymentMethodRequest,
  TolvikMembershipWebService,
} from '@/service/api/TolvikMembershipWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { type Recovered, sendOnce } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import type { MembershipAccountRecord, MembershipCancelReasonRecord, MembershipJoinRequest } from './type';

export interface JoinResponse extends Recovered {
  client_secret?: Maybe<string>;
}

export const sendJoin = (request: MembershipJoinRequest): Promise<JoinResponse> =>
  sendOnce<JoinResponse>(() => TolvikMembershipWebService.join(request), {
    alreadyDone: [ErrorCode.USER_IS_ALREADY_MEMBER],
    async find() {
      const { is_member } = await AccountWebService.accountMembershipSummary({ hdr_id: request.hdr_id });
      return is_member ? { isRecovered: true } : undefined;
    },
  });

interface CancelResponse {
  cancel_reasons?: MembershipCancelReasonRecord[] | null;
}

/** The list of reasons can be lost with the response; the customer can still write one. */
const lostReasons: CancelResponse = { cancel_reasons: [{ code: 'OTHER', description: null }] };

export const sendCancellation = (
  subscription_id: string,
  location: { hdr_id: string | null },
): Promise<CancelResponse> =>
  sendOnce<CancelResponse>(() => TolvikMembershipWebService.cancel({ subscription_id }), {
    alreadyDone: [ErrorCode.INVALID_SUBSCRIPTION_STATUS],
    async find() {
      const { membership_subscription: plan } = await AccountWebService.accountMembership(location);
      return plan?.renews_date ? undefined : lostReasons;
    },
  });

const paymentStateOf = (account: MembershipAccountRecord | null): string =>
  [
    account?.membership_subscription?.is_past_due,
    account?.payment?.payment_method,
    account?.payment?.credit_card?.id,
  ].join();

/** `held` is the account before the change. A wallet's token works once, so a second try with it is rejected. */
export const sendPaymentChange = (
  request: MembershipPaymentMethodRequest,
  held: MembershipAccountRecord | null,
  location: { hdr_id: string | null },
): Promise<unknown> =>
  sendOnce<unknown>(() => TolvikMembershipWebService.updatePaymentMethod(request), {
    alreadyDone: [ErrorCode.ATTACH_PAYMENT_METHOD_FAILED],
    async find() {
      const account = await AccountWebService.accountMembership(location);
      const isChosen = account.payment?.payment_method === request.payment.payment_method;
      return (isChosen && paymentStateOf(account) !== paymentStateOf(held)) || undefined;
    },
    pauses: [0],
  });
