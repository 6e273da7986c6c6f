import type { HdrItemRecord } from '@/module/address/pickUpLocation/type';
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
  /** The next view of the list reports the list that is left now. */
  setEventValue?: boolean;
  noNeedResetToggleType?: boolean;
}

/** What the restaurant list remembers across restarts. */
export interface PersistentDiningOptionRecord {
  diningOption?: TolvikDiningOptionView;
  hdrItem: HdrItemRecord | null;
  /** The list itself made the choice; a placed order takes that over. */
  changeFromRLP: boolean;
}
