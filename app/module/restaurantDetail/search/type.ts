import type { TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import type { MenuSearchDish, MenuSearchMenu } from '../type';

export const MenuSearchType = {
  RESULTS_MENU_SEARCH: 'RESULTS_MENU_SEARCH',
  NO_RESULT_MENU_SEARCH: 'NO_RESULT_SEARCH',
  EMPTY_SEARCH: 'EMPTY_SEARCH',
} as const;
export type MenuSearchType = (typeof MenuSearchType)[keyof typeof MenuSearchType];

/** The menu that is searched. */
export interface MenuSearchRouteParams {
  restaurantId: string;
  restaurantName: string;
  brandCategory: TolvikRestaurantBrandCategoryView;
  /** Partner restaurants have a menu for each time of day. */
  menuId: string | null;
  hdrID: string | null;
}

export interface DishResult {
  dish: MenuSearchDish;
  /** Counted over the categories of all menus, from 0. */
  categoryIndex: number;
  /** In its category, from 0. */
  index: number;
}

export type MenuSearchListRow =
  | { kind: 'menu'; menu: MenuSearchMenu }
  | { kind: 'category'; name: string; haveMenuName: boolean }
  | ({ kind: 'dish'; isLast: boolean } & DishResult);
