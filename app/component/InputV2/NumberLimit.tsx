/*
 * Shows how much of the allowed length a text uses, such as "2/5", and changes colour when the
 * text is empty or full.
 */
import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';

export interface NumberLimitProps {
  value?: string;
  maxLength?: number;
  /** While the text is empty. */
  limitTextColor?: string;
  /** While the text is as long as it may be. */
  limitTextHighLightColor?: string;
  limitTextMarginTop?: number;
  numberLimitStyle?: StyleProp<TextStyle>;
}

export function NumberLimit({
  value = '',
  maxLength,
  limitTextColor = Color.Text.Subtle,
  limitTextHighLightColor = CommonStyles.color.red,
  limitTextMarginTop = 10,
  numberLimitStyle,
}: NumberLimitProps) {
  // Counts UTF-16 units, so many emoji add 2 or more. Without a `maxLength` this stays false.
  const isFull = value.length === maxLength;
  // Later styles win: with a `maxLength` of 0 an empty text is also full and gets the highlight
  // colour, and `numberLimitStyle` can override both.
  return (
    <Text
      style={[
        styles.count,
        { marginTop: scale(limitTextMarginTop) },
        !value && { color: limitTextColor },
        isFull && { color: limitTextHighLightColor },
        numberLimitStyle,
      ]}
    >
      {value.length}/{maxLength}
    </Text>
  );
}

const styles = StyleSheet.create({
  count: { ...FontStyle.ParagraphXSmallMed, marginLeft: scale(12), color: Color.Text.Subtle },
});
