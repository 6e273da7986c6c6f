/*
 * Lays out a name and an amount on one line, for lists of charges. The name takes the free width,
 * which pushes the amount to the right edge.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { supportStyles } from './styles';

/** A total stands below a rule. */
export function AmountLine({ name, amount, isTotal }: { name: string; amount: string; isTotal?: boolean }) {
  const font = isTotal ? FontStyle.ParagraphSmallMed : FontStyle.ParagraphSmall;
  return (
    <View style={[supportStyles.row, styles.line, isTotal && styles.total]}>
      <Text style={[font, supportStyles.grow]}>{name}</Text>
      <Text style={font}>{amount}</Text>
    </View>
  );
}

/**
 * The total's styles come after those of the line, so its top margin of 16 replaces the 12 instead
 * of adding to it.
 */
const styles = StyleSheet.create({
  line: { marginTop: scale(12) },
  total: {
    marginTop: scale(16),
    paddingTop: scale(16),
    borderTopWidth: 1,
    borderTopColor: Color.Border.Default,
  },
});
