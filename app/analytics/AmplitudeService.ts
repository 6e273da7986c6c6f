/*
 * Starts the product analytics and the experiments' client, then ties both to the user's analytics
 * id. `init` makes the client, waits for its cache and calls `start`, which waits for a device id
 * before it sets the user and starts the client. `fetchUser` sets the user again and loads that
 * user's variants. `getVariant` reads from the shared static `experiment`, so what it returns
 * depends on how far `init` has come.
 */
import { logger } from '@/framework';
import { appConfig } from '@/platform/appConfig';
import { isAndroid } from '@/platform/os';
import { Amplitude } from '@/platform/vendor/Amplitude';
import { createExperimentClient, type ExperimentClient, type Variant } from '@/platform/vendor/Experiment';
import { EVEN_TRIES, pause, pauseAfterTry } from '@/shared/pause';
import { harmlessWith } from './harmless';
import { localFlagList } from './localFlagList';
import { onceUserHasId } from './onceUserHasId';

const DEVICE_PAUSE = 100;
const CLIENT_PAUSE = 500;
const LOOKS_FOR_CLIENT = 5;

const harmless = harmlessWith('AMPLITUDE_FAILED');

/** Errors aren't logged: the next login or return to the foreground tries again. */
const quietly = (run: () => Promise<unknown>) => (): void => void run().catch(() => undefined);

/**
 * Has no limit of its own: the promise stays open until the SDK has a device id, and `start` goes
 * no further before that.
 */
async function untilDeviceHasId(): Promise<void> {
  for (let tries = 1; ; tries += 1) {
    const deviceId = Amplitude.getDeviceId();
    // The first tries are logged even without an id; later ones only once it is there, so a long
    // wait doesn't fill the log.
    if (deviceId || tries <= EVEN_TRIES) {
      logger.info({ action: 'START', info: { infoObject: JSON.stringify(deviceId) } });
    }
    if (deviceId) return;
    await pauseAfterTry(tries, DEVICE_PAUSE);
  }
}

const startForUser = onceUserHasId(async (mpId) => {
  logger.addContext({ mpId });
  // Logged before the client starts, so the record shows the variants it held already.
  // `fetchForUser` logs after its fetch and shows the new ones.
  logVariants('AMPLITUDE_START', mpId);
  await Amplitude.setUserId(mpId);
  await AmplitudeService.experiment?.start({ user_id: mpId });
});

const fetchForUser = onceUserHasId(async (mpId) => {
  logger.addContext({ mpId });
  await Amplitude.setUserId(mpId);
  await AmplitudeService.experiment?.fetch({ user_id: mpId });
  logVariants('AMPLITUDE_FETCH_USER', mpId);
});

function logVariants(action: string, mpId: string): void {
  // Without a client this is `undefined`, and the record has no variants.
  const infoObject = JSON.stringify(AmplitudeService.experiment?.all());
  logger.info({ action, info: { infoObject, mpId } });
}

const recordExposure = harmless('AmplitudeService.exposure', (client: ExperimentClient, flag: string) =>
  client.exposure(flag),
);

function readVariant(client: ExperimentClient, flag: string): Variant {
  const variant = client.variant(flag) ?? {};
  logger.info({ action: 'GET_VARIANT', info: { infoObject: JSON.stringify({ [flag]: variant }) } });
  // Automatic tracking is switched off in `init`, so the exposure has to be reported here. That
  // happens for an empty variant too.
  recordExposure(client, flag);
  return variant;
}

/** The experiments' client, for the user whom the product analytics know. */
export class AmplitudeService {
  /** Missing until start-up has made it, or for good when that failed. */
  static experiment: ExperimentClient | undefined;
  static firstFetchEnd = false;

  static readonly init = harmless('AmplitudeService.init', async () => {
    await Amplitude.init(appConfig.amplitudeApiKey);
    const { experimentApiKeyAndroid, experimentApiKeyIOS } = appConfig;
    const client = await createExperimentClient(isAndroid ? experimentApiKeyAndroid : experimentApiKeyIOS, {
      automaticExposureTracking: false,
      fetchOnStart: true,
      pollOnStart: true,
      initialFlags: JSON.stringify(localFlagList),
    });
    // Set before the cache is ready, so a waiting `getVariant` can already find the client.
    AmplitudeService.experiment = client;
    await client.cacheReady();
    // Returns at once: `init` doesn't wait for the device id or the user.
    AmplitudeService.start();
  });

  static readonly start = quietly(async () => {
    await untilDeviceHasId();
    await startForUser();
  });

  static readonly fetchUser = quietly(async () => {
    // Without a client the user id isn't set either; `start` sets it once `init` gets there.
    if (AmplitudeService.experiment) {
      await fetchForUser();
    }
  });

  static readonly clear = harmless('AmplitudeService.clear', () => AmplitudeService.experiment?.clear());

  /** Waits a little for the client while the app starts. Each read counts as an exposure to the experiment. */
  static async getVariant(flag: string): Promise<Variant> {
    // Five pauses of 500 ms make 2.5 seconds at most. After that the caller gets an empty variant,
    // and with a client in place there is no pause at all.
    for (let looks = 0; !AmplitudeService.experiment && looks < LOOKS_FOR_CLIENT; looks += 1) {
      await pause(CLIENT_PAUSE);
    }
    return AmplitudeService.experiment ? readVariant(AmplitudeService.experiment, flag) : {};
  }
}
