/*
 * Opens the menu search as a full-screen modal whose component is imported on demand, with
 * parameters taken from the restaurant and the caller.
 */
import { async } from '@/framework';
import { Navigation } from '@/service/Navigation';
import type { RestaurantDetailRecord } from '../type';
import type { MenuSearchRouteParams } from './type';

const MenuSearch = async<{ menu: MenuSearchRouteParams }>(
  () => sync(import('./component/MenuSearch')).MenuSearch,
);

/** Opens the search over a restaurant's page, ours or a partner's. */
export function showMenuSearch(
  restaurant: RestaurantDetailRecord | null,
  shown: Pick<MenuSearchRouteParams, 'brandCategory' | 'menuId'>,
): void {
  // A null restaurant still opens the search, with empty strings for id and name and null for
  // `hdrID`.
  const menu = {
    ...shown,
    restaurantId: restaurant?.id ?? '',
    restaurantName: restaurant?.restaurant_name_view?.name ?? '',
    hdrID: restaurant?.hdr_info?.id ?? null,
  };
  Navigation.modalWithoutAnimated(MenuSearch, { menu }, { fullScreen: true });
}
