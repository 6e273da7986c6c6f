/*
 * Shows an alert icon beside a fixed request to update the payment method. It reads no order and
 * handles no press, so the parent decides when it appears; `style` comes last and can override the
 * row.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TooltipIcon } from '@/component/icon/TooltipIcon';
import { Text } from '@/component/Text/Text';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const OrderPaymentFailed = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    <TooltipIcon type="alert" color="Icon.Critical" />
    <Text style={styles.text}>Update payment method</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  text: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Warning },
});
