/*
 * Checks how a restaurant category maps to its brand name and the three category tests, and how a
 * schedule is named.
 */
import { GlobalUtil } from './GlobalUtil';

// PELLAN and a missing category pass none of the tests, yet still get Tolvik HDR as the fallback
// brand.
test.each([
  ['TOLVIK_LOCAL', 'Tolvik Local', [true, false, false]],
  ['YARROWBY', 'Yarrowby', [false, true, false]],
  ['TOLVIK_HDR', 'Tolvik HDR', [false, false, true]],
  ['PELLAN', 'Tolvik HDR', [false, false, false]],
  [undefined, 'Tolvik HDR', [false, false, false]],
] as const)('%p is %s', (category, brand, tests) => {
  expect(GlobalUtil.formatBandCategory(category)).toBe(brand);
  expect([
    GlobalUtil.checkIsMP(category),
    GlobalUtil.checkIsYK(category),
    GlobalUtil.checkIsTolvikHDR(category),
  ]).toEqual(tests);
});

test('only a subscription is one', () => {
  expect(GlobalUtil.getYKDiningOption('SUBSCRIPTION')).toBe('Subscription');
  expect(GlobalUtil.getYKDiningOption('ONE_TIME_PURCHASE')).toBe('OTP');
});
