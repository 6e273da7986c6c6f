import { phoneModule } from '../phoneModule';

interface BrazeManager {
  setSessionToken(token: string | null): void;
}

/** The shell app's wrapper around the marketing messages SDK. */
export const BrazeManager = phoneModule<BrazeManager>('BrazeManager', { setSessionToken() {} });
