import type { ImageRecord } from '@/service/api/records/dish';
import type { GetOpenChallengeResponse$TaskType } from '@/shared/vocabulary';

export interface ChallengeView {
  challenge_id: string;
  challenge_name: string;
  header: string;
  detail?: string | null;
  terms?: string | null;
  end_time?: Date | null;
  feature_image: ImageRecord | null;
  feature_icon: ImageRecord | null;
}

/** `task_type` says which of the two tasks is under way. */
export interface ChallengeProgressRecord {
  task_type: GetOpenChallengeResponse$TaskType;
  amount_task: { current_order_amount?: number | null; target_order_amount: number } | null;
  order_task: { current_order_count?: number | null; target_order_count: number } | null;
}

export interface GetOpenChallengeResponse {
  open_challenge: ChallengeView | null;
  /** Null until the customer has started the challenge. */
  challenge_process: ChallengeProgressRecord | null;
  has_completed_challenge: boolean;
}

export const ChallengesPageSource = {
  Account: 'Account',
  HomePage: 'Home Page',
  Deeplink: 'Deeplink',
} as const;

export const ChallengesCLickSource = {
  HomePageBanner: 'Home Page Banner',
  AccountChallengesTab: 'Account Challenges Tab',
  Deeplink: 'Deeplink',
} as const;

export const ChallengesTabDisplayed = { Open: 'Open', Completed: 'Completed' } as const;
export type ChallengesTabDisplayed = (typeof ChallengesTabDisplayed)[keyof typeof ChallengesTabDisplayed];

export interface ChallengesRouteParams {
  pageSource?: (typeof ChallengesPageSource)[keyof typeof ChallengesPageSource];
  clickSource?: (typeof ChallengesCLickSource)[keyof typeof ChallengesCLickSource];
}

export const START_CHALLENGE = 'START_CHALLENGE';
