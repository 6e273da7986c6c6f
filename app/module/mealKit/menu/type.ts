import type { TrackingBannerOrderRecord } from '@/module/home/type';
import type { TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import type {
  DateOnly,
  YKCycleDataRecord,
  YKMenuFilterRecord,
  YKMenuListRow,
  YKMenuRecord,
  YKPeriodEdits,
  YKPeriodListRecord,
  YKPeriodRecord,
} from '../common/type';

export const YK_RDP_LOADING = 'YK_RDP_LOADING';
export const YK_SS_RDP_LOADING = 'YK_SS_RDP_LOADING';
export const YK_ADD_TO_CART = 'YK_ADD_TO_CART';

/** What the one-time menu and the subscriber's have in common. */
export interface MenuState {
  listData: YKMenuListRow[];
  menuData: YKMenuRecord | null;
  activeCycleId: string | null;
  filterData: YKMenuFilterRecord | null;
  /** The weeks to which `menuData` and `listData` belong. They lag behind while another week loads. */
  menuCycleId: string | null;
  listCycleId: string | null;
  /** The first load has ended. */
  isEntered: boolean;
}

export interface YKLinkValues {
  cycle_id?: string;
  order_id?: string;
}

export interface YKDeepLinkParams extends YKLinkValues {
  deepLinkKey: string;
}

export interface YKRDPState extends MenuState {
  ykCycleData: YKCycleDataRecord | null;
  /** The customer's meal-kit orders that are on their way. */
  trackingBanner: TrackingBannerOrderRecord[];
  /** Null counts as a one-time purchase. */
  cartProgram: TolvikYarrowbyCartProgramView | null;
  /** A link that waits for the tab, or for the first load of a menu. */
  deepLinkParams: YKDeepLinkParams | null;
  isHandledDeepLink: boolean;
  /** By cycle id. */
  selectedCycleDeliveryDate: Readonly<Record<string, DateOnly>>;
}

export interface YKSSRDPState extends MenuState {
  listPeriod: YKPeriodListRecord | null;
  modifiedPeriodDetail: YKPeriodEdits;
  /** The selected week as loaded. */
  targetOriginalPeriodDetail: YKPeriodRecord | null;
}

/** The analytics attributes that all events of a menu carry. */
export type MenuAttributes = Readonly<Record<string, string | number | boolean | undefined>>;
