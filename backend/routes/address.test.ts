/*
 * Tests the address routes through the app's own web services, over HTTP to a backend in memory.
 * Most tests turn typed text into an address with search, wrap it with requestFor and send it to
 * be checked or saved. They then read the result back from the address list, the session or the
 * cart, which shows what a request changed beyond its own response.
 */
import {
  initEditAddressData,
  type AddressToSave,
  type CheckOrChangeAddressRequest,
} from '@/module/address/common/type';
import { AddressWebService } from '@/service/api/AddressWebService';
import { MapWebService } from '@/service/api/MapWebService';
import { SessionWebService } from '@/service/api/SessionWebService';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { NetworkService } from '@/service/NetworkService';
import { SessionService } from '@/service/SessionService';
import { beginSession, connectApp } from '@test/connectApp';
import { createBackend } from '../index';
import { specialAddresses } from '../world/address/specialAddresses';

/**
 * One backend serves all the tests here, and each test begins its own session on it.
 */
const backend = createBackend();

beforeAll(() => connectApp(backend));

beforeEach(() => beginSession(backend, 'maya@tolvik.example'));

afterAll(() => backend.close());

/** Finds an address as the app does: the first prediction for the typed text. */
async function search(input: string): Promise<AddressToSave> {
  // The token that comes with the predictions is passed on to the lookup of the chosen place.
  const { predictions, session_token } = await MapWebService.autocompleteV2({ input, location: null });
  // The lookup nests the coordinates in a location, while an address holds them at its top level,
  // so they are unpacked here.
  const { location, ...place } = await MapWebService.getV2({ ...predictions?.[0], session_token });
  return { ...initEditAddressData, ...place, ...location, save_into_user_address: true };
}

/**
 * An ordinary delivery request that names no kitchen, so the backend has to find one from the
 * address.
 */
const requestFor = (address: AddressToSave): CheckOrChangeAddressRequest => ({
  request_source: 'NORMAL',
  change_type: 'ADDRESS',
  force_update_dining_option: null,
  dining_option: 'DELIVERY',
  hdr_id: null,
  address,
});

/**
 * Reduces the outcome to one word that a table can hold: the error code of a rejection, or how
 * complete a served address is.
 */
async function check(address: AddressToSave): Promise<string> {
  try {
    await AddressWebService.checkAddress(requestFor(address));
  } catch (error) {
    return (error as { errorCode: string }).errorCode;
  }
  // The house number is looked at first, so an address that lacks both is reported as lacking the
  // number.
  if (!address.street_number) return 'SERVED_WITHOUT_HOUSE_NUMBER';
  return address.zip_code ? 'SERVED' : 'SERVED_WITHOUT_ZIP_CODE';
}

// The keys are the typed texts and the values the expected words, so a new entry in
// specialAddresses is tested without a change here.
test.each(Object.entries(specialAddresses))('%s is %s', async (typed, expected) => {
  expect(await check(await search(typed))).toBe(expected);
});

test('the wait for a kitchen ends on its opening day', async () => {
  // Moves the backend's clock by 13 days in milliseconds. The kitchen is chosen by that clock, so
  // the test needs no real waiting.
  backend.clock.advance(13 * 24 * 60 * 60 * 1000);
  expect(await check(await search('130 Kings Ferry Road'))).toBe('SERVED');
});

test('the same streets exist in two cities, and the nearer comes first', async () => {
  // Only the latitude varies, so a change in the order can only come from the distance to the
  // north or south.
  const predict = async (latitude: number) => {
    const location = { latitude, longitude: -74.03 };
    const { predictions } = await MapWebService.autocompleteV2({ input: '20 harb st', location });
    return predictions?.map(({ main_text, secondary_text }) => `${main_text}, ${secondary_text}`);
  };
  expect(await predict(40.744)).toEqual([
    '20 Harbor Street, Port Alder, NJ',
    '20 Harbor Street, Northgate, NJ',
  ]);
  expect((await predict(40.79))?.[0]).toBe('20 Harbor Street, Northgate, NJ');
});

test('a new address is kept once, becomes the one to order to, and leaves the session when deleted', async () => {
  const address = await search('48 Foundry Avenue');
  const { address_id } = await AddressWebService.changeAddress(requestFor(address));
  // The second save of the same address must find the first one. A duplicate would also match the
  // session's address, and the list of selected ones below would have two entries.
  await AddressWebService.changeAddress(requestFor(address));

  const { addresses, browser_location } = await AddressWebService.listV4({ current_location: null });
  expect(addresses.filter(({ selected }) => selected)).toMatchObject([
    { id: address_id, address_name: '48 Foundry Avenue', city: 'Port Alder' },
  ]);
  // The session's address is among the saved ones, so it isn't listed separately.
  expect(browser_location).toBeNull();
  expect(await SessionWebService.getAddress()).toMatchObject({ address_short_name: '48 Foundry Ave' });

  // The id can be null for an address that isn't saved, but search asks for saving.
  await AddressWebService.delete(address_id!);
  expect(await SessionWebService.getAddress()).toEqual({});
});

test('editing an address that is not the selected one leaves the session where it is', async () => {
  await AddressWebService.changeAddress(requestFor(await search('48 Foundry Avenue')));
  const { addresses } = await AddressWebService.listV4({ current_location: null });
  // The first address is not the selected one, because another has just been chosen.
  const [home] = addresses;
  // The id makes this an edit of a saved address rather than a new one.
  await AddressWebService.changeAddress(
    requestFor({ ...home!, unit_number_or_company: 'Apt 5C', save_into_user_address: true }),
  );
  expect(await SessionWebService.getAddress()).toMatchObject({ address_name: '48 Foundry Avenue' });
  // The edited address keeps its id and its place at the head of the list.
  expect((await AddressWebService.listV4({ current_location: null })).addresses[0]).toMatchObject({
    id: home!.id,
    unit_number_or_company: 'Apt 5C',
    selected: false,
  });
});

test('a cart can stand against another address, and its pages need one', async () => {
  const address = await search('45 Heron Street, Westmere');
  // The constant assertion keeps the source as the exact word that the request type demands.
  const fromCart = { ...requestFor(address), request_source: 'CART_PAGE' } as const;
  // Must run before the cart is made below, as it shows that a cart page is refused without one.
  await expect(AddressWebService.checkAddress(fromCart)).rejects.toMatchObject({
    errorCode: 'CART_NOT_FOUND',
  });

  // Puts a cart into the current session directly, without going through the menu.
  await NetworkService.ajax(
    'PUT',
    '/_control/cart',
    {},
    {
      session_token: SessionService.sessionToken,
      dining_option: 'DELIVERY',
      hdr_id: 'harborside',
      restaurant_ids: ['blue-heron-seafood'],
    },
  );
  // The misfit is reported in a successful answer, not as an error, so the app can ask what to do.
  expect((await AddressWebService.checkAddress(fromCart)).cart_restaurant_check).toMatchObject({
    any_restaurant_not_existed: true,
    restaurant_name_view: { brand_nickname: 'Blue Heron' },
  });
  // Checking alone leaves the cart as it was, with its one item.
  expect(await TolvikCartWebService.getBanner()).toMatchObject({ cart_summary: { item_count: 1 } });
});

test.each([
  ['Saint Brigid Hospital', undefined],
  ['Marsh and Partners', 'TOLVIK_SPOT_INELIGIBLE'],
  ['Nobody', 'TOLVIK_SPOT_NOT_EXISTS'],
])('a link to the delivery point of %s is rejected with %s', async (name, code) => {
  // A rejection is turned into a value, so one test body covers both outcomes. In the successful
  // case there is no error code, which matches the undefined in the table.
  const error = await AddressWebService.updateToCorporateAddress({
    corporate_client_name: name,
    request_source: 'NORMAL',
  }).catch((error: unknown) => error);
  expect((error as { errorCode?: string }).errorCode).toBe(code);
  // A rejected link must also leave no organisation in the session.
  expect((await SessionWebService.getAddress()).corporate_client_name).toBe(code ? undefined : name);
});
