import { pictureSize } from '../../platform/pictureSize';
import type { WindowSize } from '../../platform/window';

/** The remote picture's own size in pixels; 0 by 0 when it can't be had. */
export const getUrlImgSize = async (url: string): Promise<WindowSize> => {
  try {
    return await pictureSize(url);
  } catch {
    return { width: 0, height: 0 };
  }
};
