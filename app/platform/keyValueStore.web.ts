/*
 * Offers the phone store's interface on top of localStorage, or of a map in memory where there is
 * none. All stores share that one area, chosen when the module loads, and mark their keys with a
 * prefix made from their id. Reads parse the text and check its type; writes and deletions tell
 * the listeners of the same store object, but not those of another object with the same id.
 */
import type { KeyValueStore as PhoneStore, StoredValue } from './keyValueStore';
import type { Subscription } from './Subscription';

type Area = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> & { keys(): string[] };

function memoryArea(): Area {
  const values = new Map<string, string>();
  return {
    getItem: (key) => values.get(key) ?? null,
    setItem: (key, value) => void values.set(key, value),
    removeItem: (key) => void values.delete(key),
    keys: () => [...values.keys()],
  };
}

function pageArea(storage: Storage): Area {
  return {
    getItem: (key) => storage.getItem(key),
    setItem: (key, value) => storage.setItem(key, value),
    removeItem: (key) => storage.removeItem(key),
    // Lists the keys up front, since removing one while stepping through the storage would shift
    // the indexes of the rest.
    keys: () => Array.from({ length: storage.length }, (_, index) => storage.key(index) ?? ''),
  };
}

const area = typeof globalThis.localStorage?.getItem === 'function' ? pageArea(localStorage) : memoryArea();

/** What a phone's store, which keeps no types, reads when it is asked for a number and finds a text. */
function startAsNumber(text: string): number | undefined {
  // The bytes are the text's length and then its characters, and the first eight are read as a
  // little-endian double. "1234567" has just enough with 1 + 7 bytes; a shorter text gives
  // undefined.
  const stored = [text.length, ...Array.from(text, (character) => character.charCodeAt(0))];
  return stored.length < 8 ? undefined : new DataView(Uint8Array.from(stored).buffer).getFloat64(0, true);
}

/** Keeps each value as JSON text, so that 42 and "42" stay apart. */
export class KeyValueStore implements Pick<PhoneStore, keyof PhoneStore> {
  private readonly prefix: string;
  private readonly listeners = new Set<(key: string) => void>();

  constructor(id = 'default') {
    this.prefix = `${id}/`;
  }

  getString(key: string): string | undefined {
    const value = this.read(key);
    return typeof value === 'string' ? value : undefined;
  }

  getNumber(key: string): number | undefined {
    const value = this.read(key);
    if (typeof value === 'string') return startAsNumber(value);
    return typeof value === 'number' ? value : undefined;
  }

  getBoolean(key: string): boolean | undefined {
    const value = this.read(key);
    return typeof value === 'boolean' ? value : undefined;
  }

  set(key: string, value: StoredValue): void {
    area.setItem(this.prefix + key, JSON.stringify(value));
    this.report(key);
  }

  delete(key: string): void {
    area.removeItem(this.prefix + key);
    this.report(key);
  }

  getAllKeys(): string[] {
    return area
      .keys()
      .filter((key) => key.startsWith(this.prefix))
      .map((key) => key.slice(this.prefix.length));
  }

  clearAll(): void {
    // Goes through delete, so that the listeners hear of each key.
    this.getAllKeys().forEach((key) => this.delete(key));
  }

  onChange(listener: (key: string) => void): Subscription {
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  }

  private read(key: string): unknown {
    const text = area.getItem(this.prefix + key);
    try {
      return text === null ? undefined : JSON.parse(text);
    } catch {
      // Text that isn't JSON counts as no value.
      return undefined;
    }
  }

  private report(key: string): void {
    // Loops over a copy, so a listener may add or remove listeners without changing this round.
    [...this.listeners].forEach((listener) => listener(key));
  }
}
