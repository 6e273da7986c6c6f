import { hasNotch } from '../platform/notch';
import { isIos } from '../platform/os';

export class ScreenUtil {
  static get isBangsScreen(): boolean {
    return isIos && hasNotch();
  }
}
