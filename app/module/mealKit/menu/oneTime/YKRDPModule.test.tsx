import { act, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { addDays, findCycle } from '@backend/world/mealKit/cycles';
import { bodiesOf, eventsNamed, pages, press, requestsTo, run, settle, setUpApp, signInAs } from '@test/app';
import { addMealKits } from '@test/mealKitCart';
import {
  itemPageCloses,
  oneTimeMenu,
  openMealKits,
  openProduct,
  subscriberMenu,
  weekId,
} from '@test/mealKits';
import { openPage, renderApp } from '@test/openPage';
import { YKRDPActions } from '../../common/actions';
import { formatDeliveryDate, formatShortDeliveryDate, getCurrentDate } from '../../common/dates';

const backend = setUpApp();

const week = (weeksAhead: number) => weekId(backend, weeksAhead);
const menuOf = (weeksAhead: number) => `/yarrowby/cycle/${week(weeksAhead)}/menu`;
const dayOfFirstWeek = (days: number) => addDays(findCycle(week(1)).monday, days);
test.each([null, { item_count: 1, formatted_subtotal: '$9.00' }])(
  'a cart that comes with only %j in its summary costs neither Home nor the menu',
  async (cart_summary) => {
    const body = { cart_id: 'bare', cycle_id: week(1), cart_updated_time: new Date(), cart_summary };
    for (const path of ['/cart/banner', '/yarrowby/cart/banner'])
      backend.faults.add(path, { status: 200, body });
    await openMealKits('jonas');
    await screen.findByText('Pesto Rigatoni');
    press('home_on_home_page');
    await screen.findByText('DELIVERY');
  },
);

const chooseWeek = (weeksAhead: number) =>
  act(
    () =>
      void dispatch(YKRDPActions.setActiveCycle({ activeCycleId: week(weeksAhead), fetchMenuData: true })),
  );

async function returnToTab(): Promise<void> {
  press('account_on_home_page');
  press('yk_on_home_page');
  await settle();
}

async function chooseDay(from: number, to: number): Promise<void> {
  press(screen.getByText(formatShortDeliveryDate(dayOfFirstWeek(from))));
  press(await screen.findByText(formatDeliveryDate(dayOfFirstWeek(to))));
  await settle();
}

test('the tab opens on the first week and reports it once', async () => {
  await openMealKits('jonas');
  expect(requestsTo(menuOf(1)).map(({ query }) => query)).toEqual([{ current_date: getCurrentDate() }]);
  expect(eventsNamed('YK_Menu_Page_Viewed')).toMatchObject([
    {
      Cycle_ID: week(1),
      Cycle_Position: '1',
      Cycle_Status: 'Active',
      Page_Source: 'Home',
      Click_Source: 'YK Tab',
    },
  ]);
});

test('while a week loads the former cards do nothing, and its late menu never replaces a newer one', async () => {
  await openMealKits('jonas');
  const respond = backend.faults.hold(menuOf(2));
  chooseWeek(2);
  press('Pesto Rigatoni');
  expect(pages()).not.toContain('YKIDP');
  chooseWeek(3);
  await waitFor(() => expect(oneTimeMenu().menuCycleId).toBe(week(3)));
  respond();
  await settle();
  expect(oneTimeMenu()).toMatchObject({ activeCycleId: week(3), menuCycleId: week(3), listCycleId: week(3) });
});

test('a category that comes without its dishes costs no other', async () => {
  await openMealKits('jonas');
  const { menuData } = oneTimeMenu();
  const [category, ...others] = menuData!.categories;
  const body = { ...menuData, categories: [{ ...category, products: undefined }, ...others] };
  backend.faults.add(menuOf(2), { status: 200, body }, 1);
  chooseWeek(2);
  await waitFor(() => expect(oneTimeMenu().listCycleId).toBe(week(2)));
  await screen.findByText(others[0]!.products[0]!.name);
});

test('a filter narrows the menu and is reported; another week ends it', async () => {
  await openMealKits('jonas');
  press('Filter');
  press(await screen.findByText('Fish'));
  press(screen.getByLabelText('30'));
  press('Apply');
  await screen.findByText('2 RESULTS', { includeHiddenElements: true });
  expect(screen.queryByText('Pesto Rigatoni')).toBeNull();
  expect(eventsNamed('Filter_Applied')).toMatchObject([
    { Filter_Applied: 'Cook Time, Protein', Filter_Value: '["30 min","Fish"]', Cycle_ID: week(1) },
  ]);
  chooseWeek(2);
  await screen.findByText('Pesto Rigatoni');
});

test('a delivery day is kept for the first add, saved to a cart of its week, and dropped when rejected', async () => {
  const SAVE = 'PUT /yarrowby/cart/delivery-date';
  await openMealKits('jonas');
  await chooseDay(2, 3);
  await openProduct('Pesto Rigatoni');
  press('2 servings');
  press('Add — $19.98');
  await itemPageCloses();
  expect(bodiesOf('POST /yarrowby/cart/item')).toMatchObject([{ delivery_date: dayOfFirstWeek(3) }]);

  await chooseDay(3, 4);
  expect(bodiesOf(SAVE)).toEqual([{ delivery_date: dayOfFirstWeek(4), current_date: getCurrentDate() }]);

  backend.faults.add(SAVE, {
    status: 400,
    body: { error_code: 'SELECTED_DELIVERY_DATE_NO_LONGER_AVAILABLE' },
  });
  await chooseDay(4, 6);
  await screen.findByText('Unfortunately, this day is no longer available');
  expect(oneTimeMenu().selectedCycleDeliveryDate).toEqual({ [week(1)]: dayOfFirstWeek(4) });
});

test('a return to the tab reloads the menu only after a minute', async () => {
  await openMealKits('jonas');
  await returnToTab();
  expect(requestsTo(menuOf(1))).toHaveLength(1);
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 60_000);
  await returnToTab();
  expect(requestsTo(menuOf(1))).toHaveLength(2);
});

test.each([
  ['weeks', '/yarrowby/cycle/active'],
  ['menu', '/yarrowby/cycle/:cycleId/menu'],
])('a first load that failed at the %s is made up for, and reported once', async (_, path) => {
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  renderApp();
  const tab = await screen.findByLabelText('yk_on_home_page');
  backend.faults.add(path, { status: 500 }, 1);
  press(tab);
  await screen.findByTestId('try_again_button');
  await returnToTab();
  await screen.findByText('MEAL KITS');
  expect(eventsNamed('YK_Menu_Page_Viewed')).toHaveLength(1);
});

test('"Add Items" in a cart with subscribe and save leads to a menu that adds with it', async () => {
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  await addMealKits(backend, 'SUBSCRIBE_AND_SAVE');
  openPage('YKShopCart', {});
  press(await screen.findByText('Add Items'));
  await screen.findByText('MEAL KITS');
  await settle();
  await openProduct('Pesto Rigatoni');
  press('2 servings');
  press(/^Add — /);
  await itemPageCloses();
  expect(bodiesOf('POST /yarrowby/cart/item').at(-1)).toMatchObject({ cart_program: 'SUBSCRIBE_AND_SAVE' });
});

test('the weeks mark a subscriber, but never whoever follows a logout', async () => {
  const CYCLES = '/yarrowby/cycle/active';
  await signInAs('maya', { at: { ...homeOfMaya, id: null } });
  await run(actionsOf('profile').getProfile());
  await run(actionsOf('user').setUserInfo({ has_active_yk_subscription: false }));
  await run(YKRDPActions.getYKCycles({}));
  expect(getRootState().app.user.userInfo?.has_active_yk_subscription).toBe(true);

  const release = backend.faults.hold(CYCLES, { status: 200, body: oneTimeMenu().ykCycleData });
  const asked = requestsTo(CYCLES).length;
  dispatch(YKRDPActions.getYKCycles({}));
  await waitFor(() => expect(requestsTo(CYCLES)).toHaveLength(asked + 1));
  await signInAs('jonas');
  release();
  await settle();
  expect(oneTimeMenu().ykCycleData?.has_active_yk_subscription).toBe(false);
  expect(getRootState().app.user.userInfo?.has_active_yk_subscription).toBeFalsy();
});

test('weeks that arrive late never replace newer ones', async () => {
  const CYCLES = '/yarrowby/cycle/active';
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  const respond = backend.faults.holdResponse(CYCLES);
  dispatch(YKRDPActions.getYKCycles({}));
  await waitFor(() => expect(backend.faults.isPlanned(CYCLES)).toBe(false));
  backend.clock.advance(7 * 24 * 60 * 60 * 1000);
  await run(YKRDPActions.getYKCycles({}));
  respond();
  await settle();
  expect(oneTimeMenu().ykCycleData?.cycles?.[0]?.id).toBe(week(1));
});

test('a cart that came shows, also when it was asked for again and that failed', async () => {
  const BANNER = '/yarrowby/cart/banner';
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  await addMealKits(backend);
  const respond = backend.faults.holdResponse(BANNER);
  dispatch(actionsOf('ykCartBanner').getCartBanner());
  await waitFor(() => expect(backend.faults.isPlanned(BANNER)).toBe(false));
  backend.faults.add(BANNER, { status: 500 }, 1);
  await run(actionsOf('ykCartBanner').getCartBanner());
  respond();
  await settle();
  expect(getRootState().app.ykCartBanner.cartBanner?.cart_summary.cart_items).toHaveLength(2);
});

test('orders on their way that arrive after a logout are dropped', async () => {
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  const body = { tracking_banner_orders: [{ order_id: 'box', brand_category: 'YARROWBY' }] };
  const BANNER = '/order/general/tracking-banner';
  backend.faults.add(BANNER, { status: 200, body }, 1);
  await run(YKRDPActions.getTrackOrders());
  expect(oneTimeMenu().trackingBanner).toHaveLength(1);
  const respond = backend.faults.hold(BANNER, { status: 200, body });
  dispatch(YKRDPActions.getTrackOrders());
  await run(YKRDPActions.clearTrackOrders());
  await run(actionsOf('user').reset());
  respond();
  await settle();
  expect(oneTimeMenu().trackingBanner).toEqual([]);
});

test.each([
  ['jonas', oneTimeMenu],
  ['maya', subscriberMenu],
])('a link that comes before the first load selects its week for %s', async (name, menu) => {
  await signInAs(name, { at: { ...homeOfMaya, id: null } });
  renderApp();
  await run(YKRDPActions.setDeepLinkParams('yk_rdp', { cycle_id: week(2) }));
  await waitFor(() => expect(menu().listCycleId).toBe(week(2)));
  await settle();
  expect([Navigation.currentRoute?.name, oneTimeMenu().deepLinkParams]).toEqual(['Yarrowby', null]);
});

test.each([
  ['yk_landing_page', {}, 'YKLandingPage'],
  ['yk_landing_page', { cycle_id: 'week-2020-01-06' }, 'Yarrowby'],
  ['yk_payment_page', {}, 'Yarrowby'],
  ['yk_order_tracking_page', { order_id: 'box' }, 'YKOrderConfirm'],
])('the link %s with %j opens %s for a customer without a plan', async (key, values, page) => {
  await openMealKits('jonas');
  await run(YKRDPActions.setDeepLinkParams(key, values));
  expect(Navigation.currentRoute?.name).toBe(page);
});
