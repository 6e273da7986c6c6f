/*
 * Answers questions about what is on a menu: the details of a dish, the nutrition of a selection,
 * the page a link should open, and a search within one restaurant. Dishes and bundles are found by
 * the id in the path, and the detail and link handlers then turn away what is offline. browsingOf
 * supplies the ordering context, such as the kitchen, on which details and links depend. Two
 * further search routes accept a call and answer nothing.
 */
import { randomUUID } from 'node:crypto';
import type { MenuItemInventoryRequest, SelectionNutritionRecord } from '@/module/meal/type';
import type { MenuSearchRequest, MenuSearchResponse } from '@/module/restaurantDetail/type';
import type { ItemOptionSelection } from '@/service/api/records/dish';
import type { ItemTypeResponse } from '@/service/api/TolvikItemWebService';
import type { DishRecord } from '@/service/api/TolvikMenuItemWebService';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../BackendError';
import type { BackendRequest, Routes } from '../routing';
import { cartUsageOf } from '../world/cart/carts';
import { lookUpBundle } from '../world/menu/bundle';
import { dishDetailOf } from '../world/menu/dishDetail';
import { defaultChoicesOf, readChoices } from '../world/menu/dishLine';
import { servingsOf } from '../world/menu/localMenu';
import { findDish, lookUpDish } from '../world/menu/menu';
import { searchMenu } from '../world/menu/menuSearch';
import { ingredientsWith, nutritionFactOf } from '../world/menu/nutrition';
import { isOffline } from '../world/menu/stock';
import { brandCategoryOf } from '../world/restaurant/cards';
import { fulfilmentOptionsOf, isInReach } from '../world/restaurant/listings';
import { comingPeriods } from '../world/restaurant/openingHours';
import { browsingOf } from '../world/restaurant/ordering';
import { findRestaurantById } from '../world/restaurant/restaurants';

function showDish(request: BackendRequest<MenuItemInventoryRequest>): DishRecord {
  const { backend, body, params } = request;
  const item = findDish(backend, params.id ?? '');
  // Finding the dish does not settle whether it is on offer, so the stock is asked separately.
  if (isOffline(backend, item.id)) {
    throw new BackendError(ErrorCode.NOT_FOUND, `${item.dish.name} is no longer offered`);
  }
  // Besides the dish itself, the detail needs the cart's present usage, so that it can be shown
  // next to the available quantity. cart_item_id names the cart line being edited; null is turned
  // into undefined when there is none.
  return dishDetailOf(item, {
    backend,
    ordering: browsingOf(request, body),
    used: cartUsageOf(request, body.cart_item_id ?? undefined),
    ticked: body.paired_menu_items,
    menuId: body.menu_id,
  });
}

function showNutrition({
  backend,
  body,
  params,
}: BackendRequest<{ options: ItemOptionSelection[] }>): SelectionNutritionRecord {
  const { dish } = findDish(backend, params.id ?? '');
  const choices = readChoices(dish, body.options);
  const isFixed = dish.nutrition === 'fixed';
  // A dish with fixed nutrition is worked out from its default choices whatever was selected; any
  // other dish follows the selection, so leaving out the pita lowers the calories by the pita's
  // share.
  const facts = nutritionFactOf(dish, ingredientsWith(dish, isFixed ? defaultChoicesOf(dish) : choices));
  // The mismatch is reported only if nutrition is fixed and choices were sent, since the figures
  // then do not reflect them. For unknown nutrition the facts are withheld but the ingredients are
  // still described.
  return {
    nutrition_fact: dish.nutrition === 'unknown' ? null : facts,
    ingredient_desc: facts.ingredient_desc,
    any_option_mismatch: isFixed && choices.length > 0,
    display_kids_calories_disclaimer: dish.nutrition === 'forChildren',
  };
}

/** Tells a link to an item which page it has to open. */
function showItemType(request: BackendRequest): ItemTypeResponse {
  const id = request.params.id ?? '';
  const bundle = lookUpBundle(request.backend, id);
  // Dishes are looked up only if no bundle has this id; whether a bundle was found also decides
  // the item type in the reply.
  const item = bundle ?? lookUpDish(request.backend, id);
  if (!item || isOffline(request.backend, item.id)) {
    throw new BackendError(ErrorCode.ITEM_NOT_FOUND);
  }
  const ordering = browsingOf(request, {});
  // Reach matters only where ordering is served at all. If it is not, this test is skipped and the
  // link still learns its item type.
  if (ordering.isServed && !isInReach(item.restaurant, ordering)) {
    throw new BackendError(ErrorCode.OUT_OF_SERVICE_AREA);
  }
  return {
    item_type: bundle ? 'BUNDLE_ITEM' : 'MENU_ITEM',
    hdr_id: ordering.kitchen.id,
    restaurant_fulfillment_options: fulfilmentOptionsOf(item.restaurant),
    brand_category: brandCategoryOf(item.restaurant).brand_category,
  };
}

function search({ backend, body, address }: BackendRequest<MenuSearchRequest>): MenuSearchResponse {
  const restaurant = findRestaurantById(backend, body.restaurant_id);
  // Looks for the requested menu among the servings for the current time. If no id matches, shown
  // is undefined and the search falls back to the restaurant's whole menu.
  const shown = servingsOf(restaurant, backend.clock.now()).find(({ id }) => id === body.menu_id);
  // The spread makes a copy with the chosen menu, so the search is narrowed without changing the
  // restaurant itself.
  const menu_categories = searchMenu(
    { ...restaurant, menu: shown?.categories ?? restaurant.menu },
    { backend, query: body.query_term, address },
  );
  const operating_hours = comingPeriods(restaurant, backend.clock.now());
  // Without a match the list of menus is empty, instead of holding a menu without categories.
  return {
    menu_search_query_history_id: randomUUID(),
    menus: menu_categories.length > 0 ? [{ menu_name: '', operating_hours, menu_categories }] : [],
  };
}

export const menuItemRoutes = {
  'PUT /menu-item/:id/with-inventory/v2': showDish,
  'PUT /menu-item/:id/nutrition': showNutrition,
  'GET /item/:id/type': showItemType,
  'PUT /search/restaurant-menu/v2': search,
  'PUT /search/restaurant-menu-store-click': () => undefined,
  'PUT /from-your-search/store': () => undefined,
} satisfies Routes;
