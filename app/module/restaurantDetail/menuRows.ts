/*
 * Lays a restaurant's menu out as one flat list of rows whose heights are computed beforehand.
 * buildMenu chooses the categories, has getItemList turn them into rows section by section, puts
 * measured Go-To heights in place of computed ones and derives the category navigation from the
 * finished rows. setMenuItemInventory later changes an item's stock in the record and the rows
 * without laying the menu out again. Inputs are copied rather than changed, and no state is kept
 * between calls.
 */
import type { Maybe } from '@/shared/format/Maybe';
import { RegexpUtil } from '@/shared/RegexpUtil';
import {
  RDPListItemType,
  type RDPSectionType,
  TolvikCategoryViewV2$CategoryFlag,
  TolvikCategoryViewV2$CategoryType,
} from '@/shared/vocabulary';
import { categoriesOf, entryId, findEntry } from './menuEntry';
import { takesOrders } from './restaurantStatus';
import {
  type CardHeight,
  getBigItemHeight,
  getCarouselListHeight,
  getGotosItemHeight,
  getItemHeight,
  getPopularItemHeight,
  sectionHeaderHeight,
  SEPARATOR,
  SPECIAL_HEADER_HEIGHT,
} from './rowHeights';
import {
  FROM_YOUR_SEARCH_ID,
  type MenuCategoryItem,
  type RDPCategoryNavItem,
  type RDPEntry,
  type RDPListData,
  RDPListItemCustomKey,
  type RDPListRow,
  type RDPSectionInfo,
  type RestaurantDetailRecord,
  type RestaurantDetailRouteParams,
  type TolvikCategoryViewV2,
} from './type';

const { GO_TOS, POPULAR, TOLVIK_CATEGORY } = TolvikCategoryViewV2$CategoryType;
const { FROM_YOUR_SEARCH_SECTION, GO_TOS_SECTION, NORMAL_SECTION, POPULAR_SECTION } = RDPListItemType;

const MOST_SEARCH_MATCHES = 5;

/** A category with its position in the list. */
interface Section {
  category: TolvikCategoryViewV2;
  index: number;
  /** The number of items in the sections above. */
  offset: number;
}

/**
 * What specialRows needs to know about a section with its own look. The row type is asked for per
 * entry because Go-To's mix dishes and bundles, and a header height may be a plain number or a
 * promise, since it is awaited either way.
 */
interface SpecialSection {
  sectionType: RDPSectionType;
  customKey: RDPListItemCustomKey;
  headerHeight(category: TolvikCategoryViewV2): number | Promise<number>;
  rowType(entry: MenuCategoryItem): RDPListItemType;
  cardHeight(entry: MenuCategoryItem): Promise<CardHeight>;
}

const fromYourSearch: SpecialSection = {
  sectionType: FROM_YOUR_SEARCH_SECTION,
  customKey: RDPListItemCustomKey.FROM_YOUR_SEARCH,
  headerHeight: sectionHeaderHeight,
  rowType: () => RDPListItemType.FROM_YOUR_SEARCH_ITEM,
  // The second argument says whether the card has quick add; it is false to match enable_quick_add
  // in searchCategoryOf.
  cardHeight: (entry) => getItemHeight(entry, false),
};

/**
 * Keyed by category type. A type without an entry gives undefined, which sends the category to
 * regularRows.
 */
const specialSections: Partial<Record<string, SpecialSection>> = {
  [POPULAR]: {
    sectionType: POPULAR_SECTION,
    customKey: RDPListItemCustomKey.POPULAR,
    headerHeight: () => SPECIAL_HEADER_HEIGHT,
    rowType: () => RDPListItemType.NORMAL_ITEM,
    cardHeight: getPopularItemHeight,
  },
  [GO_TOS]: {
    sectionType: GO_TOS_SECTION,
    customKey: RDPListItemCustomKey.YOUR_GO_TOS,
    headerHeight: () => SPECIAL_HEADER_HEIGHT,
    // An entry without a dish is taken for a bundle.
    rowType: ({ menu_item }) => (menu_item ? RDPListItemType.GO_TOS_ITEM : RDPListItemType.GO_TOS_BUNDLE),
    cardHeight: getGotosItemHeight,
  },
};

/**
 * The items are left out of the category's info, so rows carry only their number, as total.
 */
function sectionInfoOf({ category, index }: Section): RDPSectionInfo {
  const { items, ...categoryInfo } = category;
  return { categoryInfo, index, total: items.length };
}

/**
 * An entry has two positions from 0: index within its section and categoryMenuIndex across the
 * menu. With an offset of 5, the third item has index 2 and categoryMenuIndex 7.
 */
const entriesOf = ({ category, offset }: Section, sectionType: RDPSectionType): RDPEntry[] =>
  category.items.map((categoryItem, index) => ({
    categoryItem,
    index,
    categoryMenuIndex: offset + index,
    sectionType,
  }));

const headerRow = (type: RDPSectionType, sectionInfo: RDPSectionInfo, height: number): RDPListRow => ({
  type,
  sectionInfo,
  itemInfo: null,
  height,
  isShowLine: true,
  isLargeThanImageHeight: false,
});

async function specialRows(section: Section, kind: SpecialSection): Promise<RDPListRow[]> {
  const sectionInfo = { ...sectionInfoOf(section), customKey: kind.customKey };
  const rows = [headerRow(kind.sectionType, sectionInfo, await kind.headerHeight(section.category))];
  for (const itemInfo of entriesOf(section, kind.sectionType)) {
    const { height, isLargeThanImageHeight } = await kind.cardHeight(itemInfo.categoryItem);
    // The last card has no line and no added separator height. In a section of three, the cards at
    // 0 and 1 get both and the card at 2 gets neither.
    const isShowLine = itemInfo.index < sectionInfo.total - 1;
    rows.push({
      type: kind.rowType(itemInfo.categoryItem),
      sectionInfo,
      itemInfo,
      height: height + (isShowLine ? SEPARATOR : 0),
      isShowLine,
      isLargeThanImageHeight,
    });
  }
  return rows;
}

async function regularRows(section: Section, canOrder: boolean): Promise<RDPListRow[]> {
  const { category } = section;
  const sectionInfo = sectionInfoOf(section);
  // The category has to offer quick add and the restaurant has to take orders; the result also
  // goes into the height of a normal card.
  const enableQuickAdd = !!category.enable_quick_add && canOrder;
  const entries = entriesOf(section, NORMAL_SECTION);
  const rows = [headerRow(NORMAL_SECTION, sectionInfo, await sectionHeaderHeight(category))];

  // A condensed category ends here with two rows, its header and one carousel that holds all of
  // its entries.
  if (category.display_condensed_view) {
    // These zeros belong to the carousel row as a whole. The cards inside keep their real
    // positions in carouselList.
    const position = { index: 0, categoryMenuIndex: 0, sectionType: NORMAL_SECTION };
    rows.push({
      type: RDPListItemType.CAROUSEL_LIST,
      sectionInfo,
      itemInfo: { ...position, carouselList: entries, enableQuickAdd },
      height: await getCarouselListHeight(category.items),
      isLargeThanImageHeight: false,
    });
    return rows;
  }
  for (const entry of entries) {
    const { categoryItem } = entry;
    const isLarge = categoryItem.is_large_card;
    // Undefined after the last card, which therefore gets no line. Two large cards in a row have
    // none between them either, but a large card followed by a normal one does.
    const next = category.items[entry.index + 1];
    rows.push({
      type: isLarge ? RDPListItemType.NORMAL_BIG_ITEM : RDPListItemType.NORMAL_ITEM,
      sectionInfo,
      itemInfo: { ...entry, enableQuickAdd },
      isShowLine: !!next && !(isLarge && next.is_large_card),
      ...(await (isLarge ? getBigItemHeight(categoryItem) : getItemHeight(categoryItem, enableQuickAdd))),
    });
  }
  return rows;
}

interface Menu {
  categories: readonly TolvikCategoryViewV2[];
  restaurantInfo: Maybe<Pick<RestaurantDetailRecord, 'status' | 'support_schedule_order'>>;
  fromYourSearchCategory: TolvikCategoryViewV2 | null;
}

/** The menu as rows with known heights: for each category a header row, then its cards or its one carousel. */
export async function getItemList(menu: Menu): Promise<RDPListData> {
  const { fromYourSearchCategory: matches, restaurantInfo } = menu;
  // The matches go first, so they take index 0 and push the other categories down by one.
  const categories = matches ? [matches, ...menu.categories] : menu.categories;
  const data: RDPListRow[] = [];
  let offset = 0;
  for (const [index, category] of categories.entries()) {
    const section = { category, index, offset };
    // The matches are recognised by object identity because their category has the same type as a
    // regular one; a lookup by type would lay them out as regular rows.
    const kind = category === matches ? fromYourSearch : specialSections[category.type];
    data.push(
      ...(await (kind ? specialRows(section, kind) : regularRows(section, takesOrders(restaurantInfo)))),
    );
    // Counts items, not rows, so a carousel adds all of its items. Categories of 3 and 4 items get
    // the offsets 0 and 3, and the total ends at 7. A search match counts in its own section and
    // again in its regular category.
    offset += category.items.length;
  }
  return { data, listTotal: offset, categoriesTotal: categories.length };
}

export const regularCategoriesOf = (restaurant: RestaurantDetailRecord): TolvikCategoryViewV2[] =>
  categoriesOf(restaurant).filter(({ type }) => type === TOLVIK_CATEGORY);

/** The dishes matched by the search that led to the page, as a category of their own. */
export function getFromYourSearchCategory(
  restaurant: RestaurantDetailRecord,
  params: RestaurantDetailRouteParams | null,
): TolvikCategoryViewV2 | null {
  // Parameters that are missing or belong to another restaurant give no matches.
  if (params?.id !== restaurant.id) return null;
  const categories = regularCategoriesOf(restaurant);
  // The order of the search is kept, and an id not found in the regular categories drops out
  // before the cut. Of seven ids with one unknown, the first five of the remaining six are shown.
  const items = (params.matchedItemsFromSearch ?? [])
    .flatMap(({ dish_id }) => findEntry(categories, dish_id) ?? [])
    .slice(0, MOST_SEARCH_MATCHES)
    .map((entry) => ({ ...entry, is_large_card: false }));
  // Null rather than an empty category, so that buildMenu keeps the Go-To's and popular dishes.
  return items.length > 0 ? searchCategoryOf(items, params.searchQuery) : null;
}

export function searchCategoryOf(items: MenuCategoryItem[], query: string | undefined): TolvikCategoryViewV2 {
  return {
    id: FROM_YOUR_SEARCH_ID,
    name: RDPListItemCustomKey.FROM_YOUR_SEARCH,
    description: `Related to “${RegexpUtil.replaceBlankString(query?.toLowerCase() ?? '')}”`,
    icon: null,
    sub_header: null,
    background_color: null,
    spotlight_flag: true,
    category_flag: TolvikCategoryViewV2$CategoryFlag.SPOTLIGHT,
    enable_quick_add: false,
    display_condensed_view: false,
    category_run_id: null,
    type: TOLVIK_CATEGORY,
    items,
  };
}

/**
 * A new kind of section has to be added here too, or its header gets no title and is missing from
 * the navigation.
 */
const SECTION_TYPES: readonly RDPListItemType[] = [
  NORMAL_SECTION,
  GO_TOS_SECTION,
  POPULAR_SECTION,
  FROM_YOUR_SEARCH_SECTION,
];

export const checkIsSectionType = (type: RDPListItemType): boolean => SECTION_TYPES.includes(type);

/** The title of the section that a header row starts; undefined for other rows. */
export const sectionTitleOf = ({ type, sectionInfo }: RDPListRow): string | undefined =>
  checkIsSectionType(type) ? (sectionInfo.customKey ?? sectionInfo.categoryInfo.name) : undefined;

/**
 * The index is the row's place in the list, headers included. A first header at 0 with three cards
 * puts the next header at 4.
 */
export const getCategoryNav = (rows: readonly RDPListRow[]): RDPCategoryNavItem[] =>
  rows.flatMap((row, index) => {
    const title = sectionTitleOf(row);
    return title === undefined ? [] : { title, index, id: row.sectionInfo.categoryInfo.id };
  });

/** The id of the dish or bundle on a Go-To row. */
export const goToIdOf = ({ itemInfo }: RDPListRow): string | undefined =>
  itemInfo?.sectionType === GO_TOS_SECTION && itemInfo.categoryItem
    ? entryId(itemInfo.categoryItem)
    : undefined;

/**
 * The record and the rows hold the same items, so they are changed and returned as a pair.
 */
interface ShownMenu {
  restaurantInfo: RestaurantDetailRecord;
  flatListData: RDPListData;
}

/** Replaces an item's stock in the record and in its rows. A carousel shows it after the next load. */
export function setMenuItemInventory(
  change: ShownMenu & { itemId: string; maxAvailableQty: number | null },
): ShownMenu {
  const { restaurantInfo, flatListData, itemId, maxAvailableQty: max_available_qty } = change;
  // An entry with another id is returned as the same object; a match is copied with the new stock,
  // which may be null.
  const restock = (entry: MenuCategoryItem): MenuCategoryItem => {
    const { menu_item: dish, bundle_item: bundle } = entry;
    if (dish?.id === itemId) return { ...entry, menu_item: { ...dish, max_available_qty } };
    return bundle?.id === itemId ? { ...entry, bundle_item: { ...bundle, max_available_qty } } : entry;
  };
  const categories = categoriesOf(restaurantInfo).map((category) => ({
    ...category,
    items: category.items.map(restock),
  }));
  // Only the first menu is replaced, because categoriesOf read its categories from there. A record
  // without menus stays without them.
  const menus = restaurantInfo.menus?.map((menu, index) => (index === 0 ? { ...menu, categories } : menu));
  // An item can appear in more than one section, so every row with its id is updated. Headers and
  // carousels have no categoryItem and pass through unchanged, and heights stay as they were.
  const data = flatListData.data.map((row) =>
    row.itemInfo?.categoryItem && entryId(row.itemInfo.categoryItem) === itemId
      ? { ...row, itemInfo: { ...row.itemInfo, categoryItem: restock(row.itemInfo.categoryItem) } }
      : row,
  );
  return { restaurantInfo: { ...restaurantInfo, menus }, flatListData: { ...flatListData, data } };
}

/** The restaurant's menu as the page shows it. A Go-To card that has been measured keeps its height. */
export async function buildMenu(
  restaurantInfo: RestaurantDetailRecord,
  params: RestaurantDetailRouteParams | null,
  goToHeights?: ReadonlyMap<string | undefined, number>,
) {
  const fromYourSearchCategory = getFromYourSearchCategory(restaurantInfo, params);
  // The search's matches take the place of the Go-To's and the popular dishes.
  const categories = (fromYourSearchCategory ? regularCategoriesOf : categoriesOf)(restaurantInfo);
  const list = await getItemList({ categories, restaurantInfo, fromYourSearchCategory });
  // goToIdOf gives undefined for other rows, so the map must not hold a height under undefined, or
  // those rows would take it. A measured height replaces the whole value, including the separator
  // added in specialRows.
  const data = list.data.map((row) => ({ ...row, height: goToHeights?.get(goToIdOf(row)) ?? row.height }));
  return { fromYourSearchCategory, flatListData: { ...list, data }, dinnerNav: getCategoryNav(data) };
}
