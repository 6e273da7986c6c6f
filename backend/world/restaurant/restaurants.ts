/*
 * Builds the table of restaurants once, when the module loads, and gives each backend its own list
 * of copies to read and change. Lookups go through `restaurantsOf`, so they see what `changeMenu`,
 * `changeState` and `changeNumberOfRestaurants` did to that backend's list. The table itself is
 * left unchanged and is the source for each new list.
 */
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import type { Menu } from '../menu/menu';
import { localMenuOf } from '../menu/menus/localMenus';
import { signatureMenus } from '../menu/menus/signatureMenus';
import { localRestaurants } from './localRestaurants';
import type { LocalRestaurant, Restaurant } from './restaurant';
import { signatureRestaurants } from './signatureRestaurants';

const POPULAR = 4;

/**
 * Takes the first four dishes in menu order, across sections: a first section of three leaves room
 * for one from the second. Throwing on an empty menu is what guarantees the non-empty type of
 * `dishes`.
 */
function popularDishesOf(menu: Menu): Restaurant['dishes'] {
  const [best, ...others] = menu.flatMap(({ dishes }) => dishes).slice(0, POPULAR);
  if (!best) {
    throw new Error('A menu needs a dish');
  }
  return [best, ...others];
}

const signatureRestaurant = (id: keyof typeof signatureRestaurants): Restaurant => ({
  ...signatureRestaurants[id],
  id,
  menu: signatureMenus[id],
  dishes: popularDishesOf(signatureMenus[id]),
});

/**
 * Signature restaurants come first, then the Local ones, whose entries bring their own `dishes`.
 * An empty signature menu already throws here, while the module loads.
 */
const table: readonly Restaurant[] = [
  ...(Object.keys(signatureRestaurants) as (keyof typeof signatureRestaurants)[]).map(signatureRestaurant),
  ...Object.entries<LocalRestaurant>(localRestaurants).map(([id, entry]) => ({
    ...entry,
    id,
    menu: localMenuOf(id, entry),
  })),
];

/** Copies, since the controls change restaurants in place. */
const createList = () => ({ restaurants: table.map((restaurant) => ({ ...restaurant })) });

export const restaurantsOf = (backend: Backend): readonly Restaurant[] =>
  backend.data(createList).restaurants;

/** Sets the number of restaurants for a benchmark, repeating the real ones with numbered names. */
export function changeNumberOfRestaurants(backend: Backend, count: number): void {
  // With a table of 10 and a count of 25 this makes 3 rounds, and the 30 results are cut to 25.
  // The first round keeps the original ids, so lookups by them still work. Earlier changes to
  // menus or states are lost, since the copies come from the table.
  const rounds = Array.from({ length: Math.ceil(count / table.length) }, (_, round) => round + 1);
  backend.data(createList).restaurants = rounds
    .flatMap((round) =>
      table.map((restaurant) =>
        round === 1
          ? { ...restaurant }
          : { ...restaurant, id: `${restaurant.id}-${round}`, name: `${restaurant.name} ${round}` },
      ),
    )
    .slice(0, count);
}

/**
 * Replaces the arrays instead of editing them, because the copies are shallow and share them with
 * the table. The dishes come first, so an empty menu throws before anything has changed.
 */
export function changeMenu(restaurant: Restaurant, menu: Menu): void {
  restaurant.dishes = popularDishesOf(menu);
  restaurant.menu = menu;
}

/** When a restaurant in each state opens and closes, in minutes from now. */
const states = {
  open: [-60, 600],
  closingSoon: [-600, 10],
  paused: [-60, 600],
  openingSoon: [120, 600],
  closed: [1200, 1800],
  comingSoon: [1200, 1800],
} as const;

export type RestaurantState = keyof typeof states;

const MINUTE = 60 * 1000;
const MINUTES_IN_DAY = 24 * 60;

/** Moves the restaurant's hours so that it is in this state now; from there the clock takes it on. */
export function changeState(restaurant: Restaurant, state: RestaurantState, now: Date): void {
  // At 10:00, `openingSoon` gives a start at 12:00 and an end at 20:00.
  const [opens, closes] = states[state];
  const at = (day: number, minutes: number) =>
    new Date(now.getTime() + (day * MINUTES_IN_DAY + minutes) * MINUTE);
  // The same hours repeat for seven days, the first of them today.
  restaurant.periods = [0, 1, 2, 3, 4, 5, 6].map((day) => ({
    start_time: at(day, opens),
    end_time: at(day, closes),
  }));
  // Both fields are set on each call, so leaving a state also clears its mark. They are all that
  // separates `paused` from `open` and `comingSoon` from `closed`, whose hours are equal.
  restaurant.pausesOrders = state === 'paused' ? [0, 60] : undefined;
  restaurant.isComingSoon = state === 'comingSoon';
}

/**
 * An undefined id ends in the same NOT_FOUND error as an unknown one.
 */
export function findRestaurantById(backend: Backend, id: string | undefined): Restaurant {
  const restaurant = restaurantsOf(backend).find((one) => one.id === id);
  if (!restaurant) {
    throw new BackendError(ErrorCode.NOT_FOUND, `There is no restaurant ${id}`);
  }
  return restaurant;
}

/** The restaurant that a request names in its path. */
export const findRestaurant = ({ backend, params }: BackendRequest): Restaurant =>
  findRestaurantById(backend, params.id);
