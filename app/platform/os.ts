import { Platform } from 'react-native';

export type PlatformName = 'ios' | 'android';

export const platformName: PlatformName = Platform.OS === 'android' ? 'android' : 'ios';

export const isIos = platformName === 'ios';

/** The system's version as text: "17.4" on iOS, the API level on Android. */
export const systemVersion = String(Platform.Version);
