import type { Subscription } from '../Subscription';
import { onNetworkChange } from './networkInfo';

/** Calls back whenever the network returns after it was away. */
export function onReconnection(handler: () => void): Subscription {
  let wasOffline = false;
  return onNetworkChange(({ isConnected, isInternetReachable }) => {
    const isOffline = isConnected === false || isInternetReachable === false;
    if (wasOffline && !isOffline) handler();
    wasOffline = isOffline;
  });
}
