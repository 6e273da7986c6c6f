/*
 * Holds the menu search's rules and conversions, which keep no state of their own. A query is
 * checked for length, and the response has its missing lists filled in before anything else walks
 * through it. From then on the categories of all menus are treated as one flat list. A result's
 * categoryIndex points into that list, and the rows, the click request and the analytics rely on
 * the same order.
 */
import { getItemPositions } from '@/analytics/menuAttributes';
import { getRootState } from '@/framework';
import type { Maybe } from '@/shared/format/Maybe';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { TolvikRestaurantBrandCategoryView } from '@/shared/vocabulary';
import type {
  FieldHighlightedMap,
  MenuSearchCategory,
  MenuSearchClickRequest,
  MenuSearchRecord,
  MenuSearchResponse,
  RestaurantDetailRouteParams,
} from '../type';
import type { DishResult, MenuSearchListRow, MenuSearchRouteParams } from './type';

/**
 * The 35 characters include the single blanks between words, so five words of the full 15 letters
 * would not fit.
 */
const LIMITS = { text: 35, words: 5, word: 15 };

/** Whether a text is short enough to be searched; blanks at its ends and between its words don't count. */
export function checkSearchQuery(text: string): boolean {
  // Splitting a blank text gives one empty word, not an empty list, which is why the check below
  // also asks for a length above 0.
  const words = text.trim().split(/\s+/);
  return (
    words.length <= LIMITS.words &&
    words.join(' ').length <= LIMITS.text &&
    words.every(({ length }) => length > 0 && length <= LIMITS.word)
  );
}

/**
 * Takes only the first highlighted text of a field, and an empty one when the map or the field is
 * missing.
 */
export const formatHighlightText = (map: Maybe<FieldHighlightedMap>, field: string): string =>
  map?.[field]?.[0] ?? '';

/**
 * Lists that are null or missing become empty ones. Later functions map over menus, categories and
 * dishes without checking, so a raw response must not get past this step.
 */
export const completeResults = (response: MenuSearchRecord): MenuSearchResponse => ({
  ...response,
  menus: (response.menus ?? []).map((menu) => ({
    ...menu,
    menu_categories: (menu.menu_categories ?? []).map((category) => ({
      ...category,
      dishes: category.dishes ?? [],
    })),
  })),
});

export const resultCategoriesOf = ({ menus }: MenuSearchResponse): MenuSearchCategory[] =>
  menus.flatMap((menu) => menu.menu_categories);

/** A menu gets a row only where there are several to tell apart. */
export function getResultRows(response: MenuSearchResponse): MenuSearchListRow[] {
  // Categories are found by identity, so two of the same name in different menus keep their own
  // index. If the first menu has two categories, the second menu's first one gets index 2. Copying
  // the categories before this lookup would give -1.
  const allCategories = resultCategoriesOf(response);
  // Rows follow the response: a menu, then each category followed by its dishes. haveMenuName
  // tells whether the menu has a name, even where a single menu gets no row for it. isLast is
  // counted within a category.
  return response.menus.flatMap((menu): MenuSearchListRow[] => [
    ...(response.menus.length > 1 && menu.menu_name ? [{ kind: 'menu', menu } as const] : []),
    ...menu.menu_categories.flatMap((category): MenuSearchListRow[] => [
      { kind: 'category', name: category.name, haveMenuName: !!menu.menu_name },
      ...category.dishes.map((dish, index) => ({
        kind: 'dish' as const,
        dish,
        index,
        categoryIndex: allCategories.indexOf(category),
        isLast: index === category.dishes.length - 1,
      })),
    ]),
  ]);
}

/** The state of the page under the search. One of our own restaurants may lie in the stack below a partner's. */
export function searchedPage({ brandCategory }: Pick<MenuSearchRouteParams, 'brandCategory'>) {
  const { detail, mpRestaurantDetail } = getRootState().app;
  const page = GlobalUtil.checkIsMP(brandCategory) ? mpRestaurantDetail : detail;
  // The empty object lets callers destructure the parameters even when the page has none.
  const routerParams: RestaurantDetailRouteParams = page.routerParams ?? {};
  return { restaurantInfo: page.restaurantInfo, routerParams, activeDiningOption: page.activeDiningOption };
}

/** A search with its response. */
export interface MenuSearch {
  routerParams: MenuSearchRouteParams;
  queryTerm: string;
  menuSearchResponse: MenuSearchResponse;
}

export function getClickRequest(
  search: MenuSearch,
  { dish, categoryIndex, index }: DishResult,
): MenuSearchClickRequest {
  const categories = resultCategoriesOf(search.menuSearchResponse);
  // Every dish of the response in the order of the rows, each with the name of its category. The
  // ids sent below come from this same list, so both lists match position by position.
  const shown = categories.flatMap(({ name, dishes }) =>
    dishes.map(({ dish_name, dish_id, price, item_type_view, sub_type, field_highlighted_map }) => ({
      dish_name,
      dish_id,
      menu_category: name,
      price,
      item_type_view,
      sub_type,
      field_highlighted_map,
    })),
  );
  // The position starts at 0 and counts across categories: menuRanking covers what precedes the
  // category, and index is added to it. The analytics events add 1 to the same sum.
  return {
    clicked_dish_id: dish.dish_id,
    menu_search_query_history_id: search.menuSearchResponse.menu_search_query_history_id,
    position: getItemPositions(categories, categoryIndex).menuRanking + index,
    query_term: search.queryTerm,
    field_highlighted_map: dish.field_highlighted_map,
    dish_ids_shown_to_customer: shown.map(({ dish_id }) => dish_id),
    dishes_shown_to_customer: shown,
    restaurant_id: search.routerParams.restaurantId,
    business_line: null,
    brand_category: TolvikRestaurantBrandCategoryView.TOLVIK_HDR,
    restaurant_name: search.routerParams.restaurantName,
    menu_position: dish.dish_index_in_menu,
  };
}
