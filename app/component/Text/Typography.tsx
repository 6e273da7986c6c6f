/*
 * Draws a text in a style picked by name, which the caller's own style can override because it
 * comes last.
 */
import type { TextStyle } from 'react-native';
import { FontStyle } from '@/shared/FontStyle';
import { Text, type TextProps } from './Text';

/**
 * Keeps its literal keys, so the type prop accepts only names listed here.
 */
const namedStyles = { HeadingXXSmall: FontStyle.EyebrowSmall } as const satisfies Record<string, TextStyle>;

export interface TypographyProps extends Omit<TextProps, 'backgroundColor'> {
  type?: keyof typeof namedStyles;
}

export const Typography = ({ type, style, ...rest }: TypographyProps) => (
  <Text {...rest} style={[type && namedStyles[type], style]} />
);
