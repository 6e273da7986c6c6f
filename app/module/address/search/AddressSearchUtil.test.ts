/*
 * Pins how searchWords splits typed text; “Łódź” leaves only “d”, since letters beyond a–z match
 * nothing.
 */
import { searchWords } from './AddressSearchUtil';

test.each([
  ['12-34 Main', ['12-34', 'Main']],
  ['1-2-3-4 Main', ['1-2-3', '4', 'Main']],
  ['1--2, Łódź', ['1', '2', 'd']],
  [' ,.é ', []],
])('the words of "%s" are %j', (text, words) => {
  expect(searchWords(text)).toEqual(words);
});
