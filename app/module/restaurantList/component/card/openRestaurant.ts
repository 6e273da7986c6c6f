/*
 * Reports a tap on a restaurant's card and then opens the page that fits the restaurant. The list
 * the card stands in selects the dining option, the page source and the kitchen, through the lists
 * table. The event goes out and the shared page source is set before any page is opened.
 */
import { PageSources, RDPViewed$PageSource } from '@/analytics/PageSources';
import { getRootState, dispatch } from '@/framework';
import { RestaurantDetailSourceType } from '@/module/restaurantDetail';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { restaurantActions } from '../..';
import { RestaurantListEvent } from '../../delivery/RestaurantListEvent';
import { RestaurantUtil } from '../../delivery/RestaurantUtil';
import { type RestaurantCardRecord, type RestaurantListSource } from '../../delivery/type';

/**
 * RestaurantItem keeps these values in a ref and refreshes them after each render, so a tap
 * reports the card's latest place.
 */
interface TappedCard {
  restaurant: RestaurantCardRecord;
  source: RestaurantListSource;
  /** Its place in its section, from 0, and that section's length. */
  position: number;
  count: number;
}

/** What differs between the delivery and the pickup list. */
const lists = {
  DELIVERY: {
    diningOption: TolvikDiningOptionView.DELIVERY,
    pageSource: RDPViewed$PageSource.DELIVERY_RLP,
    // A function, so that the kitchen is read from the state at the tap and not when the module
    // loads. The ID is undefined while the state holds no kitchen.
    kitchenId: () => getRootState().app.restaurant.hdrInfo?.id,
  },
  HDR_PICK_UP: {
    diningOption: TolvikDiningOptionView.PICKUP,
    pageSource: RDPViewed$PageSource.PICKUP_RLP,
    kitchenId: () => getRootState().app.pickUp.pickUpLists.hdr_info?.id,
  },
} as const satisfies Record<RestaurantListSource, object>;

const getRDPSource = (list: RestaurantListSource) =>
  list === 'HDR_PICK_UP' ? RestaurantDetailSourceType.PICKUP_RLP : RestaurantDetailSourceType.DELIVERY_RLP;

/** Opens a restaurant's menu, or its About page if it is coming soon. */
export function openRestaurant({ restaurant, source: list, position, count }: TappedCard): void {
  const { diningOption, pageSource, kitchenId } = lists[list];
  const { id, brand_category } = restaurant;
  const sourceOfTap = RestaurantUtil.getRestaurantSourceOfTap(restaurant);
  const status = RestaurantUtil.getRestaurantStatus(restaurant);
  RestaurantListEvent.restaurantCardTapped({
    restaurant,
    status,
    sourceOfTap,
    source: pageSource,
    position,
    count,
    diningOption,
  });
  // Set for all the branches below, including the About page.
  PageSources.RDPViewedPageSource = pageSource;

  const page = { id, hdrID: kitchenId(), diningOption, source: getRDPSource(list) };
  // Comes first, so a restaurant that is coming soon gets its About page whatever its brand
  // category.
  if (restaurant.isComingSoon) {
    dispatch(restaurantActions.goToAboutRestaurantPageFromRLP(id, diningOption));
  } else if (GlobalUtil.checkIsMP(brand_category)) {
    Navigation.switch('MPRestaurantDetail', { ...page, pageSource });
  } else if (GlobalUtil.checkIsTolvikHDR(brand_category)) {
    // A category that neither check accepts opens no page, though its tap has been reported.
    Navigation.switch('RestaurantDetail', { ...page, sourceOfTap, restaurantInfo: { ...restaurant } });
  }
}
