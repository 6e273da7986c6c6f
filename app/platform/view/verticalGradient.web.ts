import type { ViewStyle } from 'react-native';

export const verticalGradient = (...colors: string[]) =>
  ({ backgroundImage: `linear-gradient(${colors.join()})` }) as ViewStyle;
