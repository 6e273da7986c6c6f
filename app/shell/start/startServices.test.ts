/*
 * Checks three start-up services through what can be seen from outside: the context in log
 * records, the numbers read from metrics, and the loading mask and posts of an over-the-air
 * update. The app is connected once to a test backend, which also keeps the requests that the
 * update test reads. Native events are imitated with `sendPhoneEvent`. The services keep state
 * between tests, so each update test first sets back the time of the last request.
 */
import { waitFor } from '@testing-library/react-native';
import { logger } from '@/framework';
import type { NetworkState } from '@/platform/native/networkInfo';
import { sendPhoneEvent } from '@/platform/native/phoneEvents.web';
import { Navigation } from '@/service/Navigation';
import { createBackend } from '@backend/index';
import { connectApp } from '@test/connectApp';
import { BridgeSubscribeService } from './BridgeSubscribeService';
import { CodePushService } from './CodePushService';
import { DeviceService } from './DeviceService';

const HOUR = 3_600_000;
const backend = createBackend();

beforeAll(() => connectApp(backend));

afterAll(() => backend.close());

/** The records that are logged from now on. */
const context = () => {
  // The context is read from the newest collected record, so one has to be logged first.
  logger.info({ action: 'TEST' });
  return logger.collect().at(-1)?.context;
};

/**
 * What a record shows for fields that the network state lacks or holds as null. Each case
 * overrides the ones it fills.
 */
const nothing = { carrier: '', cellularGeneration: '', isWifiEnabled: '', wifiStrength: '' };

test.each<{ state: Partial<NetworkState>; logs: object }>([
  {
    state: { type: 'cellular', carrier: ' Norrtel ', cellularGeneration: '4g', isWifiEnabled: false },
    logs: { ...nothing, carrier: 'Norrtel', cellularGeneration: '4g', isWifiEnabled: 'NO' },
  },
  {
    state: {
      type: 'wifi',
      isWifiEnabled: true,
      wifiStrength: null,
      isConnected: true,
      isInternetReachable: null,
    },
    logs: { ...nothing, isWifiEnabled: 'YES', isConnected: 'YES', isInternetReachable: '' },
  },
  { state: { type: 'none', isConnected: false }, logs: { ...nothing, network: 'none', isConnected: 'NO' } },
])('a network change from $state.type on stands in every record', ({ state, logs }) => {
  // The two nulls come first, so a case's own `isConnected` or `isInternetReachable` replaces
  // them.
  DeviceService.addLogContext({ isConnected: null, isInternetReachable: null, ...state } as NetworkState);
  expect(context()).toMatchObject(logs);
});

test.each([
  ['1,234,567 kB', 1234567],
  ['12.9 s', 12],
  [null, 0],
  ['none', NaN],
])('the metric %p counts as %p', (metric, number) => {
  // `toBe` treats NaN as equal to NaN, so the 'none' row works. Fractions are cut, not rounded:
  // '12.9 s' gives 12.
  expect(BridgeSubscribeService.getNum(metric)).toBe(number);
});

describe('an update over the air', () => {
  const show = jest.spyOn(Navigation, 'showLoading');
  const hide = jest.spyOn(Navigation, 'hideLoading');
  // How often the mask was shown and hidden. [1, 1] means one of each; the order isn't checked.
  const masks = () => [show.mock.calls.length, hide.mock.calls.length];

  const update = async (...statuses: string[]) => {
    // Started first and awaited last, so that the statuses arrive while the check is under way.
    const ended = CodePushService.getCodePushInfo();
    statuses.forEach((status) => sendPhoneEvent('CodePush', 'syncStatus', status));
    await ended;
  };

  beforeEach(() => {
    // Zero is far more than an hour ago, so a new check is due in each test.
    CodePushService.lastRequestTime = 0;
    jest.clearAllMocks();
  });

  test('covers the app while it downloads, and logs that at once', async () => {
    await update('CHECKING', 'DOWNLOADING_PACKAGE', 'INSTALLING_UPDATE', 'UPDATE_INSTALLED');
    expect(masks()).toEqual([1, 1]);
    const posted = () => backend.requests.map(({ text }) => JSON.parse(text).events[0].action);
    // The posts aren't awaited by the update, hence the waiting. Sets ignore order and repeats,
    // but an additional action such as one for CHECKING would make them differ.
    await waitFor(() =>
      expect(new Set(posted())).toEqual(
        new Set(['CODEPUSH_DOWNLOADING_PACKAGE', 'CODEPUSH_INSTALLING_UPDATE', 'CODEPUSH_UPDATE_INSTALLED']),
      ),
    );
  });

  test('uncovers the app when the download fails', async () => {
    await update('DOWNLOADING_PACKAGE', 'UNKNOWN_ERROR');
    expect(masks()).toEqual([1, 1]);
  });

  test('is looked for again an hour after the last sign of life', async () => {
    // The spy passes on the real time until `mockReturnValue` is called, so the first update runs
    // by the real clock.
    const now = jest.spyOn(Date, 'now');
    await update('UP_TO_DATE');
    for (const [pause, shown] of [
      [HOUR, 0],
      [HOUR + 1, 1],
    ] as const) {
      // The limit itself is still too early: after 3,600,000 ms no mask is shown, after 3,600,001
      // ms one is. The calls are counted over both rounds.
      now.mockReturnValue(CodePushService.lastRequestTime + pause);
      await update('DOWNLOADING_PACKAGE');
      expect(show).toHaveBeenCalledTimes(shown);
    }
    // `clearAllMocks` only empties the call counts; the real clock has to be restored here.
    now.mockRestore();
  });
});
