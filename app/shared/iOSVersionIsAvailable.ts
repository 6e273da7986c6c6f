import { isIos, systemVersion } from '@/platform/os';

const readVersion = (text: string): [major: number, minor: number] => {
  const [major = 0, minor = 0] = text.split('.').map((part) => Number.parseInt(part, 10));
  return [major, minor];
};

/** Whether the phone runs iOS in this version ("14.0") or a later one. */
export function iOSVersionIsAvailable(version: string): boolean {
  const [major, minor] = readVersion(version);
  const [systemMajor, systemMinor] = readVersion(systemVersion);
  return isIos && (systemMajor > major || (systemMajor === major && systemMinor >= minor));
}
