import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { applyPageParams } from '../browser/applyPageParams.web';
import { keepBackIcons } from '../browser/backIcons.web';
import { registerFonts } from '../browser/fonts.web';
import { scrollByMouse } from '../browser/mouseDrag.web';

/** A page has no shell app that starts the registered component, so it starts here. */
export function registerRootComponent(name: string, component: ComponentType): void {
  AppRegistry.registerComponent(name, () => component);
  const rootTag = globalThis.document?.getElementById('root');
  if (rootTag) {
    registerFonts();
    scrollByMouse();
    keepBackIcons();
    const run = () => AppRegistry.runApplication(name, { rootTag });
    applyPageParams().catch(reportError).finally(run);
  }
}
