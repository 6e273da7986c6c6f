/*
 * Runs the restaurant search from the screen down to the requests, with a test backend in place of
 * the real one. Most tests sign in as maya, open the search page through one helper, type or press
 * something, and then compare four things: request bodies, the module's state, the current route
 * and the analytics events. Races are staged by holding a response, doing something newer, and
 * only then releasing it. The helpers read the store and the input field afresh on each call, so
 * they can be used again after the page has changed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  run,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { commerceEventsOf } from '@test/cart';
import { returnAfter } from '@test/clock';
import { restaurantSearchActions } from './index';
import type { RestaurantSearchRouteParams } from './type';

const backend = setUpApp();

const SEARCH = '/search/v3';
const TYPE_AHEAD = '/search/type-ahead/v2';
/**
 * A function rather than a constant, because a snapshot taken once would not show later changes of
 * the store.
 */
const state = () => getRootState().app.restaurantSearch;
const field = () => screen.getByTestId('search_input_on_restaurant_search_page');
const type = (text: string) => fireEvent.changeText(field(), text);

/**
 * Both steps are needed: changing the text alone asks for suggestions, and the submit event starts
 * the full search.
 */
function submit(text: string): void {
  type(text);
  fireEvent(field(), 'submitEditing');
}

/**
 * Signs in at the saved home and opens the page at a fixed time, 18:05 on 10 June 2026 (months
 * count from 0). The icon event is the last step of the module's onEnter, so waiting for it means
 * that the loads of cuisines, recent searches and collections have been dealt with before a test
 * acts. Given params override the default source.
 */
async function openSearch(params: RestaurantSearchRouteParams = {}): Promise<void> {
  backend.clock.set(new Date(2026, 5, 10, 18, 5));
  await signInAs('maya', { at: homeOfMaya });
  openPage('RestaurantSearch', { source: 'Tolvik HDR RLP', ...params });
  await waitFor(() => expect(eventsNamed('Search_Icon_Clicked')).toHaveLength(1));
  await settle();
}

test('a misspelled search is corrected, remembered as corrected, and leads to the dish', async () => {
  await openSearch();
  // The spaces around the word are deliberate: the request below must carry the trimmed text.
  submit(' shwarma ');
  await screen.findByText(/No results for shwarma, showing results for/);
  expect(bodiesOf(SEARCH)).toEqual([
    {
      typed_query: 'shwarma',
      actual_query: 'shwarma',
      search_method: 'NORMAL',
      ta_query_history_id: null,
      enable_scientist_model_eta_window: expect.any(Boolean),
      dining_option: 'DELIVERY',
      hdr_id: null,
      sorting_priority: 'TOLVIK_HDR',
    },
  ]);
  // Events name both the word as typed and the corrected one, and the query ID ties them to the
  // response that is held in the state.
  const terms = {
    Search_Term: 'shwarma',
    Actual_Search_Term: 'shawarma',
    Query_ID: state().resultsSearchResponse?.query_history_id,
  };
  expect(eventsNamed('Search_Performed')).toMatchObject([{ ...terms, Click_Source: 'Search Button' }]);
  // A finished search stores its corrected term but doesn't touch the state's list, so the recent
  // searches are loaded again before they are compared.
  await run(restaurantSearchActions.getRecentSearches());
  expect(state().recentSearches).toMatchObject([{ searchQuery: 'Shawarma' }]);

  press('Charcoal Chicken Shawarma');
  await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
  expect(eventsNamed('Search_Result_Clicked')).toMatchObject([
    { ...terms, Result_Type: 'Restaurant Item', Eligible_FYS: 'True', Page_Source: 'Search Result Page' },
  ]);
  expect(commerceEventsOf('Click')).toHaveLength(1);
});

// Each row gives a title, the way to enter the query, the query, the text of the row to press, and
// the page with the params that must open. Passing type tests the suggestions, passing submit the
// full results.
test.each([
  ['a suggested bundle', type, 'dinner for', 'Dinner for Two', 'BundleDetail', { source: 'InstantSearch' }],
  [
    'a found bundle',
    submit,
    'dinner for',
    'Dinner for Two',
    'BundleDetail',
    { source: 'Search Item Result' },
  ],
  [
    'a suggested Local restaurant',
    type,
    'blue door',
    'LOCAL RESTAURANT',
    'MPRestaurantDetail',
    { id: 'blue-door-diner', pageSource: 'Search Landing Page' },
  ],
  [
    'a suggested Local dish',
    type,
    'blue plate',
    'Blue Plate Special',
    'MPIDP',
    { id: 'blue-door-diner.blue-plate-special', hdrId: expect.any(String), diningOption: 'DELIVERY' },
  ],
  [
    'a found Local restaurant',
    submit,
    'blue plate',
    'LOCAL RESTAURANT',
    'MPRestaurantDetail',
    {
      searchQuery: 'blue plate',
      matchedItemsFromSearch: [{ dish_id: 'blue-door-diner.blue-plate-special' }],
    },
  ],
])('%s opens its own kind of page', async (_, enter, query, row, name, params) => {
  await openSearch();
  enter(query);
  press(await screen.findByText(row));
  await waitFor(() => expect(Navigation.currentRoute).toMatchObject({ name, params }));
  await settle();
  expect(pages().at(-1)).toBe(name);
});

test.each([
  ['suggested', type],
  ['found', submit],
])('a dish that is %s for pickup is ordered for pickup', async (_, enter) => {
  // The dining option comes only from the route params here. It has to pass through both the
  // suggestions and the results to the Meal page, where falling back to the default would give
  // DELIVERY.
  await openSearch({ diningOption: 'PICKUP', hdrId: 'harborside' });
  enter('charcoal chicken');
  press(await screen.findByText('Charcoal Chicken Shawarma'));
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({ name: 'Meal', params: { diningOption: 'PICKUP' } }),
  );
  await settle();
});

// Three texts typed in a row give one request, for the last of them, "piz". Its response is held
// while "taco" is asked for and answered. When "piz" is released it is the older of the two, so
// the suggestions must still begin with "taco".
test('fast typing sends one request, and an overtaken response is dropped', async () => {
  await openSearch();
  const respond = backend.faults.hold(TYPE_AHEAD);
  ['p', 'pi', 'piz'].forEach(type);
  await waitFor(() => expect(bodiesOf(TYPE_AHEAD)).toHaveLength(1));
  type('taco');
  await waitFor(() => expect(state().instantSearchResult).toBeTruthy());
  respond();
  await settle();
  expect(bodiesOf(TYPE_AHEAD)).toMatchObject([{ query: 'piz' }, { query: 'taco' }]);
  expect(state().instantSearchResult?.suggest_queries?.[0]).toMatch(/^taco/);
});

test('a search that a link starts under another page is still awaited when the customer returns to it', async () => {
  await openSearch();
  submit('burger');
  await screen.findByText('Brickyard Burgers');
  act(() => Navigation.switch('Settings'));
  returnAfter(10);
  const respond = backend.faults.hold(SEARCH);
  // The search page still lies in the stack under Settings, so the action hands the keyword to
  // that page by a device event and doesn't open another one.
  dispatch(restaurantSearchActions.searchFromDeepLink('shawarma'));
  await waitFor(() => expect(bodiesOf(SEARCH)).toHaveLength(2));
  // The order matters: the customer is back on the search page before the held response arrives,
  // and the search begun while Settings was on top must still be shown.
  act(Navigation.goBack);
  respond();
  await screen.findByText('Charcoal Chicken Shawarma');
});

// One press is counted in two ways: the backend gets position 2, as the suggested queries above
// the dish count too, while the event gives the dish position 1 among the results.
test('the backend’s position of a suggested dish counts the suggestions, the event’s does not', async () => {
  await openSearch({ diningOption: 'DELIVERY' });
  type('shaw');
  press(await screen.findByText('Charcoal Chicken Shawarma'));
  await settle();
  expect(bodiesOf('/type-ahead/store')).toMatchObject([
    { query_term: 'shaw', position: 2, query_category: 'DISH_NAME' },
  ]);
  expect(eventsNamed('Search_Performed')).toMatchObject([
    { Search_Method: 'Instant', Click_Source: 'Item Instant Result' },
  ]);
  expect(eventsNamed('Search_Result_Clicked')).toMatchObject([
    { Overall_Result_Position: '1', Menu_Item_Position: '1' },
  ]);
});

// Each row gives the way of moving on, the search type that must remain, and the terms that may be
// reported. The held "pizza" is in none of them, since a dropped response must not send
// Search_Performed either.
test.each([
  ['a newer search', () => submit('taco'), 'RESULTS_SEARCH', ['taco']],
  ['clearing the field', () => type(''), 'CUISINE_SEARCH', []],
  ['leaving', () => act(Navigation.goBack), 'CUISINE_SEARCH', []],
])('late results are dropped after %s', async (_, moveOn, searchType, reported) => {
  await openSearch();
  const respond = backend.faults.hold(SEARCH);
  submit('pizza');
  await waitFor(() => expect(bodiesOf(SEARCH)).toHaveLength(1));
  moveOn();
  // Waiting for the new type before the release makes sure that the "pizza" response is the late
  // one.
  await waitFor(() => expect(state().searchType).toBe(searchType));
  respond();
  await settle();
  expect(state().searchType).toBe(searchType);
  expect(eventsNamed('Search_Performed').map(({ Search_Term }) => Search_Term)).toEqual(reported);
});

const COLLECTIONS = '/featured-collections';
const { getCollections, getCuisineList } = restaurantSearchActions;

// Each row gives the path, the body of the late response, the action that loads it and the state
// key to compare. The held bodies differ from the usual data, so a late one that got through would
// show. Two collections are needed for that, because the module ignores a response with fewer.
test.each([
  ['collections', COLLECTIONS, { featured_collections: [{}, {}] }, getCollections, 'featuredCollections'],
  [
    'cuisines',
    '/search/cuisine-shortcut/v2',
    { cuisine_view_list: [] },
    () => getCuisineList({ diningOption: 'DELIVERY' }),
    'cuisineListData',
  ],
] as const)('late %s of the kitchen that was left don’t replace newer ones', async (...row) => {
  const [, path, body, load, shown] = row;
  await openSearch();
  const present = state()[shown];
  const respond = backend.faults.hold(path, { status: 200, body });
  // The first load meets the held response and stays open while the second runs to its end. The
  // release then delivers the older data last.
  dispatch(load());
  await settle(1);
  await run(load());
  respond();
  await settle();
  expect(state()[shown]).toEqual(present);
});

test('collections count, although they were asked for again and that failed', async () => {
  const respond = backend.faults.hold(COLLECTIONS);
  dispatch(getCollections());
  // The first request must have used up the hold before the failure is planned, so that the status
  // 500 falls to the second request.
  await waitFor(() => expect(backend.faults.isPlanned(COLLECTIONS)).toBe(false));
  backend.faults.add(COLLECTIONS, { status: 500 }, 1);
  await run(getCollections());
  respond();
  await settle();
  // The first response is still used after the newer request failed, and four is the most that the
  // module keeps.
  expect(state().featuredCollections).toHaveLength(4);
});

test('a failed search returns to what was shown before', async () => {
  await openSearch();
  backend.faults.add(SEARCH, 'refused');
  press('American_cuisine_on_rsp');
  // The placeholder is shown at once, before the refusal arrives. The failure then brings back the
  // type that was noted when the search began.
  expect(state().searchType).toBe('SKELETON');
  await waitFor(() => expect(state().searchType).toBe('CUISINE_SEARCH'));
});

// The cuisines take 300 ms and so arrive after the keyword has started its search. They may fill
// their own list but must leave the search type alone.
test('slow cuisines don’t replace the results of a keyword', async () => {
  backend.faults.add('/search/cuisine-shortcut/v2', { slow: 300 });
  await openSearch({ keyword: 'Thai', isRLPCuisine: true });
  expect(state().searchType).toBe('RESULTS_SEARCH');
  expect(bodiesOf(SEARCH)).toMatchObject([{ search_method: 'SHORT_CUT' }]);
  press('back_button_on_restaurant_search_page');
  await waitFor(() => expect(pages()).not.toContain('RestaurantSearch'));
});

test('a double tap on a cuisine opens none of the restaurants that take its place', async () => {
  await openSearch();
  press('Chinese_cuisine_on_rsp');
  const [found] = await screen.findAllByTestId(/_on_search_result$/);
  // The second tap is aimed at the first restaurant found, as that is what now lies under the
  // finger.
  tapAgain(found?.props.testID);
  await settle();
  expect(pages().at(-1)).toBe('RestaurantSearch');
});

test('a row of the cuisine list starts one search on the screen below, and back returns to the suggestions', async () => {
  await openSearch();
  press(screen.getAllByText('See all')[0]!);
  press(await screen.findByText('Thai'));
  await screen.findByTestId('Lotus Lane_on_search_result');
  // Exactly one search may run, and it counts as a shortcut although it was chosen on another
  // page.
  expect(bodiesOf(SEARCH)).toMatchObject([{ actual_query: 'Thai', search_method: 'SHORT_CUT' }]);
  expect(bodiesOf('/search/cuisine-shortcut-store-click')).toMatchObject([{ clicked_cuisine: 'Thai' }]);
  press('back_button_on_restaurant_search_page');
  await screen.findByText('Popular cuisines');
  expect(field().props.value).toBe('');
});

test('a cuisine list that a search has returned to starts one search too', async () => {
  await signInAs('maya', { at: homeOfMaya });
  openPage('RestaurantSearchCuisinesList', { isRLPCuisine: true });
  // The search is opened on top of a cuisine list, so "See all" leads to a list that was already
  // there. Choosing "Thai" must still start just one search.
  act(() => Navigation.switch('RestaurantSearch', {}));
  await screen.findByText('Popular cuisines');
  press(screen.getAllByText('See all')[0]!);
  await waitFor(() => expect(screen.queryByText('Popular cuisines')).not.toBeOnTheScreen());
  press(await screen.findByText('Thai'));
  await screen.findByTestId('Lotus Lane_on_search_result');
  await settle();
  expect(bodiesOf(SEARCH)).toHaveLength(1);
});

test('cuisines that didn’t load can be asked for again', async () => {
  await signInAs('maya', { at: homeOfMaya });
  backend.faults.add('/search/cuisine-shortcut/v2', { status: 500 }, 1);
  // The planned failure counts for one request and is used up here, before the page opens. The
  // page must therefore offer the retry for a load that it didn't start, and the retry succeeds.
  act(() => void dispatch(restaurantSearchActions.getCuisineList({ diningOption: 'DELIVERY' })));
  openPage('RestaurantSearchCuisinesList', { isRLPCuisine: true, diningOption: 'DELIVERY' });
  press(await screen.findByTestId('try_again_button'));
  await screen.findByText('Thai');
});

test('gift-card words open the gift cards without a search', async () => {
  await openSearch();
  submit('gift card');
  await waitFor(() => expect(pages().at(-1)).toBe('GiftCardHomePage'));
  // The redirect comes before any request, so the backend sees no search, and the event reports
  // the method as "Redirect".
  expect(bodiesOf(SEARCH)).toEqual([]);
  expect(eventsNamed('Search_Result_Clicked')).toMatchObject([{ Search_Method: 'Redirect' }]);
});
