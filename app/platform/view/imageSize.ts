import { Image } from 'react-native';
import type { WindowSize } from '../window';

/** The remote image's own size in pixels; fails when the image can't be had. */
export const imageSize = (address: string): Promise<WindowSize> => Image.getSize(address);
