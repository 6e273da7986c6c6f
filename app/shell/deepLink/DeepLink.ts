import { Exception, logger } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { carryOn } from '@/service/carryOn';
import { Navigation } from '@/service/Navigation';
import { DEEP_LINK_KEYS, type DeepLinkKey } from '@/shared/DEEP_LINK_KEYS';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { VersionService } from '../version/VersionService';
import { deepLinkTargets } from './deepLinkTargets';
import type { LinkData, LinkValues } from './Link';

const isKnown = (event: string): event is DeepLinkKey => Object.hasOwn(DEEP_LINK_KEYS, event);

function readValues({ value }: LinkData): LinkValues {
  const values: unknown = value ? JSON.parse(value) : {};
  if (typeof values !== 'object' || values === null) {
    throw new Exception('the link carries no record of values');
  }
  return values as LinkValues;
}

function open(data: LinkData): void {
  const { event } = data;
  if (!event) {
    return;
  }
  if (!isKnown(event)) {
    // A newer version of the app may support this link.
    void VersionService.getUpdateInfo(true);
    return;
  }
  const { when, open: openTarget } = deepLinkTargets[event];
  if (when?.() ?? true) {
    openTarget(readValues(data), data);
  }
}

/** A link may carry a PIN or an e-mail address, so only its name and origin are logged. */
const logWaiting = (name: 'Navigation_Not_Ready' | 'initialData', { event, source }: LinkData): void =>
  logger.info({ action: 'DEEP_LINK', elapsedTime: 0, info: { [name]: JSON.stringify({ event, source }) } });

let waitingLink: LinkData | null = null;
let isWaiting = false;

function openWhenReady(): void {
  if (isWaiting) {
    return;
  }
  isWaiting = true;
  const subscription = DeviceEvents.addListener(EventKeysConfig.NAVIGATION_HAS_READY, () => {
    subscription.remove();
    isWaiting = false;
    const link = waitingLink;
    waitingLink = null;
    if (link) {
      logWaiting('initialData', link);
      void carryOn('DEEP_LINK', () => open(link));
    }
  });
}

/** Opens the page that an external link points to. */
export const DeepLink = {
  /** Before the navigator is ready the link waits; a later one takes its place. */
  handle(data: LinkData): void {
    if (Navigation.hasReady) {
      open(data);
      return;
    }
    waitingLink = data;
    logWaiting('Navigation_Not_Ready', data);
    openWhenReady();
  },
};
