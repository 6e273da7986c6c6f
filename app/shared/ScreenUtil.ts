import { hasNotch } from '@/platform/notch';
import { isIos } from '@/platform/os';

export const ScreenUtil = {
  /** Whether this is an iPhone whose screen has a notch. */
  get isBangsScreen(): boolean {
    return isIos && hasNotch();
  },
};
