import { appConfig } from './appConfig';
import { sendPhoneEvent } from './phoneEvents.web';

/** Everything opened so far, oldest first. */
export const openedLinks: string[] = [];

export const canOpenLink = async (_address: string): Promise<boolean> => true;

/** A phone hands the app's own links back to the app. */
export async function openLink(address: string): Promise<void> {
  openedLinks.push(address);
  if (address.startsWith(appConfig.urlScheme)) {
    sendPhoneEvent('DeepLinkManager', 'DeepLink.initSessionComplete', {
      params: { tolvik_deep_link: address },
    });
  } else {
    globalThis.open?.(address, '_blank', 'noopener');
  }
}

export async function openSystemSettings(): Promise<void> {}
