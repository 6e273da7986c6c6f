/*
 * Pins the expiry and password validators to the message each sample text gives. The expiry cases
 * freeze the clock, and it is restored after each test.
 */
import { PromptConfig } from './PromptConfig';
import { ValidatorUtil } from './ValidatorUtil';

afterEach(() => jest.useRealTimers());

test.each([
  ['', 'Exp. date is required'],
  [undefined, 'Exp. date is required'],
  ['13/30', 'Invalid Exp. date'],
  ['02/26', 'Invalid Exp. date'],
  ['12/25', 'Invalid Exp. date'],
  ['03/26', undefined],
  ['0127', undefined],
])('in March 2026 the expiry %p gives %p', (text, message) => {
  // The month index counts from 0, so this is 31 March, the last day on which 03/26 must still
  // pass.
  jest.useFakeTimers({ now: new Date(2026, 2, 31) });
  expect(ValidatorUtil.checkExpDate(text)).toBe(message);
});

test.each([
  ['dinner4two', undefined],
  ['', PromptConfig.SHOW_PASSWORD_TEXT_VALID],
  ['dinner4', PromptConfig.SHOW_PASSWORD_TEXT_VALID],
  ['dinnerfortwo', PromptConfig.SHOW_PASSWORD_TEXT_VALID],
])('the password %p gives %p', (text, message) => {
  expect(ValidatorUtil.checkPassword(text)).toBe(message);
});
