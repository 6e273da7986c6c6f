export interface ReferralEarningRecord {
  formatted_total_referral_earning: string;
  show_referral_history: boolean;
  referral_code: string;
  promotion_campaign_name: string;
}
