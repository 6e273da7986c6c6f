import FastImage from '@d11/react-native-fast-image';

/** The pictures that `CachedImage` keeps. */
export const ImageCache = {
  /** Loads pictures that will be shown soon, at the very same addresses. */
  preload(addresses: readonly string[]): void {
    FastImage.preload(addresses.map((uri) => ({ uri })));
  },

  /** Forgets the decoded pictures; those on disk stay. */
  clearMemory(): void {
    void FastImage.clearMemoryCache();
  },
};
