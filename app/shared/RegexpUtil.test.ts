/*
 * Pins the limits of the text checks with samples just inside and just outside each rule.
 */
import { RegexpUtil } from './RegexpUtil';

const ownAddress = (local: string) => `${local}@tolvik.com`;

// A quoted local part may be empty, and a blank in it needs a backslash. An address in brackets
// may end in a number or in a tagged value such as `ipv6:A\ B`.
test.each([
  'ann@tolvik.com',
  "o'hara+tag.2@mail.tolvik.co",
  ownAddress('""'),
  ownAddress(String.raw`"Ann\ Lee"`),
  'ann@[127.0.0.1]',
  String.raw`ann@[1.2.3.ipv6:A\ B]`,
])('%s is an e-mail address', (address) => {
  expect(RegexpUtil.regexpEmail(address)).toBe(true);
});

// The last sample has 5000 backslash pairs and no closing bracket. Each pair can be matched in one
// way only, so the pattern refuses it without trying endless combinations.
test.each([
  '',
  'ann',
  'ann@tolvik',
  'Ann@tolvik.com',
  'ann@Tolvik.com',
  'ann..lee@tolvik.com',
  '.ann@tolvik.com',
  'ann@-tolvik.com',
  'ann@tolvik.com\n',
  ownAddress('"Ann Lee"'),
  'ann@[256.0.0.1]',
  `ann@[1.2.3.a:${String.raw`\a`.repeat(5000)}`,
])('%p is none', (address) => {
  expect(RegexpUtil.regexpEmail(address)).toBe(false);
});

test.each([
  {
    check: 'regexpPhone',
    passes: ['212-555-0100', '2125550100'],
    fails: ['112-555-0100', '2121550100', '212555010'],
  },
  { check: 'regexpMonth', passes: ['1', '09', '12'], fails: ['0', '00', '13', ''] },
  {
    check: 'regexpPassword',
    passes: ['a'.repeat(8), 'a'.repeat(25)],
    fails: ['a'.repeat(7), 'a'.repeat(26), 'abcd\nefgh'],
  },
  { check: 'regexpPasswordCharacter', passes: ['', 'a1', '1 B'], fails: ['abc', '123'] },
  { check: 'cardExpirationDate', passes: ['12/25', '1225'], fails: ['13/25', '1/25', '12/2025', '12-25'] },
  { check: 'billingZipCode', passes: ['10001'], fails: ['1000', '1000a', '100011'] },
  { check: 'cvc', passes: ['123', '1234'], fails: ['12', 'a123'] },
  { check: 'creditCard', passes: ['4242 4242 4242 4242'], fails: ['4242 4242 4242 424'] },
  { check: 'pureNumber', passes: ['', '042'], fails: ['4 2', '4a'] },
  { check: 'userName', passes: ['', "Zoë O'Hara-Lee Jr. 3"], fails: ['ann_lee', 'Łucja'] },
] as const)('$check', ({ check, passes, fails }) => {
  // Filtering both lists together has to leave exactly the passes, so a wrong verdict in either
  // direction shows the text concerned.
  expect([...passes, ...fails].filter((text) => RegexpUtil[check](text))).toEqual(passes);
});

// February allows 29 because no year is given. The table of month lengths has two-digit keys, so
// "2" or no month allows up to 31.
test.each([
  ['02', '29', '30'],
  ['04', '30', '31'],
  ['12', '31', '32'],
  ['2', '31', '0'],
  [undefined, '09', '00'],
])('month %s has the day %s and not %s', (month, last, none) => {
  expect([RegexpUtil.regexpDay(last, month), RegexpUtil.regexpDay(none, month)]).toEqual([true, false]);
});

test('a card needs 14 digits, whatever length its form asks for', () => {
  // 15 digits meet the limit of 15. A limit below 14 is raised to 14, so 13 digits fail even when
  // 13 are asked for.
  expect(RegexpUtil.creditCard('3782 822463 10005', 15)).toBe(true);
  expect(RegexpUtil.creditCard('1234567890123', 13)).toBe(false);
});

test('runs of white space become one blank, the ends too', () => {
  expect(RegexpUtil.replaceBlankString('  Ann \n\t Lee ')).toBe(' Ann Lee ');
});
