/*
 * Follows a customer through the wait list: checking the form, proving the phone number, joining,
 * and leaving the list when a kitchen opens or the address changes. The tests call the app's web
 * services against one backend and move its clock forward instead of waiting. Each test begins
 * with a session of its own.
 */
import { initEditAddressData } from '@/module/address/common/type';
import type { JoinWaitListRequest } from '@/module/waitList/type';
import { SessionWebService } from '@/service/api/SessionWebService';
import { TolvikWaitListUserWebService } from '@/service/api/TolvikWaitListUserWebService';
import { beginSession, connectApp } from '@test/connectApp';
import { createBackend } from '../index';
import { PHONE_CODE } from '../world/account/phoneCodes';
import { findPlace } from '../world/address/places';

const backend = createBackend();

const DAY = 24 * 60 * 60 * 1000;

/**
 * Flattens a known place into the form's shape: the initial values first, then the place, then its
 * coordinates as top-level fields. The id must exist, because the result is used without a check.
 */
const addressOf = (place_id: string) => {
  const { location, ...place } = findPlace({ place_id })!;
  return { ...initEditAddressData, ...place, ...location };
};

/**
 * Valid as it stands, so each test changes only the field that it is about.
 */
const form: JoinWaitListRequest = {
  ...addressOf('kings-ferry-road-kingsferry/140'),
  first_name: 'Lena',
  last_name: 'Brandt',
  email: 'lena@tolvik.example',
  phone: '2015550123',
  country_calling_code: '+1',
  code: PHONE_CODE,
  allow_push_notification: false,
};

/**
 * Turns success into an empty object and failure into the error itself, so a call that succeeds
 * gives undefined.
 */
const errorCodeOf = async (call: Promise<unknown>) =>
  (
    (await call.then(
      () => ({}),
      (error: unknown) => error,
    )) as { errorCode?: string }
  ).errorCode;

/**
 * The code must be sent before joining, because the form already contains the one expected.
 */
const join = async () => {
  await TolvikWaitListUserWebService.sendSMSVerificationCode(form);
  return TolvikWaitListUserWebService.joinWaitList(form);
};

beforeAll(() => connectApp(backend));

beforeEach(() => beginSession(backend));

afterAll(() => backend.close());

// The capital letter in the email shows that case makes no difference. The last row, without
// changes, must pass.
test.each([
  [{ phone: '2015550101' }, 'PHONE_ALREADY_EXISTS'],
  [{ email: 'Maya@tolvik.example' }, 'EMAIL_ALREADY_EXISTS'],
  [{ phone: '2015550190' }, 'UNSUPPORTED_PHONE_NUMBER'],
  [{ phone: '2015550191' }, 'EXCESSIVE_AUTHENTICATION_ATTEMPTS'],
  [{}, undefined],
])('joining with %o gives %s', async (change, code) => {
  expect(await errorCodeOf(TolvikWaitListUserWebService.checkExistence({ ...form, ...change }))).toBe(code);
});

test('a code must be right, comes at most every five seconds and lasts ten minutes', async () => {
  const joinWith = (code: string) => TolvikWaitListUserWebService.joinWaitList({ ...form, code });
  await TolvikWaitListUserWebService.sendSMSVerificationCode(form);
  expect(await errorCodeOf(TolvikWaitListUserWebService.sendSMSVerificationCode(form))).toBe(
    'TOO_MANY_REQUESTS',
  );
  // The wrong code is tried while the sent one is still valid; after the clock moves, 11 minutes
  // exceed the limit of ten and even the right one is refused.
  expect(await errorCodeOf(joinWith('654321'))).toBe('INVALID_SMS_VERIFICATION_CODE');
  backend.clock.advance(11 * 60 * 1000);
  expect(await errorCodeOf(joinWith(PHONE_CODE))).toBe('EXPIRED_SMS_VERIFICATION_CODE');
});

test('the wait ends when a kitchen opens, and its address becomes the one to order to', async () => {
  expect(await join()).toMatchObject({ is_wait_list_user: true, user_completed: false });
  expect(await TolvikWaitListUserWebService.getWaitListUser()).toMatchObject({ is_wait_list_user: true });
  // No address is set while waiting, which makes the one found at the end a result of the opening.
  expect(await SessionWebService.getAddress()).toEqual({});

  backend.clock.advance(13 * DAY);
  expect(await TolvikWaitListUserWebService.getWaitListUser()).toMatchObject({
    is_wait_list_user: false,
    show_serviceable_hop_up: true,
    wait_list_address: { address_name: '140 Kings Ferry Road' },
  });
  expect(await SessionWebService.getAddress()).toMatchObject({ address_short_name: '140 Kings Ferry Rd' });
});

// A string is the error code expected from a refused move; an object lists fields that the
// successful response must contain.
test.each([
  ['harbor-street-portalder/12', { is_wait_list_user: false }],
  ['saltworks-road-saltbridge/120', { is_wait_list_user: true }],
  ['gull-island-road-gullisland/40', 'OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES'],
  ['pinecrest-drive-pinecrest/80', 'OUT_OF_SERVICE_AREA'],
])('a waiting customer who moves to %s', async (place, result) => {
  await join();
  const response = await TolvikWaitListUserWebService.updateAddress(addressOf(place)).catch(
    ({ errorCode }: { errorCode: string }) => errorCode,
  );
  expect(response).toEqual(typeof result === 'string' ? result : expect.objectContaining(result));
});
