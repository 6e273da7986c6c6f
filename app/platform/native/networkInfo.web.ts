/*
 * Holds the page's network state and reports it to each listener soon after it is added, then at
 * every change. The browser's events and simulated changes share `changeNetwork`.
 */
import type { Subscription } from '../Subscription';
import type { NetworkState } from './networkInfo';

const listeners = new Set<(state: NetworkState) => void>();

function stateOfPage(): NetworkState {
  // Only an explicit `false` means offline; without a navigator the state is "wifi".
  const isOnline = globalThis.navigator?.onLine !== false;
  return { type: isOnline ? 'wifi' : 'none', isConnected: isOnline, isInternetReachable: isOnline };
}

let current = stateOfPage();

export const currentNetwork = async (): Promise<NetworkState> => current;

export function onNetworkChange(listener: (state: NetworkState) => void): Subscription {
  listeners.add(listener);
  // A phone tells each new listener the present state, too.
  queueMicrotask(() => listeners.has(listener) && listener(current));
  // Removing a listener before the microtask runs also cancels its first report.
  return { remove: () => listeners.delete(listener) };
}

/** Simulates a change or loss of the network. */
export function changeNetwork(next: NetworkState): void {
  current = next;
  [...listeners].forEach((listener) => listener(next));
}

if (typeof globalThis.document !== 'undefined') {
  window.addEventListener('online', () => changeNetwork(stateOfPage()));
  window.addEventListener('offline', () => changeNetwork(stateOfPage()));
}
