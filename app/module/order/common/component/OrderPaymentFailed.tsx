import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Text } from '@/component/Text/Text';
import { warningSvg } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const OrderPaymentFailed = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    <CommonIcon xml={warningSvg.red} color="Icon.Critical" width={16} height={16} />
    <Text style={styles.text}>Update payment method</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
  text: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Warning },
});
