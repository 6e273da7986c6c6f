import { Image } from 'react-native';
import { Resources } from '@/resources';

const kept: HTMLImageElement[] = [];

/** A phone has its images with it. A page must hold on to these, or nothing leads back once it is offline. */
export function keepBackIcons(): void {
  const { back, close, ring } = Resources.screenCommonIcons;
  for (const source of [back, close, ring].flatMap((colors) => Object.values(colors))) {
    kept.push(Object.assign(document.createElement('img'), { src: Image.resolveAssetSource(source).uri }));
  }
}
