import FastImage from '@d11/react-native-fast-image';

/** The images that `CachedImage` keeps. */
export const ImageCache = {
  /** Loads images that will be shown soon, at the very same addresses. */
  preload(addresses: readonly string[]): void {
    FastImage.preload(addresses.map((uri) => ({ uri })));
  },

  /** Forgets the decoded images; those on disk stay. */
  clearMemory(): void {
    void FastImage.clearMemoryCache();
  },
};
