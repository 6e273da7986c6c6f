/*
 * Adds an item to the cart at once, or opens a modal that receives `addToCart` and leaves the
 * adding to it.
 */
import type { MenuItemDetail } from '@/module/meal/type';
import { Navigation } from '@/service/Navigation';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { AddToCartCheckScheduleHopUp } from './AddToCartCheckScheduleHopUp';

type Item = Pick<
  MenuItemDetail,
  'opening_time' | 'restaurant_name_view' | 'restaurant_status' | 'support_schedule_order'
>;

/** Asks first when the item could only be scheduled for later. */
export function addToCartCheckIsSchedule(item: Item, addToCart: () => void): void {
  // The modal needs an opening time, schedule support and a status other than OPEN. If one is
  // lacking, for example no `opening_time`, the item is added directly, even when the restaurant
  // isn't open.
  const { opening_time, support_schedule_order, restaurant_status } = item;
  if (opening_time && support_schedule_order && restaurant_status !== TolvikRestaurantStatusView.OPEN) {
    const brand_nickname = item.restaurant_name_view?.brand_nickname ?? '';
    Navigation.modal(AddToCartCheckScheduleHopUp, { brand_nickname, opening_time, addToCart });
  } else {
    addToCart();
  }
}
