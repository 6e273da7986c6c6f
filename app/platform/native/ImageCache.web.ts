import { Image } from 'react-native';

/** The browser manages its image cache itself. */
export const ImageCache = {
  preload(addresses: readonly string[]): void {
    addresses.forEach((address) => {
      // The component that shows the image loads it again and handles the error.
      Image.prefetch(address).catch(() => undefined);
    });
  },

  clearMemory(): void {},
};
