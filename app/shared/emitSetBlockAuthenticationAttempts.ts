import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from './EventKeysConfig';

declare module '@/platform/DeviceEvents' {
  interface DeviceEventValues {
    BLOCK_AUTHENTICATION_ATTEMPTS: [page: number];
  }
}

/** Tells the screen with this code that the user has tried to log in too often. */
export function emitSetBlockAuthenticationAttempts(page: number): void {
  DeviceEvents.emit(EventKeysConfig.BLOCK_AUTHENTICATION_ATTEMPTS, page);
}
