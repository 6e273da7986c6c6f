/*
 * Simulates a phone's keyboard in the page around one shared value, the shown height.
 * `playKeyboard` builds an event from the old and new heights, stores the new one and sends the
 * event under the platform's names. A text field that loses the focus can send the hide events as
 * well.
 */
import { Keyboard, type KeyboardEvent, type KeyboardEventName } from 'react-native';
import { isIos } from '../os';
import type { Subscription } from '../Subscription';
import { windowSize } from '../window';

interface Registration {
  name: KeyboardEventName;
  hear(event: KeyboardEvent): void;
}

const registrations = new Set<Registration>();

let shownHeight = 0;

export const isKeyboardShown = (): boolean => shownHeight > 0;

export function dismissKeyboard(): void {
  Keyboard.dismiss();
  // The height is still set while the field loses the focus, so the focusout listener stays silent
  // and the hide events are sent once, from here.
  if (isKeyboardShown()) playKeyboard(0);
}

export function onKeyboard(name: KeyboardEventName, listener: (event: KeyboardEvent) => void): Subscription {
  // A new object for each call lets the same listener be registered twice and removed separately.
  const registration = { name, hear: listener };
  registrations.add(registration);
  return { remove: () => registrations.delete(registration) };
}

export function findFocusedField(onMeasured: (bottom: number) => void): void {
  const field = globalThis.document?.activeElement;
  if (field) onMeasured(field.getBoundingClientRect().bottom);
}

function eventOf(height: number): KeyboardEvent {
  const window = windowSize();
  // A hidden keyboard sits at the window's lower edge but keeps its last height: when one of 300
  // closes in a window of 800, it ends at `screenY` 800 with height 300.
  const metrics = (shown: number) => ({
    screenX: 0,
    screenY: window.height - shown,
    width: window.width,
    height: shown || shownHeight,
  });
  return {
    duration: 250,
    easing: 'keyboard',
    startCoordinates: metrics(shownHeight),
    endCoordinates: metrics(height),
    isEventFromThisApp: true,
  };
}

/** Simulates a keyboard of this height; 0 hides it. A browser's own keyboard sends no events. */
export function playKeyboard(height: number): void {
  // Must come before `shownHeight` changes, as the start coordinates are read from it.
  const event = eventOf(height);
  const will: KeyboardEventName[] = [
    'keyboardWillChangeFrame',
    height ? 'keyboardWillShow' : 'keyboardWillHide',
  ];
  const did: KeyboardEventName[] = ['keyboardDidChangeFrame', height ? 'keyboardDidShow' : 'keyboardDidHide'];
  shownHeight = height;
  // Without iOS only `keyboardDidShow` or `keyboardDidHide` is left.
  const names = isIos ? [...will, ...did] : did.slice(1);
  send(names, event);
}

function send(names: readonly KeyboardEventName[], event: KeyboardEvent): void {
  names.forEach((name) =>
    [...registrations].filter((one) => one.name === name).forEach((one) => one.hear(event)),
  );
}

const isTextField = (target: EventTarget | null) =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

// A phone's keyboard closes when no field has the focus any more, and some fields are saved only then.
globalThis.document?.addEventListener('focusout', ({ target, relatedTarget }) => {
  // Moving from one text field to another keeps the keyboard open.
  if (!isTextField(target) || isTextField(relatedTarget) || isKeyboardShown()) return;
  send(isIos ? ['keyboardWillHide', 'keyboardDidHide'] : ['keyboardDidHide'], eventOf(0));
});
