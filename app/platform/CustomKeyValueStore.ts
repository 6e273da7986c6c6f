import { KeyValueStore } from './keyValueStore';

const looksLikeJson = (text: string): boolean =>
  (text.startsWith('{') && text.endsWith('}')) || (text.startsWith('[') && text.endsWith(']'));

/** Parses a stored text into an object or array; undefined for anything else. Dates stay strings. */
export function parseStoredObject<T extends object>(text: string | undefined): T | null {
  if (text === undefined || !looksLikeJson(text)) {
    return null;
  }
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** A store that also keeps records and lists. An empty one is not kept. */
export class CustomKeyValueStore extends KeyValueStore {
  getObject<T extends object>(key: string): T | null;
  getObject<T extends object>(key: string, fallback: T): T;
  getObject<T extends object>(key: string, fallback: T | null = null): T | null {
    return parseStoredObject<T>(this.getString(key)) ?? fallback;
  }

  setObject(key: string, value: object | null | undefined): void {
    if (value && Object.keys(value).length > 0) {
      this.set(key, JSON.stringify(value));
    } else {
      this.delete(key);
    }
  }
}
