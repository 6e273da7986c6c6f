/*
 * Describes the data of the receipt page: how it is opened, the receipt as the backend returns it,
 * and the request that changes a tip. OrderReceiptRecord is the centre, with its items, prices and
 * places nested in it. Many fields may be null or absent, and the page then leaves the part out or
 * falls back to a default.
 */
import type {
  SelfServiceHdrRecord,
  SelfServiceTipOptionRecord,
  TipSummaryRecord,
} from '@/module/support/type';
import type { ItemOptionSelection, OptionValueQuantity } from '@/service/api/records/dish';
import type { PaymentTokenRequest } from '@/service/api/records/payment';
import type {
  AuthAmountChangeRecord,
  DonationOrganizationRecord,
  EligibleMembershipProductRecord,
  SmallOrderDeliveryFeeConfigurationRecord,
  TolvikSpotCreditConfigurationRecord,
} from '@/service/api/records/price';
import type {
  ItemTypeView,
  MobileOrderStatusView,
  ScheduleTypeView,
  TipOperateTypeView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { OrderAddressRecord, OrderPickupPlaceRecord, OrderRestaurantRecord } from '../common/type';

/**
 * The values go into the analytics event as Page_Source, so changing a text changes what is
 * reported.
 */
export const OrderDetailPageSource = {
  DEEP_LINK: 'Deeplink',
  HOMEPAGE: 'Homepage',
  ORDER_HISTORY: 'Order History',
} as const;
export type OrderDetailPageSource = (typeof OrderDetailPageSource)[keyof typeof OrderDetailPageSource];

export const OrderDetailClickSource = { VIEW_DETAIL: 'View Details' } as const;
export type OrderDetailClickSource = (typeof OrderDetailClickSource)[keyof typeof OrderDetailClickSource];

/**
 * The id decides which receipt is loaded; the other fields serve the view event and may be left
 * out.
 */
export type OrderDetailParams = {
  orderId: string;
  pageSource?: OrderDetailPageSource;
  clickSource?: OrderDetailClickSource;
  /**
   * False is reported as it is. Only when this is absent does the event use can_reorder of the
   * loaded order.
   */
  orderAgainEligible?: boolean;
};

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
  /**
   * Parsed back into a number both to preselect the present tip in the sheet and to work out how
   * much more has to be paid.
   */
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
  total?: string | null;
}

export interface OrderedOptionRecord {
  option_id: string;
  option_values: OptionValueQuantity[];
}

/**
 * A bundle nests one level deeper than a dish: each choice holds its picked values, and each of
 * these names a menu item with options of its own.
 */
export interface OrderedChoiceRecord {
  choice_id: string;
  choice_values: {
    choice_value_id: string;
    menu_item_id: string;
    selected_quantity: number;
    selected_choice_menu_item: { menu_item_id: string; options: ItemOptionSelection[] };
  }[];
}

export interface OrderReceiptItemRecord {
  order_item_id: string;
  restaurant_id: string;
  item_type: ItemTypeView;
  /** The dish, the newest version of the bundle, or the Local item. */
  menu_item_id: string;
  menu_item_name: string;
  thumbnail_image_url: string | null;
  quantity: number;
  subtotal: string;
  option_value_description: string | null;
  special_instructions?: string | null;
  /** What was chosen for a dish or a Local item. */
  options?: OrderedOptionRecord[] | null;
  /** What was chosen for a bundle. */
  choices?: OrderedChoiceRecord[] | null;
  variation_id?: string | null;
}

export interface OrderReceiptRecord {
  /**
   * Used in requests and navigation, while order_number is the one the customer sees.
   */
  order_id: string;
  order_number: string;
  status: MobileOrderStatusView;
  /**
   * A Date and not a text, so the page formats it itself.
   */
  order_date: Date;
  brand_category: TolvikRestaurantBrandCategoryView;
  /**
   * Reported in analytics; reordering passes on the unformatted brand_category.
   */
  formatted_brand_category: string;
  dining_option: TolvikDiningOptionView | null;
  schedule_type: ScheduleTypeView;
  restaurants?: OrderRestaurantRecord[] | null;
  /**
   * Shown unless the order is a pickup; pickup_place takes its role then.
   */
  shipping_address: OrderAddressRecord | null;
  hdr_info: SelfServiceHdrRecord | null;
  pickup_place: OrderPickupPlaceRecord | null;
  order_items?: OrderReceiptItemRecord[] | null;
  price_summary?: ReceiptPriceSummaryRecord | null;
  payment_info: string | null;
  /** Null when the tip can no longer be changed. */
  tip_operate_type: TipOperateTypeView | null;
  /**
   * The names serve as list keys in the tip sheet, so they have to differ within one order.
   */
  tip_options?: SelfServiceTipOptionRecord[] | null;
  can_reorder: boolean;
  is_remake: boolean;
  /**
   * Shows the rate button and also makes the receipt reload when the customer comes back to it.
   */
  rating_required: boolean;
  /**
   * Null and 0 both hide the rating.
   */
  overall_rating: number | null;
  has_alcohol_item: boolean;
  order_cancelable: boolean;
  dining_option_changeable: boolean;
  delivery_information_changeable: boolean;
  small_order_delivery_fee_configuration?: SmallOrderDeliveryFeeConfigurationRecord | null;
  donation_organization?: DonationOrganizationRecord | null;
  eligible_membership_product?: EligibleMembershipProductRecord | null;
  tolvik_spot_credit_configuration?: TolvikSpotCreditConfigurationRecord | null;
}

/**
 * The inherited tip_amount is the whole tip after the change, even though the customer pays just
 * the increase.
 */
export interface UpdateOrderTipRequest extends TipSummaryRecord {
  /** Null when the tip is lowered, so that nothing is charged. */
  payment: PaymentTokenRequest | null;
}
