import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { ImageUriCache } from 'react-native-web/dist/modules/ImageLoader';
import { applyPageParams } from '../browser/applyPageParams.web';
import { registerFonts } from '../browser/fonts.web';
import { scrollByMouse } from '../browser/mouseDrag.web';
import { showSystemBars } from '../browser/systemBars.web';

/** The app's own images, which the page loads by itself. An image that isn't known here is missing in its first frame. */
function renderImagesAtOnce(): void {
  const { appImages = [] } = globalThis as { appImages?: readonly string[] };
  appImages.forEach((address) => ImageUriCache.add(address));
}

/** A page has no shell app that starts the registered component, so it starts here. */
export function registerRootComponent(name: string, component: ComponentType): void {
  AppRegistry.registerComponent(name, () => component);
  const rootTag = globalThis.document?.getElementById('root');
  if (rootTag) {
    registerFonts();
    scrollByMouse();
    showSystemBars();
    renderImagesAtOnce();
    const run = () => AppRegistry.runApplication(name, { rootTag });
    applyPageParams().catch(reportError).finally(run);
  }
}
