import { phoneModule } from '../phoneModule';

interface StripeManager {
  setDefaultPublishableKey(key: string): void;
}

/** The shell app's wrapper around the card payments SDK. */
export const StripeManager = phoneModule<StripeManager>('StripeManager', { setDefaultPublishableKey() {} });
