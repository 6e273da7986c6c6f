import { appConfig } from '../appConfig.web';
import type { Subscription } from '../Subscription';
import type { DeepLinkSession } from './DeepLinkManager';
import { markHistoryEntry } from './hardwareBackButton.web';
import { onPhoneEvent, sendPhoneEvent } from './phoneEvents.web';

const MODULE = 'DeepLinkManager';
const EVENT = 'DeepLink.initSessionComplete';

/** Simulates a tap on a link outside the app. */
export const openDeepLink = (address: string): void =>
  sendPhoneEvent(MODULE, EVENT, { params: { tolvik_deep_link: address } });

/** The page's address names a link after its "#", without the scheme: `#rdp/123?startOfMenu=true`. */
function openLinkInAddress(): void {
  const link = globalThis.location?.hash.slice(1);
  if (link) {
    openDeepLink(appConfig.urlScheme + link);
  }
}

/** Going back changes the address too, but only to an entry that is marked as one of the app's. */
function openTypedLink(): void {
  if (history.state === null) {
    markHistoryEntry();
    openLinkInAddress();
  }
}

export const DeepLinkManager = {
  checkInitSessionResult(): void {
    setTimeout(openLinkInAddress);
    globalThis.addEventListener?.('hashchange', openTypedLink);
  },
};

export const onDeepLink = (listener: (session: DeepLinkSession) => void): Subscription =>
  onPhoneEvent(MODULE, EVENT, listener);
