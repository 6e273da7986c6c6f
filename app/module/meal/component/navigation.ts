import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { AddToCartCheckScheduleHopUp } from '@/component/ItemPage';
import { dispatch, getRootState } from '@/framework';
import { RestaurantDetailSourceType } from '@/module/restaurantDetail';
import { Navigation } from '@/service/Navigation';
import { RestaurantStatusView, TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { isInStack } from '../common/navigation';
import { restaurantDetailActions } from '../common/restaurantPage';
import { IDPActions } from '../index';
import { IDPSource } from '../sources';
import type { MealHopUpParams, MealRouteParams, MenuItemDetail } from '../type';

export const openPdf = (url: string): void => Navigation.switch('NutritionAllergensWebView', { url });

/** Lists that show a dish away from its restaurant's menu. */
const EXPLORE_SOURCES: readonly (IDPSource | undefined)[] = [
  IDPSource.HOME_PAGE_POPULAR_DISHES,
  IDPSource.HOME_PAGE_ORDER_AGAIN,
  IDPSource.HOME_PAGE_RECOMMENDED_FOR_YOU,
  IDPSource.RDP_RECOMMENDATION,
  IDPSource.SearchItemResult,
  IDPSource.CUISINE_FILTER,
  IDPSource.COLLECTIONS,
  IDPSource.COLLECTIONS_HOME_PAGE,
];

export const offersFullMenu = (source: IDPSource | undefined): boolean => EXPLORE_SOURCES.includes(source);

function returnToMenu({ restaurantInfo, diningOption, hdrID }: MealRouteParams): void {
  const id = restaurantInfo?.id;
  Navigation.switch('RestaurantDetail');
  if (!id || id === getRootState().app.detail.restaurantInfo?.id) return;
  const pageSource = RDPViewed$PageSource.RECOMMENDATION_EXPLORE_FULL_MENU;
  PageSources.RDPViewedPageSource = pageSource;
  dispatch(
    restaurantDetailActions.restaurantDetail({
      restaurantId: id,
      clearDataAll: true,
      initRDPState: true,
      needSendRDPViewEvent: true,
      routerParams: { id, diningOption, hdrID, source: RestaurantDetailSourceType.RDP, pageSource },
    }),
  );
}

function replaceByMenu({ restaurantInfo, diningOption, hdrID, clickSource, source }: MealRouteParams): void {
  if (!restaurantInfo?.id) return;
  const { COLLECTION_PAGE, IDP } = RDPViewed$PageSource;
  const isFromCollection = source === IDPSource.COLLECTIONS;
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

export function exploreFullMenu(params: MealRouteParams): void {
  if (isInStack('RestaurantDetail')) returnToMenu(params);
  else replaceByMenu(params);
}

/** Responses name an open restaurant in either vocabulary. */
const OPEN: readonly string[] = [TolvikRestaurantStatusView.OPEN, RestaurantStatusView.AVAILABLE];

/** Asks first when the dish could only be scheduled for later. */
export function addToCartCheckIsSchedule(item: MenuItemDetail, addToCart: () => void): void {
  const { opening_time, support_schedule_order, restaurant_status } = item;
  if (opening_time && support_schedule_order && !OPEN.includes(restaurant_status)) {
    const brand_nickname = item.restaurant_name_view?.brand_nickname ?? '';
    Navigation.modal(AddToCartCheckScheduleHopUp, { brand_nickname, opening_time, addToCart });
  } else {
    addToCart();
  }
}

/** The sheet stays in the stack, below the page. */
export function openBundleDishPage(item: MenuItemDetail, params: MealHopUpParams): void {
  dispatch(
    IDPActions.deeplink({
      itemId: item.id,
      brandItemId: item.brand_item_id ?? '',
      restaurantInfo: params.restaurantInfo ?? null,
      source: IDPSource.BDP,
      hdrID: params.hdrID,
      diningOption: params.diningOption,
      anchorRestaurantBrandName: params.anchorRestaurantBrandName,
      anchorRestaurantId: params.anchorRestaurantId,
      rdpRestaurantRecommendationEventId: params.rdpRestaurantRecommendationEventId,
      itemPosition: null,
    }),
  );
}
