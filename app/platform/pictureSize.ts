import { Image } from 'react-native';

import type { WindowSize } from './window';

/** The remote picture's own size in pixels; fails when the picture can't be had. */
export const pictureSize = (address: string): Promise<WindowSize> => Image.getSize(address);
