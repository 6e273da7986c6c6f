import type { ChallengeView, GetOpenChallengeResponse } from '@/module/challenges/type';
import type { CompletedCongratsResponse } from '@/service/api/TolvikChallengeWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { GetOpenChallengeResponse$TaskType } from '@/shared/vocabulary/credit';
import { BackendError } from '../BackendError';
import { iconUrl, imageUrl } from '../images/imageUrl';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';
import type { Account } from '../world/account/accounts';

const DAY = 24 * 60 * 60 * 1000;

const CHALLENGE = 'three-in-a-month';

const challengeOf = ({ address, backend }: BackendRequest): ChallengeView => ({
  challenge_id: CHALLENGE,
  challenge_name: 'Three in a month',
  header: 'Order three times, earn $8',
  detail: 'Every order of at least $20 from one of our kitchens counts.',
  terms: 'The credit comes a day after the third order and lasts 30 days.',
  end_time: new Date(backend.clock.now().getTime() + 21 * DAY),
  feature_image: { image_url: imageUrl(address, 'burger', 'pizza', 'sushi') },
  feature_icon: { image_url: iconUrl(address, 'star') },
});

const createStarted = (): Set<Account> => new Set();

const openChallenge = (request: BackendRequest): GetOpenChallengeResponse => ({
  open_challenge: challengeOf(request),
  challenge_process: request.backend.data(createStarted).has(accountOf(request))
    ? {
        task_type: GetOpenChallengeResponse$TaskType.ORDER_COMPLETED,
        amount_task: null,
        order_task: { current_order_count: 0, target_order_count: 3 },
      }
    : null,
  has_completed_challenge: false,
});

function startChallenge(request: BackendRequest): void {
  if (request.params.id !== CHALLENGE) {
    throw new BackendError(ErrorCode.NOT_FOUND, `There is no challenge ${request.params.id}`);
  }
  request.backend.data(createStarted).add(accountOf(request));
}

export const challengeRoutes = {
  'GET /challenge/open': openChallenge,
  'PUT /challenge/:id/start': startChallenge,
  'GET /challenge/completed': (): { challenges: ChallengeView[] } => ({ challenges: [] }),
  'GET /challenge/completed-congrats': (): CompletedCongratsResponse => ({}),
  'PUT /challenge/completed-congrats': () => undefined,
} satisfies Routes;
