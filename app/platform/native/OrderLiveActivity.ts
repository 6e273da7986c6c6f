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

/** The stand-in's activities, oldest first. One that has ended has its `dismissal`. */
export const startedActivities: (LiveActivityAttributes &
  LiveActivityContent & { id: string; dismissal?: number })[] = [];

const change = (id: string, fields: object) =>
  Object.assign(startedActivities.find((one) => one.id === id) ?? {}, fields);

/** iOS only. */
export const OrderLiveActivity = phoneModule<OrderLiveActivity>('OrderLiveActivity', {
  getGroupPath: async (groupId) => `/${groupId}`,
  downloadImage: async () => {},
  listActivities: async () =>
    startedActivities.filter((one) => one.dismissal === undefined).map(({ id }) => id),
  async startActivity(activity) {
    const id = Math.random().toString(16).slice(2);
    startedActivities.push({ ...activity, id });
    return { id, token: `80${id}` };
  },
  updateActivity: async (id, content) => void change(id, content),
  endActivity: async (id, dismissal) => void change(id, { dismissal }),
});
