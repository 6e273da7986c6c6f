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

function chooseDiningOption({ dining_options: [only, ...others] }: LinkedRestaurant, place: Place) {
  if (only && others.length === 0) {
    return only;
  }
  return place.isPickup && place.hdrId ? PICKUP : DELIVERY;
}

const idOnTop = (): unknown => {
  const params = Navigation.currentRoute?.params;
  return params && 'id' in params ? params.id : undefined;
};

/** A restaurant's page is never stacked on another restaurant's, nor on the cart. */
function leaveOtherRestaurant(page: RestaurantPage, id: string): void {
  const name = Navigation.currentRoute?.name;
  if ((name === page || name === 'ShopCart') && idOnTop() !== id) {
    Navigation.switchToHomepage({ routeName: 'HomePage', withoutWaiting: true });
  }
}

function openPage(restaurant: LinkedRestaurant, diningOption: TolvikDiningOptionView, startOfMenu?: string) {
  const { restaurant_id: id, hdr_id: hdrID } = restaurant;
  const params = { id, hdrID, diningOption, source: RestaurantDetailSourceType.DEEP_LINK };
  if (GlobalUtil.checkIsMP(restaurant.brand_category)) {
    leaveOtherRestaurant('MPRestaurantDetail', id);
    Navigation.switchWithoutWaiting('MPRestaurantDetail', { ...params, pageSource: 'Deeplink' });
    return;
  }
  PageSources.RDPViewedPageSource = RDPViewed$PageSource.DEEP_LINK;
  const isOpen = Navigation.currentRoute?.name === 'RestaurantDetail' && idOnTop() === id;
  leaveOtherRestaurant('RestaurantDetail', id);
  Navigation.switchWithoutWaiting('RestaurantDetail', { ...params, startOfMenu });
  if (isOpen && startOfMenu === 'true') {
    DeviceEvents.emit(RDP_SCROLL_TO_CATEGORY);
  }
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
  if (restaurant && !visit.isOver) {
    openPage(restaurant, chooseDiningOption(restaurant, place), link.startOfMenu);
    autoApplyPromoCode(link.promoCode, 250);
  }
}
