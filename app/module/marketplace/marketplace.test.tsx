import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { BackendError } from '@backend/BackendError';
import type { Fault } from '@backend/faults';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { changeStock } from '@backend/world/menu/stock';
import { findOrder } from '@backend/world/order/orders';
import { changeState, findRestaurantById } from '@backend/world/restaurant/restaurants';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { commerceEventsOf, openCart, pressWhenShown, putInCart } from '@test/cart';
import { returnAfter } from '@test/clock';
import { cartSubtotal, dishes, pressAdd } from '@test/dishes';
import { mpIDPActions, mpRestaurantDetailActions } from './index';
import { getStatusLine } from './restaurant/statusLine';

const backend = setUpApp();

const DINER = 'blue-door-diner';
const PLATE = `${DINER}.blue-plate-special`;
const COFFEE = `${DINER}.diner-coffee`;
const place = { hdrID: 'harborside', diningOption: 'DELIVERY' } as const;

const page = () => getRootState().app.mpRestaurantDetail;
const item = () => getRootState().app.mpIDP;
const introductions = () => storage.getNumber(StorageKey.LOCAL_RESTAURANTS_HOPUP_COUNT);
const chosen = (option_id: string, parent: string | null, id: string, quantity = 1) => ({
  option_id,
  parent_option_value_id: parent,
  option_values: [{ option_value_id: `${option_id}.${id}`, quantity }],
});

beforeEach(() => signInAs('maya', { at: homeOfMaya }));

async function openDiner(params = {}): Promise<void> {
  storage.set(StorageKey.LOCAL_RESTAURANTS_HOPUP_COUNT, 2);
  openPage('MPRestaurantDetail', { id: DINER, ...place, ...params });
  await screen.findByText('Menu categories');
}

async function openItem(id: string): Promise<void> {
  openPage('MPIDP', { id, hdrId: 'harborside' });
  await screen.findByText('SPECIAL INSTRUCTIONS');
}

function rejectAdd(code: string): void {
  const { httpStatus: status, body } = new BackendError(code, 'Not with this order');
  backend.faults.add('POST /cart/menu-item', { status, body }, 1);
}

describe('the restaurant page', () => {
  test('puts each match into the first menu that has it, and keeps the chosen menu through a reload', async () => {
    const matchedItemsFromSearch = [COFFEE, `${DINER}.waffle`, 'gone'].map((dish_id) => ({ dish_id }));
    await openDiner({ matchedItemsFromSearch, searchQuery: 'Hot', pageSource: 'Search Result Page' });
    const matches = () =>
      page().lists.flatMap((row) => (row.category.id === 'fromYourSearch' && row.item?.menu_item?.id) || []);
    expect(matches()).toEqual([COFFEE]);
    expect(screen.getByText('Menu hours: 12:00am-11:59pm')).toBeOnTheScreen();
    press('Breakfast');
    await run(mpRestaurantDetailActions.onRefresh());
    expect(matches()).toEqual([`${DINER}.waffle`]);
    expect(eventsNamed('Restaurant_Detail_Page_Viewed')).toMatchObject([
      {
        Menu_Name: 'All day',
        Click_Source: 'Search Result',
        Search_Term: 'Hot',
        Out_Of_Stock_Menu_Item_IDs: `${DINER}.friday-fish`,
      },
      { Menu_Name: 'Breakfast', Number_Menu_Item: '4' },
      { Menu_Name: 'Breakfast' },
    ]);
  });

  test('its switch goes into the add, while loads keep the option of the route', async () => {
    await openDiner();
    await run(mpRestaurantDetailActions.setActiveDiningOption({ diningOption: 'PICKUP' }));
    press('Apple Pie');
    await pressAdd();
    await waitFor(() => expect(pages().at(-1)).toBe('MPRestaurantDetail'));
    expect(bodiesOf(`/menu-item/${DINER}.apple-pie/with-inventory/v2`)).toMatchObject([
      { dining_option: 'DELIVERY', menu_id: `${DINER}.menu.all-day` },
    ]);
    expect(bodiesOf('/cart/menu-item')).toMatchObject([
      { dining_option: 'PICKUP', category_name: 'Classics' },
    ]);
    for (const action of ['Click', 'ViewDetail'] as const) {
      expect(commerceEventsOf(action)[0]?.products[0]?.attributes).toMatchObject({
        Menu_Ranking: '2',
        Category_Ranking: '1',
      });
    }
  });

  test('a link to another restaurant restarts it, and a late response for the first is dropped', async () => {
    await openDiner();
    backend.faults.add(`/restaurant/${DINER}`, { slow: 1200 });
    dispatch(mpRestaurantDetailActions.onRefresh());
    Navigation.switch('MPRestaurantDetail', { id: 'kumo-ramen-house' });
    await screen.findByText('House Ramen');
    await settle();
    expect(page().restaurantInfo?.id).toBe('kumo-ramen-house');
  });

  test.each<Fault>(['refused', { status: 500 }])(
    'a Local restaurant that didn’t come (%j) can be asked for again',
    async (fault) => {
      backend.faults.add(`/restaurant/${DINER}`, fault, 1);
      openPage('MPRestaurantDetail', { id: DINER, ...place });
      press(await screen.findByTestId('Network_Error_Refresh_Button'));
      await screen.findByText('Menu categories');
    },
  );

  test('two taps on "More info" open one sheet', async () => {
    await openDiner();
    act(() => {
      dispatch(mpRestaurantDetailActions.openMoreInfo());
      dispatch(mpRestaurantDetailActions.openMoreInfo());
    });
    await screen.findByText('MORE INFO');
    await settle();
    expect(pages().slice(-2)).toEqual(['MPRestaurantDetail', 'Modal']);
  });

  test('a double tap on a category opens no dish that scrolls under the finger', async () => {
    await openDiner();
    press('Classics_category_button');
    tapAgain('Chicken and Waffles');
    expect(pages().at(-1)).toBe('MPRestaurantDetail');
    press('Chicken and Waffles');
    expect(pages().at(-1)).toBe('MPIDP');
  });

  test('is up to date when the customer returns to the app', async () => {
    const diner = findRestaurantById(backend, DINER);
    changeState(diner, 'closed', backend.clock.now());
    await openDiner();
    await screen.findByText(/^Closed/);
    changeState(diner, 'open', backend.clock.now());
    returnAfter(10);
    await waitFor(() => expect(screen.queryByText(/^Closed/)).toBeNull());
  });

  test('stays closed when a response from before the closing arrives last', async () => {
    await openDiner();
    await settle();
    const respond = backend.faults.holdResponse(`/restaurant/${DINER}`);
    dispatch(mpRestaurantDetailActions.onRefresh());
    await waitFor(() => expect(backend.faults.isPlanned(`/restaurant/${DINER}`)).toBe(false));
    changeState(findRestaurantById(backend, DINER), 'closed', backend.clock.now());
    await run(mpRestaurantDetailActions.onRefresh());
    respond();
    await settle();
    screen.getByText(/^Closed/);
  });

  test('shows what a load has brought although the next one failed', async () => {
    const load = `/restaurant/${DINER}`;
    await openDiner();
    await settle();
    changeState(findRestaurantById(backend, DINER), 'closed', backend.clock.now());
    const respond = backend.faults.holdResponse(load);
    dispatch(mpRestaurantDetailActions.onRefresh());
    await waitFor(() => expect(backend.faults.isPlanned(load)).toBe(false));
    backend.faults.add(load, { status: 500 }, 1);
    await run(mpRestaurantDetailActions.onRefresh());
    respond();
    await screen.findByText(/^Closed/);
  });

  test('tells nothing of a load that fails when a later one has come', async () => {
    const load = `/restaurant/${DINER}`;
    await openDiner();
    await settle();
    const respond = backend.faults.hold(load, { status: 500 });
    dispatch(mpRestaurantDetailActions.onRefresh());
    await waitFor(() => expect(backend.faults.isPlanned(load)).toBe(false));
    await run(mpRestaurantDetailActions.onRefresh());
    respond();
    await settle();
    expect(screen.queryByTestId('error_message')).toBeNull();
  });

  test('the introduction counts only when there is a restaurant to introduce', async () => {
    openPage('MPRestaurantDetail', { id: 'gone', ...place });
    await screen.findByText('So sorry, but this restaurant is not available now.');
    expect(introductions()).toBeUndefined();
    Navigation.switch('MPRestaurantDetail', { id: DINER });
    await waitFor(() => expect(introductions()).toBe(1));
  });

  test.each([
    ['OPENING_SOON', 0, 'Closed Open at 11:00am'],
    ['OPENING_SOON', 1, 'Closed Open tomorrow at 11:00am'],
    ['OPENING_SOON', 3, 'Closed Open Thu at 11:00am'],
    ['PAUSED_FOR_ORDER', 1, 'Paused for orders Open Tue at 11:00am'],
    ['PAUSED_FOR_ORDER', 10, 'Paused for orders'],
  ] as const)('%s for %d days reads "%s"', (status, days, text) => {
    jest.useFakeTimers({ now: new Date(2026, 5, 8, 9) });
    const time = new Date(2026, 5, 8 + days, 11);
    expect(
      getStatusLine({ status, operating_hours: [], opening_time: time, expected_resume_time: time })?.join(
        '',
      ),
    ).toBe(text);
  });
});

describe('the item page', () => {
  test('adds only a complete selection, at the price on its button', async () => {
    await openItem(PLATE);
    await pressAdd();
    press('Hungry_variation_on_mk_idp');
    press('Steak_unselected');
    press(await screen.findByTestId('Rare_unselected'));
    press('Select');
    fireEvent.changeText(screen.getByPlaceholderText('e.g. dressing on the side'), ' no salt ');
    await screen.findByText('Add — $23.50');
    await pressAdd();
    await waitFor(async () => expect(await cartSubtotal()).toBe('$23.50'));
    expect(bodiesOf('/cart/menu-item')).toMatchObject([
      {
        dining_option: 'DELIVERY',
        variation_id: 'hungry',
        special_instructions: 'no salt',
        options: [chosen('cooked', 'main.steak', 'rare'), chosen('main', null, 'steak')],
      },
    ]);
    await waitFor(() => expect(commerceEventsOf('AddToCart')[0]?.transaction.revenue).toBe(23.5));
  });

  test('a cart line keeps its picks through a reload, is reported once, and is rewritten', async () => {
    const options = [chosen('main', null, 'meatloaf'), chosen('sides', null, 'coleslaw', 3)];
    await putInCart(PLATE, { options, variation_id: 'hungry', quantity: 2, special_instructions: 'hot' });
    await openCart();
    await pressWhenShown('Blue Plate Special');
    await screen.findByText('Update — $42.00');
    await run(mpIDPActions.refreshData());
    expect(commerceEventsOf('ViewDetail')).toHaveLength(1);
    press('Coleslaw_minus_button');
    await screen.findByText('Update — $37.00');
    await pressAdd();
    await waitFor(() => expect(pages().at(-1)).toBe('ShopCart'));
    expect(await cartSubtotal()).toBe('$37.00');
    const update = backend.requests.findLast(({ method }) => method === 'PUT');
    expect(update?.body).toMatchObject({ special_instructions: 'hot' });
    expect(eventsNamed('Cart_Item_Modified')).toMatchObject([{ Previous_Quantity: '2', New_Quantity: '2' }]);
  });

  test('a withdrawn value is told and dropped', async () => {
    await openItem(`${DINER}.malted-shake`);
    changeStock(backend, 'flavor.plain-malt', { offline: true });
    await pressAdd();
    await screen.findByText(/Some selections for this item are now unavailable/);
    await waitFor(() => expect(item().optionSelection).toEqual([]));
  });

  test('an item that has sold out can’t be added', async () => {
    await openItem(`${DINER}.friday-fish`);
    await pressAdd();
    await screen.findByText(PromptConfig.ITEM_NO_LONGER_AVAILABLE);
  });

  test('a late response for the former item is dropped', async () => {
    await openItem(PLATE);
    backend.faults.add(`/menu-item/${PLATE}/with-inventory/v2`, { slow: 300 });
    dispatch(mpIDPActions.refreshData());
    dispatch(mpIDPActions.deepLink({ id: COFFEE }));
    await screen.findByText('Diner Coffee');
    await settle();
    expect(item().response?.id).toBe(COFFEE);
  });

  test('a first load never leaves the skeleton', async () => {
    await openDiner();
    dispatch(mpIDPActions.deepLink({ id: `${DINER}.gone` }));
    await screen.findByText(/this item is no longer available/);
    await waitFor(() => expect(pages().at(-1)).toBe('MPRestaurantDetail'));
    await waitFor(() => expect(requestsTo(`/restaurant/${DINER}`)).toHaveLength(2));
    backend.faults.add(`/menu-item/${COFFEE}/with-inventory/v2`, 'refused');
    dispatch(mpIDPActions.deepLink({ id: COFFEE }));
    await waitFor(() => expect(pages().at(-1)).toBe('NetworkErrorScreen'));
  });

  test.each([
    ['leads on to the cart', () => {}, ['HomePage', 'ShopCart']],
    [
      'leaves open what a link has opened',
      () => Navigation.switch('About'),
      ['HomePage', 'ShopCart', 'About'],
    ],
  ])('an item of an earlier order, once added, %s', async (_, openMeanwhile, stack) => {
    openPage('MPIDP', { id: COFFEE, hdrId: 'harborside', pageSource: 'Order Receipt Page' });
    await screen.findByText('SPECIAL INSTRUCTIONS');
    const respond = backend.faults.holdResponse('POST /cart/menu-item');
    await pressAdd();
    await waitFor(() => expect(requestsTo('POST /cart/menu-item')).toHaveLength(1));
    act(openMeanwhile);
    respond();
    await waitFor(() => expect(pages()).toEqual(stack));
    await settle();
    expect(pages()).toEqual(stack);
  });

  test('a Signature cart meets its sheet', async () => {
    await putInCart(dishes.plain);
    await openItem(COFFEE);
    await pressAdd();
    await screen.findByText(PromptConfig.CART_CLEAR_DIFF_BRAND_CATEGORY_TITLE);
    press(screen.getByText(new RegExp(`^${PromptConfig.CART_CLEAR_SECONDARY_TEXT}$`, 'i')));
    await waitFor(async () => expect(await cartSubtotal()).toBe('$2.50'));
    await waitFor(() => expect(pages()).not.toContain('MPIDP'));
  });

  test.each([
    ['CONFLICT_COMBINE_ITEMS', /^start a new order$/i, 'DELIVERY', '$2.50'],
    ['ANY_RESTAURANT_DINING_OPTION_UNAVAILABLE', /^start a new order$/i, 'DELIVERY', '$2.50'],
    ['ANY_RESTAURANT_UNAVAILABLE', /^start a new order$/i, 'DELIVERY', '$2.50'],
    ['CONFLICT_HDR_WITH_CART', /^start a new order$/i, 'DELIVERY', '$2.50'],
    ['UNAVAILABLE_RESTAURANT_DINING_OPTION', /^switch to pickup$/i, 'PICKUP', '$9.00'],
  ])('%s asks, and %s adds the item again', async (code, answer, dining_option, subtotal) => {
    await putInCart(`${DINER}.apple-pie`);
    await openItem(COFFEE);
    rejectAdd(code);
    await pressAdd();
    await screen.findByText('Not with this order');
    press(screen.getByText(answer));
    await waitFor(() => expect(pages()).not.toContain('MPIDP'));
    expect(bodiesOf('/cart/menu-item').at(-1)).toMatchObject({ menu_item_id: COFFEE, dining_option });
    expect(await cartSubtotal()).toBe(subtotal);
  });

  test('an address that another kitchen serves leads to the addresses', async () => {
    await openItem(COFFEE);
    rejectAdd('CONFLICT_HDR');
    await pressAdd();
    await waitFor(() => expect(pages().slice(-2)).toEqual(['MPIDP', 'AddressList']));
  });
});

test('a rated marketplace receipt is not loaded again on the way back from support', async () => {
  openPage('MKPOrderDetail', { orderId: 'order-maya-local' });
  await screen.findByText('Total');
  expect(screen.getByTestId('order_status_on_mkp_order_detail_page')).toHaveTextContent('DELIVERED');
  await settle();
  backend.requests.length = 0;
  press('Get help');
  await waitFor(() =>
    expect(Navigation.routes.find(({ name }) => name === 'Support')?.params).toMatchObject({
      orderId: 'order-maya-local',
    }),
  );
  Navigation.switch('MKPOrderDetail');
  await settle();
  expect(requestsTo('/marketplace-order/order-maya-local/receipt')).toEqual([]);
});

test.each<Fault>(['refused', { status: 200, body: { order: null } }])(
  'a marketplace receipt that didn’t come (%j) can be asked for again',
  async (fault) => {
    backend.faults.add('/marketplace-order/:orderId/receipt', fault, 1);
    openPage('MKPOrderDetail', { orderId: 'order-maya-local' });
    press(await screen.findByTestId('try_again_button'));
    await screen.findByText('Total');
    expect(requestsTo('/marketplace-order/order-maya-local/receipt')).toHaveLength(2);
  },
);

test('a marketplace receipt is shown when it comes, although it was asked for again in vain', async () => {
  const receipt = '/marketplace-order/order-maya-local/receipt';
  const respond = backend.faults.holdResponse(receipt);
  openPage('MKPOrderDetail', { orderId: 'order-maya-local' });
  await waitFor(() => expect(backend.faults.isPlanned(receipt)).toBe(false));
  backend.faults.add(receipt, { status: 500 }, 1);
  await run(actionsOf('mkpOrderDetail').loadOrder());
  respond();
  await screen.findByText('Total');
});

test('a marketplace receipt tells nothing of a load that fails when a later one has come', async () => {
  const receipt = '/marketplace-order/order-maya-local/receipt';
  const respond = backend.faults.hold(receipt, { status: 500 });
  openPage('MKPOrderDetail', { orderId: 'order-maya-local' });
  await waitFor(() => expect(backend.faults.isPlanned(receipt)).toBe(false));
  await run(actionsOf('mkpOrderDetail').loadOrder());
  respond();
  await settle();
  expect(screen.queryByTestId('error_message')).toBeNull();
});

test('an order rated from its marketplace receipt shows the rating on the way back, whatever responds last', async () => {
  const order = findOrder(backend, 'order-maya-local');
  order.placedAt = new Date(backend.clock.now().getTime() - 3_600_000);
  order.rating.answers = [];
  openPage('MKPOrderDetail', { orderId: order.id });
  await screen.findByText('Rate order');
  const receipt = '/marketplace-order/order-maya-local/receipt';
  const respond = backend.faults.holdResponse(receipt);
  dispatch(actionsOf('mkpOrderDetail').loadOrder());
  await waitFor(() => expect(backend.faults.isPlanned(receipt)).toBe(false));
  press('Rate order');
  press(await screen.findByTestId('4_score_on_order_review_hopup'));
  await waitFor(() => expect(pages().at(-1)).toBe('OrderRate'));
  const respondToReturn = backend.faults.holdResponse(receipt);
  Navigation.switch('MKPOrderDetail');
  await waitFor(() => expect(backend.faults.isPlanned(receipt)).toBe(false));
  // The order must not be rated again meanwhile.
  screen.getByTestId('loading symbol');
  respondToReturn();
  await screen.findByText('Overall Rating');
  respond();
  await settle();
  expect(screen.queryByText('Rate order')).toBeNull();
});
