import { appConfig } from '@/platform/appConfig';
import { LiveActivityManager } from '@/platform/native/LiveActivityManager';
import { isIos } from '@/platform/os';

/** The folder through which an order's live activity gets its images. */
export const ImageCacheUtil = {
  groupsPath: '',

  async getGroupsPath(): Promise<void> {
    if (!isIos) {
      return;
    }
    try {
      ImageCacheUtil.groupsPath = await LiveActivityManager.getGroupPath(appConfig.groupId);
    } catch {
      // Without the folder the live activity shows no images; the app needs none.
    }
  },
};
