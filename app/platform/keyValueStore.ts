import { createMMKV, type MMKV } from 'react-native-mmkv';
import type { Subscription } from './Subscription';

export type StoredValue = string | number | boolean;

/** The cipher has always used the first 16 bytes of a longer key; the library now rejects such a key. */
const KEY_LENGTH = 16;

/** A named store on the phone. Without an id it is the phone's default store, without a key it is not encrypted. */
export class KeyValueStore {
  private readonly store: MMKV;

  constructor(id?: string, encryptionKey?: string) {
    this.store = createMMKV(
      id === undefined ? undefined : { id, encryptionKey: encryptionKey?.slice(0, KEY_LENGTH) },
    );
  }

  getString(key: string): string | undefined {
    return this.store.getString(key);
  }

  getNumber(key: string): number | undefined {
    return this.store.getNumber(key);
  }

  getBoolean(key: string): boolean | undefined {
    return this.store.getBoolean(key);
  }

  set(key: string, value: StoredValue): void {
    this.store.set(key, value);
  }

  delete(key: string): void {
    this.store.remove(key);
  }

  getAllKeys(): string[] {
    return this.store.getAllKeys();
  }

  clearAll(): void {
    this.store.clearAll();
  }

  onChange(listener: (key: string) => void): Subscription {
    return this.store.addOnValueChangedListener(listener);
  }
}
