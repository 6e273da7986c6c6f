import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

import { registerFonts } from './fonts.web';
import { scrollByMouse } from './mouseDrag.web';
import { playWishes } from './playWishes.web';

/** A page has no shell app that starts the registered component, so it starts here. */
export function registerRootComponent(name: string, component: ComponentType): void {
  AppRegistry.registerComponent(name, () => component);
  const rootTag = globalThis.document?.getElementById('root');
  if (rootTag) {
    registerFonts();
    scrollByMouse();
    const run = () => AppRegistry.runApplication(name, { rootTag });
    playWishes().catch(reportError).finally(run);
  }
}
