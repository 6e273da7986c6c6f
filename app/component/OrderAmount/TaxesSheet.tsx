/*
 * Splits the combined row of TaxItem into the service fee, with a short explanation, and the
 * taxes. The amounts are shown as they arrive, and no sum is formed or checked. A waived service
 * fee is struck through beside the current one.
 */
import { View } from 'react-native';
import type { PriceSummaryRecord } from '@/service/api/records/price';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import type { HopUpHooks } from '../HopUp/closing';
import { Text } from '../Text/Text';
import { AmountType } from './AmountType';
import { OrderAmountItem } from './OrderAmountItem';
import { struck } from './struck';

/**
 * The amounts are taken out by name, so the sheet below receives just the remaining props. Missing
 * tax shows as "---", while the service fee is passed on without a substitute.
 */
type TaxesSheetProps = HopUpHooks &
  Pick<PriceSummaryRecord, 'formatted_service_fee' | 'formatted_tax' | 'formatted_waived_service_fee'>;

/** What the row "Taxes & Fees" adds up. */
export const TaxesSheet = ({
  formatted_service_fee,
  formatted_waived_service_fee,
  formatted_tax,
  ...hooks
}: TaxesSheetProps) => (
  <ActionSheetV2 {...hooks} title="TAXES & OTHER FEES" pageID="TAXES_AND_OTHER_FEES_HOPUP">
    <OrderAmountItem
      isFirst
      label={AmountType.SERVICE_FEE}
      value={formatted_service_fee}
      priceElement={struck(formatted_waived_service_fee)}
    />
    <Text style={FontStyle.ParagraphXSmall}>
      This fee helps us cover operating costs related to your order.
    </Text>
    <View style={[CommonStyles.dividerStyle, { marginTop: scale(16), marginBottom: scale(8) }]} />
    <OrderAmountItem label="Taxes" value={formatted_tax || '---'} />
  </ActionSheetV2>
);
