/*
 * Builds the navigator's options for one tab: label and icon by its name, and the look of the bar
 * by height and shadow. The bar's own style is repeated for each tab, so the values passed in
 * should be the same for all of them.
 */
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { isAndroid } from '@/platform/os';
import type { TabName } from '@/service/navigation/TabsType';
import { CommonStyles } from '@/shared/CommonStyles';
import { StyleUtil } from '@/shared/StyleUtil';
import { TabBarLabel } from './TabBarLabel';
import { TabsIcon } from './TabsIcon';

const { scale } = StyleUtil;

/**
 * A timing of 0 ms: on Android the bar comes and goes without a slide.
 */
const atOnce = { animation: 'timing', config: { duration: 0 } } as const;

/**
 * `height` is unscaled, because the bar's style scales it; a caller that scaled it too would do so
 * twice.
 */
type Look = { height: number; hasShadow: boolean };

export const tabBarOptions = (name: TabName, { height, hasShadow }: Look): BottomTabNavigationOptions => ({
  headerShown: false,
  tabBarActiveTintColor: CommonStyles.color.forestGreen,
  tabBarInactiveTintColor: '#7A7572',
  tabBarLabelPosition: 'below-icon',
  tabBarLabel: ({ color }) => <TabBarLabel color={color} label={name} />,
  tabBarIcon: ({ focused }) => <TabsIcon focused={focused} name={name} />,
  tabBarIconStyle: { width: scale(36), height: scale(36), marginBottom: scale(2) },
  tabBarItemStyle: { flex: 1, justifyContent: 'flex-start', padding: 0 },
  tabBarStyle: {
    height: scale(height),
    paddingTop: scale(8),
    paddingLeft: scale(19),
    paddingRight: scale(13.4),
    backgroundColor: CommonStyles.color.warmWhite40rgb,
    borderTopWidth: 0,
    shadowColor: CommonStyles.color.black10,
    shadowOpacity: hasShadow ? 0.8 : 0,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: -4 },
    elevation: scale(8),
  },
  ...(isAndroid && { tabBarVisibilityAnimationConfig: { show: atOnce, hide: atOnce } }),
});
