/** Props of a scrolling view that closes the keyboard when it is dragged. */
export const dismissKeyboardOnDrag = { keyboardDismissMode: 'on-drag' } as const;
