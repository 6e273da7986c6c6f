import { phoneModule } from '../phoneModule';
import type { Subscription } from '../Subscription';
import { onPhoneEvent } from './phoneEvents';

export interface DeepLinkSession {
  error?: unknown;
  params?: Readonly<Record<string, unknown>> | null;
}

interface DeepLinkManager {
  /** Makes the phone side deliver the link that opened the app. */
  checkInitSessionResult(): void;
}

export const DeepLinkManager = phoneModule<DeepLinkManager>('DeepLinkManager', {
  checkInitSessionResult() {},
});

/** Called once for each link that is opened while the app runs, or that opened it. */
export const onDeepLink = (listener: (session: DeepLinkSession) => void): Subscription =>
  onPhoneEvent('DeepLinkManager', 'DeepLink.initSessionComplete', listener);
