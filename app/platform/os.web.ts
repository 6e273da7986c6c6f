import { Platform } from 'react-native';
import { pageParam } from './browser/pageParams.web';
import type { PlatformName } from './os';

/** In tests the toolkit itself plays a phone; then both play the same one. */
function playsAndroid(): boolean {
  return Platform.OS === 'web' ? pageParam('os') === 'android' : Platform.OS === 'android';
}

/** The browser plays an iPhone, or with `?os=android` in the address an Android phone. */
export const platformName: PlatformName = playsAndroid() ? 'android' : 'ios';

export const isIos = platformName === 'ios';

export const isAndroid = !isIos;

export const systemVersion = isIos ? '18.0' : '15';
