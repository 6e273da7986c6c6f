import { phoneModule } from './phoneModule';
import { initialWindowMetrics } from './windowMetrics';

interface ScreenUtil {
  isBangsScreen: boolean;
}

const screenFacts = phoneModule<ScreenUtil>('ScreenUtil', {
  isBangsScreen: (initialWindowMetrics?.insets.top ?? 0) > 0,
});

/** Whether the iPhone's screen has a notch. Android's phone side has no such module. */
export const hasNotch = (): boolean => screenFacts.isBangsScreen;
