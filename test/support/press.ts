import { fireEvent, screen } from '@testing-library/react-native';
import { noteTouch, PreventDoublePress } from '@/shared/PreventDoublePress';

type Element = ReturnType<typeof screen.getByText>;

const find = (name: string | RegExp): Element =>
  screen.queryByTestId(name) ?? screen.queryByText(name) ?? screen.getByLabelText(name);

/** Presses an element, or the one with this test id, else this text, else this label. */
export function press(target: string | RegExp | Element): void {
  // The app ignores a press that follows another within half a second, and tests are quicker than that.
  PreventDoublePress.lastPressTime = 0;
  // On a phone the app learns of every touch before the control does.
  noteTouch(PreventDoublePress.lastTouch);
  fireEvent.press(typeof target === 'string' || target instanceof RegExp ? find(target) : target);
}

/** The second tap of a double tap, after `press`: on what stands in the same place by now. */
export function tapAgain(name: string | RegExp): void {
  // Comes at once, however long a busy machine has rendered since the first.
  PreventDoublePress.lastPressTime &&= Date.now();
  PreventDoublePress.lastTouch.time = Date.now();
  if (!noteTouch(PreventDoublePress.lastTouch)) fireEvent.press(find(name));
}
