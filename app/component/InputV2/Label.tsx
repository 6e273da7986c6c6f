/*
 * Draws a field's label, in the warning colour while there is an error; its own `style` follows
 * the spread, so it replaces one passed by the caller.
 */
import { StyleSheet } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text, type TextProps } from '../Text/Text';

export interface LabelProps extends TextProps {
  errorText?: string;
}

export const Label = ({ errorText, ...rest }: LabelProps) => (
  <Text {...rest} style={[styles.label, !!errorText && styles.wrong]} />
);

const styles = StyleSheet.create({
  label: { ...FontStyle.ParagraphSmallMed, marginBottom: scale(6) },
  wrong: { color: Color.Text.Warning },
});
