import { Device } from '@/platform/Device';

/** What every log record says about the phone and the app. */
export const deviceFacts = () => ({
  model: Device.model(),
  version: Device.version(),
  jsVersion: Device.jsVersion(),
  buildNumber: Device.buildNumber(),
  os: Device.os(),
  deviceId: Device.id(),
});
