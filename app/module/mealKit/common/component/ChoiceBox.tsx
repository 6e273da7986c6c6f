/*
 * Draws a labelled box that acts as a radio button. It holds no selection: the parent passes
 * isChosen and changes it in response to onPress.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { sectionStyles } from '../styles';

interface ChoiceBoxProps {
  label: string;
  isChosen: boolean;
  /**
   * When false, presses are ignored and the box and its label turn to the disabled colours.
   */
  isAvailable: boolean;
  /** Gives the box its size. */
  style: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress: () => void;
}

/** A day or a time that can be chosen. */
export const ChoiceBox = ({ label, isChosen, isAvailable, style, textStyle, onPress }: ChoiceBoxProps) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    disabled={!isAvailable}
    style={[styles.box, style, isChosen && sectionStyles.selected, !isAvailable && styles.disabled]}
    onPress={onPress}
  >
    <Text style={[FontStyle.ParagraphSmallMed, textStyle, !isAvailable && styles.disabledText]}>{label}</Text>
  </Pressable>
);

/**
 * The disabled style is applied last in the component, so its background wins over the selected
 * one when a box is both chosen and unavailable.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(2),
    borderColor: Color.Border.Default,
  },
  disabled: { backgroundColor: Color.Interactive.Disabled },
  disabledText: { color: Color.Text.Disabled },
});
