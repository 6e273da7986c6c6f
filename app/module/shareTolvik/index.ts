/*
 * Gathers what other modules use of referral sharing, including its action creators.
 */
import { actionsOf } from '@/framework';

export { ReferralBanner } from './component/ReferralBanner';
export { RLPReferralBanner } from './component/RLPReferralBanner';
export { ReferralPageSource } from './type';

export const ShareTolvikActions = actionsOf('shareTolvik');
