import type { MenuItemDetail } from '@/module/meal/type';
import { Navigation } from '@/service/Navigation';
import { RestaurantStatusView, TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { AddToCartCheckScheduleHopUp } from './AddToCartCheckScheduleHopUp';

interface Item extends Pick<
  MenuItemDetail,
  'opening_time' | 'restaurant_name_view' | 'support_schedule_order'
> {
  restaurant_status: string;
}

/** Responses name an open restaurant in either vocabulary. */
const OPEN: readonly string[] = [TolvikRestaurantStatusView.OPEN, RestaurantStatusView.AVAILABLE];

/** Asks first when the item could only be scheduled for later. */
export function addToCartCheckIsSchedule(item: Item, addToCart: () => void): void {
  const { opening_time, support_schedule_order, restaurant_status } = item;
  if (opening_time && support_schedule_order && !OPEN.includes(restaurant_status)) {
    const brand_nickname = item.restaurant_name_view?.brand_nickname ?? '';
    Navigation.modal(AddToCartCheckScheduleHopUp, { brand_nickname, opening_time, addToCart });
  } else {
    addToCart();
  }
}
