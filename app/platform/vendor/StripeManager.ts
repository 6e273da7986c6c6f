import { phoneModule } from '../phoneModule';

interface StripeManager {
  setDefaultPublishableKey(key: string): void;
}

/** The card payments' SDK, as far as the app's own phone side wraps it. */
export const StripeManager = phoneModule<StripeManager>('StripeManager', { setDefaultPublishableKey() {} });
