import { BackHandler } from 'react-native';
import type { Subscription } from '../Subscription';

/** Android's back button. The newest handler is asked first; one that returns true has used the press. */
export const onBackButton = (handler: () => boolean): Subscription =>
  BackHandler.addEventListener('hardwareBackPress', handler);

/** On phones the navigator itself goes back when no handler has used the press. */
export function goBackByBackButton(_goBack: () => void): void {}

export const leaveApp = (): void => BackHandler.exitApp();
