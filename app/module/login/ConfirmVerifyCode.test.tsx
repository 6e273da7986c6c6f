/*
 * Tests the page on which a customer types the code from a text message. `openCodePage` opens it
 * with callbacks that record sent and confirmed codes in two arrays, and the tests then type,
 * press and move fake time forward. The arrays and the recorded analytics events are shared by the
 * tests and emptied before each one. Because the resend button counts time from the opening of the
 * page, a test has to advance the clock deliberately before it can expect a new code.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { SmsUtil } from '@/platform/native/SmsUtil';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import type { PhoneData } from '@/service/api/records/customer';
import { Navigation } from '@/service/Navigation';
import { emitSetBlockAuthenticationAttempts } from '@/shared/emitSetBlockAuthenticationAttempts';
import { openPage } from '@test/openPage';
import '@/shell/modules';
import { BlockAuthenticationAttemptsPage } from './type';

const phoneData = { phone: '2015550177', country_calling_code: '+1' };
const submitted: string[] = [];
const resent: PhoneData[] = [];

/**
 * The async variant also lets pending promises run between timers, and `act` applies the resulting
 * renders before the next assertion.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const field = () => screen.getByTestId('code_input_on_register_verify_code_page');
const type = (text: string) => fireEvent.changeText(field(), text);
const resend = () => fireEvent.press(screen.getByText('Resend code'));

async function openCodePage(isWaitList?: boolean): Promise<void> {
  openPage('ConfirmVerifyCode', {
    phoneData,
    isWaitList,
    sendCode: (to) => resent.push(to),
    confirmCode: (code) => submitted.push(code),
  });
  await pass(500);
}

// Fake timers must be in place before the page opens, or its countdown would run on the real
// clock. The arrays are emptied in place because the page's callbacks and the assertions refer to
// the same objects.
beforeEach(() => {
  jest.useFakeTimers();
  submitted.length = 0;
  resent.length = 0;
  mParticleStandIn.events.length = 0;
});
afterEach(() => jest.useRealTimers());

// Text with a letter or a space is refused and leaves '12' as it was. A seventh digit replaces the
// sixth: '1234567' becomes '123457' and is submitted, while '1234566' becomes '123456' again and
// isn't submitted twice. Deleting a digit and typing it again does submit the same code once more.
test.each([
  [['12345'], '12345', []],
  [['12', '12a', '12 3'], '12', []],
  [['123456'], '123456', ['123456']],
  [['123456', '1234566'], '123456', ['123456']],
  [['123456', '1234567'], '123457', ['123456', '123457']],
  [['123456', '12345', '123456'], '123456', ['123456', '123456']],
])('typing %j leaves %s and submits %j', async (texts, code, submissions) => {
  await openCodePage();
  texts.forEach(type);
  expect(field()).toHaveProp('value', code);
  expect(submitted).toEqual(submissions);
});

test('a new code can be asked for every ten seconds', async () => {
  await openCodePage();
  resend();
  await pass(10_000);
  // The press right after opening was ignored, not queued: ten seconds later there is still no
  // request.
  expect(resent).toEqual([]);
  resend();
  resend();
  await pass(9_900);
  // At 9.9 seconds the press is still ignored; 100 milliseconds later the same press sends the
  // second code.
  resend();
  expect(resent).toEqual([phoneData]);
  await pass(100);
  resend();
  expect(resent).toEqual([phoneData, phoneData]);
  expect(screen.getByText('New code sent to +1 (201) 555-0177')).toBeOnTheScreen();
});

test('after too many attempts no code is sent until the customer types', async () => {
  await openCodePage();
  // Gets the initial wait out of the way, so that the ignored press further down can only be due
  // to the block.
  await pass(10_000);
  const block = (page: number) => act(() => emitSetBlockAuthenticationAttempts(page));
  const isBlocked = () => screen.queryByText(/too many recent attempts/) !== null;
  // A block meant for another page has to leave this one alone.
  block(BlockAuthenticationAttemptsPage.JoinWaitList);
  expect(isBlocked()).toBe(false);
  block(BlockAuthenticationAttemptsPage.ConfirmVerifyCode);
  resend();
  expect([isBlocked(), resent]).toEqual([true, []]);
  type('1');
  // Goes through at once, which shows that the press during the block didn't start another
  // ten-second wait.
  resend();
  expect([isBlocked(), resent]).toEqual([false, [phoneData]]);
});

test('the phone reads the code from its message while the page is open', async () => {
  const start = jest.spyOn(SmsUtil, 'startListener');
  const stop = jest.spyOn(SmsUtil, 'removeListener');
  await openCodePage();
  // Calls the listener that the page handed to `startListener`, as if the message had arrived. If
  // the page never registered one, the optional chain does nothing and the next assertion fails.
  act(() => start.mock.lastCall?.[0]('654321'));
  expect(submitted).toEqual(['654321']);
  expect(stop).not.toHaveBeenCalled();
  act(() => Navigation.resetRoute('HomePage'));
  // Gives the page time to go away, since its listener is removed as part of that.
  await pass(1_000);
  expect(stop).toHaveBeenCalledTimes(1);
});

test.each([
  [true, 'Verify your phone number', 'Waitlist_Phone_Verification_Viewed'],
  [undefined, 'Verify your account', 'Phone_Verification_Viewed'],
])('for the wait list (%s) it says "%s" and reports %s', async (isWaitList, title, event) => {
  await openCodePage(isWaitList);
  expect(screen.getByText(title)).toBeOnTheScreen();
  expect(mParticleStandIn.events.map(({ name }) => name)).toContain(event);
});
