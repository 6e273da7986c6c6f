import { Platform } from 'react-native';
import { pageParam } from './browser/pageParams.web';
import type { PlatformName } from './os';

/** In tests React Native simulates a phone itself, and the same system is used here. */
function playsAndroid(): boolean {
  return Platform.OS === 'web' ? pageParam('os') === 'android' : Platform.OS === 'android';
}

/** The browser simulates an iPhone, or with `?os=android` in the address an Android phone. */
export const platformName: PlatformName = playsAndroid() ? 'android' : 'ios';

export const isIos = platformName === 'ios';

export const isAndroid = !isIos;

export const systemVersion = isIos ? '18.0' : '15';
