/*
 * Decides whether an order that isn't from a marketplace gets a delivery row, and gives the row a
 * help sheet while there is a fee to explain.
 */
import { Navigation } from '@/service/Navigation';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import { AmountType } from './AmountType';
import { OrderAmountItem } from './OrderAmountItem';
import type { PriceRowsSummary } from './OrderAmountUtil';
import { struck } from './struck';

interface DeliveryFeeItemProps {
  summary: PriceRowsSummary;
  /** The order goes to an organisation's delivery point. */
  isTolvikSpot: boolean;
}

const explain = (fee: string) =>
  Navigation.modalV2(ActionSheetV2, {
    title: 'DELIVERY FEE',
    pageID: 'DELIVERY_FEE_HOPUP',
    description:
      `A delivery fee of ${fee} will be applied to all delivery orders. This helps us ensure that we can ` +
      'support fair compensation for all our couriers.',
  });

/** A free delivery gets a row only when somebody else has paid for it. */
export function DeliveryFeeItem({ summary, isTolvikSpot }: DeliveryFeeItemProps) {
  const { formatted_delivery_fee: fee } = summary;
  // The membership's waiver wins when both are present: with '$3.99' there and '$2.99' in the
  // other field, '$3.99' is struck through.
  const waivedFee = summary.formatted_membership_waived_delivery_fee || summary.formatted_waived_delivery_fee;
  const isFree = fee === '$0.00';
  // No fee text, no row. '$0.00' needs a waived fee or `isTolvikSpot` to show, and then has no
  // help icon; '$2.99' shows with one.
  return fee && (isTolvikSpot || !isFree || waivedFee) ? (
    <OrderAmountItem
      label={AmountType.DELIVERY_FEE}
      value={fee}
      priceElement={struck(waivedFee)}
      onPress={isFree ? undefined : () => explain(fee)}
    />
  ) : null;
}
