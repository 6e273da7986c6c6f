/*
 * Describes what a menu is made of and finds a dish on it by id. A Dish belongs to no restaurant
 * by itself; menuDishOf joins the two and gives the pair its id. lookUpDish answers undefined for
 * an unknown id, where findDish throws NOT_FOUND.
 */
import { ErrorCode } from '@/service/ErrorCode';
import type { TolvikCategoryViewV2$CategoryFlag } from '@/shared/vocabulary/restaurant';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import { dishIdOf } from '../restaurant/cards';
import type { OpeningHours } from '../restaurant/openingHours';
import type { Restaurant } from '../restaurant/restaurant';
import { restaurantsOf } from '../restaurant/restaurants';
import type { Bundle } from './bundle';
import type { Dish } from './dish';

/** One of a Local restaurant's menus that has hours of its own. */
export interface Serving {
  name: string;
  hours: OpeningHours;
}

export interface Category {
  name: string;
  about?: string;
  /**
   * One object may stand in several categories. dishesOf drops repeats by identity, so such a dish
   * must be built once and shared.
   */
  dishes: readonly Dish[];
  bundles?: readonly Bundle[];
  isCarousel?: true;
  flag?: TolvikCategoryViewV2$CategoryFlag;
  hasNoQuickAdd?: true;
  /**
   * The categories of one menu must share one Serving object, since servingsOf groups them by
   * identity. Those without it form the "All day" menu.
   */
  serving?: Serving;
}

export type Menu = readonly Category[];

/** A dish on one restaurant's menu; the same drink stands on many. */
export interface MenuDish {
  id: string;
  restaurant: Restaurant;
  dish: Dish;
}

export const menuDishOf = (restaurant: Restaurant, dish: Dish): MenuDish => ({
  id: dishIdOf(restaurant, dish),
  restaurant,
  dish,
});

/** Each dish once, in the menu's order. */
export const dishesOf = (restaurant: Restaurant): MenuDish[] =>
  [...new Set(restaurant.menu.flatMap(({ dishes }) => dishes))].map((dish) => menuDishOf(restaurant, dish));

export function lookUpDish(backend: Backend, id: string): MenuDish | undefined {
  // The dot keeps a restaurant whose id is only the start of another's from matching: "lemon."
  // doesn't begin "lemon-and-laurel.".
  const restaurant = restaurantsOf(backend).find((one) => id.startsWith(`${one.id}.`));
  return restaurant && dishesOf(restaurant).find((one) => one.id === id);
}

export function findDish(backend: Backend, id: string): MenuDish {
  const found = lookUpDish(backend, id);
  if (!found) {
    throw new BackendError(ErrorCode.NOT_FOUND, `There is no dish ${id}`);
  }
  return found;
}
