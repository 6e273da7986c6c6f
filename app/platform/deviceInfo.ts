import {
  getBuildNumber,
  getDeviceId,
  getManufacturer,
  getModel,
  getUniqueIdSync,
  getVersion,
} from 'react-native-device-info';

export const deviceInfo = {
  uniqueId: getUniqueIdSync,
  /** The maker's own mark of the hardware, such as "iPhone17,3". */
  hardwareId: getDeviceId,
  manufacturer: getManufacturer,
  model: getModel,
  appVersion: getVersion,
  buildNumber: getBuildNumber,
};
