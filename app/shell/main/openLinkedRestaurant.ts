import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { call, type Operation } from '@/framework';
import { RDP_SCROLL_TO_CATEGORY, RestaurantDetailSourceType } from '@/module/restaurantDetail';
import { DeviceEvents } from '@/platform/DeviceEvents';
import {
  type RestaurantDeepLinkResponse,
  TolvikRestaurantWebService,
} from '@/service/api/TolvikRestaurantWebService';
import { Navigation } from '@/service/Navigation';
import { topPageVisit } from '@/service/navigation/topRouteVisit';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { autoApplyPromoCode } from '../deepLink/autoApplyPromoCode';

export interface RestaurantLink {
  id?: string;
  brand_id?: string;
  promoCode?: string;
  startOfMenu?: string;
}

interface Place {
  hdrId: string | null;
  /** The customer is looking at the pickup list. */
  isPickup: boolean;
}

type LinkedRestaurant = NonNullable<RestaurantDeepLinkResponse['restaurant']>;
type RestaurantPage = 'RestaurantDetail' | 'MPRestaurantDetail';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;

function chooseDiningOption({ dining_options }: LinkedRestaurant, place: Place): TolvikDiningOptionView {
  const [only, ...others] = dining_options ?? [];
  if (only && others.length === 0) {
    return only;
  }
  return place.isPickup && place.hdrId ? PICKUP : DELIVERY;
}

/** Whether the page shows that restaurant, on top or under other pages. */
const isOpen = (page: RestaurantPage, id: string): boolean => {
  const params = Navigation.routes.filter(({ name }) => name === page).at(-1)?.params;
  return !!params && 'id' in params && params.id === id;
};

/** A restaurant's page is never stacked on another restaurant's, nor on the cart. */
function leaveOtherRestaurant(page: RestaurantPage, id: string): void {
  const name = Navigation.currentRoute?.name;
  if (name === 'ShopCart' || (name === page && !isOpen(page, id))) {
    Navigation.switchToHomepage({ routeName: 'HomePage', withoutWaiting: true });
  }
}

function openPage(
  restaurant: LinkedRestaurant,
  id: string,
  diningOption: TolvikDiningOptionView,
  startOfMenu?: string,
): void {
  const page = GlobalUtil.checkIsMP(restaurant.brand_category) ? 'MPRestaurantDetail' : 'RestaurantDetail';
  const isOnTop = Navigation.currentRoute?.name === page && isOpen(page, id);
  leaveOtherRestaurant(page, id);
  const source = RestaurantDetailSourceType.DEEP_LINK;
  const params = { id, hdrID: restaurant.hdr_id, diningOption, source };
  // What another restaurant's page was opened with, such as a search, says nothing about this one.
  const merge = isOpen(page, id);
  if (page === 'MPRestaurantDetail') {
    Navigation.switchWithoutWaiting(page, { ...params, pageSource: 'Deeplink' }, merge);
    return;
  }
  PageSources.RDPViewedPageSource = RDPViewed$PageSource.DEEP_LINK;
  Navigation.switchWithoutWaiting(page, { ...params, startOfMenu }, merge);
  if (isOnTop && startOfMenu === 'true') DeviceEvents.emit(RDP_SCROLL_TO_CATEGORY);
}

/**
 * Opens a restaurant's page from a link, by restaurant or by brand, where the backend finds one nearby, unless the
 * customer goes back meanwhile.
 */
export function* openLinkedRestaurant(link: RestaurantLink, place: Place): Operation {
  const request = {
    selected_hdr_id: place.hdrId,
    brand_id: link.brand_id || null,
    restaurant_id: link.id || null,
    dining_option: place.isPickup ? PICKUP : DELIVERY,
  };
  const visit = topPageVisit();
  const { restaurant } = yield* call(() => TolvikRestaurantWebService.deeplink(request));
  const id = restaurant?.restaurant_id;
  if (id && !visit.isOver) {
    openPage(restaurant, id, chooseDiningOption(restaurant, place), link.startOfMenu);
    autoApplyPromoCode(link.promoCode, 250);
  }
}
