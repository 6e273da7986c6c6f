import type { WaitListAddressRecord } from '@/module/waitList/type';
import type { TolvikMembershipSubscriptionStatusView } from '@/shared/vocabulary';

/** The customer's record; the login, registration, wait list and profile responses each fill a part of it. */
export interface UserInfoRecord {
  user_id?: string;
  first_name?: string;
  last_name?: string;
  email?: string;
  phone?: string;
  country_calling_code?: string;
  /** A number in the backend's response; the profile keeps the month's English name. */
  birthday_month?: number | string | null;
  birthday_day?: number | string | null;
  is_member?: boolean;
  has_active_yk_subscription?: boolean;
  /** The account has a password. */
  user_completed?: boolean;
  /** The customer lives in an area that isn't served yet. */
  is_wait_list_user?: boolean;
  wait_list_address?: WaitListAddressRecord | null;
  show_preview_restaurants?: boolean;
  show_serviceable_hop_up?: boolean;
}

export interface MembershipSummaryRecord {
  is_member: boolean;
  has_been_subscribed: boolean;
  show_membership_banner: boolean;
  membership_subscription_status?: TolvikMembershipSubscriptionStatusView | null;
  subscription_time?: Date | null;
  formatted_can_save_amount?: string | null;
  formatted_total_savings?: string | null;
  /** The footnote of the membership offer. */
  asterisk_text?: string | null;
  address_name?: string | null;
  hdr_id?: string | null;
  hdr_name?: string | null;
  delivery_zone_name?: string | null;
}

export interface ReferralBannerRecord {
  formatted_referral_reward_credit: string;
  formatted_total_referral_promotion_amount: string;
  formatted_referral_promotion_amount: string;
  referral_promotion_applicable_count: number;
  formatted_referral_promotion_min_order_value: string;
  referral_reward_credit_expiration_days: number;
}
