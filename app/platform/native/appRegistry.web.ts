import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { applyPageParams } from '../browser/applyPageParams.web';
import { keepBackIcons } from '../browser/backIcons.web';
import { registerFonts } from '../browser/fonts.web';
import { scrollByMouse } from '../browser/mouseDrag.web';
import { showSystemBars } from '../browser/systemBars.web';

const AFTER_START = 1_000;

/** A page has no shell app that starts the registered component, so it starts here. */
export function registerRootComponent(name: string, component: ComponentType): void {
  AppRegistry.registerComponent(name, () => component);
  const rootTag = globalThis.document?.getElementById('root');
  if (rootTag) {
    registerFonts();
    scrollByMouse();
    showSystemBars();
    setTimeout(() => keepBackIcons(), AFTER_START);
    const run = () => AppRegistry.runApplication(name, { rootTag });
    applyPageParams().catch(reportError).finally(run);
  }
}
