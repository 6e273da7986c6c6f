import type { Subscription } from '../Subscription';

interface Registration {
  handler: () => boolean;
}

const registrations = new Set<Registration>();
let goBack = () => {};

export function onBackButton(handler: () => boolean): Subscription {
  const registration = { handler };
  registrations.add(registration);
  return { remove: () => registrations.delete(registration) };
}

/** Simulates a press; returns whether a handler has used it. */
export const pressBackButton = (): boolean => [...registrations].reverse().some(({ handler }) => handler());

const APP = 'app';

export const markHistoryEntry = (): void => history.replaceState(APP, '');

/** Going back pops our history entry, so it is pushed again for the next press. */
function onHistoryChange({ state }: PopStateEvent): void {
  if (state === APP) {
    if (!pressBackButton()) {
      goBack();
    }
    history.pushState(APP, '');
  }
}

/** The browser's back button acts as the phone's and never leaves the page. */
export function goBackByBackButton(navigatorGoesBack: () => void): void {
  goBack = navigatorGoesBack;
  if (typeof globalThis.history?.pushState === 'function') {
    markHistoryEntry();
    history.pushState(APP, '');
    addEventListener('popstate', onHistoryChange);
  }
}

export function leaveApp(): void {}
