/*
 * Turns a restaurant's menu into the category records that the app shows, for the restaurant page
 * and for Local menus. Both exports go through `categoryRecordOf`, which looks up the dishes and
 * bundles of a category in the restaurant, drops those that are offline and puts the dishes before
 * the bundles. `categoriesOf` also makes two sections that are not in the menu and leaves out
 * sections without items. Nothing is stored: each call reads the stock state of the backend
 * afresh.
 */
import type { MenuCategoryItem, RestaurantMenu, TolvikCategoryViewV2 } from '@/module/restaurantDetail/type';
import { iconUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import type { Ordering } from '../restaurant/ordering';
import type { Restaurant } from '../restaurant/restaurant';
import { slugOf } from '../words';
import { menuBundleOf } from './bundle';
import { bundleSummaryOf } from './bundleRecords';
import { dishSummaryOf } from './dishSummary';
import { goToBundlesOf, goTosOf } from './goTos';
import { servingsOf } from './localMenu';
import { type Category, menuDishOf } from './menu';
import { isOffline } from './stock';

/**
 * The slice is taken before offline dishes are dropped, so an offline dish among the first three
 * leaves two cards and the fourth dish does not move up.
 */
const POPULAR = 3;

/** The cards of one category. */
const itemsOf = (
  backend: Backend,
  restaurant: Restaurant,
  { dishes }: Category,
  address: string,
): MenuCategoryItem[] =>
  dishes
    .map((dish) => menuDishOf(restaurant, dish))
    .filter(({ id }) => !isOffline(backend, id))
    .map((item) => ({
      menu_item: dishSummaryOf(backend, item, address),
      is_large_card: item.dish.isLargeCard ?? false,
    }));

/**
 * The id comes from the restaurant and the slug of the name, so names within one restaurant must
 * give different slugs for the ids to stay distinct.
 */
const categoryRecordOf = (
  backend: Backend,
  restaurant: Restaurant,
  category: Category,
  ordering: Ordering,
): TolvikCategoryViewV2 => ({
  id: `${restaurant.id}.category.${slugOf(category.name)}`,
  name: category.name,
  description: category.about ?? null,
  icon: category.flag === 'SPOTLIGHT' ? { image_url: iconUrl(ordering.address, 'leaf') } : null,
  sub_header: null,
  background_color: null,
  spotlight_flag: category.flag === 'SPOTLIGHT',
  category_flag: category.flag ?? null,
  category_run_id: null,
  type: 'TOLVIK_CATEGORY',
  enable_quick_add: !category.hasNoQuickAdd,
  display_condensed_view: category.isCarousel ?? false,
  items: [
    ...itemsOf(backend, restaurant, category, ordering.address),
    ...bundleItemsOf(backend, restaurant, category, ordering.address),
  ],
});

const bundleItemsOf = (
  backend: Backend,
  restaurant: Restaurant,
  { bundles = [] }: Category,
  address: string,
): MenuCategoryItem[] =>
  bundles
    .map((bundle) => menuBundleOf(restaurant, bundle))
    .filter(({ id }) => !isOffline(backend, id))
    .map((item) => ({
      bundle_item: bundleSummaryOf(backend, item, address),
      is_large_card: item.bundle.isLargeCard ?? false,
    }));

/** The sections of a restaurant's page: the customer's Go-To's, its most popular dishes, then its menu. */
export function categoriesOf(
  backend: Backend,
  restaurant: Restaurant,
  ordering: Ordering,
): TolvikCategoryViewV2[] {
  // `type` has to follow the spread, because `categoryRecordOf` has already set it to
  // TOLVIK_CATEGORY.
  const recordOf = (category: Category, type: TolvikCategoryViewV2['type']) => ({
    ...categoryRecordOf(backend, restaurant, category, ordering),
    type,
  });
  const goTos = goTosOf(backend, restaurant, ordering)
    .filter(({ id }) => !isOffline(backend, id))
    .map((menu_item) => ({ menu_item, is_large_card: false }));
  const goToBundles = goToBundlesOf(backend, restaurant, ordering).map((bundle_item) => ({
    bundle_item,
    is_large_card: false,
  }));
  // Go-To's start as a category without dishes, whose empty `items` are then replaced. The filter
  // runs last, so a section also disappears when all it had is offline.
  return [
    { ...recordOf({ name: 'Your Go To’s', dishes: [] }, 'GO_TOS'), items: [...goTos, ...goToBundles] },
    recordOf({ name: 'Popular', dishes: restaurant.dishes.slice(0, POPULAR) }, 'POPULAR'),
    ...restaurant.menu.map((category) => recordOf(category, 'TOLVIK_CATEGORY')),
  ].filter(({ items }) => items.length > 0);
}

/**
 * The next opening is the first period in list order that starts after now, or null when none
 * does. Categories without items stay in these menus.
 */
export const localMenusOf = (
  backend: Backend,
  restaurant: Restaurant,
  ordering: Ordering,
): RestaurantMenu[] =>
  servingsOf(restaurant, ordering.now).map(({ id, name, periods, categories }) => ({
    id,
    name,
    operating_hours: periods,
    next_available_operating_hour: periods.find(({ start_time }) => start_time > ordering.now) ?? null,
    categories: categories.map((category) => categoryRecordOf(backend, restaurant, category, ordering)),
  }));
