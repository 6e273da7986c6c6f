import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';

export interface FieldProps {
  label?: ReactNode;
  /** The content of the box. */
  children: ReactNode;
  /** Rendered under the box. */
  messages?: ReactNode;
  /** Leaves more room for messages that may come. */
  hasMessages?: boolean;
  errorText?: string;
  focused?: boolean;
  style?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
}

const extraRoom = scale(8);
const borderWidth = scale(1);

/** The height of the box between its borders, with one line of text. */
export const innerHeight = scale(50) - 2 * borderWidth;

/** The bottom margin that the parent set on the field; messages may use this space. */
export function bottomMargin(style: StyleProp<ViewStyle>): number {
  const { marginBottom } = StyleSheet.flatten(style) ?? {};
  return typeof marginBottom === 'number' ? marginBottom : 0;
}

/** The frame of every boxed field: a label, a bordered box, and messages that use the margin under the field. */
export function Field({
  label,
  children,
  messages,
  hasMessages = false,
  errorText,
  focused = false,
  style,
  boxStyle,
}: FieldProps) {
  const room = bottomMargin(style) + (hasMessages ? extraRoom : 0);
  return (
    <View style={[styles.field, style, { marginBottom: room }]}>
      {label}
      <View style={[styles.box, boxStyle, !!errorText && styles.wrongBox, focused && styles.focusedBox]}>
        {children}
      </View>
      {/* Lies in the margin, and pushes down what follows only when it needs more than that. */}
      <View style={[styles.messages, { minHeight: room, marginBottom: -room }]}>{messages}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%' },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: innerHeight + 2 * borderWidth,
    paddingHorizontal: scale(14),
    borderWidth,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  wrongBox: { borderColor: Color.Surface.Warning },
  focusedBox: { borderColor: Color.Border.InteractiveSelected },
  messages: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'flex-start' },
});
