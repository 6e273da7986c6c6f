/*
 * Shows one line of text for a field, the error if there is one and else the tip, and renders
 * nothing when both are empty.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';

export interface InputTipsProps {
  errorText: string;
  /** Shown while there is no error. */
  tipText?: string;
  tipTextDefaultColor?: string;
  /**
   * Applies to the tip as well, but `tipTextDefaultColor` then overrides its colour.
   */
  errorTextStyle?: StyleProp<TextStyle>;
  /**
   * Comes last in the style list, so it also overrides the look of an error.
   */
  tipStyle?: StyleProp<TextStyle>;
  errorTextTop?: number;
}

export function InputTips({
  errorText,
  tipText,
  tipTextDefaultColor = CommonStyles.color.black60,
  errorTextStyle,
  tipStyle,
  errorTextTop = 6,
}: InputTipsProps) {
  const text = errorText || tipText;
  if (!text) return null;
  return (
    <Text
      aria-live="polite"
      style={[
        styles.message,
        { marginTop: scale(errorTextTop) },
        errorTextStyle,
        !errorText && { color: tipTextDefaultColor },
        tipStyle,
      ]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  message: { ...FontStyle.ParagraphXSmall, flex: 1, color: Color.Text.Warning },
});
