/*
 * Sends a join or a cancellation through `sendOnce`, each paired with a `find` that reads the
 * customer's account to tell whether the change took effect.
 */
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikMembershipWebService } from '@/service/api/TolvikMembershipWebService';
import { type Recovered, sendOnce } from '@/service/unknownOutcome';
import type { Maybe } from '@/shared/format/Maybe';
import type { MembershipCancelReasonRecord, MembershipJoinRequest } from './type';

export interface JoinResponse extends Recovered {
  client_secret?: Maybe<string>;
}

export const sendJoin = (request: MembershipJoinRequest): Promise<JoinResponse> =>
  sendOnce<JoinResponse>(() => TolvikMembershipWebService.join(request), {
    async find() {
      const { is_member } = await AccountWebService.accountMembershipSummary({ hdr_id: request.hdr_id });
      // Being a member is taken as proof of the join. The recovered response carries no
      // `client_secret`, so users of it must cope without one.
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
    async find() {
      const { membership_subscription: plan } = await AccountWebService.accountMembership(location);
      // A renewal date means that the plan still runs on, so no cancellation is found. Without a
      // date, or without a subscription, it counts as done.
      return plan?.renews_date ? undefined : lostReasons;
    },
  });
