import { appConfig } from '../appConfig';
import { changeAppState } from './appState.web';
import { openDeepLink } from './DeepLinkManager.web';
import { setPermission } from './permissions.web';

/** Everything opened so far, oldest first. */
export const openedLinks: string[] = [];

export const canOpenLink = async (_address: string): Promise<boolean> => true;

/** A phone hands the app's own links back to the app. */
export async function openLink(address: string): Promise<void> {
  openedLinks.push(address);
  if (address.startsWith(appConfig.urlScheme)) {
    openDeepLink(address);
  } else {
    globalThis.open?.(address, '_blank', 'noopener');
  }
}

/** The simulated customer allows notifications there, and comes back to the app. */
export async function openSystemSettings(): Promise<void> {
  changeAppState('background');
  setPermission('notifications', 'granted');
  setTimeout(() => changeAppState('active'));
}
