import type { ChallengeView, GetOpenChallengeResponse } from '@/module/challenges/type';
import { NetworkService } from '../NetworkService';

/** What the customer has earned with a challenge; an empty record when there is nothing to announce. */
export interface CompletedCongratsResponse {
  customer_challenge_id?: string;
  formatted_earned_credit?: string;
}

export class TolvikChallengeWebService {
  static startChallenge(challengeId: string): Promise<void> {
    return NetworkService.ajax('PUT', '/challenge/:challengeId/start', { challengeId }, null);
  }

  static listCompletedChallenge(): Promise<{ challenges?: ChallengeView[] }> {
    return NetworkService.ajax('GET', '/challenge/completed', {}, null);
  }

  static getCompletedCongrats(): Promise<CompletedCongratsResponse> {
    return NetworkService.ajax('GET', '/challenge/completed-congrats', {}, null);
  }

  static markCompletedCongratsShowed(request: { customer_challenge_id: string }): Promise<void> {
    return NetworkService.ajax('PUT', '/challenge/completed-congrats', {}, request);
  }

  static getOpenChallenge(): Promise<GetOpenChallengeResponse> {
    return NetworkService.ajax('GET', '/challenge/open', {}, null);
  }
}
