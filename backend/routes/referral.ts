import type { ReferralBannerRecord } from '@/module/account/user/type';
import type { ReferralEarningRecord } from '@/module/shareTolvik/type';
import type { BackendRequest, Routes } from '../routing';
import { accountOf } from '../session';

const referral: ReferralBannerRecord = {
  formatted_referral_reward_credit: '$10',
  formatted_total_referral_promotion_amount: '$20',
  formatted_referral_promotion_amount: '$10',
  referral_promotion_applicable_count: 2,
  formatted_referral_promotion_min_order_value: '$25',
  referral_reward_credit_expiration_days: 30,
};

const referralEarning = (request: BackendRequest): ReferralEarningRecord => ({
  formatted_total_referral_earning: '$0',
  show_referral_history: false,
  referral_code: `${accountOf(request).info.first_name?.toUpperCase()}10`,
  promotion_campaign_name: 'Share a table',
});

export const referralRoutes = {
  'GET /referral-banner': () => referral,
  'GET /referral-earning': referralEarning,
} satisfies Routes;
