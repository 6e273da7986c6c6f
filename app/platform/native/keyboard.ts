import { Keyboard, TextInput, type KeyboardEvent, type KeyboardEventName } from 'react-native';
import type { Subscription } from '../Subscription';

export const dismissKeyboard = (): void => Keyboard.dismiss();

export const isKeyboardShown = (): boolean => Keyboard.isVisible();

/** Android tells only what has happened, never what will. */
export const onKeyboard = (name: KeyboardEventName, listener: (event: KeyboardEvent) => void): Subscription =>
  Keyboard.addListener(name, listener);

/** Tells where in the window the text field that has the focus ends; nothing when none has it. */
export function findFocusedField(tellBottom: (bottom: number) => void): void {
  TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => tellBottom(y + height));
}
