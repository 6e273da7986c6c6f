/*
 * Describes a simulated phone in the browser, with details fixed for each system.
 */
import { version } from '../../package.json';
import type { deviceInfo as PhoneInfo } from './deviceInfo';
import { KeyValueStore } from './keyValueStore';
import { isIos } from './os';
import { uuid } from './uuid';

const store = new KeyValueStore('phone');

function uniqueId(): string {
  // Made on the first call and the same from then on, as long as the store keeps it.
  const id = store.getString('uniqueId') ?? uuid().toUpperCase();
  store.set('uniqueId', id);
  return id;
}

export const deviceInfo: typeof PhoneInfo = {
  uniqueId,
  hardwareId: () => (isIos ? 'iPhone17,3' : 'caiman'),
  manufacturer: async () => (isIos ? 'Apple' : 'Google'),
  model: () => (isIos ? 'iPhone 16' : 'Pixel 9 Pro'),
  appVersion: () => version,
  buildNumber: () => '1',
};
