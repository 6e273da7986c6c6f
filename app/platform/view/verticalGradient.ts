import type { ViewStyle } from 'react-native';

/** A background that runs through the colours from top to bottom; far cheaper than a drawing of it. */
export const verticalGradient = (...colors: string[]): ViewStyle => ({
  experimental_backgroundImage: [
    { type: 'linear-gradient', direction: 'to bottom', colorStops: colors.map((color) => ({ color })) },
  ],
});
