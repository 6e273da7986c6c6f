/*
 * Feeds fixed prices to the order summary components for four kinds of order. The member's receipt
 * and the marketplace order first pass through `OrderAmountUtil`, once at module load, while the
 * small order and the meal kit go in as they are. `OrderAmountContext` wraps three of the samples,
 * and its value differs with the kind of order. Amounts are mostly ready-made strings, so changing
 * one does not update the others.
 */
import { StyleSheet, View } from 'react-native';
import {
  AmountType,
  OrderAmount,
  OrderAmountContext,
  OrderAmountItem,
  OrderAmountUtil,
  TolvikPlusSavingsFee,
  YKOrderAmount,
} from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Sample } from './Sample';

const foodBank = {
  organization_name: 'Port Alder Community Pantry',
  organization_url: 'https://pantry.example',
};

/**
 * Discounts carry their minus sign in the text, and a waived fee is a "$0.00" paired with the
 * amount waived, such as $3.99 for delivery. The tax rows agree with each other: 7.12 + 2.00 gives
 * the charged 9.12, and 7.12 + 5.28 gives the original 12.40. Keep these sums true when editing.
 */
const receipt = OrderAmountUtil.transformOrderReceiptData({
  subtotal: '$128.40',
  membership_item_discount: '-$6.20',
  promotion_amount: '-$10.00',
  compensation_discount_total: '-$4.00',
  small_order_delivery_fee: '$0.00',
  is_small_order_delivery_fee_waived: true,
  delivery_fee: '$0.00',
  membership_waived_delivery_fee: '$3.99',
  fast_pass_fee: '$0.00',
  membership_waived_fast_pass_fee: '$1.99',
  tax_and_service_fee: '$9.12',
  original_tax_and_service_fee: '$12.40',
  service_fee: '$2.00',
  waived_service_fee: '$5.28',
  tax: '$7.12',
  tolvik_spot_credit: '-$15.00',
  tip: '$18.00',
  credit: '-$5.00',
  donation: '$0.37',
  gift_card: '-$25.00',
  auth_amount_changes: [{ change_type: 'Refund for a missing dish of your order', amount: '-$12.50' }],
});

/**
 * This input uses `formatted_` names, unlike the receipt above, and nests the member's small order
 * amount in a summary of its own: $3.00 there beside $2.00 outside.
 */
const marketplaceReceipt = OrderAmountUtil.mkpOrderDetailData(
  {
    formatted_subtotal: '$24.00',
    formatted_promotion: '-$3.00',
    formatted_small_order_fee: '$2.00',
    formatted_delivery_fee: '$0.00',
    formatted_tax: '$1.98',
    formatted_tip: '$3.60',
    member_discount_price_summary: { formatted_member_discount_small_order_fee: '$3.00' },
  },
  true,
  'SUMMER24',
);

/**
 * The numeric `subtotal` of 71 matches the original $71.00, while the formatted subtotal of $63.90
 * is 10% lower. Both lie below the threshold of 75 that the sample configures, and the $4.99 small
 * order fee equals the `delivery_fee` given there.
 */
const mealKit = {
  total: 64,
  total_full: 64,
  subtotal: 71,
  credit: 0,
  gift_card: 0,
  delivery_fee: 0,
  promotion_amount: 0,
  minimum_order_amount: 40,
  formatted_subtotal: '$63.90',
  formatted_original_subtotal: '$71.00',
  formatted_small_order_delivery_fee: '$4.99',
  formatted_delivery_fee: '$0.00',
  formatted_waived_delivery_fee: '$6.99',
  formatted_tax: '$4.10',
};

/**
 * The total and the savings under the member's receipt are literals, not computed from it. The
 * savings add up the member amounts by hand: 6.20 + 3.99 + 1.99 + 5.28 = 17.46, so they need
 * editing along with the receipt. The small order stands outside any `OrderAmountContext`, which
 * shows `OrderAmount` without a value supplied by its caller.
 */
export const PriceSummaries = () => (
  <>
    <Sample name="A member's receipt with every row">
      <OrderAmountContext value={{ pageId: 'kit' }}>
        <OrderAmount
          isTolvikSpot
          priceSummary={receipt}
          source="Order Receipt"
          donation_organization={foodBank}
          small_order_delivery_fee_configuration={{ delivery_fee: 3, threshold_amount: 20 }}
          tolvik_spot_credit_configuration={{
            discount_period: 'DAILY',
            formatted_amount: '$15.00',
            terms_and_conditions_url: 'https://terms.example',
          }}
        />
      </OrderAmountContext>
      <View style={[CommonStyles.dividerStyle, styles.divider]} />
      <OrderAmountItem isFirst label={AmountType.TOTAL} value="$88.17" />
      <TolvikPlusSavingsFee amount="$17.46" style={styles.savings} />
    </Sample>
    <Sample name="A small first order">
      <OrderAmount priceSummary={{ formatted_subtotal: '$9.00', formatted_delivery_fee: '$3.99' }} />
    </Sample>
    <Sample name="A marketplace order">
      <OrderAmountContext value={{ isMKP: true }}>
        <OrderAmount
          priceSummary={marketplaceReceipt}
          memberStatus="NON_MEMBER"
          membershipCanWaivedFees={['SMALL_ORDER_FEE', 'SERVICE_FEE']}
        />
      </OrderAmountContext>
    </Sample>
    <Sample name="A meal kit by subscription">
      <OrderAmountContext value={{ isYK: true }}>
        <YKOrderAmount
          priceSummary={mealKit}
          cart_program="SUBSCRIBE_AND_SAVE"
          small_order_delivery_fee_configuration={{ delivery_fee: 4.99, threshold_amount: 75 }}
        />
      </OrderAmountContext>
    </Sample>
  </>
);

const styles = StyleSheet.create({
  divider: { marginTop: scale(16), marginBottom: scale(12) },
  savings: { marginTop: scale(12) },
});
