import { currentAppState, onAppStateChange, type AppStateName } from '@/platform/native/appState';
import type { Subscription } from '@/platform/Subscription';

interface ForegroundListener {
  readonly onActive: (previous: AppStateName) => void;
  readonly onInactive: (next: AppStateName) => void;
}

let leftAt = Date.now();
let absence = 0;

/** How long the app was away before it last came back, in ms. */
export const lastAbsence = (): number => absence;

/** Reports moves to and from the foreground; a change between "inactive" and "background" is ignored. */
export function watchForeground({ onActive, onInactive }: ForegroundListener): Subscription {
  let current = currentAppState();
  return onAppStateChange((next) => {
    const previous = current;
    current = next;
    if (previous !== 'active' && next === 'active') {
      onActive(previous);
    } else if (previous === 'active' && next !== 'active') {
      onInactive(next);
    }
  });
}

watchForeground({
  onActive: () => (absence = Date.now() - leftAt),
  onInactive: () => (leftAt = Date.now()),
});
