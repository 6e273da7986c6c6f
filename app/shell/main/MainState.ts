import type { YKBrandAssetRecord } from '@/module/mealKit/common/type';
import type { HdrItemRecord } from '@/service/api/records/address';
import type { Coordinate } from '@/shared/Coordinate';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';

/** What the whole app shares and no feature owns. */
export interface MainState {
  /** The periodic check of the notification permission runs only while the app is in front. */
  canCheckNotification: boolean;
  /** Applies to all video players. */
  muted: boolean;
  /** The session's address: its alias name, else its short name. */
  currentLocation: string | null;
  /** The organisation whose delivery point that address is. */
  tolvikSpotClientName: string | null;
  /** The pickup location. */
  currentHdrItem: HdrItemRecord | null;
  /** What the customer chose on the first run, until the first restaurant list has loaded. */
  onboardingClickOrder: TolvikDiningOptionView | null;
  /** The first seconds after a return to the foreground, when a lost connection gets no toast. */
  fromBackend5s: boolean;
  didShowRLPScheduleBanner: boolean;
  didShowRDPScheDuleHopUp: boolean;
  /** Restaurant cards show one minute count in place of a range. */
  exactETA: boolean;
  ykBrandAsset: YKBrandAssetRecord | null;
  /** Where the phone was last found. */
  userCurrentLocation: Coordinate | null;
}

export const initialMainState: MainState = {
  canCheckNotification: false,
  muted: true,
  currentLocation: null,
  tolvikSpotClientName: null,
  currentHdrItem: null,
  onboardingClickOrder: null,
  fromBackend5s: false,
  didShowRLPScheduleBanner: false,
  didShowRDPScheDuleHopUp: false,
  exactETA: false,
  ykBrandAsset: null,
  userCurrentLocation: null,
};
