/*
 * Checks that the hook follows changes made to the store outside React.
 */
import { act, renderHook } from '@testing-library/react-native';
import { CustomKeyValueStore } from './CustomKeyValueStore';
import { useStoredObject } from './useStoredObject';

test('a screen follows the record under its key', () => {
  const store = new CustomKeyValueStore('watched');
  const { result } = renderHook(() => useStoredObject<{ name: string }>(store, 'user'));
  expect(result.current).toBeNull();

  // Inside act, React finishes rendering before the result is read.
  act(() => store.setObject('user', { name: 'Ann' }));
  expect(result.current).toEqual({ name: 'Ann' });

  // Clearing the whole store must reach the listener for this key too.
  act(() => store.clearAll());
  expect(result.current).toBeNull();
});
