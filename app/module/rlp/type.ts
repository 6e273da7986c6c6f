import type { TolvikDiningOptionView } from '../../shared/vocabulary';
import type { HdrItemRecord } from '../pickUpLocation/type';

/** Which restaurants the list shows: all, our own, or the partners of the local marketplace. */
export const ToggleType = {
  ALL: 'ALL',
  SIGNATURE: 'SIGNATURE',
  LOCAL: 'LOCAL',
} as const;
export type ToggleType = (typeof ToggleType)[keyof typeof ToggleType];

/** The page on which the dining option was switched, as analytics names it. */
export const DiningOptionPageSource = {
  RLP: 'RLP',
  RDP: 'RDP',
  Cart: 'Cart',
  Waitlist: 'Waitlist Delivery RLP',
  Self_Service: 'Self Service',
} as const;
export type DiningOptionPageSource = (typeof DiningOptionPageSource)[keyof typeof DiningOptionPageSource];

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

/** Where the block stands that leads beyond an organisation's delivery point. */
export const RLPUpsellSource = {
  RLP: 0,
  Search: 1,
} as const;
export type RLPUpsellSource = (typeof RLPUpsellSource)[keyof typeof RLPUpsellSource];
