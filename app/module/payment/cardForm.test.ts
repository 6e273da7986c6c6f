/*
 * Pins down how typed card numbers and expiry dates are shown, when a card form is valid or
 * changed, and which payment method is picked for an iPhone. The cases are tables of inputs with
 * their expected result.
 */
import { changeCardNumber, changeDate, hasChanged, isValidCard } from './cardForm';
import { PaymentUtil } from './PaymentUtil';

// Digits group by kind of card: 4-4-4-4 usually, 4-6-5 for prefix 37 and 4-6-4 for 36, with
// surplus digits cut. Deleting a blank leaves '42424242' ungrouped, or the blank would come
// straight back; the next digit groups it again.
test.each([
  ['', '4242424242424242999', '4242 4242 4242 4242'],
  ['', '3782822463100059', '3782 822463 10005'],
  ['', '36227206271667', '3622 720627 1667'],
  ['4242', '4242a4', '4242 4'],
  ['4242 4242', '42424242', '42424242'],
  ['42424242', '424242424', '4242 4242 4'],
  ['4', '', ''],
])('the number %j edited to %j shows as %j', (previous, typed, shown) => {
  expect(changeCardNumber(previous, typed)).toBe(shown);
});

// The slash appears with the third digit and survives deleting back to it. A full text isn't
// enough to be complete: year 20 has passed and month 13 doesn't exist.
test.each([
  ['1', '12', '12', false],
  ['12', '12/', '12', false],
  ['12', '123', '12/3', false],
  ['12/3', '12/', '12/', false],
  ['12/3', '12/39', '12/39', true],
  ['12/2', '12/20', '12/20', false],
  ['', '1339', '13/39', false],
])('the expiry %j edited to %j shows as %j', (previous, typed, text, isComplete) => {
  expect(changeDate(previous, typed)).toEqual({ text, isComplete });
});

const card = {
  cardNumber: '4242 4242 4242 4242',
  expirationDate: '09/39',
  cvc: '123',
  billingZipCode: '07030',
  isDefault: false,
};

// Each case changes the valid card above. The number decides the code's length: 4 digits for
// prefix 37, 3 for prefix 42.
test.each([
  [{}, true],
  [{ cardNumber: '4242 4242 4242 424' }, false],
  [{ cardNumber: '3782 822463 10005' }, false],
  [{ cardNumber: '3782 822463 10005', cvc: '1234' }, true],
  [{ cvc: '1234' }, false],
  [{ billingZipCode: '0703' }, false],
])('a card with %j is valid: %s', (fields, isValid) => {
  expect(isValidCard({ ...card, ...fields })).toBe(isValid);
});

test('an empty value that became another empty value is no change', () => {
  expect(hasChanged({ ...card, billingZipCode: '' }, { ...card, billingZipCode: null })).toBe(false);
  expect(hasChanged({ ...card, isDefault: true }, card)).toBe(true);
});

// A balance needs no wallet, the other platform's wallet gives way to the card, and an empty id
// counts as no card. In the last case support is undefined, so the wallet itself is asked.
test.each([
  ['GIFT_CARD', null, false, 'GIFT_CARD'],
  ['APPLE_PAY', 'card', true, 'APPLE_PAY'],
  ['APPLE_PAY', 'card', false, 'CREDIT_CARD'],
  ['GOOGLE_PAY', { id: 'card' }, true, 'CREDIT_CARD'],
  ['CREDIT_CARD', { id: '' }, true, 'APPLE_PAY'],
  ['CREDIT_CARD', null, false, null],
  [null, null, undefined, 'APPLE_PAY'],
] as const)(
  'on an iPhone %s with card %j and wallet %s becomes %s',
  async (paymentMethod, creditCard, supportNativePay, method) => {
    expect(await PaymentUtil.resetPaymentMethod({ paymentMethod, creditCard, supportNativePay })).toBe(
      method,
    );
  },
);
