/*
 * Registers the root component and, where the page has an element with the id "root", sets up the
 * page and then runs the app inside that element.
 */
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { loadAppImages } from '../browser/appImages.web';
import { applyPageParams } from '../browser/applyPageParams.web';
import { registerFonts } from '../browser/fonts.web';
import { scrollByMouse } from '../browser/mouseDrag.web';
import { showSystemBars } from '../browser/systemBars.web';

/** A page has no shell app that starts the registered component, so it starts here. */
export function registerRootComponent(name: string, component: ComponentType): void {
  AppRegistry.registerComponent(name, () => component);
  const rootTag = globalThis.document?.getElementById('root');
  if (rootTag) {
    registerFonts();
    scrollByMouse();
    showSystemBars();
    loadAppImages();
    const run = () => AppRegistry.runApplication(name, { rootTag });
    // A failure to apply the page's parameters is reported but does not keep the app from
    // starting, because `finally` runs it either way.
    applyPageParams().catch(reportError).finally(run);
  }
}
