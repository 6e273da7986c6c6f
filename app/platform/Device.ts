import { deviceInfo } from './deviceInfo';
import { platformName, systemVersion } from './os';

/** Facts about the phone and the app, as session, log and crash reports carry them. */
export const Device = {
  id: (): string => deviceInfo.uniqueId(),

  deviceId: (): string => deviceInfo.hardwareId(),

  os: (): string => `${platformName} ${systemVersion}`,

  manufacture: (): Promise<string> => deviceInfo.manufacturer(),

  model(): string {
    const model = deviceInfo.model();
    return model && model !== 'unknown' ? model : Device.deviceId();
  },

  version: (): string => deviceInfo.appVersion(),

  /** Version 1.48.0 was followed by a script update of its own. */
  jsVersion(): string {
    const version = Device.version();
    return version === '1.48.0' ? '1.48.1' : version;
  },

  buildNumber: (): string => deviceInfo.buildNumber(),
};
