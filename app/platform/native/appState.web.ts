/*
 * Keeps one current state, taken from the page's visibility, and tells the listeners when it
 * changes. Browser events and simulated changes both pass through `changeAppState`.
 */
import type { Subscription } from '../Subscription';
import type { AppStateName } from './appState';

const listeners = new Set<(state: AppStateName) => void>();

function stateOfPage(): AppStateName {
  return globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active';
}

let current = stateOfPage();

export function currentAppState(): AppStateName {
  return current;
}

export function onAppStateChange(listener: (state: AppStateName) => void): Subscription {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
}

/** Lets tests move the app to the background and back. */
export function changeAppState(next: AppStateName): void {
  if (next !== current) {
    current = next;
    // The copy lets listeners come and go during the round. `current` is already new by then.
    [...listeners].forEach((listener) => listener(next));
  }
}

globalThis.document?.addEventListener('visibilitychange', () => changeAppState(stateOfPage()));
