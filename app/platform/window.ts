import { Dimensions, PixelRatio } from 'react-native';
import { isAndroid } from './os';
import { initialWindowMetrics } from './windowMetrics';

export interface WindowSize {
  width: number;
  height: number;
}

const BAR_WITH_BUTTONS = 48;

/**
 * The height of Android's navigation bar, which lies over the window's lower edge and takes the presses there.
 * The script can start before Android knows it; the tallest bar is then supposed, so that nothing lies under it.
 */
export const navigationBarHeight = isAndroid ? (initialWindowMetrics?.insets.bottom ?? BAR_WITH_BUTTONS) : 0;

/** The size of the part of the window that is the app's, in layout units. */
export function windowSize(): WindowSize {
  const { width, height } = Dimensions.get('window');
  return { width, height: height - navigationBarHeight };
}

/** The length that covers a whole number of device pixels, halves rounded up. */
export const roundToNearestPixel = (length: number): number => PixelRatio.roundToNearestPixel(length);

/** Device pixels in one layout unit. */
export const pixelRatio = (): number => PixelRatio.get();
