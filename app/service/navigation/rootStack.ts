/*
 * Turns moves between pages into React Navigation actions and reads the navigator's state back
 * with the app's own types. Each function gets the navigator from its caller, and no state is kept
 * here. Pages go through `dispatchToStack`, which aims at the root stack, while a tab is aimed at
 * the tab navigator once that has a state. Until the navigator has a root state, `routesOf` gives
 * an empty list and actions are dropped.
 */
import {
  CommonActions,
  type NavigationAction,
  type NavigationContainerRef,
  StackActions,
} from '@react-navigation/native';
import { type ModalRoute, modalRoutes } from './ModalOptions';
import type { RouteName, RouteParams } from './RouteParams';
import { type TabName, type TabParams, TabsType } from './TabsType';

export type Navigator = NavigationContainerRef<RouteParams>;

type PageParams = RouteParams & TabParams;
export type PageName = keyof PageParams;
export type ParamsOf<Name extends PageName> = PageParams[Name];

/**
 * Mapped and then indexed, which makes a union with one member per name, so a check of `name` also
 * narrows `params`.
 */
type RouteOf<Names extends PageName> = {
  [Name in Names]: { key: string; name: Name; params?: Readonly<PageParams[Name]> };
}[Names];

export type TabRoute = RouteOf<TabName>;
export type TabsData = { key: string; index: number; routeNames: TabName[]; routes: TabRoute[] };
export type StackRoute = RouteOf<RouteName> & { state?: TabsData };
export type CurrentRoute = StackRoute | TabRoute;

type Stack = { key: string; routes: StackRoute[] };

export const isHopUp = (route: StackRoute): route is RouteOf<ModalRoute> =>
  modalRoutes.some((name) => name === route.name);

const tabNames: readonly string[] = Object.values(TabsType);

const isTabName = (name: PageName): name is TabName => tabNames.includes(name);

/** The navigator's own types don't know which routes the root stack declares. */
const stackOf = (navigator: Navigator) => navigator.getRootState() as Stack | undefined;

export const routesOf = (navigator: Navigator): StackRoute[] => stackOf(navigator)?.routes ?? [];

function dispatchToStack(navigator: Navigator, action: NavigationAction) {
  const stack = stackOf(navigator);
  if (stack) {
    // Without a target the action would go to the focused navigator first, which may be the tabs.
    navigator.dispatch({ ...action, target: stack.key });
  }
}

/** Going through the tab navigator also closes the pages above it, and leaves no parameter that would reopen the tab later. */
function navigateToTab(navigator: Navigator, name: TabName, params: object, merge: boolean) {
  const tabs = routesOf(navigator)
    .filter((route) => route.name === 'HomePage')
    .at(-1)?.state;
  if (tabs) {
    navigator.dispatch({ ...CommonActions.navigate(name, params, { merge }), target: tabs.key });
  } else {
    // There is no tab navigator to aim at yet, so the tab travels as a parameter: 'Account' opens
    // `HomePage` with `initialRouteName` 'Account'.
    navigateTo(navigator, 'HomePage', { ...params, initialRouteName: name }, merge);
  }
}

/** Returns to the topmost page of that name, closing those above it, or opens a new one. */
export function navigateTo(navigator: Navigator, name: PageName, params: object, merge: boolean) {
  if (isTabName(name)) {
    navigateToTab(navigator, name, params, merge);
  } else {
    dispatchToStack(navigator, CommonActions.navigate(name, params, { merge, pop: true }));
  }
}

export const pushTo = (navigator: Navigator, name: RouteName, params: object) =>
  dispatchToStack(navigator, StackActions.push(name, params));

/** Without a key the route on top. */
export const replaceRoute = (
  navigator: Navigator,
  key: string | undefined,
  name: RouteName,
  params: object,
) => dispatchToStack(navigator, { ...StackActions.replace(name, params), source: key });

/**
 * The source takes out the route with that key even when others lie above it, and those stay. The
 * bottom route of the stack can't be closed this way.
 */
export const closeRoute = (navigator: Navigator, key: string) =>
  dispatchToStack(navigator, { ...CommonActions.goBack(), source: key });

/**
 * The new stack has this one route, so there is nothing to go back to.
 */
export const resetTo = (navigator: Navigator, name: RouteName, params: object) =>
  dispatchToStack(navigator, CommonActions.reset({ index: 0, routes: [{ name, params }] }));
