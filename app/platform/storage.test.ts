/*
 * Tests the stores on an in-memory localStorage and, in the last test, on a simulated phone store
 * that forgets types. Calling start loads the modules afresh while the storage beneath them stays,
 * which imitates a restart. The migration tests fill the old stores first and then check what
 * initKeyValueStores has moved.
 */
import type * as storeClass from './CustomKeyValueStore';
import type * as stores from './storage';

type Stores = typeof stores & typeof storeClass;

/** The stores as the app opens them at a start; what is written stays for the next start. */
function start(): Stores {
  let opened: Stores;
  // A separate module registry drops module-level state, as a restart does. The callback runs
  // synchronously, so the stores are assigned before the return.
  jest.isolateModules(() => {
    opened = { ...require('./CustomKeyValueStore'), ...require('./storage') };
  });
  return opened!;
}

class PageStorage extends Map<string, string> {
  /**
   * A browser's storage gives null for a missing key, where a Map gives undefined.
   */
  getItem = (key: string) => this.get(key) ?? null;
  setItem = (key: string, value: string) => void this.set(key, value);
  removeItem = (key: string) => void this.delete(key);
  key = (index: number) => [...this.keys()][index] ?? null;

  get length() {
    return this.size;
  }
}

beforeEach(() => {
  // A new storage for each test, so that no values leak from one into the next.
  Object.assign(globalThis, { localStorage: new PageStorage() });
});

test('values keep their types over a restart', () => {
  const { storage } = start();
  storage.set('text', '42');
  storage.set('number', 42);
  storage.set('flag', false);
  storage.setObject('record', { a: new Date(0) });
  storage.setObject('list', [1]);

  const next = start().storage;

  expect([next.getString('text'), next.getNumber('text')]).toEqual(['42', undefined]);
  expect([next.getNumber('number'), next.getString('number')]).toEqual([42, undefined]);
  expect([next.getBoolean('flag'), next.getString('flag')]).toEqual([false, undefined]);
  // Records are kept as JSON, so a Date comes back as its ISO text.
  expect(next.getObject('record')).toEqual({ a: '1970-01-01T00:00:00.000Z' });
  expect(next.getString('list')).toBe('[1]');
});

test.each(['abc', '{broken}', '[1', 42, true])('%p is no record, so the fallback is given', (value) => {
  const { storage } = start();
  storage.set('key', value);

  expect(storage.getObject('key')).toBeNull();
  expect(storage.getObject('key', { given: true })).toEqual({ given: true });
});

test.each([{}, [], null])('storing %p deletes the key', (empty) => {
  const { userStorage } = start();
  userStorage.setObject('key', { a: 1 });

  // An empty record, an empty list and null all remove the key that was just written.
  userStorage.setObject('key', empty);

  expect(userStorage.getAllKeys()).toEqual([]);
});

test('the values of earlier versions move into the two stores once', () => {
  const { CustomKeyValueStore, initKeyValueStores, storage, userStorage } = start();
  const [common, user] = [new CustomKeyValueStore(), new CustomKeyValueStore('user')];
  common.set('text', 'hello');
  // Looks like a record but is not valid JSON, so it has to move as text.
  common.set('broken', '{a}');
  common.set('number', 42);
  common.set('flag', true);
  common.set('off', false);
  // Reads as an empty record, and storing one deletes its key, so it never arrives.
  common.set('empty', '{}');
  user.setObject('record', { a: 1 });
  // The old value replaces this one in the move.
  storage.set('text', 'newer');

  initKeyValueStores();
  // The first run emptied the old stores, so the second finds no 42 to put over this 43.
  storage.set('number', 43);
  initKeyValueStores();

  expect([storage.getString('text'), storage.getString('broken')]).toEqual(['hello', '{a}']);
  expect([storage.getNumber('number'), storage.getBoolean('flag'), storage.getBoolean('off')]).toEqual([
    43,
    true,
    false,
  ]);
  expect(storage.getAllKeys()).not.toContain('empty');
  expect(userStorage.getObject('record')).toEqual({ a: 1 });
  expect([...common.getAllKeys(), ...user.getAllKeys()]).toEqual([]);
});

test('deleting an account empties both stores', () => {
  const { removeAllStorage, storage, userStorage } = start();
  storage.set('a', 1);
  userStorage.set('b', 2);

  removeAllStorage();

  expect([...storage.getAllKeys(), ...userStorage.getAllKeys()]).toEqual([]);
});

/** Keeps the bytes of a value without its type; a text's length stands before the text. */
class PhoneStore {
  private readonly values = new Map<string, Buffer>();

  set(key: string, value: string | number | boolean) {
    const isText = typeof value === 'string';
    // A number takes the 8 bytes of a double, a flag a single byte, 0 or 1.
    const number =
      typeof value === 'number' ? new Uint8Array(new Float64Array([value]).buffer) : [Number(value)];
    // "ABC" becomes 3, 65, 66, 67. With one byte for the length, texts here must be ASCII and
    // shorter than 256 characters.
    this.values.set(key, isText ? Buffer.from([value.length, ...Buffer.from(value)]) : Buffer.from(number));
  }

  getString(key: string) {
    // The first byte is taken as a length. The double 42 starts with 0 and reads as an empty text;
    // true is a lone 1 with nothing after it and gives undefined.
    const [length = 0, ...text] = this.values.get(key) ?? [];
    return this.values.has(key) && length <= text.length
      ? Buffer.from(text.slice(0, length)).toString()
      : undefined;
  }

  getNumber(key: string) {
    const bytes = this.values.get(key);
    // A text of 7 or more ASCII characters also fills 8 bytes and so passes for a number.
    return bytes && bytes.length >= 8 ? bytes.readDoubleLE() : undefined;
  }

  getBoolean = (key: string) => this.values.has(key) && this.values.get(key)?.[0] !== 0;
  getAllKeys = () => [...this.values.keys()];
  clearAll = () => this.values.clear();
}

test('values of earlier versions keep their types on a phone, whose store has none', () => {
  const phone = new Map<string, PhoneStore>();
  // Unlike jest.mock, doMock is not hoisted, but it still takes effect because start requires the
  // modules afterwards.
  jest.doMock('./keyValueStore', () => jest.requireActual('./keyValueStore.ts'));
  jest.doMock('react-native-mmkv', () => ({
    createMMKV({ id = 'default' } = {}) {
      // The same id must give the same store, since initKeyValueStores opens its own instance and
      // has to find what was written through common.
      phone.set(id, phone.get(id) ?? new PhoneStore());
      return phone.get(id);
    },
  }));
  const { CustomKeyValueStore, initKeyValueStores, storage } = start();
  const common = new CustomKeyValueStore();
  // Its first bytes are also those of a whole number.
  common.set('id', 'ABCDE3C1-8A4F-4E0B-9D3C-5F2A7B6C1D0E');
  common.set('number', 42);
  common.set('flag', true);

  initKeyValueStores();

  // Fails if the move asks for a number before a text.
  expect(storage.getString('id')).toBe('ABCDE3C1-8A4F-4E0B-9D3C-5F2A7B6C1D0E');
  expect([storage.getNumber('number'), storage.getBoolean('flag')]).toEqual([42, true]);
});
