import { dismissKeyboard } from '../native/keyboard';

/** In a browser "on-drag" reacts to every scroll, even the one that brings a focused field into view. */
export const dismissKeyboardOnDrag = { onTouchMove: dismissKeyboard, onWheel: dismissKeyboard };
