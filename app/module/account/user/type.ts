export interface ReferralBannerRecord {
  formatted_referral_reward_credit: string;
  formatted_total_referral_promotion_amount: string;
  formatted_referral_promotion_amount?: string | null;
  referral_promotion_applicable_count: number;
  formatted_referral_promotion_min_order_value: string;
  referral_reward_credit_expiration_days: number;
}
