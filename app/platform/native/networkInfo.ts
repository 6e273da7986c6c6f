/*
 * Reads the network's state once or follows its changes. Both ways turn the library's nested state
 * into the flat `NetworkState`.
 */
import { addEventListener, fetch, type NetInfoState } from '@react-native-community/netinfo';
import type { Subscription } from '../Subscription';

/** Null, or no value at all, where the phone does not know. */
export interface NetworkState {
  /** "wifi", "cellular", "none" and so on. */
  type: string;
  isConnected: boolean | null;
  isInternetReachable?: boolean | null;
  isWifiEnabled?: boolean;
  carrier?: string | null;
  cellularGeneration?: string | null;
  wifiStrength?: number | null;
}

function asNetworkState(state: NetInfoState): NetworkState {
  const { type, isConnected, isInternetReachable, isWifiEnabled } = state;
  // Spreading `false` adds nothing, so the carrier fields exist only on a "cellular" network and
  // `wifiStrength` only on "wifi"; elsewhere these keys are absent, not null.
  return {
    type,
    isConnected,
    isInternetReachable,
    isWifiEnabled,
    ...(state.type === 'cellular' && {
      carrier: state.details.carrier,
      cellularGeneration: state.details.cellularGeneration,
    }),
    ...(state.type === 'wifi' && { wifiStrength: state.details.strength }),
  };
}

export const currentNetwork = async (): Promise<NetworkState> => asNetworkState(await fetch());

export function onNetworkChange(listener: (state: NetworkState) => void): Subscription {
  // The library returns the function that unsubscribes, which serves directly as `remove`.
  return { remove: addEventListener((state) => listener(asNetworkState(state))) };
}
