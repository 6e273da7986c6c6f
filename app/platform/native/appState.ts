import { AppState } from 'react-native';
import type { Subscription } from '../Subscription';

export type AppStateName = 'active' | 'inactive' | 'background';

/** The phone may also say "unknown" or "extension"; neither is a state in which somebody uses the app. */
function asAppStateName(state: string | null): AppStateName {
  return state === 'active' || state === 'inactive' ? state : 'background';
}

export function currentAppState(): AppStateName {
  return asAppStateName(AppState.currentState);
}

export function onAppStateChange(listener: (state: AppStateName) => void): Subscription {
  return AppState.addEventListener('change', (state) => listener(asAppStateName(state)));
}
