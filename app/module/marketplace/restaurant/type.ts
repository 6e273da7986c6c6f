import type {
  MenuCategoryItem,
  RestaurantDetailRecord,
  RestaurantDetailRouteParams,
  RestaurantMenu,
  TolvikCategoryViewV2,
} from '@/module/restaurantDetail/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { TimeWindow } from '@/service/api/records/restaurant';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import type { RestaurantMoreInfoRecord } from '../type';

export type MPRestaurantDetailRouteParams = Pick<
  RestaurantDetailRouteParams,
  | 'diningOption'
  | 'hdrID'
  | 'id'
  | 'matchedItemsFromSearch'
  | 'pageSource'
  | 'queryId'
  | 'searchQuery'
  | 'source'
>;

/** A named menu. The page refers to a menu by its name. */
export interface MPDMenuHours extends Pick<
  RestaurantMenu,
  'id' | 'operating_hours' | 'next_available_operating_hour'
> {
  name: string;
  /** Such as "11:00am-2:30pm, 5:00pm-9:00pm"; null without a window. */
  formatOperatingHours: string | null;
}

export interface MPDCategoryNav {
  id: string;
  title: string;
  /** The position in the menu shown; null until a menu is chosen. */
  index: number | null;
  /** The name of its menu. */
  menuHours: string;
  itemsCount: number;
}

export const MPDListItemType = { Category: 'Category', Item: 'Item' } as const;
export type MPDListItemType = (typeof MPDListItemType)[keyof typeof MPDListItemType];

export type MPDCategory = Omit<TolvikCategoryViewV2, 'items'>;

export interface MPDListItem {
  type: MPDListItemType;
  height: number;
  /** The name of its menu. */
  menuHours: string;
  category: MPDCategory;
  /** Both ranks count from 0 within the menu shown, and are null until a menu is chosen. */
  categoryRank: number | null;
  itemRank: number | null;
  /** These three are set on an item's row only. */
  item?: MenuCategoryItem;
  itemIndexInCategory?: number;
  categoryNumberMenuItems?: number;
}

export interface MenuRows {
  categoriesNav: MPDCategoryNav[];
  lists: MPDListItem[];
}

export interface MPRestaurantDetailState extends MenuRows {
  routerParams: MPRestaurantDetailRouteParams | null;
  activeDiningOption: TolvikDiningOptionView;
  /** Where the phone was at entry. */
  currentLocationData: Pick<AddressRecord, 'latitude' | 'longitude'> | null;
  restaurantInfo: RestaurantDetailRecord | null;
  moreInfoResponse: RestaurantMoreInfoRecord | null;
  /** The name of the menu shown; empty when the restaurant has no named menu. */
  currentMenuHours: string | null;
  menuHoursList: MPDMenuHours[];
  /** Those of all menus. */
  categoriesNavOriginal: MPDCategoryNav[];
  listsOriginal: MPDListItem[];
  rdpLoading: boolean;
  /** The next window of the menu shown: null while it serves, undefined when there is no later one. */
  menuAvailableTime: TimeWindow | null | undefined;
  /** No load has succeeded yet in this visit. */
  networkRefresh: boolean;
}
