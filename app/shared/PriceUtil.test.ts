/*
 * Pins what is left of a typed price once it is cleaned.
 */
import { PriceUtil } from './PriceUtil';

// "10000" has few enough digits but exceeds 9999.99, so its last zero goes.
test.each([
  ['$12a.5', '12.5'],
  ['0.05', '0.05'],
  ['007', '0'],
  ['07', '7'],
  ['.5', '5'],
  ['1.2.', '1.2'],
  ['1.234', '1.23'],
  ['9999.99', '9999.99'],
  ['10000', '1000'],
  ['1.23456', '1.23'],
])('the typed price "%s" becomes "%s"', (typed, cleaned) => {
  expect(PriceUtil.format(typed)).toBe(cleaned);
});

test('a price above the given limit loses its last digit', () => {
  expect(PriceUtil.format('501', 500)).toBe('50');
});
