/*
 * Serves one running challenge: showing it, joining it, listing completed ones and congratulating
 * once. Each handler that needs progress asks for it through advanceChallenge, so progress is
 * worked out on reads and not pushed in from elsewhere. The participation it returns is shared
 * state, and the flag set on it after the congratulations decides whether they are offered again.
 */
import type { ChallengeView, GetOpenChallengeResponse } from '@/module/challenges/type';
import type { CompletedCongratsResponse } from '@/service/api/TolvikChallengeWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { GetOpenChallengeResponse$TaskType } from '@/shared/vocabulary/credit';
import { BackendError } from '../BackendError';
import { iconUrl, imageUrl } from '../images/imageUrl';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import { advanceChallenge, CHALLENGE, joinChallenge } from '../world/account/challenge';

/** A challenge ends with a day, so all responses of that day are equal. */
function endOfDay({ backend }: BackendRequest, daysFromNow: number): Date {
  const end = backend.clock.now();
  // A day number past the end of the month rolls over: on 20 March, adding 21 gives day 41, which
  // is 10 April. Negative offsets roll back the same way.
  end.setDate(end.getDate() + daysFromNow);
  end.setHours(23, 59, 59, 0);
  return end;
}

/**
 * The order count and the amount are written out in these texts, so a change to the values in
 * CHALLENGE must be repeated here.
 */
const challengeOf = (request: BackendRequest): ChallengeView => ({
  challenge_id: CHALLENGE.id,
  challenge_name: 'Three in a month',
  header: 'Order three times, earn $8',
  detail: 'Every order of at least $20 from one of our kitchens counts.',
  terms: 'The credit comes with the third completed order and lasts 30 days.',
  end_time: endOfDay(request, 21),
  feature_image: { image_url: imageUrl(request.address, 'burger', 'pizza', 'sushi') },
  feature_icon: { image_url: iconUrl(request.address, 'star') },
});

/**
 * Starts from the running challenge to reuse its images, then overrides the id, the texts and the
 * end, which lies 55 days back.
 */
const pastChallengeOf = (request: BackendRequest): ChallengeView => ({
  ...challengeOf(request),
  challenge_id: 'two-kitchens',
  challenge_name: 'Two kitchens',
  header: 'Mix two restaurants, earn $8',
  detail: 'Put dishes from two of our kitchens into one order.',
  terms: 'The credit lasts 30 days.',
  end_time: endOfDay(request, -55),
});

/**
 * Falsy for a customer who has not joined, which is why callers use optional chaining. One request
 * can call this twice, so advancing must give the same result when repeated.
 */
const participationOf = (request: BackendRequest) => advanceChallenge(request.backend, accountOf(request));

/**
 * The running challenge comes first once it is completed. The past one is added for a single fixed
 * user id, so other accounts can get an empty list.
 */
const completedChallenges = (request: BackendRequest): ChallengeView[] => [
  ...(participationOf(request)?.isCompleted ? [challengeOf(request)] : []),
  ...(accountOf(request).info.user_id === 'user-maya' ? [pastChallengeOf(request)] : []),
];

/**
 * Three outcomes: a completed challenge is no longer open and both fields are null; one not joined
 * is shown with a null process; one under way also carries its count, for example 1 of the target.
 */
function openChallenge(request: BackendRequest): GetOpenChallengeResponse {
  const participation = participationOf(request);
  const has_completed_challenge = completedChallenges(request).length > 0;
  if (participation?.isCompleted)
    return { open_challenge: null, challenge_process: null, has_completed_challenge };
  return {
    open_challenge: challengeOf(request),
    challenge_process: participation
      ? {
          task_type: GetOpenChallengeResponse$TaskType.ORDER_COMPLETED,
          amount_task: null,
          order_task: { current_order_count: participation.orderCount, target_order_count: CHALLENGE.orders },
        }
      : null,
    has_completed_challenge,
  };
}

function startChallenge(request: BackendRequest): void {
  if (request.params.id !== CHALLENGE.id) {
    throw new BackendError(ErrorCode.NOT_FOUND, `There is no challenge ${request.params.id}`);
  }
  // Only completion blocks a start. A customer who has joined but not finished gets through to
  // joinChallenge again.
  if (participationOf(request)?.isCompleted) {
    throw new BackendError(ErrorCode.USER_NOT_QUALIFIED_TO_CURRENT_CHALLENGE);
  }
  joinChallenge(request.backend, accountOf(request));
}

/**
 * Reading does not mark anything, so the same answer returns until markCongratsShown runs. The
 * reward is held in cents: 800 would read "$8". In all other cases the response is an empty
 * object.
 */
function congrats(request: BackendRequest): CompletedCongratsResponse {
  const participation = participationOf(request);
  return participation?.isCompleted && !participation.wasCongratulated
    ? { customer_challenge_id: CHALLENGE.id, formatted_earned_credit: `$${CHALLENGE.reward / 100}` }
    : {};
}

function markCongratsShown(request: BackendRequest): void {
  const participation = participationOf(request);
  // Ignored before completion, so an early request cannot use up the congratulations.
  if (participation?.isCompleted) participation.wasCongratulated = true;
}

export const challengeRoutes = {
  'GET /challenge/open': openChallenge,
  'PUT /challenge/:id/start': startChallenge,
  'GET /challenge/completed': (request: BackendRequest) => ({ challenges: completedChallenges(request) }),
  'GET /challenge/completed-congrats': congrats,
  'PUT /challenge/completed-congrats': markCongratsShown,
} satisfies Routes;
