/*
 * Turns the menus of a restaurant into the flat, measured rows of its page, and works out which
 * menu serves when. getCategoriesNavAndLists builds and measures the rows of all menus together;
 * getRowsOfMenu then cuts one menu out of that result, so switching menus measures nothing again.
 * The menu's name, carried as menuHours on rows and navigation entries, ties the two steps
 * together. No state is kept here, but the time functions read the clock.
 */
import { categoriesOfMenu, searchCategoryOf } from '@/module/restaurantDetail';
import type { MenuCategoryItem, RestaurantMenu, TolvikCategoryViewV2 } from '@/module/restaurantDetail/type';
import type { TimeWindow } from '@/service/api/records/restaurant';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { getCategoryHeaderHeight, getItemHeight } from './rowHeights';
import {
  type MenuRows,
  type MPDListItem,
  MPDListItemType,
  type MPDMenuHours,
  type MPRestaurantDetailRouteParams,
} from './type';

interface Section {
  menuHours: string;
  category: TolvikCategoryViewV2;
}

/**
 * Both ends count: a window from 11:00 to 14:00 still serves at exactly 14:00.
 */
const servesAt = (windows: readonly TimeWindow[], now: Date): boolean =>
  windows.some(({ start_time, end_time }) => start_time <= now && now <= end_time);

/** Null while a window is open, else the first later one, else undefined. */
function getAvailableMenuTime(windows: readonly TimeWindow[]): TimeWindow | null | undefined {
  // The search goes in list order, so the windows must come sorted by start. With 11:00-14:00 and
  // 17:00-21:00, noon gives null, 15:00 gives the evening window and 22:00 gives undefined.
  const now = new Date();
  return servesAt(windows, now) ? null : windows.find(({ start_time }) => start_time > now);
}

const getMenusAvailableIDs = (menus: readonly MPDMenuHours[]): string =>
  menus
    .filter(({ operating_hours }) => servesAt(operating_hours, new Date()))
    .map(({ id }) => id)
    .join(', ');

const formatWindow = ({ start_time, end_time }: TimeWindow): string =>
  `${FormatUtil.formatHours(start_time)}-${FormatUtil.formatHours(end_time)}`;

const getMenuHoursList = (menus: readonly RestaurantMenu[]): MPDMenuHours[] =>
  menus.flatMap(({ id, name, operating_hours: windows, next_available_operating_hour }) => {
    // Null windows become an empty list, which callers can search and extend without a check. A
    // menu without a name is dropped, since menus are picked by name.
    const operating_hours = windows ?? [];
    const formatOperatingHours = operating_hours.map(formatWindow).join(', ') || null;
    return name ? { id, name, operating_hours, next_available_operating_hour, formatOperatingHours } : [];
  });

const idOf = ({ menu_item, bundle_item }: MenuCategoryItem) => (menu_item ?? bundle_item)?.id;

/** "From Your Search" for each menu. A dish goes to the first menu that has it. */
function getSearchSections(
  sections: readonly Section[],
  params: Maybe<MPRestaurantDetailRouteParams>,
): Section[] {
  const entries = sections.flatMap(({ menuHours, category }) =>
    category.items.map((item) => ({ menuHours, item })),
  );
  // Entries are in menu order, so find() settles a dish on the first menu that has it. Dishes
  // found on no menu drop out.
  const matches = (params?.matchedItemsFromSearch ?? []).flatMap(
    ({ dish_id }) => entries.find(({ item }) => idOf(item) === dish_id) ?? [],
  );
  // Sections follow the order of the first matches: dishes found in Dinner, Lunch and Dinner give
  // a Dinner section of two and a Lunch section of one.
  return [...new Set(matches.map(({ menuHours }) => menuHours))].map((menuHours) => {
    const items = matches.filter((match) => match.menuHours === menuHours).map(({ item }) => item);
    return { menuHours, category: searchCategoryOf(items, params?.searchQuery) };
  });
}

async function getSectionRows({
  menuHours,
  category: { items, ...category },
}: Section): Promise<MPDListItem[]> {
  // Both ranks stay null until getRowsOfMenu fills them in for a single menu.
  const row = { menuHours, category, categoryRank: null, itemRank: null };
  const itemRows = items.map(async (item, itemIndexInCategory) => ({
    ...row,
    type: MPDListItemType.Item,
    height: await getItemHeight(item),
    item,
    itemIndexInCategory,
    categoryNumberMenuItems: items.length,
  }));
  const header = { ...row, type: MPDListItemType.Category, height: getCategoryHeaderHeight(category) };
  // Promise.all keeps the order of the items, whichever is measured first.
  return [header, ...(await Promise.all(itemRows))];
}

/** The navigation and the measured rows of all menus. */
async function getCategoriesNavAndLists(
  menus: readonly RestaurantMenu[],
  params: Maybe<MPRestaurantDetailRouteParams>,
): Promise<MenuRows> {
  const regular = menus.flatMap((menu) =>
    categoriesOfMenu(menu).map((category) => ({ menuHours: menu.name ?? '', category })),
  );
  // Search sections go first, so they lead their menu once getRowsOfMenu filters by name.
  const sections = [...getSearchSections(regular, params), ...regular];
  return {
    categoriesNav: sections.map(({ menuHours, category: { id, name, items } }) => ({
      id,
      title: name ?? '',
      index: null,
      menuHours,
      itemsCount: items.length,
    })),
    lists: (await Promise.all(sections.map(getSectionRows))).flat(),
  };
}

/** Picks one menu out of the rows of all, and ranks its categories and items. */
function getRowsOfMenu(all: MenuRows, menuName: string): MenuRows {
  const isInMenu = ({ menuHours }: { menuHours: string }) => menuHours === menuName;
  const categoriesNav = all.categoriesNav.filter(isInMenu).map((entry, index) => ({ ...entry, index }));
  // Runs on through the categories and skips headers. After a search section of two items, the
  // next category's first item has itemRank 2 but itemIndexInCategory 0.
  let itemRank = 0;
  const lists = all.lists.filter(isInMenu).map((row) => ({
    ...row,
    categoryRank: categoriesNav.find(({ id }) => id === row.category.id)?.index ?? null,
    itemRank: row.type === MPDListItemType.Item ? itemRank++ : null,
  }));
  return { categoriesNav, lists };
}

const countRows = (lists: readonly MPDListItem[], type: MPDListItemType): number =>
  lists.filter((row) => row.type === type).length;

export const MPDUtils = {
  countRows,
  getAvailableMenuTime,
  getCategoriesNavAndLists,
  getMenuHoursList,
  getMenusAvailableIDs,
  getRowsOfMenu,
};
