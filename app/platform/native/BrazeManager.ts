import { phoneModule } from '../phoneModule';

interface BrazeManager {
  setSessionToken(token: string | null): void;
}

/** The marketing messages' SDK, as far as the app's own phone side wraps it. */
export const BrazeManager = phoneModule<BrazeManager>('BrazeManager', { setSessionToken() {} });
