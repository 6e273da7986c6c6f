/*
 * Leads away from the tracking page, either back to the page beneath or to the home tab.
 */
import { HomePageViewed$PageSource, PageSources } from '@/analytics/PageSources';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';

export function goHome(): void {
  PageSources.homePageViewedPageSource = HomePageViewed$PageSource.POST_PURCHASE_TRACKING;
  // The stack is reset only when it holds no home page to switch to.
  const hasTabs = Navigation.isInStack('HomePage');
  Navigation.switchToHomepage({ routeName: TabsType.Home, isResetRoute: !hasTabs });
}

/** Goes home when there is no page to return to. */
export function closeTracking(): void {
  // An unchanged number of routes after `goBack` means that nothing was left to close, so the
  // depth must be read beforehand.
  const depth = Navigation.routes.length;
  Navigation.goBack();
  if (Navigation.routes.length === depth) goHome();
}
