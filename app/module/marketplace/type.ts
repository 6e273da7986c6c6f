import type { OperatingDays } from '@/module/restaurantDetail/type';
import type { Coordinate } from '@/shared/Coordinate';
import type { WithMaybe } from '@/shared/format/Maybe';
import type {
  DiningOption,
  MPItemOptionView$HybridMenuItemOptionSelectionType,
  MPMemberStatusView,
  MarketplaceFeeTypeView,
  OtherOrderStatusView,
} from '@/shared/vocabulary';

export interface RestaurantMoreInfoRecord {
  name: string;
  short_description: string;
  address_info: { formatted_address: string; location: Coordinate } | null;
  phone: string;
  operating_hours?: OperatingDays[] | null;
}

export interface MPItemOptionValueView {
  id: string;
  name: string;
  price: number;
  formatted_price: string;
  default_quantity: number;
  /** The units on the cart line that is being edited. */
  selected_quantity?: number | null;
  /** The groups offered under the value; the app adds them when it builds the tree. */
  sub_options?: MPItemOptionView[];
}

export interface MPItemOptionView {
  id: string;
  name: string;
  /** The value under which the group is offered; null for a group of the dish itself. */
  parent_option_value_id: string | null;
  selection_type: MPItemOptionView$HybridMenuItemOptionSelectionType;
  min_choices: number;
  /** 0 means no limit. */
  max_choices?: number | null;
  amount_of_option_value_free: number;
  option_values: MPItemOptionValueView[];
}

/** A group as the backend sends it, in a flat list. */
export type MPItemOptionRecord = WithMaybe<
  MPItemOptionView,
  'min_choices' | 'amount_of_option_value_free' | 'option_values'
>;

export interface MPItemVariationView {
  id: string;
  name: string;
  /** Added to the dish's base price. */
  price: number;
  formatted_price: string;
  selected: boolean;
}

export interface MarketplaceOrderItem {
  quantity: number;
  display_name: string;
  formatted_subtotal: string;
  option_description?: string | null;
  special_instructions?: string | null;
}

/** The fees before the member's discount. */
export interface MemberDiscountPriceSummary {
  formatted_member_discount_small_order_fee?: string | null;
  formatted_member_discount_delivery_fee?: string | null;
  formatted_member_discount_service_fee?: string | null;
}

export interface MarketplacePriceSummaryRecord {
  formatted_subtotal?: string | null;
  formatted_on_the_house?: string | null;
  formatted_promotion?: string | null;
  formatted_small_order_fee?: string | null;
  formatted_delivery_fee?: string | null;
  formatted_service_fee?: string | null;
  formatted_tax?: string | null;
  formatted_tip?: string | null;
  formatted_credit?: string | null;
  formatted_donation?: string | null;
  formatted_gift_card_amount?: string | null;
  formatted_total?: string | null;
  member_discount_price_summary?: MemberDiscountPriceSummary | null;
}

export interface MarketplaceOrderReceiptRecord {
  order: {
    order_id: string;
    order_number: string;
    status: OtherOrderStatusView;
    order_date: Date;
    payment_info: string;
    note: string | null;
  };
  restaurant?: { name: string } | null;
  dining_option: DiningOption;
  delivery_address: { address_name: string; city: string | null; state: string } | null;
  order_items?: MarketplaceOrderItem[] | null;
  price_summary?: MarketplacePriceSummaryRecord | null;
  change_histories?: { change_type: string; change_info: string; formatted_amount: string }[] | null;
  rating_required: boolean;
  overall_rating: number | null;
  overall_score: number | null;
  promotion_code: string | null;
  member_status: MPMemberStatusView;
  /** The fees that a membership would waive. */
  membership_can_waived_fees: MarketplaceFeeTypeView[];
  small_order_fee_config: { origin_fee_amount: number; order_threshold_amount: number } | null;
  organization_name: string | null;
  organization_url: string | null;
}
