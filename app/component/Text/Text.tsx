import type { ComponentProps } from 'react';
import { Text as PlatformText } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';

export interface TextProps extends ComponentProps<typeof PlatformText> {
  backgroundColor?: string;
}

/** The app's text element: its size doesn't follow the phone's font-size setting. */
export const Text = ({ backgroundColor = 'transparent', style, ...rest }: TextProps) => (
  <PlatformText
    {...rest}
    allowFontScaling={false}
    style={[{ backgroundColor, color: CommonStyles.color.black }, style]}
  />
);
