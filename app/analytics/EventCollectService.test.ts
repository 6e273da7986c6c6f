import { logger } from '@/framework';
import { locationPermission } from '@/platform/native/permissions';
import { setPermission } from '@/platform/native/permissions.web';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { mParticleStandIn as analytics } from '@/platform/vendor/mParticleStandIn';
import { pause } from '@/shared/pause';
import { EventCollectService } from './EventCollectService';

/**
 * The pause in milliseconds that the tests expect between two tries of a login.
 */
const RETRY = 10_000;
const maya = {
  user_id: 'u1',
  email: 'maya@tolvik.example',
  phone: '5550100',
  first_name: 'Maya',
  last_name: 'Lund',
};
/**
 * Shares the phone and last name with Maya, so only the id, email and first name can tell the two
 * apart.
 */
const omar = { ...maya, user_id: 'u2', email: 'omar@tolvik.example', first_name: 'Omar' };
const error = { httpCode: 503, message: 'try later' };

const records = (action: string) => logger.collect().filter((record) => record.action === action);
/**
 * Lets promises that are ready run to their end without moving the clock, so no retry comes due.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  // Some tests compare the whole list of an action's records, so one left by an earlier test would
  // break them.
  logger.collect();
  logger.emptyLastCollection();
  userStorage.clearAll();
  analytics.events.length = 0;
  analytics.user = { mpid: '1000', identities: {}, attributes: {} };
});

afterEach(() => {
  // Ends a login that is still being retried, while the fake timers are in place, so that it can't
  // reach into the next test.
  EventCollectService.logUserLoginStatus(false);
  jest.restoreAllMocks();
  jest.useRealTimers();
});

describe('an event', () => {
  const platform = { Platform: 'App', OS_Type: 'iOS' };

  test.each([
    ['without attributes', undefined, {}],
    [
      'tells missing, empty, "null" and false apart',
      { a: undefined, b: null, c: '', d: 'null', e: false, f: 0 },
      { c: '', d: 'null', e: 'False', f: '0' },
    ],
    ['sends the rest as text', { a: true, b: 3, c: ['x'] }, { a: 'True', b: '3', c: '["x"]' }],
    ['names the platform itself', { Platform: 'Web', OS_Type: 'other' }, {}],
  ])('%s', (_, attributes, sent) => {
    // The call adds the platform to the row's own object. That does no harm, as each row is used
    // once.
    EventCollectService.logCustomAction('Logged_Out', attributes);
    expect(analytics.events).toEqual([{ name: 'Logged_Out', attributes: { ...sent, ...platform } }]);
  });

  test('that the SDK rejects, or that cannot be written, only leaves a record', () => {
    jest.spyOn(analytics, 'logEvent').mockImplementation(() => {
      throw new Error('no SDK');
    });
    // An object that contains itself can't be written as JSON, so this event fails before it gets
    // to the SDK.
    const circular: Record<string, unknown> = {};
    circular.itself = circular;

    EventCollectService.logCustomAction('Force_Upgrade', { Count: 1 });
    EventCollectService.logCustomAction('Force_Upgrade', { circular });

    // The first record has its attributes because they were converted before the SDK threw. The
    // second has none because the conversion itself failed.
    expect(records('Force_Upgrade')).toEqual([
      expect.objectContaining({
        errorCode: 'MPARTICLE_FAILED',
        errorMessage: 'no SDK',
        info: { Count: '1', ...platform },
      }),
      expect.objectContaining({ errorCode: 'MPARTICLE_FAILED', info: {} }),
    ]);
  });
});

describe('a login', () => {
  test('makes the user known with all identities and attributes', async () => {
    // The source of the location preference expected among the attributes below.
    setPermission(locationPermission, 'granted');
    EventCollectService.logUserLogin(maya);
    await settle();

    // The phone gets its +1 only as an identity; the `$Mobile` attribute keeps the number as it
    // was stored.
    expect(analytics.user.identities).toEqual({ 0: '+15550100', 1: 'u1', 7: 'maya@tolvik.example' });
    expect(analytics.user.attributes).toEqual({
      User_Login_Status: 'True',
      $FirstName: 'Maya',
      $LastName: 'Lund',
      $Mobile: '5550100',
      Preference_Location_Services_Enabled: 'True',
    });
  });

  test('is tried four times, and its attributes are set after the last response', async () => {
    const login = jest.spyOn(analytics, 'login').mockResolvedValue(error);
    EventCollectService.logUserLogin(maya);
    // Tries fall at 0, 10,000, 20,000 and 30,000 ms. At 29,999 ms the fourth is still to come, so
    // no attribute may be set yet.
    await jest.advanceTimersByTimeAsync(3 * RETRY - 1);
    expect(analytics.user.attributes).toEqual({});
    await jest.advanceTimersByTimeAsync(10 * RETRY);

    expect(login).toHaveBeenCalledTimes(4);
    // Four calls leave three warnings, counted from 1 to 3 as text.
    expect(
      records('MPARTICLE_LOGIN').map(({ result, errorCode, info }) => [result, errorCode, info]),
    ).toEqual(['1', '2', '3'].map((retryCount) => ['WARN', '503', { email: maya.email, retryCount }]));
    // The attributes are set although every try failed.
    expect(analytics.user.attributes).toMatchObject({ User_Login_Status: 'True' });
  });

  test.each([
    ['while it waits for the next try', async () => error],
    ['while the response is on its way', () => pause(RETRY / 2).then(() => error)],
    ['while the SDK throws', () => Promise.reject(new Error('no SDK'))],
  ])('never acts for a user who has left %s', async (_, response) => {
    const login = jest.spyOn(analytics, 'login').mockImplementation(response);
    EventCollectService.logUserLogin(maya);
    await settle();
    // Comes while the login is unfinished: in its pause, before its response at 5,000 ms, or after
    // an SDK error. The 100,000 ms that follow would leave room for every further try.
    EventCollectService.logUserLoginStatus(false);
    await jest.advanceTimersByTimeAsync(10 * RETRY);

    expect(login).toHaveBeenCalledTimes(1);
    // None of Maya's attributes may turn up after the logout.
    expect(analytics.user.attributes).toEqual({ User_Login_Status: 'False' });
  });

  test('of another user takes the place of the one before and has four tries of its own', async () => {
    const login = jest.spyOn(analytics, 'login').mockResolvedValue(error);
    EventCollectService.logUserLogin(maya);
    // At 15,000 ms Maya has had two tries and her third would come at 20,000. Clearing the mock
    // forgets those calls but keeps its answer.
    await jest.advanceTimersByTimeAsync(RETRY * 1.5);
    login.mockClear();
    EventCollectService.logUserLogin(omar);
    await jest.advanceTimersByTimeAsync(10 * RETRY);

    // A fifth entry or a 'u1' would mean that Maya's login went on; fewer than four, that Omar had
    // inherited her count.
    expect(login.mock.calls.map(([identities]) => identities[1])).toEqual(['u2', 'u2', 'u2', 'u2']);
    expect(analytics.user.attributes).toMatchObject({ $FirstName: 'Omar' });
  });

  test.each([
    ['nobody is stored', null, {}, 0],
    ['the stored user is known', maya, { 7: maya.email }, 0],
    ['the stored user is unknown', maya, {}, 1],
  ])('is repeated at start-up or not: %s', async (_, stored, identities, repeats) => {
    userStorage.setObject(StorageKey.KEY_USER_INFO, stored);
    // The second row has only an email and still counts as known, so no login is repeated.
    analytics.user.identities = identities;
    EventCollectService.fixMissingLogin();
    await settle();

    expect(records('MPARTICLE_RETRY_LOGIN')).toHaveLength(repeats);
    expect(analytics.user.identities[1]).toBe(repeats ? 'u1' : undefined);
  });
});

test('an empty user attribute is taken away', () => {
  EventCollectService.logSetUserAttribute('Address_Line_2', 'Unit 4');
  expect(analytics.user.attributes).toEqual({ Address_Line_2: 'Unit 4' });
  EventCollectService.logSetUserAttribute('Address_Line_2', '');
  expect(analytics.user.attributes).toEqual({});
});

test('a changed identity that the SDK rejects leaves a warning', async () => {
  EventCollectService.logEmailChanged('new@tolvik.example');
  await settle();
  expect(analytics.user.identities).toEqual({ 7: 'new@tolvik.example' });

  // The SDK reports this failure by resolving with an error object, not by rejecting.
  jest.spyOn(analytics, 'modify').mockResolvedValue(error);
  EventCollectService.logPhoneChanged('+15550199');
  await settle();
  expect(records('MPARTICLE_MODIFY')).toEqual([
    expect.objectContaining({ result: 'WARN', errorCode: '503', info: { phone: '+15550199' } }),
  ]);
});

// Empty parts after the first vanish with their comma. An empty `address_name` keeps its place,
// hence the leading comma in the last row.
test.each([
  [null, ''],
  [{ address_name: '1 Main St', city: '', state: 'NJ', zip_code: '07090' }, '1 Main St, NJ, 07090'],
  [{ address_name: '', city: 'Westfield', state: 'NJ', zip_code: '' }, ', Westfield, NJ'],
])('the full address of %j', (address, text) => {
  expect(EventCollectService.getFullAddress(address)).toBe(text);
});
