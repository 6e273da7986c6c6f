import { logger } from '@/framework';
import { Amplitude } from '@/platform/vendor/Amplitude';
import { experimentStandIn as experiments } from '@/platform/vendor/Experiment';
import { mParticleStandIn as analytics } from '@/platform/vendor/mParticleStandIn';
import { AmplitudeService } from './AmplitudeService';
import { AmplitudeUtil } from './AmplitudeUtil';
import { localFlagList } from './localFlagList';

/**
 * Collecting does not use records up: they stay until `emptyLastCollection`, so counts taken later
 * in a test include the earlier ones.
 */
const records = (action: string) => logger.collect().filter((record) => record.action === action);

async function startClient(): Promise<void> {
  AmplitudeService.init();
  // Moving the clock by 0 lets the pending promises of the start settle without any pause running
  // out.
  await jest.advanceTimersByTimeAsync(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  // Records have to be collected before they can be emptied, so the order of these two calls
  // matters.
  logger.collect();
  logger.emptyLastCollection();
  experiments.variants = {};
  experiments.exposures.length = 0;
  AmplitudeService.experiment = undefined;
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

// Each row maps the values of a flag to the decision expected, and 'none' stands for a flag
// without a variant. The default differs by flag: without a variant 'dbw-eta-window' decides true,
// while 'cart-upsell-v2' decides false.
test.each([
  ['dbw-eta-window', AmplitudeUtil.isDbwEtaWindow, { control: false, treatment: true, none: true }],
  ['cart-upsell-v2', AmplitudeUtil.getShowUpsellTreatment, { control: false, treatment: true, none: false }],
  ['onboarding-video-test', AmplitudeUtil.getOnboardingVideo, { off: false, treatment: true, none: false }],
  ['order-review-page', AmplitudeUtil.getOrderReviewPage, { control: false, treatment: true, none: false }],
  ['browse-etas', AmplitudeUtil.getBrowseETATest, { control: false, treatment: true, none: false }],
  [
    'onboarding_cta_v2',
    AmplitudeUtil.getOnboardingCTATest,
    { 'variant-a': 'Browse Restaurants', 'variant-b': 'I’m new here', control: 'Order', none: 'Order' },
  ],
])('%s decides by its value alone', async (flag, decide, responses) => {
  await startClient();
  for (const [value, response] of Object.entries(responses)) {
    experiments.variants = value === 'none' ? {} : { [flag]: { key: value, value } };
    // The value is compared along with the response so that a failure names the entry it belongs
    // to.
    expect([value, await decide()]).toEqual([value, response]);
  }
  // A decision without a variant counts as an exposure too, so there are as many exposures as
  // entries.
  expect(experiments.exposures).toEqual(Object.keys(responses).map(() => flag));
  expect(records('GET_VARIANT')).toHaveLength(Object.keys(responses).length);
});

test('a decision waits for the client, but not for long', async () => {
  experiments.variants = { 'cart-upsell-v2': { value: 'treatment' } };
  const responses: boolean[] = [];
  // Not awaited, because the fake clock stands still until the test moves it and the promise would
  // never settle.
  void AmplitudeUtil.getShowUpsellTreatment().then((response) => responses.push(response));
  await jest.advanceTimersByTimeAsync(2_499);
  expect(responses).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);
  // Without a client the answer after 2,500 ms is the default, although the variant says
  // 'treatment'.
  expect(responses).toEqual([false]);

  void AmplitudeUtil.getShowUpsellTreatment().then((response) => responses.push(response));
  // The client arrives 1,200 ms into the second wait, and the answer is there by 1,500 ms, well
  // before the limit.
  await jest.advanceTimersByTimeAsync(1_200);
  await startClient();
  await jest.advanceTimersByTimeAsync(300);
  expect(responses).toEqual([false, true]);
});

test.each(['variant', 'exposure'] as const)('a client whose %s throws fails no page', async (operation) => {
  await startClient();
  experiments.variants = { 'cart-upsell-v2': { value: 'treatment' } };
  jest.spyOn(experiments, operation).mockImplementation(() => {
    throw new Error('no SDK');
  });
  // A variant that can't be read gives the default, false. A failed exposure leaves the decision
  // already made, true, as it is.
  expect(await AmplitudeUtil.getShowUpsellTreatment()).toBe(operation === 'exposure');
});

test('the client gets the analytics user, and again after each login', async () => {
  const start = jest.spyOn(experiments, 'start');
  const fetch = jest.spyOn(experiments, 'fetch');
  await startClient();
  expect(start).toHaveBeenCalledWith({ user_id: analytics.user.mpid });

  await analytics.login({ 1: 'u1' });
  AmplitudeService.fetchUser();
  await jest.advanceTimersByTimeAsync(0);
  expect(fetch).toHaveBeenCalledWith({ user_id: analytics.user.mpid });
  expect(records('AMPLITUDE_FETCH_USER')[0]?.context).toMatchObject({ mpId: analytics.user.mpid });
});

test('a phone without a device id is asked ever more rarely, and tells so ten times', async () => {
  const getDeviceId = jest.spyOn(Amplitude, 'getDeviceId').mockReturnValue(null);
  await startClient();
  await jest.advanceTimersByTimeAsync(60 * 60_000);
  expect(records('START')).toHaveLength(10);
  // An hour with fewer than 90 calls means pauses of more than 40 seconds on average, where one
  // try a second would make 3,600.
  expect(getDeviceId.mock.calls.length).toBeLessThan(90);

  getDeviceId.mockReturnValue('device');
  await jest.advanceTimersByTimeAsync(60_000);
  // One more record on top of the ten: the try that succeeds is logged although the failing ones
  // had gone silent.
  expect(records('START')).toHaveLength(11);
  expect(records('AMPLITUDE_START')).toHaveLength(1);
});

test('one refetch at a time waits for an analytics id, ever more patiently', async () => {
  await startClient();
  const { mpid } = analytics.user;
  const identify = jest.spyOn(analytics, 'identify');
  const fetch = jest.spyOn(experiments, 'fetch');
  // An id of '0' counts as none, so the refetch has to ask for identification and wait.
  analytics.user.mpid = '0';
  AmplitudeService.fetchUser();
  // Lets the first call get as far as its wait, so that the second one finds it waiting.
  await jest.advanceTimersByTimeAsync(0);
  AmplitudeService.fetchUser();
  await jest.advanceTimersByTimeAsync(10_000);
  // The first ten tries come about a second apart; after that the pauses grow, which keeps a whole
  // hour below 80.
  expect(identify).toHaveBeenCalledTimes(10);
  await jest.advanceTimersByTimeAsync(60 * 60_000);
  expect(identify.mock.calls.length).toBeLessThan(80);

  analytics.user.mpid = mpid;
  await jest.advanceTimersByTimeAsync(60_000);
  // Two calls but a single fetch: the second was dropped, not queued.
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('the flags decided on the phone are the ones that the experiment service knows', () => {
  // Taken by position, so the order of the flag table matters here.
  const [video, label, prompt] = localFlagList;
  // Written out in full, without the helpers that build it, so that a change in them shows.
  expect(video).toEqual({
    key: 'onboarding-video-test',
    metadata: {
      deployed: true,
      evaluationMode: 'local',
      experimentKey: 'exp-1',
      flagType: 'experiment',
      flagVersion: 5,
    },
    segments: [
      {
        metadata: { segmentName: 'Segment 1' },
        conditions: [
          [{ op: 'version greater', selector: ['context', 'user', 'version'], values: ['4.10.0'] }],
        ],
        bucket: {
          selector: ['context', 'user', 'device_id'],
          salt: 'Tq3Rb8Lm',
          allocations: [
            {
              range: [0, 100],
              distributions: [
                { variant: 'control', range: [0, 21474837] },
                { variant: 'treatment', range: [21474836, 42949673] },
              ],
            },
          ],
        },
        variant: 'off',
      },
      { metadata: { segmentName: 'All Other Users' }, variant: 'off' },
    ],
    variants: {
      control: { key: 'control', value: 'control' },
      treatment: { key: 'treatment', value: 'treatment' },
      off: { key: 'off', metadata: { default: true } },
    },
  });
  expect(Object.keys(label?.variants ?? {})).toEqual(['control', 'variant-a', 'variant-b', 'off']);
  // This flag has no minimum version, so it needs no second segment for older apps.
  expect(prompt?.segments).toHaveLength(1);
});
