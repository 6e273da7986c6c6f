/*
 * Pins how numbers look with and without their calling code, and which lengths pass as complete.
 */
import { PhoneUtil } from './PhoneUtil';

// An incomplete number is formatted as far as it goes; without a number or a calling code the
// result is empty.
test.each([
  ['2133734253', '+1', '+1 (213) 373-4253'],
  ['213-373 42', '+1', '+1 (213) 373-42'],
  ['13812345678', '+86', '+86 138 1234 5678'],
  ['', '+1', ''],
  ['2133734253', undefined, ''],
])('the phone number %p of %p', (phone, country_calling_code, expected) => {
  const record = { phone, country_calling_code };
  expect(PhoneUtil.formatPhone(record)).toBe(expected);
  // Taking "+1 " off the expected text leaves the national form, so one table serves both
  // functions.
  expect(PhoneUtil.formatPhoneWithoutCountryCode(record)).toBe(expected.replace(/^\+\d+ /, ''));
});

test.each([
  ['+12133734253', undefined, true],
  ['+1 (213) 373-4253', 'US', true],
  ['+1213373425', undefined, false],
  ['+121337342531', undefined, false],
  ['+44 20 7946 0958', 'GB', true],
  ['+1', undefined, false],
  ['', undefined, false],
] as const)('whether %p of %p is acceptable', (number, country, expected) => {
  expect(PhoneUtil.validatePhoneNumber(number, country)).toBe(expected);
});

test('the calling code of a country', () => {
  expect(PhoneUtil.formatCallingCode('US')).toBe('+1');
});
