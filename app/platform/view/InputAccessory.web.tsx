/*
 * Renders its children while the keyboard is shown and nothing otherwise: the first render asks
 * for the keyboard's state, and the two listeners follow it until the unmount.
 */
import { useEffect, useState } from 'react';
import { isKeyboardShown, onKeyboard } from '../native/keyboard';
import type { InputAccessoryProps } from './InputAccessory';

export function InputAccessory({ children }: InputAccessoryProps) {
  const [isShown, show] = useState(isKeyboardShown);

  useEffect(() => {
    const listeners = [
      onKeyboard('keyboardWillShow', () => show(true)),
      onKeyboard('keyboardWillHide', () => show(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);

  return isShown && children;
}
