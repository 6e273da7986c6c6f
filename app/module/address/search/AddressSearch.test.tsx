/*
 * Drives the address search page through the running app against a test backend, from typing to
 * what becomes of the chosen address. `openSearch` and `choose` carry the shared steps; the route
 * params, above all `source`, decide whether an address leads to the form, goes back to a caller,
 * or meets the rules for a cart, an order or the waiting list. Faults on the backend replace or
 * hold back responses, and the outcome is read from the screen, the store, the page stack and the
 * recorded requests.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch } from '@/framework';
import { app } from '@/framework/app';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { locationPermission, setPermission } from '@/platform/native/permissions.web';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import type { AddressRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import type { specialAddresses } from '@backend/world/address/specialAddresses';
import { bodiesOf, eventsNamed, openPage, pages, press, settle, setUpApp, signInAs } from '@test/app';
import { beginSession } from '@test/connectApp';
import { placeOrder } from '@test/orders';
import type { AddressRouteParams } from '../common/type';

const backend = setUpApp();

const SEARCH = '/v2/map/autocomplete';
const CHECK = '/address-check';

/**
 * A function, so that each look, also inside `waitFor`, reads the store as it stands then.
 */
const state = () => app.store.getState().app.addressSearch;
const found = () => state().list.map(({ main_text }) => main_text);

const type = (text: string) =>
  fireEvent.changeText(screen.getByTestId('address_input_on_address_search_page'), text);

async function openSearch(params: AddressRouteParams = {}): Promise<void> {
  openPage('AddressSearch', params);
  await screen.findByTestId('address_input_on_address_search_page');
}

/**
 * The row's test id holds its position in the results, so the index can be looked up only after
 * the address has arrived.
 */
async function choose(address: string): Promise<void> {
  type(address);
  await waitFor(() => expect(found()).toContain(address));
  press(`matched_address_${found().indexOf(address)}`);
}

// Each test starts signed in at a home address and with location access blocked; a test that needs
// another customer undoes the sign-in itself.
beforeEach(async () => {
  setPermission(locationPermission, 'blocked');
  await signInAs('maya', { at: homeOfMaya });
});

test('a burst of typing sends one search, with the text as it stands', async () => {
  await openSearch();
  // On a real clock, a busy machine can stretch the gap between two keys past the typing pause.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  try {
    // Five texts 20 ms apart take 100 ms in all; the advance by 200 ms after the loop is what lets
    // the pause run out.
    for (const text of ['1', '12', '12 ', '12 H', ' 12 Ha']) {
      type(text);
      await jest.advanceTimersByTimeAsync(20);
    }
    // Ends the pause; the request that follows runs on the real clock.
    jest.advanceTimersByTime(200);
  } finally {
    jest.useRealTimers();
  }
  await screen.findByTestId('matched_address_0');
  // A single body proves that the four earlier texts were not sent, and its leading space that the
  // text isn't trimmed.
  expect(bodiesOf(SEARCH)).toEqual([{ input: ' 12 Ha', location: null }]);
});

// The columns are the case, the text typed second, and the keyword and results expected from it. A
// text of only spaces and a comma counts as empty.
test.each([
  ['another text', '48 Foundry Avenue', '48 Foundry Avenue', ['48 Foundry Avenue']],
  ['an emptied field', '', '', []],
  ['a text without a letter or digit', ' , ', '', []],
])('a late response changes nothing under %s', async (_, text, keyword, results) => {
  await openSearch();
  const respond = backend.faults.hold(SEARCH);
  type('12 Harbor Street');
  // The first request must be on its way before the text changes, or there would be no late
  // response to test.
  await waitFor(() => expect(bodiesOf(SEARCH)).toHaveLength(1));
  type(text);
  // Already holds while the first response is held back, so the same check after `respond()` shows
  // that the late one changed nothing.
  await waitFor(() => expect([state().keyword, found()]).toEqual([keyword, results]));
  respond();
  await settle();
  expect([state().keyword, found()]).toEqual([keyword, results]);
});

test('a found place without its first line leaves the others to choose from', async () => {
  await openSearch();
  // The first prediction has no text to show and the second no `place_id`; the second must still
  // be listed.
  const predictions = [{ main_text: null, place_id: 'odd' }, { main_text: '12 Harbor Street' }];
  backend.faults.add(SEARCH, { status: 200, body: { predictions } });
  type('12');
  await screen.findByText('Harbor Street', { exact: false });
});

test('the search goes on after the phone’s clock was set back', async () => {
  await openSearch();
  type('12 Harbor Street');
  await waitFor(() => expect(found()).toContain('12 Harbor Street'));
  const now = Date.now();
  // One hour back (3,600,000 ms). Only `Date.now` is replaced, so timers run on, while a pause
  // measured by comparing clock times would seem not to have passed.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now - 3_600_000);
  type('48 Foundry Avenue');
  await waitFor(() => expect(found()).toEqual(['48 Foundry Avenue']));
  clock.mockRestore();
});

test('a search without a connection can be tried again', async () => {
  await openSearch();
  backend.faults.add(SEARCH, 'refused', 1);
  type('12 Harbor Street');
  await screen.findByText('We couldn’t search for this address.');
  press('Try again');
  await waitFor(() => expect(found()).toContain('12 Harbor Street'));
  expect(screen.queryByText('Try again')).toBeNull();
});

const unserved = 'We don’t serve this address yet';
const pickupNearby = 'We don’t currently deliver to your address';

// `satisfies` ties the addresses to the keys of `specialAddresses`, so a misspelt one fails to
// compile.
test.each([
  ['80 Pinecrest Drive', unserved],
  ['1 New Quay', unserved],
  ['120 Millbrook Avenue', unserved],
  ['120 Saltworks Road', pickupNearby],
  ['40 Gull Island Road', pickupNearby],
  ['9 Old Steamer Pier', 'Unable to use address'],
  ['130 Kings Ferry Road', 'Great news, we’re opening in Kingsferry Landing soon!'],
] as const satisfies [keyof typeof specialAddresses, string][])(
  '%s is rejected with "%s", and the search stays',
  async (address, title) => {
    await openSearch();
    await choose(address);
    await screen.findByText(title);
    press('close_button');
    expect([pages(), state().keyword]).toEqual([['HomePage', 'AddressSearch'], address]);
  },
);

// An address can read differently here than for a signed-in customer: 120 Saltworks Road now gets
// a title about coming soon instead of the pickup one. The third value tells whether the sheet
// offers pickup.
test.each([
  ['120 Saltworks Road', 'Great news, we’re coming to your area soon!', true],
  ['40 Gull Island Road', pickupNearby, true],
  ['80 Pinecrest Drive', pickupNearby, false],
])(
  'a newcomer at %s reads "%s" and can wait (or collect food nearby: %s)',
  async (address, title, hasPickup) => {
    UserService.isLogin = false;
    SessionService.clearLocation();
    await openSearch({ source: 'Onboarding' });
    await choose(address);
    await screen.findByText(title);
    expect(screen.queryByText('Browse pickup') !== null).toBe(hasPickup);
    expect(mParticleStandIn.user.attributes.Is_Serviceable).toBe('False');
    press('Join the waitlist');
    expect(Navigation.currentRoute).toMatchObject({
      name: 'JoinWaitList',
      params: { request: { address_name: address } },
    });
  },
);

test.each([
  ['OUT_OF_SERVICE_AREA', "We don't currently deliver to this address"],
  ['VALIDATION_ERROR', unserved],
])('the cart has its own sheet for %s', async (error_code, title) => {
  await openSearch({ source: 'HDR' });
  // The address is otherwise a served one, so the rejection comes from this fault alone.
  backend.faults.add(CHECK, { status: 400, body: { error_code } }, 1);
  await choose('48 Foundry Avenue');
  await screen.findByText(title);
  expect(bodiesOf(CHECK)).toMatchObject([
    { request_source: 'CART_PAGE', change_type: 'ADDRESS', hdr_id: null },
  ]);

  const focusInput = jest.fn();
  // Listens before the press, so that the event can't slip by.
  const subscription = DeviceEvents.addListener(EventKeysConfig.ADDRESS_LIST_INPUT_FOCUS, focusInput);
  press('Try another address');
  await waitFor(() => expect(focusInput).toHaveBeenCalled());
  subscription.remove();
});

test('a served address goes on to the form, in the place of the search', async () => {
  await openSearch({ source: 'Default' });
  await choose('48 Foundry Avenue');
  // The search has left the stack, so going back from the form leads home.
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'AddressEdit']));
  expect(Navigation.currentRoute?.params).toMatchObject({
    source: 'Default',
    type: 'Add',
    address: { id: null, address_name: '48 Foundry Avenue', selected: false },
  });
});

test('the analytics hear of a place whose name holds more than its street', async () => {
  await openSearch();
  await choose('210 Foundry Avenue, Suite 5');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'AddressEdit']));
  expect(mParticleStandIn.events).toContainEqual({
    name: 'Google_Address_Discrepancy',
    attributes: expect.objectContaining({
      Google_Autocomplete_Address: '210 Foundry Avenue',
      Customer_Queried_Address: '210 Foundry Avenue, Suite 5',
    }),
  });
});

test('a served address goes back to the form that has asked for it', async () => {
  const given: AddressRecord[] = [];
  // With a callback no form opens: the address is handed over and the search closes.
  await openSearch({ source: 'Default', setAddressCallBack: (address) => given.push(address) });
  await choose('48 Foundry Avenue');
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  expect(given).toMatchObject([{ address_name: '48 Foundry Avenue' }]);
});

test('an address where the cart can’t be had stays unused', async () => {
  await openSearch({ source: 'Checkout' });
  // The check itself succeeds with 200; it is the cart part of the body that holds the address
  // back.
  const cart_restaurant_check = { any_restaurant_unavailable: true, is_multi_restaurant: true };
  backend.faults.add(CHECK, { status: 200, body: { cart_restaurant_check } }, 1);
  await choose('48 Foundry Avenue');
  await screen.findByText('Unfortunately, some restaurants are now closed or unable to take orders');
  press('first button');
  expect(pages()).toEqual(['HomePage', 'AddressSearch']);
});

test('a lost connection leaves the search as it was, to choose once more', async () => {
  await openSearch();
  backend.faults.add(CHECK, 'refused', 1);
  await choose('48 Foundry Avenue');
  // Lets the refused check finish before the second press, which finds row 0 still there because
  // the failure kept the results.
  await waitFor(() => expect(bodiesOf(CHECK)).toHaveLength(1));
  await settle();
  press('matched_address_0');
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'AddressEdit']));
});

const otherKitchen = 'Unfortunately, this address is associated with another Tolvik location';

/**
 * A function, so that the order is placed inside the test, after `beforeEach` has signed in, and
 * not while the tables are built.
 */
const orderChange = () =>
  ({ source: 'Self_Service_Change_DiningOption', orderId: placeOrder(backend).id }) as const;

// The last two rows differ in time alone: a cancelable order can be cancelled at 0 s, but after 60
// s support is the way on.
test.each([
  ['80 Pinecrest Drive', false, 0, unserved, 'Revert to previous'],
  ['45 Heron Street', false, 0, otherKitchen, 'Text with us'],
  ['45 Heron Street', true, 0, otherKitchen, 'Cancel order'],
  ['45 Heron Street', true, 60, otherKitchen, 'Text with us'],
])(
  'an order that is under way can’t go to %s (cancelable: %s, after %i s)',
  async (address, orderCancelAble, seconds, title, wayOn) => {
    await openSearch({ ...orderChange(), orderCancelAble });
    // Runs after the order was placed, so that the order ages: 60 gives 60,000 ms.
    backend.clock.advance(seconds * 1000);
    await choose(address);
    await screen.findByText(title);
    screen.getByText(wayOn);
  },
);

test('a customer whose new address belongs to another kitchen is handed to support with the order', async () => {
  const params = { ...orderChange(), orderNumber: '48300' };
  await openSearch(params);
  await choose('45 Heron Street');
  press(await screen.findByText('Text with us'));
  await waitFor(() => expect(bodiesOf('/self-service/escalation')).toHaveLength(1));
  expect(bodiesOf('/self-service/escalation')).toMatchObject([
    {
      order_id: params.orderId,
      order_number: '48300',
      self_service_type: 'EDIT_ORDER',
      self_service_sub_type: 'SWITCH_TO_DELIVERY',
      business_entrance: 'CHANGE_DINING_OPTION_UNSERVICEABLE_ADDRESS',
    },
  ]);
  // Waited for separately, as the event need not be there yet when the request has gone out.
  await waitFor(() => expect(eventsNamed('Support_Contacted')).toHaveLength(1));
});

test('an order that is under way takes an address of its own kitchen', async () => {
  const given: AddressRecord[] = [];
  await openSearch({ ...orderChange(), setAddressCallBack: (address) => given.push(address) });
  await choose('48 Foundry Avenue');
  await waitFor(() => expect(given).toMatchObject([{ address_name: '48 Foundry Avenue' }]));
  // The empty list shows that no address check is sent on this path.
  expect([pages(), bodiesOf(CHECK)]).toEqual([['HomePage'], []]);
});

// A served address ends the wait; one that isn't served yet only replaces the address waited for.
test.each([
  ['48 Foundry Avenue', 'Great news! Tolvik is available at this address', false],
  ['120 Saltworks Road', 'Are you sure you want to change your address?', true],
])('who waits for a kitchen can move to %s', async (address, question, stillWaits) => {
  // Swaps the customer signed in by `beforeEach` for one on the waiting list; the user module is
  // then started again to take up the new session.
  await beginSession(backend, 'ines@tolvik.example');
  dispatch(actionsOf('user').init());
  await openSearch({ source: 'WaitList' });
  await choose(address);
  await screen.findByText(question);
  press('first button');
  await waitFor(() => expect(pages()).toEqual(['HomePage']));
  const { userInfo } = app.store.getState().app.user;
  expect(userInfo?.is_wait_list_user).toBe(stillWaits);
  expect(userInfo?.wait_list_address?.address_name).toBe(stillWaits ? address : undefined);
});
