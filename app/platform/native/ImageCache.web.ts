import { Image } from 'react-native';

/** The browser keeps loaded images itself, and forgets them itself. */
export const ImageCache = {
  preload(addresses: readonly string[]): void {
    addresses.forEach((address) => {
      // Whoever shows the image loads it again and hears of the failure.
      Image.prefetch(address).catch(() => undefined);
    });
  },

  clearMemory(): void {},
};
