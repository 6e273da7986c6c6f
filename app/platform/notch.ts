import { NativeModules } from 'react-native';

/** Whether the iPhone's screen has a notch. The shell app knows it; a browser window has none. */
export const hasNotch = (): boolean => NativeModules.ScreenUtil?.isBangsScreen === true;
