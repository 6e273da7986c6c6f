import { actionsOf } from '@/framework';

export { challengeProgress } from './progress';
export { ChallengesCLickSource, ChallengesPageSource } from './type';

export const challengesActions = actionsOf('challenges');
