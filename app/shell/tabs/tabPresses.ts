/*
 * Decides what a tab press does besides the switch: it notes where the next page view comes from,
 * scrolls a tab that is already shown to its top, or refreshes. Handlers run before the navigator
 * switches, so the current tab is still the one being left. The page sources are shared and stay
 * set until something overwrites them.
 */
import {
  HomePageViewed$PageSource,
  PageSources,
  RestaurantListingViewed$PageSource,
} from '@/analytics/PageSources';
import { AccountEvent } from '@/module/account';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { type TabName, TabsType } from '@/service/navigation/TabsType';
import { EventKeysConfig } from '@/shared/EventKeysConfig';

export type TabPress = { readonly target?: string; preventDefault(): void };

/** The tab being left: handlers run before the switch. */
export const tabBeingLeft = () => Navigation.getCurrentTab()?.name;

/** The target is the key of the tab's route, which begins with the tab's name. */
export const pressedTab = ({ target = '' }: TabPress) => target.split('-')[0] as TabName;

/** What a press does besides showing the tab. */
export const tabPresses = (refresh: () => void): Record<TabName, (press: TabPress) => void> => ({
  Home() {
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.HOME_PAGE_ORDER_TAB;
    if (tabBeingLeft() === TabsType.Home) {
      DeviceEvents.emit(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP);
    }
  },
  Restaurants() {
    const left = tabBeingLeft();
    // From other tabs the earlier source stays. After a press on Account, for instance, it is
    // still ACCOUNT.
    if (left === TabsType.Home) {
      PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.HOME_PAGE_ORDER_TAB;
    }
    PageSources.homePageViewedPageSource = HomePageViewed$PageSource.ORDER_TAB;
    refresh();
    if (left === TabsType.RLP) {
      DeviceEvents.emit(EventKeysConfig.RLP_SCROLL_TO_TOP);
    }
  },
  Yarrowby(press) {
    const left = tabBeingLeft();
    if (left === TabsType.Yarrowby) {
      DeviceEvents.emit(EventKeysConfig.YKRDP_SCROLL_TO_TOP);
      return;
    }
    // The navigator's own switch would carry no page source, so it is stopped and replaced by one
    // with params.
    press.preventDefault();
    const pageSource = left === TabsType.RLP ? 'Restaurants RLP' : left;
    Navigation.switchToHomepage({ routeName: TabsType.Yarrowby, params: { pageSource } });
  },
  Account() {
    PageSources.homePageViewedPageSource = HomePageViewed$PageSource.ACCOUNT_TAB;
    PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.ACCOUNT;
    AccountEvent.accountViewed();
  },
});
