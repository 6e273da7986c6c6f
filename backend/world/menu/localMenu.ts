import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import { menuHours, type Period } from '../restaurant/openingHours';
import { isLocal, type Restaurant } from '../restaurant/restaurant';
import { slugOf } from '../words';
import type { Dish } from './dish';
import type { MenuDish } from './menu';

export interface Variation {
  id: string;
  name: string;
  cents: number;
}

/** The first is the default. */
export const variationsOf = ({ variations = [] }: Dish): Variation[] =>
  variations.map((variation) => ({ ...variation, id: slugOf(variation.name) }));

/** Undefined for a dish that has none. */
export function readVariation(dish: Dish, id: string | null | undefined): Variation | undefined {
  const variation = variationsOf(dish).find((one) => one.id === id);
  if (!variation && (id || dish.variations)) {
    throw new BackendError(ErrorCode.VARIATION_NOT_FOUND, `Please choose a size of ${dish.name}`);
  }
  return variation;
}

/** A whole day ends just before midnight, so that it doesn't read "12:00am-12:00am". */
function asStated({ start_time, end_time }: Period): Period {
  const isWholeDay =
    start_time.getHours() === end_time.getHours() && start_time.getDate() !== end_time.getDate();
  return { start_time, end_time: isWholeDay ? new Date(end_time.getTime() - 1) : end_time };
}

/** A Local restaurant's menus, each with the period in which it serves now or next. */
export const servingsOf = (restaurant: Restaurant, now: Date) =>
  [...new Set(restaurant.menu.map(({ serving }) => serving))].map((serving) => {
    const name = serving?.name ?? 'All day';
    return {
      id: `${restaurant.id}.menu.${slugOf(name)}`,
      name,
      periods: menuHours(serving ?? restaurant, now).map(asStated),
      categories: restaurant.menu.filter((category) => category.serving === serving),
    };
  });

/** When an item is served: on the given menu, or on any that has it. */
export const servingPeriodsOf = (
  { restaurant, dish }: MenuDish,
  now: Date,
  menuId?: string | null,
): Period[] =>
  servingsOf(restaurant, now)
    .filter(
      ({ id, categories }) =>
        (!menuId || id === menuId) && categories.some(({ dishes }) => dishes.includes(dish)),
    )
    .flatMap(({ periods }) => periods)
    .toSorted((a, b) => a.start_time.getTime() - b.start_time.getTime());

export function rejectOutsideMenuHours(item: MenuDish, now: Date): void {
  if (isLocal(item.restaurant) && !servingPeriodsOf(item, now).some(({ start_time }) => start_time <= now)) {
    throw new BackendError(ErrorCode.ITEM_UNAVAILABLE, `${item.dish.name} isn’t served at this hour.`);
  }
}
