/*
 * Builds the small-order, delivery and service rows of a marketplace order, each with the amount
 * before the member discount struck through where there is one. OrderAmount renders it in place of
 * DeliveryFeeItem. The membership props don't affect the rows themselves; they are passed on to
 * the sheets that the help icons open.
 */
import type { MarketplaceOrderReceiptRecord } from '@/module/marketplace/type';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { MPMemberStatusView, type MarketplaceFeeTypeView } from '@/shared/vocabulary';
import { AmountType } from './AmountType';
import { MKPSmallOrderModal } from './MKPSmallOrderModal';
import { OrderAmountItem } from './OrderAmountItem';
import type { PriceRowsSummary } from './OrderAmountUtil';
import { ServiceFeeSheet } from './ServiceFeeSheet';
import { struck } from './struck';

export interface MarketplaceMembership {
  memberStatus?: Maybe<MPMemberStatusView>;
  /** The fees that members don't pay. */
  membershipCanWaivedFees?: Maybe<readonly MarketplaceFeeTypeView[]>;
  /**
   * Feeds the small-order sheet alone; the amount in the row comes from the summary.
   */
  smallOrderFeeConfig?: MarketplaceOrderReceiptRecord['small_order_fee_config'];
}

interface MarketplaceFeesProps extends MarketplaceMembership {
  summary: PriceRowsSummary;
}

/** The fees of a marketplace order. */
export function MarketplaceFees({
  summary: { formatted_small_order_fee, formatted_delivery_fee, formatted_service_fee, ...summary },
  memberStatus,
  membershipCanWaivedFees,
  smallOrderFeeConfig,
}: MarketplaceFeesProps) {
  // `summary` is what remains after the three fees were taken out above. `before` may be missing,
  // hence the `?.` on each use.
  const before = summary.member_discount_price_summary;
  // The sheet needs a definite status and numbers, so a missing status counts as a non-member and
  // a missing amount as 0, which would read "$0.00".
  const explainSmallOrder = () =>
    Navigation.modal(MKPSmallOrderModal, {
      memberStatus: memberStatus ?? MPMemberStatusView.NON_MEMBER,
      originFee: smallOrderFeeConfig?.origin_fee_amount ?? 0,
      thresholdAmount: smallOrderFeeConfig?.order_threshold_amount ?? 0,
      membershipCanWaivedFees,
    });

  // The first two rows vanish without a text, while the service row stays. Without a fee it reads
  // "None", or '$0.00' beside a struck '$2.00' when the member discount took the fee away.
  return (
    <>
      {!!formatted_small_order_fee && (
        <OrderAmountItem
          label={AmountType.SMALL_ORDER}
          value={formatted_small_order_fee}
          priceElement={struck(before?.formatted_member_discount_small_order_fee)}
          onPress={explainSmallOrder}
        />
      )}
      {!!formatted_delivery_fee && (
        <OrderAmountItem
          label={AmountType.DELIVERY_FEE}
          value={formatted_delivery_fee}
          priceElement={struck(before?.formatted_member_discount_delivery_fee)}
        />
      )}
      <OrderAmountItem
        label={AmountType.SERVICE_FEE}
        value={formatted_service_fee || (before?.formatted_member_discount_service_fee ? '$0.00' : 'None')}
        priceElement={struck(before?.formatted_member_discount_service_fee)}
        onPress={() => Navigation.modalV2(ServiceFeeSheet, { memberStatus, membershipCanWaivedFees })}
      />
    </>
  );
}
