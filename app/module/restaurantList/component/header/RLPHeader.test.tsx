/*
 * Tests the header through the running app: each test opens the restaurants tab, presses controls
 * by their test ids and checks the route, the requests, the state and the analytics events. Before
 * each one a customer is signed in with a saved home address and the recorded events are emptied.
 * Steps that alter the account or its address come before the tab is opened, so that the list
 * loads with them in place.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch } from '@/framework';
import { app } from '@/framework/app';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { AddressWebService } from '@/service/api/AddressWebService';
import { TolvikHDRWebService } from '@/service/api/TolvikHDRWebService';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { eventsNamed, press, requestsTo, setUpApp, signInAs } from '@test/app';
import { beginSession } from '@test/connectApp';
import { openLoadedTab, openRestaurantsTab } from '@test/restaurantsTab';
import { rlpActions } from '../../index';
import { ToggleType } from '../../type';

const backend = setUpApp();

/**
 * A function rather than a constant, so that each check reads the state as it is after the latest
 * action.
 */
const state = () => app.store.getState().app;
const listRequests = () => requestsTo('/restaurant');

/**
 * Takes the pickup location from the backend's own search, so the item in the state has the shape
 * the app normally receives. find gives undefined when there is no match, and the action is sent
 * null instead.
 */
async function choosePickupLocation(): Promise<void> {
  const everywhere = { time_zone: 'UTC', location: null, query: null };
  const { active_hdrs } = await TolvikHDRWebService.searchHDR(everywhere);
  const millPond = active_hdrs.find(({ id }) => id === 'mill-pond') ?? null;
  dispatch(actionsOf('main').setCurrentHDRItem(millPond));
}

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  mParticleStandIn.events.length = 0;
});

test('the address leads to the saved ones, and without one to the search', async () => {
  await openLoadedTab();
  screen.getByText('12 Harbor St');
  press('select_address_on_rlp');
  expect(Navigation.currentRoute).toMatchObject({ name: 'AddressList', params: { source: 'Default' } });

  Navigation.goBack();
  // Clearing the location brings back the prompt, and the same control then leads to the search.
  dispatch(actionsOf('main').setCurrentLocation(null, null));
  press(await screen.findByText('Enter address'));
  expect(Navigation.currentRoute).toMatchObject({ name: 'AddressSearch', params: { source: 'Default' } });
});

test('a wait-list customer sees their address, and can change it', async () => {
  // Replaces the session from beforeEach. The address has to be refreshed before the tab opens,
  // because the message awaited below contains it.
  await beginSession(backend, 'ines@tolvik.example');
  dispatch(actionsOf('user').init());
  await SessionService.refreshAddress();
  openRestaurantsTab();
  await screen.findByText('We’ll let you know when we start delivering to 140 Kings Ferry Rd, NJ, 07936.');
  press('select_address_on_rlp');
  expect(Navigation.currentRoute).toMatchObject({ name: 'AddressSearch', params: { source: 'WaitList' } });
});

test('the switch shows what can be collected, keeps the kind of restaurant, and is quiet on its own side', async () => {
  await openLoadedTab();
  await choosePickupLocation();
  dispatch(rlpActions.setToggleType({ toggleType: ToggleType.SIGNATURE }));
  // Forgets the requests made while setting up, so the checks below count only those caused by the
  // switch.
  backend.requests.length = 0;
  press('delivery_button_on_rlp');
  expect(listRequests()).toEqual([]);

  press('pickup_button_on_rlp');
  await screen.findByText('Westmere Mill Pond');
  // toMatchObject compares array lengths too, so this demands exactly one list request, for
  // pickup.
  await waitFor(() => expect(listRequests()).toMatchObject([{ query: { dining_option: 'PICKUP' } }]));
  expect(state().rlp).toMatchObject({ diningOption: 'PICKUP', toggleType: 'SIGNATURE' });
  // A single event is expected although both sides were pressed, which shows that the press on the
  // active side sent none.
  expect(eventsNamed('Dining_Option_Switched')).toMatchObject([
    { New_Dining_Option: 'PICKUP', Page_Source: 'RLP', HDR_ID: 'mill-pond' },
  ]);
  // The control has this id only for pickup, so finding it also proves that the header has changed
  // sides.
  press('select_hdr_on_rlp');
  expect(Navigation.currentRoute).toMatchObject({
    name: 'AddressList',
    params: { source: 'Default', diningOption: 'PICKUP' },
  });
});

// Each row pairs a kind of restaurant with the source that the search has to receive. For example,
// LOCAL must arrive as 'Tolvik Local RLP', together with the toggle type itself.
test.each([
  [ToggleType.ALL, 'Tolvik Mixed RLP'],
  [ToggleType.LOCAL, 'Tolvik Local RLP'],
  [ToggleType.SIGNATURE, 'Tolvik HDR RLP'],
])('a search starts among the restaurants of the list: %s', async (toggleType, source) => {
  await openLoadedTab();
  dispatch(rlpActions.setToggleType({ toggleType }));
  press('search_icon_on_rlp');
  expect(Navigation.currentRoute).toMatchObject({
    name: 'RestaurantSearch',
    params: { source, toggleType, diningOption: 'DELIVERY', hdrId: 'harborside' },
  });
});

test('an organisation’s people read when they can order, and find a way to more restaurants', async () => {
  // Moves the signed-in customer to an organisation's address; the refresh that follows brings it
  // into the app before the list loads.
  await AddressWebService.updateToCorporateAddress({
    request_source: 'NORMAL',
    corporate_client_name: 'Westmere College',
  });
  await SessionService.refreshAddress();
  await openLoadedTab();
  screen.getByText('Westmere College');
  expect(screen.getByTestId('tolvik_spot_status_on_rlp')).toHaveTextContent('Closed for orders');
  expect(screen.getByTestId('tolvik_spot_order_eta_on_rlp')).toHaveTextContent(
    /^Next order window: \w{3} at 11:00am$/,
  );
  // queryByTestId returns null for an absent element where getByTestId would throw, so it is the
  // one to use for proving absence.
  expect(screen.queryByTestId('sort_icon_on_rlp')).toBeNull();
  expect(screen.queryByTestId('pickup_button_on_rlp')).toBeNull();

  press('choose_a_location_btn');
  expect(Navigation.currentRoute).toMatchObject({ name: 'AddressList', params: { source: 'Default' } });
  expect(eventsNamed('Spot_Choose_Location_Clicked')).toMatchObject([
    { HDR_ID: state().restaurant.hdrInfo?.id, Screen_Name: 'Spot RLP' },
  ]);
});
