import { phoneModule } from '../phoneModule';

interface LiveActivityManager {
  /** The folder that the app shares with its live activity. */
  getGroupPath(groupId: string): Promise<string>;
}

/** iOS only. */
export const LiveActivityManager = phoneModule<LiveActivityManager>('LiveActivityManager', {
  getGroupPath: async (groupId) => `/${groupId}`,
});
