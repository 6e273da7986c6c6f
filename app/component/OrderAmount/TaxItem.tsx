/*
 * Shows one combined amount if the summary has one, and otherwise the tax alone. Only the combined
 * row can be pressed; it opens TaxesSheet, which lists the parts.
 */
import { Navigation } from '@/service/Navigation';
import { AmountType } from './AmountType';
import { OrderAmountItem } from './OrderAmountItem';
import type { PriceRowsSummary } from './OrderAmountUtil';
import { struck } from './struck';
import { TaxesSheet } from './TaxesSheet';

/** The tax alone, or together with the service fee. */
export function TaxItem({ summary }: { summary: PriceRowsSummary }) {
  const { formatted_tax, formatted_tax_and_service_fee: taxAndFee } = summary;
  const { formatted_service_fee, formatted_waived_service_fee } = summary;
  const showParts = () =>
    Navigation.modalV2(TaxesSheet, { formatted_tax, formatted_service_fee, formatted_waived_service_fee });

  // Without any amount the row stays and shows "---". The original total is struck through only
  // when a service fee was waived.
  return (
    <OrderAmountItem
      label={taxAndFee ? AmountType.TAXES_SERVICE_FEE : AmountType.TAX}
      value={taxAndFee || formatted_tax || '---'}
      priceElement={
        formatted_waived_service_fee ? struck(summary.formatted_original_tax_and_service_fee) : undefined
      }
      onPress={taxAndFee ? showParts : undefined}
    />
  );
}
