import { appConfig } from '@/platform/appConfig';
import { OrderLiveActivity } from '@/platform/native/OrderLiveActivity';
import { isIos } from '@/platform/os';

/** The folder through which an order's live activity gets its images. */
export const ImageCacheUtil = {
  groupsPath: '',

  async getGroupsPath(): Promise<void> {
    if (!isIos) {
      return;
    }
    try {
      ImageCacheUtil.groupsPath = await OrderLiveActivity.getGroupPath(appConfig.groupId);
    } catch {
      // Without the folder the live activity shows no images; the app needs none.
    }
  },

  /** Where `downloadImage` puts this image; empty without the folder. */
  getImagePath(url: string): string {
    const fileName = url.replace(/^\w+:\/\/[^/]*\//, '').replace(/[^\w-]/g, '_');
    return ImageCacheUtil.groupsPath && `${ImageCacheUtil.groupsPath}/${fileName}`;
  },

  async downloadImage(url: string, size: string, scaleBase: 'height' | 'width'): Promise<void> {
    const path = ImageCacheUtil.getImagePath(url);
    if (!path) {
      return;
    }
    try {
      await OrderLiveActivity.downloadImage(`${url.replace('origin', size)}?scale_base=${scaleBase}`, path);
    } catch {
      // The live activity falls back to its own logo.
    }
  },
};
