import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { StackScreenProps } from '@react-navigation/stack';
import { type ComponentType, memo, useLayoutEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { isIos } from '@/platform/os';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { type TabName, type TabParams, TabsType } from '@/service/navigation/TabsType';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { readyToUse } from '@/shared/readyToUse';
import { PageBoundary } from '../stack/PageBoundary';
import { keepWeekEdits } from './keepWeekEdits';
import { tabBarOptions } from './tabBarOptions';
import { tabPresses } from './tabPresses';
import { useHandleBackAction } from './useHandleBackAction';
import { useMealKitTab } from './useMealKitTab';
import { useTabsEffect } from './useTabsEffect';

const Tab = createBottomTabNavigator<TabParams>();

const pages = {
  Home: { label: 'home_on_home_page', screen: () => sync(import('@/module/home/component/HomeScreen')).Home },
  Restaurants: {
    label: 'order_on_home_page',
    screen: () => sync(import('@/module/restaurantList/component/RLP')).RLP,
  },
  Yarrowby: {
    label: 'yk_on_home_page',
    screen: () => sync(import('@/module/mealKit/menu/component/YKRDP')).YKRDP,
  },
  Account: {
    label: 'account_on_home_page',
    screen: () => sync(import('@/module/account/component/Account')).Account,
  },
} satisfies Record<TabName, { label: string; screen: () => ComponentType }>;

/** The choices made on the meal-kit menus end when the customer goes elsewhere. */
function forgetMealKitChoices(): void {
  dispatch(actionsOf('ykRdp').setCartProgram({ cartProgram: null, forceUpdate: true }));
  dispatch(actionsOf('ykRdp').setFilterData(null));
  dispatch(actionsOf('ykSSRdp').setFilterData(null));
}

interface TabsProps {
  initialTab?: TabName;
  hasMealKitTab: boolean;
  /** The credit strip above the bar has a shadow of its own. */
  hasShadow: boolean;
  refresh: () => void;
}

/** Renders again only when the bar changes: with it, the navigator renders all that belongs to the tabs. */
const Tabs = memo(function Tabs({ initialTab, hasMealKitTab, hasShadow, refresh }: TabsProps) {
  const { top } = useSafeAreaInsets();
  const [height] = useState(isIos && top > 0 ? 78 : 63);
  const presses = tabPresses(refresh);
  const names = Object.values(TabsType).filter((name) => name !== TabsType.Yarrowby || hasMealKitTab);
  return (
    <Tab.Navigator
      // Otherwise the navigator would handle the first presses of the phone's back button.
      backBehavior="none"
      // A tab that this customer doesn't see leads to the first one.
      initialRouteName={names.find((name) => name === initialTab)}
      safeAreaInsets={{ bottom: 0 }}
      screenLayout={({ children }) => <PageBoundary>{children}</PageBoundary>}
      screenListeners={{
        tabPress: keepWeekEdits,
        state: ({ data: { state } }) => {
          if (state.routes[state.index]?.name !== TabsType.Yarrowby) {
            forgetMealKitChoices();
          }
          // A tab appears at once, under a finger that may be in the middle of a double tap.
          ignoreSecondTap();
        },
      }}
    >
      {names.map((name) => (
        <Tab.Screen
          key={name}
          name={name}
          getComponent={pages[name].screen}
          options={{
            ...tabBarOptions(name, { height, hasShadow }),
            tabBarAccessibilityLabel: pages[name].label,
          }}
          listeners={{ tabPress: presses[name] }}
        />
      ))}
    </Tab.Navigator>
  );
});

/** The tabs, and the app's first page. */
export function NavigationTabs({ route }: StackScreenProps<RouteParams, 'HomePage'>) {
  const { tabPress } = useTabsEffect();
  useHandleBackAction();
  const hasMealKitTab = useMealKitTab();
  const { totalCredit } = useModuleState('credit', ['totalCredit']);

  useLayoutEffect(() => {
    readyToUse();
    storage.set(StorageKey.HOMEPAGE_VIEWED, true);
  }, []);

  return (
    <Tabs
      initialTab={route.params?.initialRouteName}
      hasMealKitTab={hasMealKitTab}
      hasShadow={(totalCredit ?? 0) < 1}
      refresh={tabPress}
    />
  );
}
