import { parseWithDate } from '@/framework';
import { Device } from '@/platform/Device';
import { storage } from '@/platform/storage';
import type { StorageKey } from '@/platform/StorageKey';

type CacheKey = typeof StorageKey.RESTAURANT_CACHE | typeof StorageKey.HDR_PICKUP_RESTAURANT_CACHE;

/** The cards show times, so dates must be dates again: `storage.getObject` would leave them as strings. */
function storedRecord(key: CacheKey): Readonly<Record<string, unknown>> {
  try {
    return parseWithDate(storage.getString(key) ?? '{}') as Readonly<Record<string, unknown>>;
  } catch {
    return {};
  }
}

/** Returns the cached list, or null if another app version wrote it: its records may differ. */
export function readListCache<List extends object>(key: CacheKey): List | null {
  const { jsVersion, ...list } = storedRecord(key);
  return jsVersion === Device.jsVersion() ? (list as List) : null;
}

export function writeListCache(key: CacheKey, list: object): void {
  storage.setObject(key, { jsVersion: Device.jsVersion(), ...list });
}
