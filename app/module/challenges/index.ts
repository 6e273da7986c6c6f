export { challengeProgress } from './progress';
export { ChallengesCLickSource, ChallengesPageSource } from './type';
