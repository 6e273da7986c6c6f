/*
 * Describes prices, promotions, membership offers, donations and fee settings; nothing is
 * calculated here. The membership records build on one another: the place, then a banner that adds
 * the saving, then a product that adds its benefits. The price summary holds many amounts twice,
 * as a formatted text and as a number.
 */
import type {
  PromotionEligibilityView,
  TolvikFeeTypeView,
  TolvikSpotCreditConfigurationView$DiscountPeriodView,
} from '@/shared/vocabulary';

/** What the membership pages report about the place from which they were opened. */
export interface MembershipOfferContext {
  address_name?: string | null;
  hdr_id?: string | null;
  hdr_name?: string | null;
  delivery_zone_name?: string | null;
}

export interface MembershipSavingBannerRecord extends MembershipOfferContext {
  /** A free trial is offered when set. */
  trial_in_days: number | null;
  formatted_can_save_amount: string;
}

/**
 * Can be passed wherever a banner is expected; `fast_pass` is the only added field that must be
 * present.
 */
export interface EligibleMembershipProductRecord extends MembershipSavingBannerRecord {
  fast_pass: boolean;
  waive_fees?: TolvikFeeTypeView[];
  used_to_be_member?: boolean;
}

export interface PromotionDescriptionRecord {
  summary_of_promotion: string;
  usage_limitations: string;
}

export interface PromotionRecord {
  promotion_code: string;
  promotion_eligibility: PromotionEligibilityView;
  /** The discount that the code gave before the backend dropped it. */
  removed_promotion_amount: number | null;
  is_auto_apply_promotion_code: boolean;
  /** The code was applied by the request that this response belongs to. */
  is_apply_promotion_code_automatically: boolean;
  promotion_description: PromotionDescriptionRecord | null;
  /**
   * Responses read by `exchange` get their dates from `parseWithDate`; a plain `JSON.parse` would
   * leave a text here.
   */
  promotion_code_expires_date: Date | null;
}

export interface AuthAmountChangeRecord {
  /**
   * Any text is allowed, so code that branches on it needs a case for unknown values.
   */
  change_type: string;
  amount: string;
}

/** Amounts in dollars; an absent or empty text means that there is no such amount. */
export interface PriceSummaryRecord {
  formatted_subtotal?: string | null;
  formatted_membership_item_discount?: string | null;
  formatted_promotion_amount?: string | null;
  promotion_code?: string | null;
  formatted_on_the_house?: string | null;
  formatted_small_order_delivery_fee?: string | null;
  /**
   * A text like its neighbours, although its name lacks `formatted_`: adding it to a number would
   * join texts.
   */
  original_small_order_delivery_fee?: string | null;
  is_small_order_delivery_fee_waived?: boolean;
  formatted_delivery_fee?: string | null;
  formatted_waived_delivery_fee?: string | null;
  formatted_membership_waived_delivery_fee?: string | null;
  formatted_fast_pass_fee?: string | null;
  formatted_membership_waived_fast_pass_fee?: string | null;
  formatted_tax?: string | null;
  formatted_tax_and_service_fee?: string | null;
  formatted_original_tax_and_service_fee?: string | null;
  formatted_service_fee?: string | null;
  formatted_waived_service_fee?: string | null;
  formatted_tolvik_spot_credit?: string | null;
  formatted_tip?: string | null;
  formatted_credit?: string | null;
  formatted_donation?: string | null;
  formatted_gift_card?: string | null;
  auth_amount_changes?: AuthAmountChangeRecord[] | null;
  formatted_total?: string | null;
  formatted_membership_savings?: string | null;
  /** What is missing to reach the smallest order. */
  formatted_minimum_difference?: string | null;
  /**
   * From here on the amounts are numbers. `credit`, `gift_card` and `tolvik_spot_credit` may be
   * null or absent and need a fallback before a sum: `10 - null` is 10, but `10 - undefined` is
   * NaN.
   */
  total: number;
  total_full: number;
  subtotal: number;
  promotion_amount: number;
  tax: number;
  delivery_fee: number;
  service_fee: number;
  tip: number;
  credit?: number | null;
  gift_card?: number | null;
  donation: number;
  fast_pass_fee: number;
  tolvik_spot_credit?: number | null;
  waived_delivery_fee: number;
  membership_waived_delivery_fee: number;
  membership_waived_fast_pass_fee: number;
  waived_service_fee: number;
}

export interface DonationOrganizationRecord {
  organization_name: string;
  organization_url: string;
}

export interface SmallOrderDeliveryFeeConfigurationRecord {
  delivery_fee: number;
  threshold_amount: number;
}

export interface TolvikSpotCreditConfigurationRecord {
  discount_period: TolvikSpotCreditConfigurationView$DiscountPeriodView;
  /**
   * The amount comes as text only, with no number beside it to calculate with.
   */
  formatted_amount: string;
  terms_and_conditions_url: string;
}
