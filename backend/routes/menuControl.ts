/*
 * Lets a running backend be put into a chosen situation: a dish or option value short of stock or
 * offline, a restaurant in another state, or a generated menu of a given size. Handlers look up
 * their target by id and hand the change to the stock or restaurant module, so that later menu
 * requests show it.
 */
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { lookUpBundle } from '../world/menu/bundle';
import { optionsOf } from '../world/menu/dish';
import { largeMenu } from '../world/menu/largeMenu';
import { dishesOf } from '../world/menu/menu';
import { changeStock, type StockChange } from '../world/menu/stock';
import {
  changeMenu,
  changeState,
  findRestaurantById,
  type RestaurantState,
  restaurantsOf,
} from '../world/restaurant/restaurants';

/**
 * Sizes for largeMenu: 300 dishes with 100 option values, for instance, to measure a very long
 * page and a very long dish sheet.
 */
interface MenuSetting {
  restaurant_id: string;
  dishes: number;
  option_values?: number;
}

/** Takes the id of a dish or of an option value; a bundle can only be taken offline. */
function setStock({ backend, body: { id, ...change } }: BackendRequest<StockChange & { id: string }>): void {
  // Searches the menus of the restaurants, comparing the id with each dish and then with the
  // values of its options, and stops at the first match.
  const isKnown = restaurantsOf(backend)
    .flatMap(dishesOf)
    .some(
      (item) =>
        item.id === id || optionsOf(item.dish).some(({ values }) => values.some((value) => value.id === id)),
    );
  // Bundles are looked up only if no dish or value matched. An unknown id fails here, before
  // changeStock is called.
  if (!isKnown && !lookUpBundle(backend, id)) {
    throw new BackendError('NOT_FOUND', `There is no dish or option value ${id}`, 404);
  }
  changeStock(backend, id, change);
}

export const menuControlRoutes = {
  'PUT /_control/stock': setStock,
  'PUT /_control/restaurant': ({
    backend,
    body,
  }: BackendRequest<{ id: string; state: RestaurantState }>): void =>
    changeState(findRestaurantById(backend, body.id), body.state, backend.clock.now()),
  'PUT /_control/menu': ({ backend, body }: BackendRequest<MenuSetting>): void =>
    changeMenu(findRestaurantById(backend, body.restaurant_id), largeMenu(body.dishes, body.option_values)),
} satisfies Routes;
