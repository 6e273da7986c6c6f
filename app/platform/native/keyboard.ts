import { Keyboard, TextInput, type KeyboardEvent, type KeyboardEventName } from 'react-native';
import type { Subscription } from '../Subscription';

export const dismissKeyboard = (): void => Keyboard.dismiss();

export const isKeyboardShown = (): boolean => Keyboard.isVisible();

/** Android sends only the "did" events, never the "will" ones. */
export const onKeyboard = (name: KeyboardEventName, listener: (event: KeyboardEvent) => void): Subscription =>
  Keyboard.addListener(name, listener);

/** Reports the bottom edge of the focused text field in the window, if a field has the focus. */
export function findFocusedField(onMeasured: (bottom: number) => void): void {
  TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => onMeasured(y + height));
}
