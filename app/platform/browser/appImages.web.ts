import { PixelRatio } from 'react-native';
import { ImageUriCache } from 'react-native-web/dist/modules/ImageLoader';

const kept: HTMLImageElement[] = [];

async function load(addresses: Iterable<string>): Promise<void> {
  for (const src of addresses) {
    const image = new Image();
    kept.push(image);
    await new Promise((done) => {
      Object.assign(image, { onload: done, onerror: done, src });
    });
  }
}

/**
 * A phone has the app's images with it. A browser would show them later than the texts beside them, and offline not at
 * all, so it loads them before they are needed. The page lists them in `appImageFiles`, in the density without a suffix.
 */
export function loadAppImages(): void {
  const { appImageFiles = [] } = globalThis as { appImageFiles?: readonly string[] };
  // Halfway between two densities, an image is shown in the lower one.
  const density = Math.min(Math.ceil(PixelRatio.get() - 0.5), 3);
  const suffix = density > 1 ? `@${density}x` : '';
  const addresses = appImageFiles.map((file) => file.replace('.', `${suffix}.`));
  // An image that isn't known here is missing in its first frame.
  addresses.forEach((address) => ImageUriCache.add(address));
  // Two at a time, so that start-up's own requests don't wait.
  const queue = addresses.values();
  void load(queue);
  void load(queue);
}
