/*
 * Checks the choice of image, including precedence and case.
 */
import { Resources } from '@/resources';
import { paymentImage } from './paymentImage';

// "Apple Pay (Visa 4242)" holds two names, and the card wins.
test.each([
  ['Visa *4242', 'visa'],
  ['Apple Pay (Visa 4242)', 'visa'],
  ['Apple Pay', 'applePayCard'],
  ['Google Pay', 'googlePayCard'],
  ['visa', 'noPayment'],
  [null, 'noPayment'],
] as const)('%s has the mark %s', (paymentInfo, name) => {
  expect(paymentImage(paymentInfo)).toBe(Resources.icons.payment[name]);
});
