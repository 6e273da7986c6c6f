/*
 * Lays out one pressable search result: an icon in a narrow column and, beside it, whatever lines
 * of text the caller passes as children.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID } from '@/component';
import { Color } from '@/shared/Color';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

interface ResultRowProps {
  icon: ReactElement;
  children: ReactNode;
  /** The first row has no line above it. */
  isFirst: boolean;
  /**
   * Goes on the touchable itself, so a test that finds it can press the row.
   */
  rowTestID: string;
  /**
   * Pass the plain handler: the row wraps it in `guarded` itself.
   */
  onPress: () => void;
}

/** Something that the search has found. */
export const ResultRow = ({ icon, children, isFirst, rowTestID, onPress }: ResultRowProps) => (
  <TouchableOpacity
    {...testID(rowTestID)}
    accessibilityRole="button"
    activeOpacity={0.7}
    style={[styles.row, isFirst && styles.first]}
    onPress={guarded(onPress)}
  >
    <View style={styles.icon}>{icon}</View>
    <View style={styles.texts}>{children}</View>
  </TouchableOpacity>
);

/**
 * `first` comes after `row` in the style array, so its zero border width wins. The fixed icon
 * width keeps the texts of all rows aligned, and `flex: 1` gives them the rest of the width.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: scale(76),
    paddingVertical: scale(14),
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: Color.Border.Default,
  },
  first: { borderTopWidth: 0 },
  icon: { width: scale(20), alignItems: 'center' },
  texts: { flex: 1, marginLeft: scale(14), gap: scale(2) },
});
