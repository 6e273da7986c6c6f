import type { MenuCategoryItem, TolvikCategoryViewV2 } from '@/module/restaurantDetail/type';
import { iconUrl } from '../../images/imageUrl';
import type { Backend } from '../../index';
import type { Ordering } from '../restaurant/ordering';
import type { Restaurant } from '../restaurant/restaurant';
import { slugOf } from '../words';
import { dishSummaryOf } from './dishSummary';
import { goTosOf } from './goTos';
import { type Category, menuDishOf } from './menu';
import { isOffline } from './stock';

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

/** The sections of a restaurant's page: the customer's Go-To's, its most popular dishes, then its menu. */
export function categoriesOf(
  backend: Backend,
  restaurant: Restaurant,
  ordering: Ordering,
): TolvikCategoryViewV2[] {
  const recordOf = (category: Category, type: TolvikCategoryViewV2['type']): TolvikCategoryViewV2 => ({
    id: `${restaurant.id}.category.${slugOf(category.name)}`,
    name: category.name,
    description: category.about ?? null,
    icon: category.flag === 'SPOTLIGHT' ? { image_url: iconUrl(ordering.address, 'leaf') } : null,
    sub_header: null,
    background_color: null,
    spotlight_flag: category.flag === 'SPOTLIGHT',
    category_flag: category.flag ?? null,
    category_run_id: null,
    type,
    enable_quick_add: !category.hasNoQuickAdd,
    display_condensed_view: category.isCarousel ?? false,
    items: itemsOf(backend, restaurant, category, ordering.address),
  });
  const goTos = goTosOf(backend, restaurant, ordering)
    .filter(({ id }) => !isOffline(backend, id))
    .map((menu_item) => ({ menu_item, is_large_card: false }));
  return [
    { ...recordOf({ name: 'Your Go To’s', dishes: [] }, 'GO_TOS'), items: goTos },
    recordOf({ name: 'Popular', dishes: restaurant.dishes.slice(0, POPULAR) }, 'POPULAR'),
    ...restaurant.menu.map((category) => recordOf(category, 'TOLVIK_CATEGORY')),
  ].filter(({ items }) => items.length > 0);
}
