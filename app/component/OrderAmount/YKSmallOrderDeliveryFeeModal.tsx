/*
 * Builds the explanation from the fee and the threshold, both written with two decimals: 35
 * becomes "$35.00".
 */
import { FontStyle } from '@/shared/FontStyle';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import type { HopUpHooks } from '../HopUp/closing';

/**
 * Both amounts must be numbers, because toFixed would throw on a missing one. SmallOrderAmountItem
 * opens this modal only when it has a configuration.
 */
export interface YKSmallOrderDeliveryFeeModalProps extends HopUpHooks {
  /** In dollars. */
  thresholdAmount: number;
  deliveryFee: number;
}

/** Explains a meal-kit order's small-order fee. */
export const YKSmallOrderDeliveryFeeModal = ({
  thresholdAmount,
  deliveryFee,
  ...hooks
}: YKSmallOrderDeliveryFeeModalProps) => (
  <ActionSheetV2
    {...hooks}
    title="Small Order Delivery Fee"
    titleStyle={FontStyle.EyebrowSmallAlt}
    description={
      `A Small Order Delivery Fee of $${deliveryFee.toFixed(2)} has been applied to this order because your ` +
      `subtotal is below $${thresholdAmount.toFixed(2)}. This fee allows us to bring our chefs right to your ` +
      'door. You can remove this fee by adding more items to your cart. Learn more about our fees here'
    }
  />
);
