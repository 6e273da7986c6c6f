/*
 * Sets the total off from the rows above it with a divider and a larger margin. The value is shown
 * as given and isn't computed from those rows.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { AmountType } from './AmountType';
import { OrderAmountItem } from './OrderAmountItem';

/** The divider and the total that end a block of price rows. */
export const TotalItem = ({ value }: { value: Maybe<string> }) => (
  <>
    <View style={styles.divider} />
    <OrderAmountItem
      label={AmountType.TOTAL}
      value={value}
      textStyle={FontStyle.ParagraphMedium}
      style={styles.total}
    />
  </>
);

/**
 * The divider spreads the shared style first, so the margin here wins over one set there.
 */
const styles = StyleSheet.create({
  divider: { ...CommonStyles.dividerStyle, marginTop: scale(16) },
  total: { marginTop: scale(20) },
});
