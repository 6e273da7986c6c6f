import { imageSize } from '@/platform/view/imageSize';
import type { WindowSize } from '@/platform/window';

/** The remote image's own size in pixels; 0 by 0 on an error. */
export const getUrlImgSize = async (url: string): Promise<WindowSize> => {
  try {
    return await imageSize(url);
  } catch {
    return { width: 0, height: 0 };
  }
};
