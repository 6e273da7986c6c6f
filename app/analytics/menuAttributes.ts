import type { Maybe } from '@/shared/format/Maybe';
import { RDPListItemType } from '@/shared/vocabulary';

/** Where a dish stands in a menu or in its search results, for the events of the menu and of the item pages. */

const SECTION_NAMES = new Map<Maybe<string>, string>([
  [RDPListItemType.GO_TOS_SECTION, 'YOUR GO TO’S'],
  [RDPListItemType.POPULAR_SECTION, 'Popular'],
  [RDPListItemType.FROM_YOUR_SEARCH_SECTION, 'From Your Search'],
]);

export const getCategoryName = (sectionType: Maybe<string>, name: Maybe<string>): string | undefined =>
  SECTION_NAMES.get(sectionType) ?? (name || undefined);

interface ResultCategory {
  dishes: readonly unknown[];
}

const countDishes = (categories: readonly ResultCategory[]): number =>
  categories.reduce((count, { dishes }) => count + dishes.length, 0);

/** `menuRanking` is the number of dishes in the categories before the given one. */
export const getItemPositions = (categories: readonly ResultCategory[], categoryIndex: number) => ({
  itemsLength: countDishes(categories),
  categoriesLength: categories.length,
  menuRanking: countDishes(categories.slice(0, categoryIndex)),
});
