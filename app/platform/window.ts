import { Dimensions, PixelRatio } from 'react-native';

export interface WindowSize {
  width: number;
  height: number;
}

/** The app window's size in layout units. */
export function windowSize(): WindowSize {
  const { width, height } = Dimensions.get('window');
  return { width, height };
}

/** The length that covers a whole number of device pixels, halves rounded up. */
export const roundToNearestPixel = (length: number): number => PixelRatio.roundToNearestPixel(length);

/** Device pixels in one layout unit. */
export const pixelRatio = (): number => PixelRatio.get();
