import type {
  AuthAmountChangeRecord,
  DonationOrganizationRecord,
  EligibleMembershipProductRecord,
  SmallOrderDeliveryFeeConfigurationRecord,
  TolvikSpotCreditConfigurationRecord,
} from '@/module/cart/type';
import type { PaymentTokenRequest } from '@/module/payment/type';
import type { TipSummaryRecord } from '@/module/support/type';
import type {
  MobileOrderStatusView,
  TipOperateTypeView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { OrderAddressRecord, OrderRestaurantRecord } from '../status/type';

/** Amounts as formatted by the backend; an absent or empty text means that there is no such amount. */
export interface ReceiptPriceSummaryRecord {
  subtotal?: string | null;
  small_order_delivery_fee?: string | null;
  original_small_order_delivery_fee?: string | null;
  is_small_order_delivery_fee_waived?: boolean;
  delivery_fee?: string | null;
  waived_delivery_fee?: string | null;
  membership_waived_delivery_fee?: string | null;
  fast_pass_fee?: string | null;
  membership_waived_fast_pass_fee?: string | null;
  tax?: string | null;
  tax_and_service_fee?: string | null;
  original_tax_and_service_fee?: string | null;
  service_fee?: string | null;
  waived_service_fee?: string | null;
  tolvik_spot_credit?: string | null;
  tip?: string | null;
  credit?: string | null;
  donation?: string | null;
  gift_card?: string | null;
  compensation_discount_total?: string | null;
  promotion_amount?: string | null;
  formatted_promotion_amount?: string | null;
  promotion_code?: string | null;
  membership_item_discount?: string | null;
  auth_amount_changes?: AuthAmountChangeRecord[] | null;
}

export interface OrderReceiptItemRecord {
  order_item_id: string;
  menu_item_id: string;
  menu_item_name: string;
  thumbnail_image_url: string | null;
  quantity: number;
  subtotal: string;
  option_value_description: string | null;
}

export interface OrderReceiptRecord {
  order_id: string;
  order_number: string;
  status: MobileOrderStatusView;
  order_date: Date;
  brand_category: TolvikRestaurantBrandCategoryView;
  formatted_brand_category: string;
  dining_option: TolvikDiningOptionView;
  restaurants: OrderRestaurantRecord[];
  shipping_address: OrderAddressRecord | null;
  order_items: OrderReceiptItemRecord[];
  price_summary: ReceiptPriceSummaryRecord;
  payment_info: string | null;
  /** Null when the tip can no longer be changed. */
  tip_operate_type: TipOperateTypeView | null;
  small_order_delivery_fee_configuration?: SmallOrderDeliveryFeeConfigurationRecord | null;
  donation_organization?: DonationOrganizationRecord | null;
  eligible_membership_product?: EligibleMembershipProductRecord | null;
  tolvik_spot_credit_configuration?: TolvikSpotCreditConfigurationRecord | null;
}

export interface UpdateOrderTipRequest extends TipSummaryRecord {
  payment: PaymentTokenRequest | null;
}
