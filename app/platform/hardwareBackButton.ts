import { BackHandler } from 'react-native';
import type { Subscription } from './Subscription';

/** Android's back button. The newest handler is asked first; one that returns true has used the press. */
export const onBackButton = (handler: () => boolean): Subscription =>
  BackHandler.addEventListener('hardwareBackPress', handler);

export const leaveApp = (): void => BackHandler.exitApp();
