/** The tabs of "HomePage"; each value is both the route's name and the label under the icon. */
export const TabsType = {
  Home: 'Home',
  RLP: 'Restaurants',
  Yarrowby: 'Yarrowby',
  Account: 'Account',
} as const;

export type TabName = (typeof TabsType)[keyof typeof TabsType];

export type TabParams = Record<TabName, { initialRouteName?: TabName; pageSource?: string }>;
