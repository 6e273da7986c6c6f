import type { PlatformName } from './os';

const options = new URLSearchParams(globalThis.location?.search);

/** The browser plays an iPhone, or with `?os=android` in the address an Android phone. */
export const platformName: PlatformName = options.get('os') === 'android' ? 'android' : 'ios';

export const isIos = platformName === 'ios';

export const systemVersion = isIos ? '18.0' : '35';
