/*
 * Checks the wording and count of the headings: the first card's tag picks the words, the list's
 * length the number.
 */
import { PickUpUtil } from './PickUpUtil';

test.each([
  [[{ isHDRAvailable: true }, {}, {}], '3 OPEN NOW'],
  [[{ isHDRClosed: true }, {}], '2 CLOSED'],
  [[{ isHDROpenSoon: true }], '1 OPENING SOON'],
  [[{ isHDRPaused: true }], ''],
  [[{ isComingSoon: true }], null],
  [[], null],
])('the part of the list with %j is headed %j', (cards, title) => {
  expect(PickUpUtil.formatPickUpRestaurantTitle(cards)).toBe(title);
});
