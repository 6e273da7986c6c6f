/*
 * Brings the customer from a dish or bundle to the menu it belongs to. A restaurant page already
 * in the stack is returned to, and reloaded if it shows another restaurant; without one, the
 * current page is replaced. Both ways record the page source in PageSources before the load or
 * navigation that follows.
 */
import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { IDPSource } from '@/module/meal';
import type { ItemEventParams } from '@/module/meal/type';
import { Navigation } from '@/service/Navigation';
import { RestaurantDetailSourceType } from './type';

/** Lists that show a dish away from its restaurant's menu. */
const EXPLORE_SOURCES: readonly (string | undefined)[] = [
  IDPSource.HOME_PAGE_POPULAR_DISHES,
  IDPSource.HOME_PAGE_ORDER_AGAIN,
  IDPSource.HOME_PAGE_RECOMMENDED_FOR_YOU,
  IDPSource.RDP_RECOMMENDATION,
  IDPSource.SearchItemResult,
  IDPSource.CUISINE_FILTER,
  IDPSource.COLLECTIONS,
  IDPSource.COLLECTIONS_HOME_PAGE,
];

/**
 * An undefined source gives false.
 */
export const offersFullMenu = (source: string | undefined): boolean => EXPLORE_SOURCES.includes(source);

function returnToMenu({ restaurantInfo, diningOption, hdrID }: ItemEventParams): void {
  const id = restaurantInfo?.id;
  Navigation.switch('RestaurantDetail');
  // This check follows the switch, so the page is returned to even without an id. A page that
  // already shows the restaurant keeps its loaded data.
  if (!id || id === getRootState().app.detail.restaurantInfo?.id) return;
  const pageSource = RDPViewed$PageSource.RECOMMENDATION_EXPLORE_FULL_MENU;
  PageSources.RDPViewedPageSource = pageSource;
  dispatch(
    actionsOf('detail').restaurantDetail({
      restaurantId: id,
      clearDataAll: true,
      initRDPState: true,
      needSendRDPViewEvent: true,
      routerParams: { id, diningOption, hdrID, source: RestaurantDetailSourceType.RDP, pageSource },
    }),
  );
}

/**
 * Without a restaurant id nothing happens, and the current page stays.
 */
function replaceByMenu({ restaurantInfo, diningOption, hdrID, clickSource, source }: ItemEventParams): void {
  if (!restaurantInfo?.id) return;
  const { COLLECTION_PAGE, IDP } = RDPViewed$PageSource;
  const isFromCollection = source === IDPSource.COLLECTIONS;
  // Outside a collection the shared value is IDP, while the route below carries 'Home Page'; the
  // two are not interchangeable.
  PageSources.RDPViewedPageSource = isFromCollection ? COLLECTION_PAGE : IDP;
  Navigation.replace('RestaurantDetail', {
    id: restaurantInfo.id,
    diningOption,
    hdrID,
    clickSource,
    source: isFromCollection ? RestaurantDetailSourceType.COLLECTIONS : RestaurantDetailSourceType.HOME_PAGE,
    pageSource: isFromCollection ? COLLECTION_PAGE : 'Home Page',
  });
}

/** Leads from the page of a dish or a bundle to its restaurant's page. */
export function exploreFullMenu(params: ItemEventParams): void {
  if (Navigation.isInStack('RestaurantDetail')) returnToMenu(params);
  else replaceByMenu(params);
}
