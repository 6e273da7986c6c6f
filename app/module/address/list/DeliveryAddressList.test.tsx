/*
 * Plays the address list through the whole app against a simulated backend. A test opens pages,
 * presses what a customer would press or dispatches an action, and then compares the request
 * bodies, the stack of pages and the session. `backend.faults` makes chosen requests fail, wait or
 * lose their response, which covers the customer who leaves too early and the change that
 * succeeded unnoticed. Before each test, Maya signs in at her home with the location permission
 * granted.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { locationPermission, setPermission } from '@/platform/native/permissions.web';
import { placePhone } from '@/platform/native/position.web';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { AddressSource } from '@/shared/vocabulary';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, openPage, orderTo, pages, press, run, settle, setUpApp, signInAs } from '@test/app';
import { AddressUtil } from '../common/AddressUtil';
import type { AddressRouteParams } from '../common/type';
import { deliveryAddressListActions } from '../index';

const backend = setUpApp();

const listState = () => app.store.getState().app.deliveryAddressList;

/**
 * Returns only when a saved address is on the screen, so a test can press it at once.
 */
async function openList(params: AddressRouteParams): Promise<void> {
  openPage('AddressList', params);
  await screen.findByTestId('118 Ropewalk Street');
}

beforeEach(async () => {
  setPermission(locationPermission, 'granted');
  await signInAs('maya', { at: homeOfMaya });
});

test('a saved address becomes the one that orders go to, and the list of restaurants follows', async () => {
  await openList({ source: AddressSource.Default });
  press('118 Ropewalk Street');
  await waitFor(() => expect(pages()).toEqual(['HomePage']));

  // The default source isn't a checkout, so `checkAddress` goes straight to the change without
  // asking about the cart.
  expect(bodiesOf('/address-check')).toEqual([]);
  expect(bodiesOf('/address-change')).toMatchObject([
    {
      request_source: 'NORMAL',
      change_type: 'ADDRESS',
      dining_option: 'DELIVERY',
      address: { id: 'address-maya-work', save_into_user_address: false },
    },
  ]);
  expect(SessionService.address?.address_name).toBe('118 Ropewalk Street');
  // Of the three addresses, home was selected at first; `markChosen` moves the mark to the second.
  expect(listState().data?.addresses.map(({ selected }) => selected)).toEqual([false, true, false]);
  await waitFor(() => expect(bodiesOf('/restaurant').length).toBeGreaterThan(0));
});

test('a reload that fails doesn’t cost the list that is on its way', async () => {
  const respond = backend.faults.holdResponse('/v4/address');
  openPage('AddressList', { source: AddressSource.Default });
  await waitFor(() => expect(bodiesOf('/v4/address').length).toBe(1));
  // Added after the first request has gone out and for one request only, so it hits the reload.
  // The first response then still arrives, fills the list and resets `hasFailed`.
  backend.faults.add('/v4/address', { status: 500 }, 1);
  dispatch(deliveryAddressListActions.loadAddressList(false));
  await screen.findByText('Try again');
  respond();
  await screen.findByTestId('118 Ropewalk Street');
});

test('a change whose response was lost is marked in the list', async () => {
  await openList({ source: AddressSource.Default });
  // `afterwards` fails the response after the backend has made the change, so the address has
  // moved although the app is told of an error.
  backend.faults.add('/address-change', { afterwards: { status: 500, body: {} } }, 1);
  press('118 Ropewalk Street');
  await screen.findByText(/try again later/);
  await settle();
  expect(listState().data?.addresses.map(({ selected }) => selected)).toEqual([false, true, false]);
});

test('a customer who left the list before the response stays where they are', async () => {
  await openList({ source: AddressSource.Onboarding });
  backend.faults.add('/address-change', { slow: 200 }, 1);
  press('118 Ropewalk Street');
  // Leaves during the 200 ms of the slow response. The session still takes the address, but
  // without this step Onboarding would have ended on WelcomeLoader.
  Navigation.goBack();
  await waitFor(() => expect(SessionService.address?.address_name).toBe('118 Ropewalk Street'));
  expect(pages()).toEqual(['HomePage']);
});

test('a customer who left the list hears of no address that was refused', async () => {
  await openList({ source: AddressSource.Default });
  const error = { status: 400, body: { error_code: 'OUT_OF_SERVICE_AREA' } };
  const respond = backend.faults.hold('/address-change', error);
  press('118 Ropewalk Street');
  await waitFor(() => expect(bodiesOf('/address-change')).toHaveLength(1));
  Navigation.goBack();
  // The list has to be gone before the refusal arrives; otherwise its visit wouldn't be over and a
  // sheet would show on top.
  await waitFor(() => expect(screen.queryByTestId('118 Ropewalk Street')).toBeNull());
  respond();
  await settle();
  expect(pages()).toEqual(['HomePage']);
});

test('somebody new can keep the address that the session has already', async () => {
  await orderTo({ ...homeOfMaya, id: null, address_name: '48 Foundry Avenue' });
  await openList({ source: AddressSource.Onboarding });
  press('48 Foundry Avenue');
  expect(pages()).toEqual(['WelcomeLoader']);
});

/**
 * The rejection carries the kitchen as JSON in `error_message`, and its `hdr_name` turns up in the
 * expected title.
 */
const kitchen = JSON.stringify({ hdr_id: 'kings-ferry', hdr_name: 'Kings Ferry' });

test.each([
  ['OUT_OF_SERVICE_AREA', {}, 'We don’t serve this address yet'],
  [
    'OUT_OF_SERVICE_AREA_BUT_PICKUP_LOCATION_WITHIN_TEN_MILES',
    {},
    'We don’t currently deliver to your address',
  ],
  [
    'IN_DELIVERY_ZONE_BUT_IN_COMING_SOON_HDR',
    { error_message: kitchen },
    'Great news, we’re opening in Kings Ferry soon!',
  ],
  ['TOLVIK_SPOT_INELIGIBLE', {}, 'Unfortunately, orders to this Tolvik Spot are closed for the day'],
])('an address rejected with %s stays unchosen, and a sheet says why', async (error_code, more, title) => {
  await openList({ source: AddressSource.Default });
  backend.faults.add('/address-change', { status: 400, body: { error_code, ...more } }, 1);
  press('118 Ropewalk Street');
  await screen.findByText(title);
  expect(pages()).toEqual(['HomePage', 'AddressList', 'Modal']);
  // The first address keeps its mark, since `changeAddress` marks a choice only after an accepted
  // response.
  expect(listState().data?.addresses.map(({ selected }) => selected)).toEqual([true, false, false]);
});

test('what the cart holds is checked before a checkout gets another address', async () => {
  const cart_restaurant_check = {
    any_restaurant_not_existed: true,
    any_restaurant_unavailable: true,
    is_multi_restaurant: false,
    restaurant_name_view: { brand_nickname: 'Paper Lantern', brand_name: 'Paper Lantern Noodles' },
    cart_restaurant_fulfillment_options: [],
  };
  await openList({ source: AddressSource.Checkout, hdrId: 'kitchen' });
  // A response with `cart_restaurant_check` stops the choice after the check, so no change may be
  // requested.
  backend.faults.add('/address-check', { status: 200, body: { cart_restaurant_check } }, 1);
  press('118 Ropewalk Street');
  await screen.findByText('Unfortunately, Paper Lantern is not available in this address');
  expect(bodiesOf('/address-check')).toMatchObject([
    { request_source: 'CHECKOUT', hdr_id: 'kitchen', address: { save_into_user_address: true } },
  ]);
  expect(bodiesOf('/address-change')).toEqual([]);
});

test('where the phone is only counts as an address for a newcomer once the form has completed it', async () => {
  placePhone({ latitude: 40.7441, longitude: -74.0324 });
  await openList({ source: AddressSource.Onboarding });
  press('current location');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'AddressList', 'AddressEdit']));
  expect(Navigation.currentRoute?.params).toMatchObject({ source: 'Onboarding', type: 'Add' });
  expect(bodiesOf('/address-change')).toEqual([]);
});

// Each row gives the source, the pages opened above HomePage, the client id of the address and the
// pages that remain. For the checkout the id decides: without one AddressEdit stays open, with
// 'spot-halden' the stack ends at Checkout.
test.each([
  [AddressSource.Default, ['AddressList', 'AddressSearch'], null, ['HomePage']],
  [AddressSource.AddToCart, ['ShopCart'], null, ['HomePage', 'ShopCart']],
  [
    AddressSource.Checkout,
    ['Checkout', 'AddressEdit', 'AddressSearch'],
    null,
    ['HomePage', 'Checkout', 'AddressEdit'],
  ],
  [
    AddressSource.Checkout,
    ['Checkout', 'AddressEdit', 'AddressSearch'],
    'spot-halden',
    ['HomePage', 'Checkout'],
  ],
  [AddressSource.SearchResultPage, ['RestaurantSearch', 'AddressList'], null, ['HomePage']],
  [AddressSource.Onboarding, ['AddressList'], null, ['WelcomeLoader']],
] as const)('a choice for %s over %j leads back', async (source, stack, corporate_client_id, left) => {
  openPage('HomePage', {});
  stack.forEach((page) => Navigation.push(page));
  // Choices run under the loading mask in the app, so the test raises it before dispatching the
  // navigation alone, and lowers it itself at the end.
  Navigation.showLoadingImmediately();
  dispatch(
    deliveryAddressListActions.switchToTargetRoute({ source }, { ...homeOfMaya, corporate_client_id }),
  );
  await waitFor(() => expect(pages()).toEqual(left));
  Navigation.hideLoading();
});

test.each([false, true])(
  'deleting the address that orders go to leaves the session without one (lost response: %j)',
  async (isLost) => {
    await openList({ source: AddressSource.Default });
    // In the lost case the address is deleted too and only the answer is a 500; the outcome has to
    // be the same apart from the message.
    if (isLost) backend.faults.add('DELETE /address/:id', { afterwards: { status: 500, body: {} } }, 1);
    await run(deliveryAddressListActions.deleteAddress({ ...homeOfMaya, selected: true }));
    await waitFor(() => expect(screen.queryByText('Home')).not.toBeOnTheScreen());
    expect(SessionService.addressLine).toBeNull();
    expect(screen.queryAllByText(/try again later/)).toHaveLength(isLost ? 1 : 0);
  },
);

describe('without a connection', () => {
  beforeEach(async () => {
    openPage('HomePage', {});
    // Has no count, so each load is refused until the faults are cleared.
    backend.faults.add('/v4/address', 'refused');
    Navigation.switch('AddressList', { source: AddressSource.Default });
    await screen.findByText('Try again');
  });

  test('the list can be loaded again', async () => {
    backend.faults.clear();
    press('Try again');
    await screen.findByTestId('118 Ropewalk Street');
  });

  test('also who has no address can leave', async () => {
    // Without a loaded list there is nothing to choose from, so even an empty session may go back;
    // with a list, the test further down expects a sheet instead.
    SessionService.setSessionAddress({});
    press('back_button');
    await waitFor(() => expect(pages()).toEqual(['HomePage']));
  });
});

test.each([
  [AddressSource.Default, 'Please enter an address.'],
  [AddressSource.Checkout, 'Please enter an address to place your order.'],
])('nobody leaves for %s without an address while there are some to choose', async (source, title) => {
  openPage('HomePage', {});
  await SessionService.cleanSessionAddress();
  Navigation.switch('AddressList', { source });
  await screen.findByTestId('118 Ropewalk Street');
  press('back_button');
  await screen.findByText(title);
  expect(pages()).toEqual(['HomePage', 'AddressList', 'Modal']);
});

test("the addresses of the customer before aren't shown", async () => {
  await openList({ source: AddressSource.Default });
  // Signs the customer out in the state alone. `customer` becomes null while `owner` still names
  // the one whose addresses were loaded.
  dispatch(setStateAction('user', { userInfo: null }, 'test'));
  await waitFor(() => expect(screen.queryByText('Home')).not.toBeOnTheScreen());
});

// A known organisation closes the cart, an unknown one changes nothing and says nothing, and one
// that is closed for the day shows a sheet over the cart.
test.each([
  ['Halden Robotics', null, ['HomePage']],
  ['Nobody Ever', null, ['HomePage', 'ShopCart']],
  [
    'Marsh and Partners',
    'Unfortunately, orders to this Tolvik Spot are closed for the day',
    ['HomePage', 'ShopCart', 'Modal'],
  ],
])('a link to the delivery point of %s', async (corporate_client_name, title, left) => {
  openPage('HomePage', {});
  Navigation.push('ShopCart');
  dispatch(deliveryAddressListActions.deeplink({ corporate_client_name }));
  // For an unknown name the stack is the same before and after, so the request is awaited first;
  // otherwise the comparison could pass too early.
  await waitFor(() => expect(bodiesOf('/session-address/change-to-corporate-address').length).toBe(1));
  if (title) await screen.findByText(title);
  await waitFor(() => expect(pages()).toEqual(left));
});

test('the app knows the address to which a link has moved the session, although the response was lost', async () => {
  const path = '/session-address/change-to-corporate-address';
  backend.faults.add(path, { afterwards: { status: 500, body: {} } }, 1);
  openPage('HomePage', {});
  await run(deliveryAddressListActions.deeplink({ corporate_client_name: 'Halden Robotics' }));
  expect(SessionService.tolvikSpotName).toBe('Halden Robotics');
});

describe('the place where the phone is', () => {
  const here = { latitude: 40.7441, longitude: -74.0324 };

  beforeEach(() => {
    // The place is kept on AddressUtil between calls and tests, so it could otherwise answer the
    // first lookup of the next test.
    AddressUtil.currentLocation = null;
    placePhone(here);
  });

  test('is looked up once for each square of a ten-thousandth of a degree', async () => {
    const place = await AddressUtil.getCurrentLocation();
    // 40.74419 still begins with 40.7441, so the same object is returned. Rounding to four places
    // would give 40.7442 and a different square.
    placePhone({ ...here, latitude: 40.74419 });
    expect(await AddressUtil.getCurrentLocation()).toBe(place);
    placePhone({ ...here, longitude: -74.03241 });
    await AddressUtil.getCurrentLocation();
    placePhone({ latitude: 0, longitude: -74.0324 });
    expect(await AddressUtil.getCurrentLocation()).toBeNull();
    expect(bodiesOf('/map/place').length).toBe(2);
  });

  test('stays unknown without a word when it can not be looked up', async () => {
    backend.faults.add('/map/place', 'refused', 1);
    const onError = jest.fn();
    // A failed lookup gives undefined, unlike the null expected for latitude 0;
    // `getCurrentLocation` in the module ignores both and keeps the earlier place.
    expect(await AddressUtil.getCurrentLocation(onError)).toBeUndefined();
    expect(onError).toHaveBeenCalledTimes(1);
  });
});
