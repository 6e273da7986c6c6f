import { appConfig } from './appConfig';
import { CustomKeyValueStore } from './CustomKeyValueStore';

const encryptedStore = (id: string) => new CustomKeyValueStore(id, `${appConfig.storePassPhrase}.${id}`);

/** What belongs to this phone; it outlives a logout. */
export const storage = encryptedStore('common');

/** What belongs to the signed-in user; every logout empties it. */
export const userStorage = encryptedStore('ac');

export function removeAllStorage(): void {
  storage.clearAll();
  userStorage.clearAll();
}

function moveValue(key: string, from: CustomKeyValueStore, to: CustomKeyValueStore): void {
  const record = from.getObject(key);
  if (record) {
    to.setObject(key, record);
    return;
  }
  // Phones keep no types: a text can pass for a number, while a number reads as an empty text.
  const number = from.getNumber(key);
  const value = from.getString(key) || (Number.isSafeInteger(number) ? number : from.getBoolean(key));
  if (value !== undefined) {
    to.set(key, value);
  }
}

function moveAll(from: CustomKeyValueStore, to: CustomKeyValueStore): void {
  from.getAllKeys().forEach((key) => moveValue(key, from, to));
  from.clearAll();
}

/** Earlier versions of the app kept everything unencrypted. */
export function initKeyValueStores(): void {
  moveAll(new CustomKeyValueStore(), storage);
  moveAll(new CustomKeyValueStore('user'), userStorage);
}
