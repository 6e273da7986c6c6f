/*
 * Tests the home page by running the app against a simulated backend and checking state, requests,
 * analytics events and the route. Answers are shaped through `backend.faults`, which can fail,
 * delay or hold them, and this has to be planned before the load that should meet it. Tests of
 * overlapping loads hold one response, let something else happen, and then release it with the
 * function they got back. `settle` lets outstanding work finish, and takes the number of requests
 * that are still held.
 */
import { act, screen, waitFor, within } from '@testing-library/react-native';
import { Image } from 'react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { userActions } from '@/module/account';
import { changeAppState } from '@/platform/native/appState.web';
import { openedLinks } from '@/platform/native/linkOpener.web';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { brazeStandIn } from '@/platform/vendor/Braze';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import {
  beGuest,
  bodiesOf,
  eventsNamed,
  orderTo,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { putInCart } from '@test/cart';
import { holdPhoneTime } from '@test/clock';
import { renderApp } from '@test/openPage';
import { placeOrder } from '@test/orders';
import { homeActions } from './index';

const backend = setUpApp();

const HOME_PAGE = '/V3/home-page';
/**
 * In milliseconds: 60 × 60 × 1000.
 */
const HOUR = 3_600_000;
/**
 * A function, so that each assertion reads the current state rather than a snapshot taken before
 * the load.
 */
const home = () => getRootState().app.home;
const asMaya = () => signInAs('maya', { at: homeOfMaya });
/**
 * Awaits the load. Tests that need the request to be still under way use `dispatch` instead.
 */
const reload = () => run(homeActions.getAllData());

/**
 * The user has to be set up first, as a guest or signed in, because rendering starts the loads.
 */
async function openHome(): Promise<void> {
  renderApp();
  await screen.findByText('DELIVERY');
  // The sections are rendered one by one.
  await screen.findByTestId('end_of_home_page');
  await settle();
}

/**
 * Callers that hold a response pass the number of held requests, so that settling doesn't wait for
 * an answer the test has yet to release.
 */
async function openTab(routeName: 'Home' | 'Restaurants', heldRequests = 0): Promise<void> {
  act(() => Navigation.switchToHomepage({ routeName }));
  await waitFor(() => expect(Navigation.currentRoute?.name).toBe(routeName));
  await settle(heldRequests);
}

// Months count from zero, so this is 10 June, 18:05 local time. Setting it before each test keeps
// a clock that one test advanced from affecting the next.
beforeEach(() => backend.clock.set(new Date(2026, 5, 10, 18, 5)));

describe('loading', () => {
  test('a guest without an address gets the shortcuts, without a request and without a view', async () => {
    await beGuest();
    await openHome();
    expect(home().allModuleLoaded).toBe(true);
    expect(screen.getByText('WELCOME TO TOLVIK')).toBeTruthy();
    expect(screen.queryByTestId('search_on_home_page')).toBeNull();
    // Both lists are joined into one, so a failure shows directly which request or event was too
    // many.
    expect([...requestsTo(HOME_PAGE), ...eventsNamed('Home_Page_View')]).toEqual([]);
    // Shows that the page did load something, so the empty lists above don't pass merely because
    // nothing ran.
    expect(requestsTo('/cart/banner')).toHaveLength(1);
  });

  test.each([true, false])(
    'the shortcut to the meal kits is there at once if it was last time: %s',
    async (was) => {
      await beGuest();
      storage.set(StorageKey.MEAL_KIT_TAB_SHOWN, was);
      // The fresh answer fails, which leaves the stored flag as the thing that decides whether the
      // shortcut shows.
      backend.faults.add('/yarrowby/cycle/active', { status: 500 });
      await openHome();
      expect(screen.queryByText('YARROWBY') !== null).toBe(was);
    },
  );

  test('a customer’s page reports one view, when all its loads are in', async () => {
    await asMaya();
    // Makes the credit arrive late. A view sent before it was in would lack the balance of 12.5
    // expected below.
    backend.faults.add('/account/total-credit', { slow: 200 });
    await openHome();
    // With an array, toMatchObject also compares the length, so this proves that exactly one view
    // was sent. The credit of 12.5 reaches the limit of 1 in HomeEvent, which gives 'True', and a
    // cart without an id is reported as 'null'.
    expect(eventsNamed('Home_Page_View')).toMatchObject([
      {
        Credit_Balance: '12.5',
        Credit_Banner_Displayed: 'True',
        Dining_Option: 'DELIVERY',
        Transaction_ID: 'null',
      },
    ]);
    expect(bodiesOf('/app-store-rating')).toEqual([{ page_source: 'HOME_PAGE' }]);
  });

  test('the barrier completes although every request fails', async () => {
    await asMaya();
    // The asterisk stands for all paths, so each load behind the barrier fails, and a failed load
    // still has to count as finished.
    backend.faults.add('*', { status: 500 });
    await reload();
    await settle();
    expect(home()).toMatchObject({ allModuleLoaded: true, data: null });
  });

  test('the skeleton goes after five seconds when a load gets no response', async () => {
    await asMaya();
    backend.faults.add('/challenge/open', 'silent');
    renderApp();
    // The page's own data is in at this point, yet the skeleton stays, because the challenge has
    // not been answered.
    await waitFor(() => expect(home().data).not.toBeNull());
    expect(screen.getByTestId('loading symbol')).toBeTruthy();
    await screen.findByText('ORDER AGAIN');
    // The skeleton went by timeout; the barrier itself stays open, since one load is still
    // unanswered.
    expect(home().allModuleLoaded).toBe(false);
  });

  test('the last recommendations go back with the next request, unless the kitchen has changed', async () => {
    await asMaya();
    await reload();
    // Taken before the second load, because that load replaces the data whose ids it sends.
    const { recommended_items, chefs } = home().data ?? {};
    await reload();
    await run(actionsOf('main').setCurrentHDRItem({ id: 'mill-pond' } as never));
    await run(actionsOf('rlp').changeDiningOption({ diningOption: 'PICKUP' }));
    await reload();
    const none = { recommended_dish_ids: null, chef_restaurant_ids: null };
    // The first request has no earlier recommendations to send. The second sends the ids of the
    // first answer, joined with commas. The third comes after both the kitchen and the dining
    // option have changed, so the ids would belong to another place and are null again.
    expect(bodiesOf(HOME_PAGE)).toEqual([
      { dining_option: 'DELIVERY', hdr_id: null, ...none },
      {
        dining_option: 'DELIVERY',
        hdr_id: null,
        recommended_dish_ids: recommended_items?.map(({ item_id }) => item_id).join(),
        chef_restaurant_ids: chefs?.map(({ restaurant_id }) => restaurant_id).join(),
      },
      { dining_option: 'PICKUP', hdr_id: 'mill-pond', ...none },
    ]);
  });

  test('after a night in the background the page is up to date, and yesterday is another day', async () => {
    await asMaya();
    // Has to come before the order date is computed and before setSystemTime moves the clock.
    holdPhoneTime();
    const order = { id: 'a', order_date: new Date(Date.now() - 24 * HOUR), service_time: 'DINNER' };
    backend.faults.add(HOME_PAGE, { status: 200, body: { completed_orders: [order] } });
    await openHome();
    // Leaves the app, lets the given time pass, and returns to it. The wait exists only as a jump
    // of the system clock.
    const returnAfter = (milliseconds: number) => {
      changeAppState('background');
      jest.setSystemTime(Date.now() + milliseconds);
      act(() => changeAppState('active'));
    };
    returnAfter(1_000);
    await settle();
    // One second away is too short to load again, so the count stays at the request made on
    // opening.
    expect(requestsTo(HOME_PAGE)).toHaveLength(1);
    expect(screen.getByText('Yesterday Dinner')).toBeTruthy();
    returnAfter(24 * HOUR);
    // Checked before settling, so the label must change on the return itself and not wait for the
    // new response. The order is by then about 48 hours old and no longer from yesterday.
    expect(screen.queryByText('Yesterday Dinner')).toBeNull();
    await settle();
    expect(requestsTo(HOME_PAGE)).toHaveLength(2);
  });

  // Each row gives a load's path, an outdated answer and a way to read what is shown. The titles
  // continue the name of the describe block: "loading of the page that is overtaken …".
  test.each([
    ['the page', HOME_PAGE, { service_time_type: 'old' }, () => home().data],
    [
      'the challenge',
      '/challenge/open',
      { open_challenge: { challenge_id: 'old' } },
      () => home().challengesData,
    ],
    [
      'the credit',
      '/account/total-credit',
      { formatted_total_credit: 'old' },
      () => getRootState().app.credit.formattedTotalCredit,
    ],
    [
      'the orders to rate',
      '/order/general/rating-banner',
      { rating_banner_orders: [{ order_id: 'old' }] },
      () => getRootState().app.general.rateOrders,
    ],
  ])('of %s that is overtaken doesn’t replace the newer one', async (_, path, body, shown) => {
    await asMaya();
    // The first request receives the outdated body, but only once `respond` is called. The reload
    // below gets the backend's regular answer in the meantime.
    const respond = backend.faults.hold(path, { status: 200, body });
    dispatch(homeActions.getAllData());
    // The first request must have gone out before the reload starts, or the held answer could go
    // to the newer one.
    await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
    await reload();
    await settle(1);
    const newer = shown();
    respond();
    await settle();
    // Compares by identity, so even replacing the state with an equal copy would fail.
    expect(shown()).toBe(newer);
  });

  // The method is part of the key because the same path also takes a PUT, which marks the
  // congratulation as seen.
  const congratulations = 'GET /challenge/completed-congrats';
  const congratulation = { customer_challenge_id: 'c-1' };

  // The counterpart of the test above: an older answer is dropped when a newer one has arrived,
  // but is used when the newer request failed. Each reader has to give null while nothing is
  // loaded, which is why the modal's flag has `|| null` behind it.
  test.each([
    ['the page', HOME_PAGE, {}, homeActions.getAllData, () => home().data],
    ['the challenge', '/challenge/open', {}, homeActions.getChallengeData, () => home().challengesData],
    [
      'a congratulation',
      congratulations,
      congratulation,
      homeActions.getCompletedChallengeData,
      () => home().hasShowChallengeModal || null,
    ],
  ])('of %s counts, although it was asked for again and that failed', async (_, path, body, load, shown) => {
    await asMaya();
    const respond = backend.faults.hold(path, { status: 200, body });
    dispatch(load());
    // Once the held answer is no longer planned, the first request has taken it. The failure may
    // only be planned after that, so that it meets the second request.
    await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
    // The 1 limits the failure to a single request.
    backend.faults.add(path, { status: 500 }, 1);
    await run(load());
    await settle(1);
    // The second request has failed and the first is still held, so there is nothing to show yet.
    expect(shown()).toBeNull();
    respond();
    await settle();
    expect(shown()).not.toBeNull();
  });

  test('is for the place that was chosen while it ran, also when it is the first', async () => {
    await asMaya();
    // Given no body, unlike `hold`, so the backend's own answer is what gets delayed.
    const respond = backend.faults.holdResponse(HOME_PAGE);
    renderApp();
    await waitFor(() => expect(backend.faults.isPlanned(HOME_PAGE)).toBe(false));
    // The 1 accounts for the home page's response, which stays held while the tabs change.
    await openTab('Restaurants', 1);
    await run(actionsOf('main').setCurrentHDRItem({ id: 'mill-pond' } as never));
    await run(actionsOf('rlp').changeDiningOption({ diningOption: 'PICKUP' }));
    await openTab('Home', 1);
    respond();
    await settle();
    // The held request was sent before mill-pond was chosen, so its answer alone can't satisfy
    // this; the page has to end up with data for the new kitchen.
    expect(home()).toMatchObject({ diningOption: 'PICKUP', data: { hdr_info: { hdr_id: 'mill-pond' } } });
  });

  test('for the place that was left isn’t repeated when the new one has been asked for already', async () => {
    await asMaya();
    const respond = backend.faults.holdResponse(HOME_PAGE);
    dispatch(homeActions.getAllData());
    await waitFor(() => expect(backend.faults.isPlanned(HOME_PAGE)).toBe(false));
    await orderTo({ ...homeOfMaya, id: null, address_short_name: '2 Elm Street' });
    await reload();
    respond();
    await settle();
    // The held request and the reload. A third would mean that the late answer for the old address
    // had triggered another load.
    expect(requestsTo(HOME_PAGE)).toHaveLength(2);
  });

  test('a logout takes the page away, and a late response doesn’t bring it back', async () => {
    await asMaya();
    await reload();
    await settle();
    // Keeps the answers under way for 200 milliseconds, so that the reset overtakes them.
    backend.faults.add('*', { slow: 200 });
    dispatch(homeActions.getAllData());
    await run(userActions.reset());
    await settle();
    // Checked after settling, when the delayed answers have had their chance to write to the
    // state.
    expect(home()).toMatchObject({ data: null, challengesData: null });
    expect(getRootState().app.general.rateOrders).toEqual([]);
  });

  // The last column is how often the session's address is cleared.
  test.each([
    ['is cleared', false, 1],
    ['is kept when another was chosen meanwhile', true, 0],
  ])('an address that is no longer served %s', async (_, hasMoved, cleanings) => {
    await asMaya();
    const respond = backend.faults.hold(HOME_PAGE, {
      status: 400,
      body: { error_code: 'OUT_OF_SERVICE_AREA' },
    });
    // A spy without a replacement still calls the real method, so the address is actually cleared
    // as well as counted.
    const clean = jest.spyOn(SessionService, 'cleanSessionAddress');
    dispatch(homeActions.getAllData());
    await waitFor(() => expect(backend.faults.isPlanned(HOME_PAGE)).toBe(false));
    // Moves while the refusal is held. The refusal then concerns an address that is no longer
    // selected, and clearing would delete the new choice.
    if (hasMoved) await orderTo({ ...homeOfMaya, id: null, address_short_name: '2 Elm Street' });
    respond();
    await settle();
    expect(clean).toHaveBeenCalledTimes(cleanings);
  });
});

test('a section’s impression goes out once for each focus, a click always', async () => {
  await asMaya();
  await openHome();
  const report = (moduleName: string, isClick = false) =>
    run(homeActions.sendModuleEvent({ moduleName, isClick }));
  // Two impressions and two clicks of the same section in one focus: one impression and both
  // clicks should go out.
  for (const isClick of [false, false, true, true]) await report('MRO', isClick);
  await report('Referral', true);
  // Follows a click on the same section and is expected not to go out, as the list of impressions
  // below holds MRO alone.
  await report('Referral');
  // Moving to another page begins a new focus, which allows MRO a second impression.
  act(() => Navigation.switch('ChefList'));
  await report('MRO');
  expect(eventsNamed('Module_Impression').map(({ Module_Name }) => Module_Name)).toEqual(['MRO', 'MRO']);
  // Two clicks on MRO and one on Referral.
  expect(eventsNamed('Module_Clicked')).toHaveLength(3);
});

describe('cards', () => {
  // The kitchen's id may be any text with at least one word character, so the rows don't depend on
  // which kitchen serves the address.
  const place = { diningOption: 'DELIVERY', hdrID: expect.stringMatching(/\w/) };
  const restaurant = { ...place, source: 'Home Page' };

  // prettier-ignore
  test.each([
    ['order_again', 'Multiple Restaurants', 'OrderDetail', { orderId: 'order-maya-wallet', orderAgainEligible: true }, { Module_Transaction_IDs: 'order-maya-wallet', Click_Action: 'View Details' }],
    ['your go-to dishes', 'Charcoal Chicken Shawarma', 'Meal', { ...place, selectedOptions: expect.any(Object), showClearOptionsBtn: true, source: 'Home Page Order Again' }, { Module_Name: 'Order Again', Menu_Item_Name: 'Charcoal Chicken Shawarma' }],
    ['your go-to dishes', 'Mezze Trio', 'BundleDetail', { ...place, showClearOptionsBtn: true, goTosSelectedChoices: [{ choice_values: [{ selected_quantity: 1 }, { selected_quantity: 2 }] }] }, { Menu_Item_ID: 'lemon-and-laurel.mezze-trio' }],
    ['recommended for you', 'Crisp Falafel Plate', 'Meal', { showClearOptionsBtn: false }, { Module_ID: 'recommended-for-user-maya' }],
    ['popular_restaurants', 'Nonna Brisa', 'RestaurantDetail', { ...restaurant, id: 'nonna-brisa', clickSource: 'Popular Restaurants' }, { Restaurant_ID: 'nonna-brisa', Restaurant_Status: 'Open', Module_Asset_Style: 'Grid' }],
    ['favorite_restaurants', 'Paper Crane', 'RestaurantDetail', { id: 'paper-crane', clickSource: 'Favorite Restaurants' }, { Brand_Category: 'Tolvik HDR' }],
    ['feature_chefs', 'Dalia Haroun', 'RestaurantDetail', { ...restaurant, id: 'lemon-and-laurel' }, { Restaurant_Brand_ID: 'brand-lemon-and-laurel' }],
  ])('%s: %s opens %s', async (section, text, name, params, attributes) => {
    // Rows give the section, the text to press, the page that opens, and parts of its parameters
    // and of the click event. Both comparisons are partial, so further fields are allowed.
    await asMaya();
    await openHome();
    // Searches inside the section, because the same dish or restaurant may also appear in another
    // one.
    press(within(screen.getByTestId(`${section}_on_home_page`)).getByText(text));
    await waitFor(() => expect(Navigation.currentRoute).toMatchObject({ name, params }));
    expect(eventsNamed('Module_Clicked')).toMatchObject([attributes]);
    await settle();
  });

  test('a list of chefs that doesn’t load offers another try', async () => {
    await asMaya();
    await openHome();
    // Fails one request only, so the retry after 'Refresh page' gets the real list.
    backend.faults.add('/home-page/chef/list', { status: 500 }, 1);
    press(within(screen.getByTestId('feature_chefs_on_home_page')).getByText('See all'));
    press(await screen.findByText('Refresh page'));
    await waitFor(() => expect(home().chefData).not.toEqual([]));
    // The retry must reload in place instead of opening the list a second time.
    expect(pages()).toEqual(['HomePage', 'ChefList']);
  });

  test('three orders are tracked, and the others counted', async () => {
    await asMaya();
    // Her meal kit of this week is the fifth.
    const orders = [1, 2, 3, 4].map(() => {
      // Gives each order its own time, one second apart, so that their sequence is well defined.
      backend.clock.advance(1_000);
      return placeOrder(backend);
    });
    await openHome();
    // Four orders and the meal kit make five; three get a row, which leaves two to be counted.
    expect(screen.getByText('2 Additional orders')).toBeTruthy();
    const rows = screen.getAllByTestId('track_your_order_on_home_page');
    expect(rows).toHaveLength(3);
    // The rows start with the newest, so index 1 is the second newest order, `orders.at(-2)`. The
    // event counts from one and reports rank '2' out of all five.
    press(rows[1]!);
    expect(Navigation.currentRoute?.params).toEqual({
      orderId: orders.at(-2)?.id,
      source: 'HOME_TRACK_BANNER',
    });
    expect(eventsNamed('Module_Clicked')).toMatchObject([
      { Module_Asset_Count: '5', Clicked_Asset_Rank: '2' },
    ]);
    await settle();
  });

  test('entries that lack their fields don’t empty the page', async () => {
    await asMaya();
    const lists = ['completed_orders', 'new_restaurants', 'go_tos_items', 'recommended_restaurants'];
    const more = ['favorite_restaurants', 'recommended_items', 'explore_local_restaurants', 'chefs'];
    // Fills each list with one entry that has ids but lacks names, images and the rest, and whose
    // items are null.
    const body = Object.fromEntries(
      [...lists, ...more].map((list) => [list, [{ id: 'a', restaurant_id: 'b', items: null }]]),
    );
    backend.faults.add(HOME_PAGE, { status: 200, body });
    await openHome();
    // One failing card would take the whole page down with it, so finding a section's heading
    // shows that rendering survived.
    expect(screen.getByText('FEATURED CHEFS')).toBeTruthy();
  });
});

// Columns: showings so far, whether the invitation appears, and the count afterwards. After 2 it
// shows once more and the count becomes 3; after 3 it stays away and the count stands still.
test.each([
  [2, true, 3],
  [3, false, 3],
])('after %i showings the invitation to a challenge shows: %s', async (count, isShown, countAfter) => {
  const challenge_id = `challenge-${count}`;
  await signInAs('jonas');
  storage.setObject(StorageKey.CHALLENGE_BANNER_VIEWED, { [challenge_id]: count });
  backend.faults.add('/order/general/rating-banner', { status: 200, body: { rating_banner_orders: [] } });
  backend.faults.add('/challenge/open', { status: 200, body: { open_challenge: { challenge_id } } });
  await openHome();
  // Loads the challenge a second time on the same page, which must not count as another showing:
  // the stored count goes from 2 to 3, not to 4.
  await reload();
  await settle();
  expect(!!screen.queryByText('OPT IN TO EARN REWARDS')).toBe(isShown);
  expect(storage.getObject(StorageKey.CHALLENGE_BANNER_VIEWED)).toEqual({ [challenge_id]: countAfter });
});

// The limit is three sightings: a count of 2 still shows the banner, a count of 3 doesn't.
test.each([
  [2, true],
  [3, false],
])('after %i sightings the allergen banner shows: %s', async (count, isShown) => {
  await beGuest();
  userStorage.set(StorageKey.ALLERGENS_HOME_BANNER_COUNT, count);
  await openHome();
  expect(!!screen.queryByText('Have a food allergy?')).toBe(isShown);
});

test('a double tap on the X of the allergen banner presses nothing of what moves into its place', async () => {
  await beGuest();
  await openHome();
  press('close_allergens_banner_on_home_page');
  // The second tap lands before the closed banner has left the screen; whatever slides up into its
  // place must not receive it.
  tapAgain('Have a food allergy?');
  await waitFor(() => expect(screen.queryByText('Have a food allergy?')).toBeNull());
  // Had the tap reached something that opens a page, that page would be listed here too.
  expect(pages()).toEqual(['HomePage']);
});

test('the membership upsell loads its offer and leads to it', async () => {
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  // Replaces the whole answer, so the flag for the upsell is the only thing the page gets from
  // this request.
  backend.faults.add(HOME_PAGE, { status: 200, body: { upsell_show: { show_membership_upsell: true } } });
  await openHome();
  expect(screen.getByText('Enjoy a 30-day free trial of Tolvik+')).toBeTruthy();
  press('Try Tolvik+ for free');
  await settle();
  expect(pages()).toEqual(['HomePage', 'NonMembership']);
  expect(eventsNamed('Module_Clicked')).toMatchObject([{ Module_Name: 'Membership' }]);
});

test('a congratulation opens once, and counts as seen however it is left', async () => {
  await signInAs('jonas');
  const congrats = '/challenge/completed-congrats';
  const body = { customer_challenge_id: 'c-1', formatted_earned_credit: '$8' };
  // Planned for GET alone, which leaves the PUT that reports the congratulation as seen to the
  // regular backend.
  backend.faults.add(`GET ${congrats}`, { status: 200, body });
  renderApp();
  await screen.findByText('Congrats, you just earned $8 in credits');
  // Asks again while the modal is open and gets the same congratulation; the route list must still
  // hold a single modal.
  await run(homeActions.getCompletedChallengeData());
  expect(pages()).toEqual(['HomePage', 'Modal']);
  backend.faults.clear();
  // Holds one more answer with the same congratulation, so that it arrives after the modal has
  // been closed.
  const respond = backend.faults.hold(`GET ${congrats}`, { status: 200, body });
  dispatch(homeActions.getCompletedChallengeData());
  // Leaves by going back instead of by a button, which has to report the congratulation as seen
  // just the same.
  act(() => Navigation.navigation?.goBack());
  await waitFor(() => expect(bodiesOf(`PUT ${congrats}`)).toEqual([{ customer_challenge_id: 'c-1' }]));
  respond();
  await settle();
  // The late answer names a congratulation already seen, so no modal may come back.
  expect(pages()).toEqual(['HomePage']);
  expect(home().hasShowChallengeModal).toBe(false);
});

// `as const` keeps the literal types, which the dining option and the tab name need in order to
// type-check.
test.each([
  ['DELIVERY', 'Home'],
  ['DELIVERY', 'Restaurants'],
  ['PICKUP', 'Home'],
] as const)(
  '"PLACE AN ORDER" on a congratulation opens the %s list from %s, which reports one view',
  async (diningOption, tab) => {
    await asMaya();
    await openHome();
    await run(actionsOf('main').setCurrentHDRItem({ id: 'mill-pond' } as never));
    await run(actionsOf('rlp').changeDiningOption({ diningOption }));
    // Visits the list beforehand, so the button leads to a tab that has been opened before. The
    // next line then goes to the tab the row starts from.
    await openTab('Restaurants');
    await openTab(tab);
    const body = { customer_challenge_id: 'c-1', formatted_earned_credit: '$8' };
    backend.faults.add('GET /challenge/completed-congrats', { status: 200, body }, 1);
    await run(homeActions.getCompletedChallengeData());
    // Empties the array in place, removing the views that the visits above have reported. Only
    // those caused by the button are counted below.
    mParticleStandIn.events.length = 0;
    press(await screen.findByText('Place an order'));
    await waitFor(() => expect(Navigation.currentRoute?.name).toBe('Restaurants'));
    await settle();
    // Also checks the number: arriving on the list with a new source must produce a single view.
    expect(eventsNamed('Restaurant_Listing_Viewed')).toMatchObject([
      { Page_Source: 'Challenges Congrats Modal', Click_Source: 'Place An Order CTA' },
    ]);
  },
);

test.each([
  ['https://tolvik.example/offer', 1],
  ['javascript:alert(1)', 0],
  ['', 0],
])('the last image card for a place shows, and its link "%s" opens %i times', async (url, times) => {
  // The size normally comes from loading the picture, which doesn't exist here.
  jest.spyOn(Image, 'getSize').mockResolvedValue({ width: 630, height: 200 } as never);
  const card = { type: 'ImageOnly', image: 'card.png', url, extras: { page: 'HOME PAGE', location: 'top' } };
  // Four cards: two that fit the place, one of another type and one without extras. The later of
  // the two fitting ones is expected, although cards follow it in the list.
  brazeStandIn.cards = [
    { ...card, id: 'earlier' },
    { ...card, id: 'later' },
    { ...card, id: 'text', type: 'Classic' },
    { ...card, id: 'nowhere', extras: null },
  ];
  await beGuest();
  await openHome();
  press(await screen.findByTestId('content_card'));
  expect(brazeStandIn.impressions).toEqual(['later']);
  // Clicks and opened links are compared together, because a link that isn't opened must not be
  // logged as a click either.
  expect([brazeStandIn.clicks.length, openedLinks.length]).toEqual([times, times]);
});

describe('the bar at the bottom', () => {
  test('shows the cart that was changed or viewed last, in place of the credit', async () => {
    await asMaya();
    await openHome();
    expect(screen.getByText(/^You have \$12.50 credits/)).toBeTruthy();
    await putInCart('lemon-and-laurel.orange-and-almond-cake');
    await reload();
    await settle();
    // The moment of the restaurant cart's last change, against which the meal kit cart is placed
    // below.
    const changed = getRootState().app.cart.cartInfo.cart_updated_time?.getTime() ?? 0;
    // Puts a meal kit cart into the state that changed at the same moment as the restaurant cart
    // and was viewed at the given time, then tells whether the bar shows the restaurant cart.
    const showsRestaurantCart = (mealKitViewed: number) => {
      const cartBanner = { cart_updated_time: new Date(changed), cart_summary: { item_count: 1 } };
      const state = { cartBanner, YKLastViewDate: new Date(mealKitViewed) };
      // `void` makes the callback return undefined, so act treats it as synchronous whatever
      // dispatch returns.
      act(() => void dispatch(setStateAction('ykCartBanner', state, '@@test/mealKitCart')));
      return !!screen.queryByTestId('view_order_button_on_home_page');
    };
    // A view one millisecond later lets the meal kit cart win; on a tie the restaurant cart does.
    // The tie is tried last, so that its button is on the screen for the press that follows.
    expect([changed + 1, changed].map(showsRestaurantCart)).toEqual([false, true]);
    press('view_order_button_on_home_page');
    expect(Navigation.currentRoute).toMatchObject({
      name: 'ShopCart',
      params: { pageSource: 'Home_Page_Banner' },
    });
    await settle();
  });

  test('offers scheduling on the Restaurants tab once the Local restaurants are hidden, and counts it', async () => {
    await asMaya();
    await openHome();
    press('DELIVERY');
    await waitFor(() => expect(getRootState().app.restaurant.rlpShowBrandCategoryToggle).toBe(true));
    await settle();
    await run(actionsOf('rlp').setRlpScheduleBannerToggle(true));
    // The banner is switched on but stays hidden, because the Local restaurants are still shown.
    // Choosing SIGNATURE hides them and brings the banner up.
    expect(screen.queryByText('Schedule your order for later today')).toBeNull();
    await run(actionsOf('rlp').setToggleType({ toggleType: 'SIGNATURE' }));
    press(await screen.findByTestId('close_schedule_banner'));
    await waitFor(() =>
      expect(screen.queryByText('Schedule your order for later today')).not.toBeOnTheScreen(),
    );
    // One showing that was closed makes one count.
    expect(storage.getNumber(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT)).toBe(1);
  });
});
