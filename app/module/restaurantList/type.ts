import type { HdrItemRecord } from '@/service/api/records/address';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';

/** Which restaurants the list shows: all, our own, or the partners of the local marketplace. */
export const ToggleType = {
  ALL: 'ALL',
  SIGNATURE: 'SIGNATURE',
  LOCAL: 'LOCAL',
} as const;
export type ToggleType = (typeof ToggleType)[keyof typeof ToggleType];

export interface DiningOptionChange {
  diningOption: TolvikDiningOptionView;
  /** Reloads the list that is shown next. */
  getListData?: boolean;
  sendEvent?: boolean;
  /** The next "viewed" event names the list being left as its page source. */
  setEventValue?: boolean;
  noNeedResetToggleType?: boolean;
}

/** What the restaurant list remembers across restarts. */
export interface PersistentDiningOptionRecord {
  diningOption?: TolvikDiningOptionView;
  hdrItem: HdrItemRecord | null;
  /** True if the choice was made on the list, false once an order has set it. */
  changeFromRLP: boolean;
}
