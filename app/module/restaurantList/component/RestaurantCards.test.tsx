/*
 * Runs the Restaurants tab against a test backend and checks where taps lead and which events are
 * reported. Each test starts signed in, with the list on screen and the event records emptied. It
 * then acts through the screen, the store or a device event, and reads the outcome from
 * `Navigation.currentRoute` and the recorded events.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { eventsNamed, press, settle, setUpApp, signInAs, tapAgain } from '@test/app';
import { openLoadedTab } from '@test/restaurantsTab';
import { rlpActions } from '../index';

const backend = setUpApp();

/**
 * A function, so that each call reads the store's current state and not an earlier snapshot.
 */
const state = () => app.store.getState().app;

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  await openLoadedTab();
  await screen.findByText('Lemon & Laurel');
  // Emptied last, because signing in and loading the tab may report events that would upset the
  // exact comparisons below. Setting the length clears the arrays in place, so whoever holds them
  // keeps the same ones.
  mParticleStandIn.events.length = 0;
  mParticleStandIn.commerceEvents.length = 0;
});

const delivery = { diningOption: 'DELIVERY', hdrID: 'harborside', source: 'Delivery RLP' };

// The two restaurants open different routes, which take the origin of the tap under different
// names: `sourceOfTap` and `pageSource`. The reported event has the same form for both.
test.each([
  ['Lemon & Laurel', 'RestaurantDetail', { ...delivery, id: 'lemon-and-laurel', sourceOfTap: 'All Nearby' }],
  [
    'Blue Door Diner',
    'MPRestaurantDetail',
    { ...delivery, id: 'blue-door-diner', pageSource: 'Delivery RLP' },
  ],
])('%s opens its page, and the tap is reported', async (name, page, params) => {
  press(await screen.findByText(name));
  expect(Navigation.currentRoute).toMatchObject({ name: page, params });
  expect(eventsNamed('Restaurant_Card_Tapped')).toMatchObject([
    { Restaurant_ID: params.id, Source: 'Delivery RLP', Restaurant_Status: 'OPEN' },
  ]);
});

test('a double tap on a button that leads to this tab opens nothing on it', async () => {
  act(() => Navigation.switchToHomepage({ routeName: 'Home' }));
  press(await screen.findByText('DELIVERY'));
  await waitFor(() => expect(Navigation.currentRoute?.name).toBe('Restaurants'));
  // This second tap follows the tab change at once and must be ignored. The separate press after
  // it does open the search, which proves that the icon itself works.
  tapAgain('search_icon_on_rlp');
  expect(Navigation.currentRoute?.name).toBe('Restaurants');
  press('search_icon_on_rlp');
  expect(Navigation.currentRoute?.name).toBe('RestaurantSearch');
});

test('a coming-soon restaurant opens its About page, unless the customer has gone to another tab', async () => {
  const { comingSoonRestaurants } = state().restaurant;
  // With the other groups empty, only coming-soon restaurants are left to show.
  const others = {
    availableRestaurants: [],
    pausedForOrdersRestaurants: [],
    openingSoonList: [],
    closedForTonightList: [],
  };
  dispatch(setStateAction('restaurant', { ...state().restaurant, ...others }, 'test'));
  const name = comingSoonRestaurants[0]?.restaurant_name_view.brand_name ?? '';
  // Holds back the answer until `respond` is called, so that the tab can change while the request
  // is under way. The late answer must leave the customer on Home; the second half, without a
  // change of tab, shows that the page opens otherwise.
  const respond = backend.faults.hold('/tolvik-hdr/:hdrId/restaurant/:restaurantId/info');
  press(await screen.findByText(name));
  act(() => Navigation.switchToHomepage({ routeName: 'Home' }));
  respond();
  await settle();
  expect(Navigation.currentRoute?.name).toBe('Home');

  act(() => Navigation.switchToHomepage({ routeName: 'Restaurants' }));
  press(await screen.findByText(name));
  await waitFor(() => expect(Navigation.currentRoute?.name).toBe('AboutRestaurantPage'));
});

test('with each step of the scrolling one more restaurant is reported as seen, until the list is new', async () => {
  const seen = () => eventsNamed('Restaurant_Card_Viewed').map((attributes) => attributes.Restaurant_Name);
  // The offset stays 0, so it is the scroll event itself, not the distance, that brings the next
  // restaurant.
  const scroll = () =>
    fireEvent.scroll(screen.getByText('Lemon & Laurel'), { nativeEvent: { contentOffset: { x: 0, y: 0 } } });
  const [first, second] = state().restaurant.availableRestaurants.map(
    ({ restaurant_name_view }) => restaurant_name_view.name,
  );
  const announceList = () => act(() => DeviceEvents.emit(EventKeysConfig.INIT_RESTAURANT_CARD_EVENT_RECORD));
  announceList();
  await waitFor(() => expect(seen()).toEqual([first]));
  scroll();
  expect(seen()).toEqual([first, second]);
  // Announcing the list again starts over from the first restaurant, which is why its name is
  // expected twice.
  announceList();
  await waitFor(() => expect(seen()).toEqual([first, second, first]));
});

test('a dish for which a restaurant was found opens, and so does the whole menu', async () => {
  dispatch(rlpActions.setCuisineSelected({ cuisineSelected: 'Italian', position: 3 }));
  await waitFor(() => expect(state().restaurant.cuisineRestaurants.length).toBeGreaterThan(0));
  const [found] = state().restaurant.cuisineRestaurants;
  // The second dish tells the two ways of counting apart: the route gets the zero-based position
  // 1, the event the one-based '2'. The restaurant is the first, hence '1' for the overall
  // position.
  const [, dish] = found?.from_you_search_item_list ?? [];
  press(await screen.findByText(dish?.dish_name ?? ''));
  expect(Navigation.currentRoute).toMatchObject({
    name: 'Meal',
    params: {
      itemId: dish?.dish_id,
      itemPosition: 1,
      source: 'Cuisine Filter',
      restaurantInfo: { id: found?.id },
    },
  });
  expect(eventsNamed('Search_Result_Clicked')).toMatchObject([
    {
      Click_Source: 'Cuisine Filter Restaurant Item',
      Menu_Item_Name: dish?.dish_name,
      Menu_Item_Position: '2',
      Overall_Result_Position: '1',
    },
  ]);
  expect(mParticleStandIn.commerceEvents).toMatchObject([{ products: [{ id: dish?.dish_id, quantity: 1 }] }]);

  Navigation.goBack();
  press(await screen.findByText('View All'));
  expect(Navigation.currentRoute).toMatchObject({ name: 'RestaurantDetail', params: { id: found?.id } });
  // The records weren't emptied after the tap on the dish, so a count of 1 means that 'View All'
  // added no such event.
  expect(eventsNamed('Search_Result_Clicked')).toHaveLength(1);
});
