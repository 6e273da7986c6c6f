/*
 * Tests the cuisine strip and the sort hop-up in the running app against a test backend. Each test
 * taps as a customer would, then compares the screen, the store, the recorded requests and the
 * analytics events. Two tables check the strip's offset arithmetic on its own. Setup signs in,
 * loads the tab and empties both records, so a test sees just what it caused itself.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { app } from '@/framework/app';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { scale } from '@/shared/scale';
import { RestaurantSortStrategy } from '@/shared/vocabulary';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { eventsNamed, press, requestsTo, setUpApp, signInAs, tapAgain } from '@test/app';
import { openLoadedTab } from '@test/restaurantsTab';
import { rlpActions } from '../../index';
import { offsetOfCuisine, reachedCuisine } from './stripOffsets';

const backend = setUpApp();

const state = () => app.store.getState().app;
const queries = () => requestsTo('/search/cuisine-filter/query');
/**
 * The sort order of each restaurant list request, in the order sent.
 */
const listOrders = () =>
  backend.requests
    .filter(({ path }) => path === '/restaurant')
    .map(({ query }) => query.restaurant_sort_strategy);

/** The strip comes first; cards below it name cuisines too. */
function pressText(text: string): void {
  // getAllByText throws if nothing matches, so the fallback below mainly satisfies the type
  // checker.
  const [first] = screen.getAllByText(text);
  press(first ?? screen.root);
}

// The records are emptied last, since signing in and loading the tab fill them too.
beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  await openLoadedTab();
  mParticleStandIn.events.length = 0;
  backend.requests.length = 0;
});

// An index of -1 gives the same offset as the first cuisine. With 0 digits, toBeCloseTo accepts a
// difference below 0.5.
test.each([
  [-1, 0],
  [0, 0],
  [2, 27.5],
  [12, 792],
])('the strip shows cuisine %d at %d', (index, offset) => {
  expect(offsetOfCuisine(index)).toBeCloseTo(scale(offset), 0);
});

// A strip pulled beyond its start has a negative offset and still counts as showing index 4. With
// just 3 cuisines the result stops at the last index, 2.
test.each([
  [-20, 21, 4],
  [0, 3, 2],
  [scale(160), 21, 6],
])('a strip left at %d has shown of %d cuisines the one at %d', (offset, count, reached) => {
  expect(reachedCuisine(offset, count)).toBe(reached);
});

test('a cuisine shows what serves it; a second tap and "Reset" end that without a request', async () => {
  // Each round selects the cuisine afresh and ends the selection in one of the two ways.
  for (const end of ['Chinese', 'Reset']) {
    pressText('Chinese');
    await waitFor(() => expect(state().restaurant.cuisineRestaurants.length).toBeGreaterThan(0));
    await screen.findByText(`${state().restaurant.cuisineRestaurants.length} RESTAURANTS`);
    expect(screen.queryByTestId('sort_icon_on_rlp')).toBeNull();

    // Drops the query that the selection sent, so queries() below shows just what ending it
    // caused.
    backend.requests.length = 0;
    pressText(end);
    await screen.findByTestId('pickup_button_on_rlp');
    expect([state().rlp.cuisineSelected, queries()]).toEqual([null, []]);
    // It has taken the place of "Reset".
    tapAgain('pickup_button_on_rlp');
    expect(Navigation.currentRoute?.name).toBe('Restaurants');
  }
  // One for each selection; ending it adds none.
  expect(eventsNamed('Search_Performed').length).toBe(2);
});

test('the strip reports how far it was seen, and leads to all cuisines', () => {
  // Position_Achieved counts from 1, so '5' stands for the cuisine at index 4.
  fireEvent(screen.getByText('Chinese'), 'scrollEndDrag', { nativeEvent: { contentOffset: { x: 0 } } });
  expect(eventsNamed('Cuisine_Filters_Scrolled')).toMatchObject([
    { Position_Achieved: '5', Brand_Category: 'Tolvik Mixed', HDR_ID: 'harborside' },
  ]);
  pressText('See All');
  expect(Navigation.currentRoute).toMatchObject({
    name: 'RestaurantSearchCuisinesList',
    params: { source: 'Tolvik Mixed RLP', hdrId: 'harborside', isRLPCuisine: true },
  });
  expect(eventsNamed('Cuisine_Filters_Viewed_All')).toMatchObject([
    { Dining_Option: 'Delivery', Page_Source: 'RLP', Click_Source: 'Cuisine Filter' },
  ]);
});

const isDisabled = (label: string) => screen.getByText(label).props['aria-disabled'];

async function openSort(): Promise<void> {
  press('sort_icon_on_rlp');
  await screen.findByText('SORT BY');
}

test('the chosen sort order is requested once it is applied', async () => {
  await openSort();
  // The recommended order is in force and chosen, so there is nothing to apply or to reset.
  expect([isDisabled('Apply'), isDisabled('Reset')]).toEqual([true, true]);
  pressText('Price (Low to High)');
  // Leaving by the back button drops the choice: the store keeps its order, and no Sort_Applied
  // event appears in the list at the end.
  fireEvent.press(screen.getByTestId('back_button_on_sort_by_hopup'));
  expect(state().rlp.sortType).toBe(RestaurantSortStrategy.RECOMMENDED);

  await openSort();
  pressText('Price (Low to High)');
  pressText('Apply');
  // Closing the hop-up has begun a load in the old order.
  await waitFor(() => expect(listOrders()).toEqual(['RECOMMENDED', 'PRICE_ASC']));
  // The response in the new order must be the one that remains, although the earlier load was
  // begun first.
  await waitFor(() => expect(state().restaurant.availableRestaurants[0]?.price_rating).toBe(1));
  expect(Navigation.currentRoute?.name).toBe('Restaurants');

  await openSort();
  // Reset changes just the choice inside the hop-up. The store keeps PRICE_ASC until Apply is
  // pressed, which is why Apply is enabled now and Reset is not.
  pressText('Reset');
  expect([isDisabled('Apply'), isDisabled('Reset')]).toEqual([false, true]);
  expect(state().rlp.sortType).toBe(RestaurantSortStrategy.PRICE_ASC);
  // toMatchObject compares arrays by length and order, so an additional Sort_ event would fail
  // this, while attributes left out here are not checked.
  expect(mParticleStandIn.events.filter(({ name }) => name.startsWith('Sort_'))).toMatchObject([
    { name: 'Sort_Icon_Clicked', attributes: { Sort_Applied: 'Recommended' } },
    { name: 'Sort_Icon_Clicked' },
    { name: 'Sort_Applied', attributes: { Sort_Applied: 'Price' } },
    { name: 'Sort_Icon_Clicked', attributes: { Sort_Applied: 'Price' } },
    { name: 'Sort_Reset', attributes: { Previous_Sort_Applied: 'Price' } },
  ]);
});

// The dining option is changed through the store, and the hop-up must then offer the time under
// its pickup name.
test('the pickup list counts the time until the customer can come', async () => {
  dispatch(rlpActions.changeDiningOption({ diningOption: 'PICKUP' }));
  await openSort();
  screen.getByText('Pickup Time');
});
