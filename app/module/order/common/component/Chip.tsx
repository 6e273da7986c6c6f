/*
 * Draws a pill-shaped choice that looks filled when selected. It keeps no state, so the parent has
 * to answer `onPress` by passing a new `isSelected`.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface ChipProps {
  title: string;
  /**
   * Announced to screen readers; the chip itself doesn't enforce that only one `radio` of a group
   * is selected.
   */
  role: 'checkbox' | 'radio';
  isSelected: boolean;
  /**
   * Applied last, so it can override the selected look as well.
   */
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** One of a few short choices. */
export const Chip = ({ title, role, isSelected, style, onPress }: ChipProps) => (
  <TouchableOpacity
    accessibilityRole={role}
    aria-checked={isSelected}
    activeOpacity={0.7}
    style={[styles.chip, isSelected && styles.selected, style]}
    onPress={onPress}
  >
    <Text style={[FontStyle.InteractiveXSmall, isSelected && styles.selectedTitle]}>{title}</Text>
  </TouchableOpacity>
);

/**
 * The radius is half the height, which makes the ends semicircular.
 */
const styles = StyleSheet.create({
  chip: {
    height: scale(40),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scale(16),
    borderWidth: 1,
    borderRadius: scale(20),
    borderColor: Color.Border.Default,
  },
  selected: { borderColor: Color.Interactive.Default, backgroundColor: Color.Interactive.Default },
  selectedTitle: { color: Color.Text.OnInteractive },
});
