export { RLPReferralBanner } from './component/RLPReferralBanner';
export { ReferralPageSource } from './type';
