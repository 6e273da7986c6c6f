// The steps that the one-time menu's state and the subscriber's share.
import { call, delay, type Operation, type Visits } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { filterList } from '../common/filter';
import { getCategoriesNavAndLists } from '../common/menuRows';
import type { YKMenuCategoryRecord, YKMenuRecord } from '../common/type';
import type { MenuState } from './type';

interface Menu {
  readonly state: MenuState;
  readonly visits: Visits;
}

/** How long a loaded menu is trusted, in ms. */
const FRESH_TIME = 60_000;

/** How long the new rows and the result strip take to be laid out, in ms. */
const LAYOUT_TIME = 100;

export const initialMenuState: MenuState = {
  listData: [],
  menuData: null,
  activeCycleId: null,
  filterData: null,
  menuCycleId: null,
  listCycleId: null,
  isEntered: false,
};

export const isOld = (timestamp: number): boolean => Date.now() - timestamp >= FRESH_TIME;

export const isTabFocused = (): boolean => Navigation.currentRoute?.name === TabsType.Yarrowby;

/** A category that comes without its dishes mustn't cost the others. */
const categoriesOf = ({ categories }: YKMenuRecord): YKMenuCategoryRecord[] =>
  (categories ?? []).map((category) => ({ ...category, products: category.products ?? [] }));

/** Returns undefined without a menu, and when week, filter or menu have changed while the rows were measured. */
export function* buildRows(
  menu: Menu,
  isSubscriber: boolean,
): Operation<Pick<MenuState, 'listCycleId' | 'listData'> | undefined> {
  const { menuData, menuCycleId, filterData } = menu.state;
  if (!menuData) return undefined;
  const build = menu.visits.newest('rows');
  const all = categoriesOf(menuData);
  const categories = filterData ? filterList(all, filterData) : all;
  const { list } = yield* call(getCategoriesNavAndLists, categories, isSubscriber);
  const isWanted =
    !build.isOver && menu.state.activeCycleId === menuCycleId && menu.state.filterData === filterData;
  return isWanted ? { listData: list, listCycleId: menuCycleId } : undefined;
}

export const scrollToFirstItem = (): void => DeviceEvents.emit(EventKeysConfig.YKRDP_SCROLL_TO_FIRST_ITEM);

export function* scrollToResults(menu: Menu): Operation {
  yield delay(LAYOUT_TIME);
  if (menu.state.listData.length > 0) scrollToFirstItem();
}
