import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { cartActions } from '@/module/cart';
import { IDPActions, IDPSource } from '@/module/meal';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { TolvikCartWebService } from '@/service/api/TolvikCartWebService';
import { Navigation } from '@/service/Navigation';
import { NetworkService } from '@/service/NetworkService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Fault } from '@backend/faults';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { isLocal } from '@backend/world/restaurant/restaurant';
import { changeState, findRestaurantById, type RestaurantState } from '@backend/world/restaurant/restaurants';
import {
  bodiesOf,
  eventsNamed,
  pages,
  press,
  ratingCheckPasses,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { putInCart } from '@test/cart';
import { letTimeLeap, returnAfter } from '@test/clock';
import { dishes } from '@test/dishes';
import { renderApp } from '@test/openPage';
import {
  changeNextLoad,
  LAUREL,
  LOAD,
  loadRestaurant,
  openRestaurant,
  restaurantPage as page,
  showsRestaurant,
  startOpening,
} from '@test/restaurantPage';
import { RDP_SCROLL_TO_CATEGORY, restaurantDetailActions as actions } from './index';
import { RestaurantDetailEvent } from './RestaurantDetailEvent';

const backend = setUpApp();

const BURGERS = 'brickyard-burgers';
const VIEWED = 'Restaurant_Detail_Page_Viewed';

const loadsOf = (id: string) => bodiesOf(`PUT /restaurant/${id}`);
const titles = () => page().dinnerNav.map(({ title }) => title);
const setState = (id: string, state: RestaurantState) =>
  changeState(findRestaurantById(backend, id), state, backend.clock.now());

const withoutOptionValues = <Body,>(body: Body): Body =>
  JSON.parse(JSON.stringify(body, (key, value) => (key.startsWith('option_value') ? undefined : value)));

function hear(name: string): jest.Mock {
  const listener = jest.fn();
  DeviceEvents.addListener(name, listener);
  return listener;
}

async function focusAgain(): Promise<void> {
  press('dietary_tag_on_rdp');
  await screen.findByText('Vegan**');
  const summaries = requestsTo('/cart/banner').length;
  act(() => Navigation.goBack());
  await waitFor(() => expect(requestsTo('/cart/banner')).toHaveLength(summaries + 1));
  await settle();
}

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  [LAUREL, BURGERS].forEach((id) => setState(id, 'open'));
  renderApp();
});

describe('opening', () => {
  test('loads the menu and the recommendations, and reports one view', async () => {
    await openRestaurant(LAUREL, { clickSource: 'New Restaurant' });
    expect(loadsOf(LAUREL)).toEqual([{ hdr_id: 'harborside', dining_option: 'DELIVERY', location: null }]);
    expect(titles().slice(0, 3)).toEqual(['Your Go To’s', 'Popular', 'From the Charcoal']);
    screen.getByText('Round out your order');

    await run(actions.onRefresh(LAUREL));
    expect(eventsNamed(VIEWED)).toMatchObject([
      {
        Restaurant_ID: LAUREL,
        Restaurant_Status: 'Open',
        Click_Source: 'New Restaurant',
        Source_Of_Tap: 'All Nearby',
        Dining_Options_Available: 'Delivery, Pickup',
        Out_Of_Stock_Menu_Item_Names: 'Harissa Shrimp,Falafel by the Piece',
        Spotlight_Category_Shown: "Go-To's,Popular,Mezze",
        Ingredient_OOS_Menu_Item_IDs: expect.stringContaining(`(${dishes.fattoush}: `),
      },
    ]);
  });

  test('the menu knows what the customer is allergic to', async () => {
    await NetworkService.ajax('PUT', '/allergen', {}, { allergen_names: ['Gluten'] });
    await openRestaurant();
    expect(page().restaurantInfo?.user_allergens).toMatchObject([{ name: 'Gluten' }]);
  });

  test('what a bare link lacks is filled in and outlasts a sheet; the menu is jumped to once', async () => {
    const jump = hear(RDP_SCROLL_TO_CATEGORY);
    await openRestaurant(LAUREL, {
      source: 'Deeplink',
      hdrID: null,
      diningOption: null,
      startOfMenu: 'true',
    });
    expect(page().activeDiningOption).toBe('DELIVERY');
    await focusAgain();
    await run(actions.onRefresh(LAUREL));
    expect(loadsOf(LAUREL).at(-1)).toMatchObject({ hdr_id: 'harborside', dining_option: 'DELIVERY' });
    expect(jump).toHaveBeenCalledTimes(1);
  });

  test('the first five matches of a search take the place of the special sections', async () => {
    const { cake, shawarma, hummus, plain, preset, fattoush } = dishes;
    const matchedItemsFromSearch = [cake, 'gone', shawarma, hummus, plain, preset, fattoush].map(
      (dish_id) => ({ dish_id }),
    );
    await openRestaurant(LAUREL, { searchQuery: 'Warm  PITA', matchedItemsFromSearch });
    expect(titles().slice(0, 2)).toEqual(['From Your Search', 'From the Charcoal']);
    screen.getByText('Related to “warm pita”');
    const cards = page().flatListData.data.filter(({ type }) => type === 'FROM_YOUR_SEARCH_ITEM');
    expect(cards.map((row) => row.itemInfo?.categoryItem?.menu_item?.id)).toEqual([
      cake,
      shawarma,
      hummus,
      plain,
      preset,
    ]);

    press('Charcoal Chicken Shawarma meal');
    await settle();
    expect(bodiesOf('/from-your-search/store')).toMatchObject([
      { restaurant_id: LAUREL, clicked_dish_id: shawarma, clicked_position: 1, created_by: 'mobile-api' },
    ]);
    expect(pages().at(-1)).toBe('Meal');
  });

  test('records that lack parts still show the rest of the menu, with a Go-To that is in the cart', async () => {
    const options = ['leave-out.no-pickled-onions', 'add-more.extra-pickles'].map((option_value_id) => ({
      option_id: option_value_id.split('.')[0]!,
      parent_option_value_id: null,
      option_values: [{ option_value_id, quantity: 1 }],
    }));
    await putInCart(dishes.shawarma, { options });
    const cart = withoutOptionValues(await TolvikCartWebService.getBanner());
    backend.faults.add('/cart/banner', { status: 200, body: cart });
    await run(cartActions.getCartSummary());
    const { menus, operating_hours } = await loadRestaurant();
    const [goTos, popular, ...others] = withoutOptionValues(menus![0]!.categories);
    await changeNextLoad(backend, {
      menus: [{ ...menus![0]!, categories: [goTos!, { ...popular!, items: null }, ...others] }],
      operating_hours: [{ ...operating_hours![0]!, end_time: null }],
      restaurant_name_view: null,
    });
    await openRestaurant();
    expect(titles()).toContain('From the Charcoal');
    RestaurantDetailEvent.logRDPBottomViewed(page().restaurantInfo!);
    expect(eventsNamed('RDP_Bottom_Viewed')[0]).not.toHaveProperty('Restaurant_Name');
  });

  test('scheduling is explained once per run, and counted on the device', async () => {
    [LAUREL, BURGERS].forEach((id) => setState(id, 'openingSoon'));
    await openRestaurant();
    screen.getByText('Select a 30-minute time slot at checkout.');
    press(/^got it$/i);
    act(() => Navigation.goBack());
    await openRestaurant(BURGERS);
    expect(pages().at(-1)).toBe('RestaurantDetail');
    expect(storage.getNumber(StorageKey.SCHEDULE_BANNER_HOPUP_COUNT)).toBe(1);
  });

  test.each([
    [23, 'later today'],
    [24, 'tomorrow'],
  ])('%i hours after midnight opens a restaurant that can be ordered from for %s', async (hour, day) => {
    const start_time = new Date(new Date().setHours(hour, 0, 0, 0));
    const end_time = new Date(start_time.getTime() + 3_600_000);
    findRestaurantById(backend, LAUREL).periods = [{ start_time, end_time }];
    await openRestaurant();
    screen.getByText(new RegExp(`^This restaurant opens .* you can schedule your order for ${day}$`));
    press(/^got it$/i);
    act(() => Navigation.switch('Meal', { itemId: dishes.cake, source: IDPSource.COLLECTIONS }));
    press(await screen.findByText(/^Add — /));
    await screen.findByText(new RegExp(`opens at .* You can schedule your order for ${day}$`));
  });
});

describe('failures', () => {
  test.each<Fault>(['refused', { status: 500 }])(
    'a restaurant that didn’t come (%j) can be asked for again; one that is shown stays',
    async (fault) => {
      const jump = hear(RDP_SCROLL_TO_CATEGORY);
      backend.faults.add(LOAD, fault);
      startOpening(LAUREL, { startOfMenu: 'true' });
      await waitFor(() => expect(pages().at(-1)).toBe('NetworkErrorScreen'));
      // It would take the taps on the button.
      expect(screen.queryByTestId('error_message')).toBeNull();
      backend.faults.clear();
      press('Network_Error_Refresh_Button');
      await showsRestaurant(LAUREL);
      expect([jump.mock.calls.length, eventsNamed(VIEWED).length]).toEqual([1, 1]);

      backend.faults.add(LOAD, fault);
      await run(actions.onRefresh(LAUREL));
      expect(pages().at(-1)).toBe('RestaurantDetail');
    },
  );

  test('Android’s back button leaves a restaurant that didn’t come, not only the offer of another try', async () => {
    backend.faults.add(LOAD, 'refused');
    startOpening(LAUREL);
    await waitFor(() => expect(pages().at(-1)).toBe('NetworkErrorScreen'));
    act(() => void pressBackButton());
    expect(pages()).toEqual(['HomePage']);
  });

  test('a restaurant that is gone leads home', async () => {
    startOpening('gone');
    await screen.findByText('So sorry, but this restaurant is not available now.');
    press(/^got it$/i);
    await waitFor(() => expect(pages()).toEqual(['HomePage']));
  });

  test('the hero is filled although the recommendations fail', async () => {
    const fillHero = hear(EventKeysConfig.RDP_CAROUSEL_CLEAR);
    backend.faults.add('/restaurant/rdp-recommendation/:id', { status: 500 });
    await openRestaurant();
    expect(fillHero).toHaveBeenCalledTimes(1);
  });
});

describe('another restaurant', () => {
  test('a late response neither replaces the next restaurant nor fills a closed page', async () => {
    backend.faults.add(`PUT /restaurant/${LAUREL}`, { slow: 500 });
    startOpening(LAUREL);
    await run(actions.restaurantDetail({ restaurantId: BURGERS, clearDataAll: true }));
    await settle();
    expect(page().restaurantInfo?.id).toBe(BURGERS);
    expect(titles()).toContain('Burgers');

    act(() => void dispatch(actions.restaurantDetail({ restaurantId: LAUREL, clearDataAll: true })));
    act(() => Navigation.goBack());
    await waitFor(() => expect(page().routerParams).toBeNull());
    await settle();
    expect(page().restaurantInfo).toBeNull();
  });

  test.each([
    ['last', [1, 0]],
    ['first', [0, 1]],
  ])('what comes %s from the kitchen that was left is never shown', async (_, order) => {
    const place = { id: LAUREL, diningOption: 'PICKUP' } as const;
    await openRestaurant(LAUREL, { ...place, hdrID: 'mill-pond' });
    const respondFromLeftKitchen = backend.faults.hold(LOAD);
    act(() => void dispatch(actions.refreshProduct()));
    await settle(1);
    const responses = [respondFromLeftKitchen, backend.faults.hold(LOAD)];
    const routerParams = { ...place, hdrID: 'harborside' };
    const load = { restaurantId: LAUREL, clearDataAll: true, routerParams };
    act(() => void dispatch(actions.restaurantDetail(load)));
    await settle(2);
    for (const [position, index] of order.entries()) {
      responses[index]?.();
      await settle(1 - position);
      expect(page().restaurantInfo?.hdr_info?.id).not.toBe('mill-pond');
    }
    expect(page().restaurantInfo?.hdr_info?.id).toBe('harborside');
  });

  test('returning to the page for another kitchen, such as the cart’s, shows the menu of that one', async () => {
    await openRestaurant(LAUREL, { diningOption: 'PICKUP', hdrID: 'mill-pond' });
    act(() => Navigation.switch('ShopCart'));
    await settle();
    await openRestaurant(LAUREL, { diningOption: 'PICKUP', hdrID: 'harborside' });
    await settle();
    expect(page().restaurantInfo?.hdr_info?.id).toBe('harborside');
  });

  test('a recommended restaurant is loaded in place and keeps its anchor', async () => {
    await openRestaurant();
    const id = page().rdpRecommendationInfo!.restaurants![0]!.restaurant_id;
    press(screen.getAllByTestId('recommended_restaurant')[0]!);
    expect(screen.queryByText('YOUR GO TO’S')).toBeNull();
    await showsRestaurant(id);
    await focusAgain();
    expect(page().routerParams).toMatchObject({ id, anchorRestaurantId: LAUREL });
    expect(eventsNamed(VIEWED)[1]).toMatchObject({
      Restaurant_ID: id,
      Anchor_Restaurant_ID: LAUREL,
      Page_Source: 'RDP',
      Click_Source: 'RDP Recommendation',
    });
  });

  test('returning from an item page with another id loads that restaurant, once', async () => {
    await openRestaurant();
    await run(IDPActions.deeplink({ itemId: dishes.plain, hdrID: 'harborside', diningOption: 'DELIVERY' }));
    await settle();
    await openRestaurant(BURGERS);
    expect(loadsOf(BURGERS)).toHaveLength(1);
  });

  test('a link shows its restaurant also where the page stands over a dish', async () => {
    await run(IDPActions.deeplink({ itemId: dishes.plain, hdrID: 'harborside', diningOption: 'DELIVERY' }));
    await openRestaurant();
    press('dietary_tag_on_rdp');
    await screen.findByText('Vegan**');
    await openRestaurant(BURGERS);
    expect(pages()).toEqual(['HomePage', 'Meal', 'RestaurantDetail']);
  });

  test('a restaurant of the condensed list takes the place of the one in the page', async () => {
    await openRestaurant();
    await run(actions.loadRDPRecommendationList());
    expect(bodiesOf('/v2/restaurant/rlp-recommendation')).toEqual([
      { source: 'RDP', dining_option: 'DELIVERY', hdr_id: 'harborside', cart_restaurant_brand_ids: null },
    ]);
    const suggested = eventsNamed('Condensed_RLP_Viewed')[0]!.CRLP_Recommended_Restaurant_IDs!.split(',');
    const { id, name } = suggested
      .map((one) => findRestaurantById(backend, one))
      .find((one) => !isLocal(one))!;
    press((await screen.findAllByText(name)).at(-1)!);
    await showsRestaurant(id);
    await settle();
    expect([pages(), page().restaurantInfo?.id]).toEqual([['HomePage', 'RestaurantDetail'], id]);
  });
});

describe('reloads', () => {
  test('keep the dining option that the customer chose', async () => {
    await openRestaurant();
    press('PICKUP');
    await run(actions.onRefresh(LAUREL));
    expect(requestsTo(`/restaurant/rdp-recommendation/${LAUREL}`).at(-1)?.query).toMatchObject({
      dining_option: 'PICKUP',
    });
    expect(eventsNamed('Dining_Option_Switched')).toMatchObject([{ HDR_ID: 'harborside' }]);
  });

  test('follow a reported status only when it differs', async () => {
    await openRestaurant();
    await run(actions.refreshRestaurantDetail('OPEN'));
    expect(loadsOf(LAUREL)).toHaveLength(1);
    setState(LAUREL, 'paused');
    await run(actions.refreshRestaurantDetail('PAUSED_FOR_ORDER'));
    screen.getByText('Paused for orders');
  });

  test('keep what the last one has brought when an earlier one responds after it', async () => {
    await openRestaurant();
    const respond = backend.faults.holdResponse(LOAD);
    const reload = actions.getRestaurantInfo({ restaurantId: LAUREL });
    dispatch(reload);
    await waitFor(() => expect(backend.faults.isPlanned(LOAD)).toBe(false));
    setState(LAUREL, 'paused');
    await run(reload);
    respond();
    await settle();
    screen.getByText('Paused for orders');
  });

  test('end the closing countdown', async () => {
    await changeNextLoad(backend, { close_in_seconds: 2 });
    startOpening(LAUREL);
    await screen.findAllByText('1 min left to order from Lemon & Laurel');
    setState(LAUREL, 'closed');
    await screen.findByText(/Closed, open/);
    expect(screen.queryByText(/min left/)).toBeNull();
  });

  test.each([
    ['the page', () => {}],
    ['a sheet over it', () => press('dietary_tag_on_rdp')],
  ])('come when the customer returns to the app and %s', async (_, cover) => {
    setState(LAUREL, 'closed');
    await openRestaurant();
    screen.getByText(/Closed, open/);
    cover();
    setState(LAUREL, 'open');
    returnAfter(10);
    if (pages().at(-1) !== 'RestaurantDetail') act(Navigation.goBack);
    await screen.findByText(/Open until/);
  });

  test('come within two minutes when the phone has no connection yet at the return', async () => {
    letTimeLeap();
    setState(LAUREL, 'closed');
    await openRestaurant();
    setState(LAUREL, 'open');
    backend.faults.add(LOAD, 'refused', 1);
    returnAfter(10);
    await settle();
    screen.getByText(/Closed, open/);
    act(() => jest.advanceTimersByTime(120_000));
    await screen.findByText(/Open until/);
  });

  test('say nothing to somebody who reads the menu without a connection', async () => {
    await openRestaurant();
    await ratingCheckPasses();
    backend.faults.add('*', 'refused');
    await run(actions.onTick());
    expect(loadsOf(LAUREL)).toHaveLength(2);
    expect(screen.queryByTestId('error_message')).toBeNull();

    backend.faults.clear();
    const recommendations = () => requestsTo(`/restaurant/rdp-recommendation/${LAUREL}`).length;
    const before = recommendations();
    await run(actions.onRefresh(LAUREL));
    expect(recommendations()).toBe(before + 1);
  });

  test('say nothing of a lost connection while the next one is under way, which completes the page', async () => {
    await openRestaurant();
    await settle();
    const recommendations = () => requestsTo(`/restaurant/rdp-recommendation/${LAUREL}`).length;
    const before = recommendations();
    const loseConnection = backend.faults.hold(LOAD, { status: 503 });
    dispatch(actions.onRefresh(LAUREL));
    await waitFor(() => expect(backend.faults.isPlanned(LOAD)).toBe(false));
    const respond = backend.faults.hold(LOAD);
    dispatch(actions.onRefresh(LAUREL));
    await waitFor(() => expect(backend.faults.isPlanned(LOAD)).toBe(false));
    loseConnection();
    await settle(1);
    expect(recommendations()).toBe(before);
    respond();
    await waitFor(() => expect(recommendations()).toBe(before + 1));
  });

  test('keep the recommendations that come although they were asked for again in vain', async () => {
    const path = '/restaurant/rdp-recommendation/:id';
    const respond = backend.faults.holdResponse(path);
    startOpening(LAUREL);
    await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
    backend.faults.add(path, { status: 500 }, 1);
    await run(actions.getRdpRecommendationInfo());
    respond();
    await screen.findByText('Round out your order');
  });

  test.each([LOAD, '/restaurant/rdp-recommendation/:id'])(
    'tell nothing of an earlier load that fails after them (%s)',
    async (path) => {
      const respond = backend.faults.hold(path, { status: 500 });
      startOpening(LAUREL);
      await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
      await run(actions.onRefresh(LAUREL));
      respond();
      await settle();
      expect(screen.queryByTestId('error_message')).toBeNull();
    },
  );

  test('come five seconds after the opening time, and every two minutes from then on', async () => {
    const { operating_hours } = await loadRestaurant();
    const start_time = new Date(Date.now() + 60_000);
    await changeNextLoad(backend, { operating_hours: [{ ...operating_hours![0]!, start_time }] });
    letTimeLeap();
    const loadsAfter = async (ms: number) => {
      act(() => jest.advanceTimersByTime(ms));
      await settle();
      return loadsOf(LAUREL).length;
    };
    await openRestaurant();
    expect([await loadsAfter(50_000), await loadsAfter(15_000), await loadsAfter(60_000)]).toEqual([1, 2, 3]);
  });

  test('do not come at once for an opening that is further away than a timer can wait', async () => {
    const { operating_hours } = await loadRestaurant();
    const start_time = new Date(Date.now() + 30 * 24 * 3_600_000);
    await changeNextLoad(backend, { operating_hours: [{ ...operating_hours![0]!, start_time }] });
    letTimeLeap();
    await openRestaurant();
    act(() => jest.advanceTimersByTime(10_000));
    await settle();
    expect(loadsOf(LAUREL)).toHaveLength(1);
  });

  test.each([
    ['the same kitchen repeats the add', 'harborside', 'open', 1, 'RestaurantDetail'],
    ['the first kitchen does too', undefined, 'open', 1, 'RestaurantDetail'],
    ['another kitchen does not', 'northgate', 'open', 0, 'RestaurantDetail'],
    ['a closed restaurant leads to the list', 'harborside', 'closed', 0, 'HomePage'],
  ] as const)('after an address change, %s', async (_, preHdrId, state, adds, top) => {
    await openRestaurant();
    setState(LAUREL, state);
    const addToCartCallback = jest.fn();
    const routerParams = { ...page().routerParams, isFromConflictHDR: true, preHdrId, addToCartCallback };
    await run(actions.restaurantDetail({ restaurantId: LAUREL, routerParams }));
    await settle();
    expect([addToCartCallback.mock.calls.length, pages().at(-1)]).toEqual([adds, top]);
  });
});
