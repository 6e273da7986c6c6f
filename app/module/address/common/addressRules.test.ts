/*
 * Checks the address rules on plain records, without rendering: the cleaning of an address for a
 * request, the mapping of sources, the comparison of places, the choice of keyboard, the texts of
 * a row and the mark of the chosen address. The cases start from one saved address and spread
 * their changes over it, so whatever a case doesn't set comes from that record.
 */
import type { AddressRecord } from '@/service/api/records/address';
import { AddressSource } from '@/shared/vocabulary';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { markChosen } from '../list/selection';
import { addressTexts, pointLine } from './addressTexts';
import { AddressUtil } from './AddressUtil';

/**
 * Each call makes a new object, so a case can't alter the fields of the shared record.
 */
const addressWith = (change: Partial<AddressRecord>): AddressRecord => ({ ...homeOfMaya, ...change });

test('an address goes to the backend without blanks', () => {
  const typed = { unit_number_or_company: '  ', delivery_instructions: ' Ring twice ', id: '' };
  const sent = AddressUtil.getAddressRequestAddress(addressWith(typed), true);
  // toMatchObject compares only the fields listed here. The neighborhood's city isn't set in
  // `typed`, so its null rests on the saved address.
  expect(sent).toMatchObject({
    id: null,
    unit_number_or_company: null,
    delivery_instructions: 'Ring twice',
    city_value_from_neighborhood: null,
    save_into_user_address: true,
  });
});

// The two maps fall back separately: HDR has a request source of its own but is reported as 'RLP',
// while Onboarding has an event label but asks as 'NORMAL'.
test.each([
  [AddressSource.Checkout, 'CHECKOUT', 'Tolvik Checkout'],
  [AddressSource.Continue_To_YK_Checkout, 'YARROWBY_CHECKOUT', 'RLP'],
  [AddressSource.HDR, 'CART_PAGE', 'RLP'],
  [AddressSource.Onboarding, 'NORMAL', 'Onboarding'],
  [undefined, 'NORMAL', 'RLP'],
])('%s asks as %s and adds an address from %s', (source, requestSource, eventSource) => {
  expect(AddressUtil.getAddressRequestSource(source)).toBe(requestSource);
  expect(AddressUtil.getAddressAddedSource(source)).toBe(eventSource);
});

test.each([
  ['no address', null, false],
  ['another zip code and county', { zip_code: '1', county: 'Other' }, true],
  ['another city', { city: 'Westmere' }, false],
  ['no state', { state: null }, false],
])('the same place as one with %s', (_, change, isSame) => {
  // `change &&` hands null straight on for the case without an address, instead of building a full
  // one from it.
  expect(AddressUtil.isEquivalentToPositioning(change && addressWith(change), homeOfMaya)).toBe(isSame);
});

test('the search opens with digits and goes on with letters', () => {
  const typed = [undefined, '', '12', '12 ', '12 Har'];
  // False stands for the keyboard with digits. The space in '12 ' is the turning point, before the
  // first letter is typed.
  expect(typed.map((text) => AddressUtil.keyboardType(text) === 'default')).toEqual([
    false,
    false,
    false,
    true,
    true,
  ]);
});

/**
 * Without a nickname the street name becomes the title, unless a case sets a name of its own.
 */
const plain = { nickname: null, address_name: '9 Quay Road', city: 'Port Alder', state: 'NJ' } as const;

// The organisation's name wins over the nickname. Once another name is the title, the street moves
// to the detail line; otherwise it is left out there, so it isn't shown twice. A missing city
// leaves no stray comma.
test.each([
  [{}, '9 Quay Road', 'Port Alder, NJ'],
  [{ nickname: 'WORK' }, 'Work', '9 Quay Road, Port Alder, NJ'],
  [{ address_alias_name: 'The boat' }, 'The boat', '9 Quay Road, Port Alder, NJ'],
  [{ corporate_client_name: 'Halden', nickname: 'HOME' }, 'Halden', '9 Quay Road, Port Alder, NJ'],
  [{ city: null }, '9 Quay Road', 'NJ'],
] as const)('a row with %o is called %s', (change, title, detail) => {
  expect(addressTexts(addressWith({ ...plain, ...change }))).toEqual({ title, detail });
});

test('an organisation stands with its unit', () => {
  // The line takes the short street name, so '9 Quay Rd' is expected here and not '9 Quay Road'.
  const point = addressWith({ ...plain, address_short_name: '9 Quay Rd', unit_number_or_company: 'Floor 2' });
  expect(pointLine(point)).toBe('9 Quay Rd, Floor 2, Port Alder, NJ');
});

describe('the mark of the chosen address', () => {
  const work = addressWith({ ...plain, id: 'work' });
  const here = addressWith({ ...plain, id: null, address_name: 'Here' });
  const list = (browser: AddressRecord | null) => ({
    data: { addresses: [homeOfMaya, work], browser_location: browser, tolvik_spot_addresses: [] },
    currentLocationData: here,
  });

  // Exactly one mark is set in each case. In the last one the phone's place is also the session's
  // address, and the mark goes to the browser location instead of the current one.
  test.each([
    ['a saved address', { address: work }, null, { saved: [false, true], browser: undefined, here: false }],
    [
      'where the phone is',
      { address: here, isCurrentLocation: true },
      work,
      { saved: [false, false], browser: false, here: true },
    ],
    [
      "where the phone is, which is the session's address",
      { address: here, isCurrentLocation: true },
      here,
      { saved: [false, false], browser: true, here: false },
    ],
  ])('%s', (_, choice, browser, marks) => {
    const { data, currentLocationData } = markChosen(list(browser), choice);
    // Optional chaining gives undefined when there is no browser location, which is why the first
    // case expects undefined and not false.
    expect({
      saved: data?.addresses.map(({ selected }) => selected),
      browser: data?.browser_location?.selected,
      here: currentLocationData?.selected,
    }).toEqual(marks);
  });
});
