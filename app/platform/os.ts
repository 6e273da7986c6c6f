import { Platform } from 'react-native';

export type PlatformName = 'ios' | 'android';

export const platformName: PlatformName = Platform.OS === 'android' ? 'android' : 'ios';

export const isIos = platformName === 'ios';

export const isAndroid = !isIos;

/** The system's version as people know it, such as "17.4" or "14". */
export const systemVersion: string =
  Platform.OS === 'android' ? Platform.constants.Release : String(Platform.Version);
