import type { ComponentType } from 'react';
import { onBackButton } from '@/platform/native/hardwareBackButton';
import {
  type HopUpComponent,
  type HopUpProps,
  type HopUpTraits,
  type ModalOptions,
  type ModalRoute,
} from './navigation/ModalOptions';
import type {
  CoverLayerHandle,
  LoadingMaskHandle,
  QuibToastHandle,
  QuibToastOptions,
  ToastHandle,
  ToastOptions,
} from './navigation/overlays';
import {
  closeRoute,
  type CurrentRoute,
  isHopUp,
  navigateTo,
  type Navigator,
  type PageName,
  type ParamsOf,
  pushTo,
  replaceRoute,
  resetTo,
  routesOf,
  type StackRoute,
  type TabRoute,
  type TabsData,
} from './navigation/rootStack';
import type { RouteName } from './navigation/RouteParams';
import type { TabName, TabParams } from './navigation/TabsType';

/** Transitional pages: going back never returns to them. */
const passedPages: readonly string[] = ['IntermediatePage', 'OrderProcessing'];

type OpenPage = <Name extends RouteName>(name: Name, params?: ParamsOf<Name>) => void;

type OpenHopUp = <Props extends object>(
  component: ComponentType<Props>,
  props: HopUpProps<Props>,
  options?: ModalOptions,
) => void;

const isOpenAlready = ({ modalParams }: ModalOptions): boolean =>
  !!modalParams?.noShowTheSameModal && modalParams.modalKey === Navigation.modalKey;

/** The route of a hop-up decides how it enters and leaves. */
const opening =
  (routeOf: (traits: HopUpTraits) => ModalRoute): OpenHopUp =>
  (component, props, options = {}) => {
    if (isOpenAlready(options)) return;
    const ComponentType = component as HopUpComponent;
    Navigation.push(routeOf(props), { ...options, ComponentType, props: { ...props } });
  };

type PageSwitch<Name extends PageName> = { name: Name; params?: ParamsOf<Name>; merge?: boolean };

type HomepageOptions = {
  routeName?: 'HomePage' | TabName;
  callback?: () => void;
  withoutWaiting?: boolean;
  params?: TabParams[TabName];
  isResetRoute?: boolean;
};

/** All navigation goes through here: screens, hop-ups, toasts and overlays. The shell supplies the stack and the overlays. */
export class Navigation {
  static rootNavigator: Navigator | null = null;
  static mask: LoadingMaskHandle | null = null;
  static coverLayer: CoverLayerHandle | null = null;
  static toast: ToastHandle | null = null;
  static quibToast: QuibToastHandle | null = null;
  static hasReady = false;
  /** Set once the forced-update page is shown; from then on the stack stays as it is. */
  static isForceUpgrade = false;

  /** Whether the mask's spinner moves. */
  static get hasMask(): boolean {
    return !!Navigation.mask?.currentProgress;
  }

  /** Key of the hop-up on top; empty under a page, and for a hop-up without one. */
  static get modalKey(): string {
    const top = Navigation.routes.at(-1);
    return (top && isHopUp(top) && top.params?.modalParams?.modalKey) || '';
  }

  static get routes(): StackRoute[] {
    return Navigation.rootNavigator ? routesOf(Navigation.rootNavigator) : [];
  }

  static get navigation(): Navigator | null {
    return Navigation.rootNavigator;
  }

  static get currentRoute(): CurrentRoute | undefined {
    return Navigation.rootNavigator?.getCurrentRoute() as CurrentRoute | undefined;
  }

  static get prevRoute(): StackRoute | undefined {
    return Navigation.routes.at(-2);
  }

  /** Whether the page is open, on top or under others. */
  static isInStack(this: void, page: RouteName): boolean {
    return Navigation.routes.some(({ name }) => name === page);
  }

  static switch<Name extends PageName>(name: Name, params?: ParamsOf<Name>): void {
    Navigation.switchV2({ name, params });
  }

  static switchV2<Name extends PageName>({ name, params, merge }: PageSwitch<Name>): void {
    Navigation.afterMask(Navigation.unlessLeft(() => Navigation.navigate(name, params, merge)));
  }

  static switchWithoutWaiting<Name extends PageName>(
    name: Name,
    params?: ParamsOf<Name>,
    merge = true,
  ): void {
    Navigation.navigate(name, params, merge);
  }

  /**
   * Puts a page in the place of the one on top, or, with `anchor`, in the place of that page and all above it: so an
   * order shows what became of it, also to a customer who has gone back within its pages.
   */
  static replace<Name extends RouteName>(name: Name, params?: ParamsOf<Name>, anchor?: RouteName): void {
    if (!anchor) return Navigation.replaceRoute(Navigation.routes.at(-1)?.key, name, params);
    Navigation.afterMask(() => {
      if (!Navigation.isInStack(anchor)) return Navigation.switch(name, params);
      Navigation.switch(anchor);
      Navigation.changeStack((navigator) => replaceRoute(navigator, undefined, name, params ?? {}));
    });
  }

  /** Puts a page in the place of that one only, and leaves open what lies above. Does nothing once it has closed. */
  static replaceRoute<Name extends RouteName>(
    key: string | undefined,
    name: Name,
    params?: ParamsOf<Name>,
  ): void {
    Navigation.afterMask(() => {
      if (!Navigation.routes.some((route) => route.key === key)) return;
      if (Navigation.isInStack(name)) return Navigation.switch(name, params);
      Navigation.changeStack((navigator) => replaceRoute(navigator, key, name, params ?? {}));
    });
  }

  static push: OpenPage = (name, params) =>
    Navigation.changeStack((navigator) => pushTo(navigator, name, params ?? {}));

  static resetRoute: OpenPage = (name, params) =>
    Navigation.changeStack((navigator) => resetTo(navigator, name, params ?? {}));

  static resetRouteWaitingLoading: OpenPage = (...page) =>
    Navigation.afterMask(() => Navigation.resetRoute(...page));

  /** Closes the page or hop-up on top: for a press. What ends after a wait uses `close`, or the `close` of its visit. */
  static goBack(this: void): void {
    Navigation.close(() => true);
  }

  /**
   * Closes the topmost page or hop-up that matches, and leaves open what lies above: during a wait a hop-up may open by
   * itself, such as the question about the last order.
   */
  static close(matches: (route: StackRoute) => boolean): void {
    const { routes } = Navigation;
    const route = routes.filter(matches).at(-1);
    const below = routes[routes.findIndex((other) => other === route) - 1];
    if (!route || !below || (!isHopUp(route) && passedPages.includes(below.name))) return;
    Navigation.changeStack((navigator) => closeRoute(navigator, route.key));
  }

  static switchToHomepage(options: HomepageOptions = {}): void {
    const { routeName = 'HomePage', callback, withoutWaiting, isResetRoute } = options;
    const params = { ...options.params, ...(routeName !== 'HomePage' && { initialRouteName: routeName }) };
    const hasTab = Navigation.getTabsData()?.routeNames.some((tab) => tab === routeName);
    const name = hasTab ? routeName : 'HomePage';
    if (isResetRoute) Navigation.resetRoute('HomePage', params);
    else if (withoutWaiting) Navigation.switchWithoutWaiting(name, params, false);
    else Navigation.switchV2({ name, params, merge: false });
    callback?.();
  }

  /** The tabs' own state; none while another page, such as "Welcome", lies below them. */
  static getTabsData(): TabsData | undefined {
    const first = Navigation.routes[0];
    return first?.name === 'HomePage' ? first.state : undefined;
  }

  static getCurrentTab(): TabRoute | undefined {
    const tabs = Navigation.getTabsData();
    return tabs?.routes[tabs.index];
  }

  /** Opens a hop-up, after closing those on top that were opened with `dismissModal`. */
  static readonly modal: OpenHopUp = (component, props, options = {}) => {
    if (isOpenAlready(options)) return;
    for (const route of [...Navigation.routes].reverse()) {
      if (route.name !== 'Modal' || !route.params?.dismissModal) break;
      Navigation.goBack();
    }
    Navigation.modalV2(component, props, options);
  };

  static readonly modalV2 = opening(({ isFromTop, transparent }) =>
    isFromTop ? 'ModalFromTop' : transparent ? 'TransparentModal' : 'Modal',
  );

  /** Opens a dialog that grows from the centre. */
  static readonly modalV3 = opening(() => 'ModalV2');
  static readonly modalWithoutAnimated = opening(() => 'ModalV3');

  static message(
    text: ToastOptions['text'],
    type?: ToastOptions['type'],
    duration = 2000,
    innerTestID?: string,
    callback?: () => void,
    backgroundStyle?: ToastOptions['backgroundStyle'],
    textStyle?: ToastOptions['textStyle'],
  ): void {
    Navigation.toast?.show({ text, type, duration, innerTestID, callback, backgroundStyle, textStyle });
  }

  static messageWithStyle(
    text: ToastOptions['text'],
    type?: ToastOptions['type'],
    textStyle?: ToastOptions['textStyle'],
    backgroundStyle?: ToastOptions['backgroundStyle'],
    duration = 3000,
  ): void {
    Navigation.toast?.show({ text, type, textStyle, backgroundStyle, duration });
  }

  static quibMessage = (options: QuibToastOptions): void => Navigation.quibToast?.show(options);

  /** Closes a toast that would stay until somebody taps it. */
  static quibMessageHide = (delay?: number, duration?: number): void =>
    Navigation.quibToast?.closeFadeToast(delay, duration);

  static showLoading = (): void => Navigation.mask?.showLoading(false);
  static showLoadingImmediately = (): void => Navigation.mask?.showLoading(true);
  static hideLoading = (): void => Navigation.mask?.hideLoading();
  static showCoverLayer = (): void => Navigation.coverLayer?.show();
  static hideCoverLayer = (): void => Navigation.coverLayer?.hide();

  static showNetworkError(time: number, source: string, refresh: () => void, backAction?: () => void): void {
    Navigation.switch('NetworkErrorScreen', { time, source, refresh, backAction });
  }

  private static changeStack(change: (navigator: Navigator) => void): void {
    const { rootNavigator, isForceUpgrade } = Navigation;
    if (rootNavigator?.isReady() && !isForceUpgrade) change(rootNavigator);
  }

  private static navigate(name: PageName, params: object = {}, merge = true): void {
    Navigation.changeStack((navigator) => navigateTo(navigator, name, params, merge));
  }

  /** Waits for the loading mask to go, since a page that opened behind it would be half hidden. */
  private static afterMask(task: () => void): void {
    if (Navigation.hasMask) Navigation.mask?.routeQueue.push(task);
    else task();
  }

  /** The mask doesn't stop Android's back button. The task is dropped when that has closed the page on top meanwhile. */
  private static unlessLeft(task: () => void): () => void {
    let topAtPress: string | undefined;
    const backButton = onBackButton(() => {
      topAtPress ??= Navigation.routes.at(-1)?.key;
      return false;
    });
    return () => {
      backButton.remove();
      if (!topAtPress || Navigation.routes.some(({ key }) => key === topAtPress)) task();
    };
  }
}
