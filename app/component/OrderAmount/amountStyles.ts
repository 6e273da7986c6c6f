/*
 * Holds the styles that the price rows share, from the layout of a row to the colours of its text.
 * The sizes go through scale once, when the module loads, and not at each render.
 */
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: scale(8) },
  firstRow: { marginTop: 0, marginBottom: 0 },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: scale(8) },
  icon: { width: scale(24), height: scale(24), marginRight: scale(8) },
  text: FontStyle.ParagraphSmall,
  label: { flexShrink: 1 },
  highLight: { color: Color.Text.Highlight },
  disabled: { color: Color.Text.Disabled },
  help: {
    width: scale(20),
    height: scale(20),
    marginLeft: scale(4),
    alignItems: 'center',
    justifyContent: 'center',
  },
  /** An amount before a reduction. */
  discountStyle: {
    ...FontStyle.ParagraphSmall,
    color: Color.Text.Subtle,
    textDecorationLine: 'line-through',
  },
});

/**
 * In a style array the later entry wins, so SmallOrderAmountItem can put the disabled colour over
 * this one and keep the line.
 */
export const { discountStyle } = styles;
