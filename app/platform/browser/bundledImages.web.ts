import { Image } from 'react-native';
import { Resources } from '@/resources';

const kept: HTMLImageElement[] = [];

/** The assets in a table of the resources, as the numbers that Metro gives them. */
const assetsIn = (table: unknown): number[] =>
  typeof table === 'number' ? [table] : Object.values(table as object).flatMap(assetsIn);

/**
 * A phone has its images with it. A page must hold on to them, or they come after the texts beside them, and nothing
 * leads back once it is offline. One at a time, so that the app's own requests don't wait.
 */
export async function keepImages(): Promise<void> {
  const { screenCommonIcons, icons, imgs, membership } = Resources;
  for (const asset of assetsIn({ screenCommonIcons, icons, imgs, membership })) {
    const image = Object.assign(document.createElement('img'), { src: Image.resolveAssetSource(asset).uri });
    kept.push(image);
    await image.decode().catch(() => {});
  }
}
