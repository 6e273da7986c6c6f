import { phoneModule } from '../phoneModule';

/** What changes while a live activity runs. */
export interface LiveActivityContent {
  status: string;
  /** In epoch seconds, as is the upper bound. */
  estimatedTimeLower: number;
  estimatedTimeUpper: number;
  diningOption: string;
  restaurantAddress: string;
}

export interface LiveActivityAttributes {
  restaurantName: string;
  /** The logo's file in the shared folder; empty when there is none. */
  logoPath: string;
  /** The links that a tap opens. */
  bannerUrl: string;
  dynamicIslandUrl: string;
}

export interface StartedActivity {
  id: string;
  /** Lets the backend update the activity by push. */
  token: string;
}

interface OrderLiveActivity {
  /** The folder that the app shares with its live activity. */
  getGroupPath(groupId: string): Promise<string>;
  /** Does nothing when the file exists. */
  downloadImage(url: string, path: string): Promise<void>;
  listActivities(): Promise<string[]>;
  startActivity(activity: LiveActivityAttributes & LiveActivityContent): Promise<StartedActivity>;
  updateActivity(id: string, content: LiveActivityContent): Promise<void>;
  /** The ended activity stays visible for `dismissal` seconds. */
  endActivity(id: string, dismissal: number): Promise<void>;
}

/** What the stand-in shows, by activity id. */
export const shownActivities = new Map<string, LiveActivityAttributes & LiveActivityContent>();

/** iOS only. */
export const OrderLiveActivity = phoneModule<OrderLiveActivity>('OrderLiveActivity', {
  getGroupPath: async (groupId) => `/${groupId}`,
  downloadImage: async () => {},
  listActivities: async () => [...shownActivities.keys()],
  async startActivity(activity) {
    const id = Math.random().toString(16).slice(2);
    shownActivities.set(id, activity);
    return { id, token: `80${id}` };
  },
  async updateActivity(id, content) {
    const shown = shownActivities.get(id);
    if (shown) shownActivities.set(id, { ...shown, ...content });
  },
  async endActivity(id) {
    shownActivities.delete(id);
  },
});
