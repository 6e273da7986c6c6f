/*
 * Decides from the charged fee, the earlier fee and the waiver whether a small-order row appears,
 * and what is struck through beside it. A press opens an explanation whose form depends on the
 * surrounding OrderAmountContext. The amounts in the row are text, while the configuration holds
 * numbers, which the explanation gets unformatted.
 */
import { memo, use } from 'react';
import { TooltipEvent } from '@/analytics/TooltipEvent';
import type {
  EligibleMembershipProductRecord,
  SmallOrderDeliveryFeeConfigurationRecord,
} from '@/service/api/records/price';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { TooltipName$Event, type TolvikDiningOptionView } from '@/shared/vocabulary';
import { SmallOrderModal } from '../HopUp/SmallOrderModal';
import { Text } from '../Text/Text';
import { discountStyle, styles } from './amountStyles';
import { AmountType } from './AmountType';
import { OrderAmountContext } from './OrderAmountContext';
import { OrderAmountItem, type OrderAmountItemProps } from './OrderAmountItem';
import { YKSmallOrderDeliveryFeeModal } from './YKSmallOrderDeliveryFeeModal';

export interface SmallOrderAmountItemProps extends Omit<OrderAmountItemProps, 'label' | 'value'> {
  smallOrderConfiguration?: Maybe<SmallOrderDeliveryFeeConfigurationRecord>;
  smallOrderFee?: Maybe<string>;
  /** Before a reduction. */
  originalSmallOrderFee?: Maybe<string>;
  formatBrandCategory?: string;
  is_small_order_delivery_fee_waived?: boolean;
  /**
   * Labels the row as a delivery fee and keeps a press from being reported.
   */
  isHDR?: boolean;
  eligible_membership_product?: Maybe<EligibleMembershipProductRecord>;
  diningOption?: Maybe<TolvikDiningOptionView>;
}

/**
 * Whole amounts lose their decimals: 3 gives "$3", but 2.5 gives "$2.50".
 */
const dollars = (amount: number): string => `$${Number.isInteger(amount) ? amount : amount.toFixed(2)}`;

/** The fee for a small order, also when it was waived or reduced. */
export const SmallOrderAmountItem = memo(function SmallOrderAmountItem({
  smallOrderConfiguration: configuration,
  smallOrderFee,
  originalSmallOrderFee,
  formatBrandCategory = '',
  is_small_order_delivery_fee_waived: isWaived = false,
  isHDR = false,
  eligible_membership_product,
  diningOption,
  ...row
}: SmallOrderAmountItemProps) {
  const { isYK, sendSmallOrderEvent } = use(OrderAmountContext);
  const waivedFee = isWaived && configuration?.delivery_fee ? dollars(configuration.delivery_fee) : '';
  // A waived fee from the configuration wins over the original fee. An original equal to the
  // current fee means no reduction, so nothing is struck through.
  const earlier = waivedFee || (originalSmallOrderFee === smallOrderFee ? '' : originalSmallOrderFee);
  // "$0.00" counts as a charge only when the fee was waived. Without a waiver, "$0.00" after an
  // original "$2.00" still gets a row, because the earlier fee alone is enough; without that
  // original the row disappears.
  const isCharged = !!smallOrderFee && (smallOrderFee !== '$0.00' || isWaived);
  if (!isCharged && !earlier) {
    return null;
  }

  const explain = () => {
    // The explanation needs the amounts of the configuration, so without one a press does nothing
    // and isn't reported.
    if (!configuration) return;
    const fees = { deliveryFee: configuration.delivery_fee, thresholdAmount: configuration.threshold_amount };
    if (sendSmallOrderEvent && !isHDR) {
      const tooltipName = TooltipName$Event.SMALL_ORDER;
      TooltipEvent.priceTooltipClicked({ tooltipName, brandCategory: formatBrandCategory, diningOption });
    }
    // Only the second modal is told about isHDR and the membership product.
    if (isYK) {
      Navigation.modal(YKSmallOrderDeliveryFeeModal, fees);
    } else {
      Navigation.modal(SmallOrderModal, { ...fees, isHDR, eligible_membership_product });
    }
  };

  return (
    <OrderAmountItem
      {...row}
      label={isHDR ? AmountType.DELIVERY_FEE : AmountType.SMALL_ORDER}
      value={smallOrderFee}
      highLight={isWaived}
      priceElement={!!earlier && <Text style={[discountStyle, styles.disabled]}>{earlier}</Text>}
      onPress={explain}
    />
  );
});
