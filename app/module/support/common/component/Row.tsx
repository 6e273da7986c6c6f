/*
 * Draws the pressable lines of support lists. Whether isChecked is given decides what a row is:
 * without it, a button with a chevron; with it, a checkbox whose mark the caller supplies as
 * start. The row holds no state, so the caller must pass a new isChecked after a press.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { Chevron16, testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { supportStyles } from './styles';

interface RowProps {
  title: string;
  start?: ReactNode;
  /**
   * Replaces the default chevron; passing null leaves the end empty, since only undefined brings
   * the default.
   */
  end?: ReactNode;
  /** Makes the row one of several that can be chosen. */
  isChecked?: boolean;
  /**
   * Leaves out the rule beneath the row.
   */
  isLast?: boolean;
  /** Without it, the whole title is shown. */
  numberOfLines?: number;
  disabled?: boolean;
  innerTestID?: string;
  /**
   * Applied last, so it wins: a minHeight given here replaces the row's own 54.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A line of a list: it leads on, with a chevron, or it can be checked. */
export function Row({
  title,
  start,
  isChecked,
  end = isChecked === undefined && <Chevron16 />,
  isLast,
  numberOfLines,
  disabled,
  innerTestID,
  style,
  onPress,
}: RowProps) {
  return (
    <TouchableOpacity
      {...(innerTestID && testID(innerTestID))}
      accessibilityRole={isChecked === undefined ? 'button' : 'checkbox'}
      aria-checked={isChecked}
      activeOpacity={0.7}
      disabled={disabled}
      style={[supportStyles.row, styles.row, !isLast && supportStyles.rule, style]}
      onPress={onPress}
    >
      {start}
      <Text numberOfLines={numberOfLines} style={[styles.title, disabled && styles.disabled]}>
        {title}
      </Text>
      {end}
    </TouchableOpacity>
  );
}

/**
 * Titles serve as keys and so must differ within one list. Of three links, the one at index 2 gets
 * no rule; an empty list draws nothing.
 */
export const LinkRows = ({ links }: { links: readonly { title: string; open: () => void }[] }) =>
  links.map(({ title, open }, index) => (
    <Row key={title} title={title} isLast={index === links.length - 1} onPress={open} />
  ));

const styles = StyleSheet.create({
  row: { minHeight: scale(54), paddingVertical: scale(12) },
  title: { ...FontStyle.ParagraphSmall, flex: 1 },
  disabled: { color: Color.Text.Disabled },
});
