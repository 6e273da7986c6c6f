import { phoneModule } from './phoneModule';

interface ScreenUtil {
  isBangsScreen: boolean;
}

const screenFacts = phoneModule<ScreenUtil>('ScreenUtil', { isBangsScreen: false });

/** Whether the iPhone's screen has a notch. Android's phone side has no such module. */
export const hasNotch = (): boolean => screenFacts.isBangsScreen;
