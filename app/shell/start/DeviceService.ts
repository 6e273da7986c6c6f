/*
 * Puts facts about the device and the current network into the logger's context. Device facts are
 * added once at `init`; network facts go through `keepNetwork` both for the first reading and for
 * each later change, which also keeps the latest state in `network`.
 */
import { logger } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { currentNetwork, onNetworkChange, type NetworkState } from '@/platform/native/networkInfo';
import { caughtErrorRecord } from '@/service/errorRecord';
import { deviceFacts } from './deviceFacts';

/**
 * Keeps an unknown fact apart from a denied one: null and undefined give an empty string, not NO.
 */
const yesOrNo = (fact: boolean | null | undefined): string => {
  if (fact === true) {
    return 'YES';
  }
  return fact === false ? 'NO' : '';
};

const cellularFacts = (state: NetworkState) => ({
  carrier: state.carrier?.trim() ?? '',
  cellularGeneration: state.cellularGeneration ?? '',
  isWifiEnabled: yesOrNo(state.isWifiEnabled),
});

/**
 * Compares with null so that a strength of 0 is logged as "0" and not left blank.
 */
const wifiFacts = (state: NetworkState) => ({
  isWifiEnabled: yesOrNo(state.isWifiEnabled),
  wifiStrength: state.wifiStrength == null ? '' : String(state.wifiStrength),
});

function addDeviceFacts(): void {
  try {
    logger.addContext({ ...deviceFacts(), base_url: appConfig.apiURL });
  } catch (error) {
    // A failure here is logged and goes no further, so `init` still reads the network.
    logger.warn(caughtErrorRecord('GET_DEVICE_INFO', 'GET_DEVICE_INFO_FAILED', error));
  }
}

/** Keeps the facts about the phone and its network in every log record. */
export const DeviceService = {
  network: null as NetworkState | null,

  async init(): Promise<void> {
    // Subscribes before the first reading is awaited, so a change in the meantime is heard.
    onNetworkChange((state) => DeviceService.keepNetwork(state));
    addDeviceFacts();
    DeviceService.keepNetwork(await currentNetwork());
  },

  keepNetwork(state: NetworkState): void {
    DeviceService.network = state;
    DeviceService.addLogContext(state);
  },

  addLogContext(state: NetworkState): void {
    // Fields that belong to one kind of network start out blank and are then overridden for the
    // present kind. After a switch from cellular to wifi the carrier is thus written as empty.
    // Spreading `false` adds nothing.
    logger.addContext({
      network: state.type,
      isInternetReachable: yesOrNo(state.isInternetReachable),
      isConnected: yesOrNo(state.isConnected),
      carrier: '',
      cellularGeneration: '',
      isWifiEnabled: '',
      wifiStrength: '',
      ...(state.type === 'cellular' && cellularFacts(state)),
      ...(state.type === 'wifi' && wifiFacts(state)),
    });
  },
};
