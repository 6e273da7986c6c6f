import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import {
  beGuest,
  eventsNamed,
  openPage,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { returnAfter } from '@test/clock';
import { placeOrder } from '@test/orders';
import { orderHistoryActions, OrderHistoryUtil } from '../index';

const backend = setUpApp();

const lists = () => getRootState().app.orderHistory.lists;

test('an order moves from the active ones to those to rate, and a reload keeps the later pages', async () => {
  await signInAs('maya');
  const order = placeOrder(backend, { restaurantIds: ['saffron-door'] });
  openPage('Orders');
  await screen.findByText('Order received');
  fireEvent(screen.getByTestId('list_on_orders_page'), 'endReached');
  await waitFor(() => expect(lists()?.past.orders).toHaveLength(12));

  press(`order_${order.number}_on_orders_page`);
  expect(Navigation.currentRoute).toMatchObject({
    name: 'OrderStatus',
    params: { orderId: order.id, source: 'ORDER_HISTORY' },
  });
  backend.clock.advance(300_000);
  act(() => Navigation.goBack());
  await waitFor(() => expect(lists()?.toRate.map(({ id }) => id)).toEqual([order.id, 'order-maya-recent']));
  expect(lists()?.active).toEqual([]);
  expect(lists()?.past.orders).toHaveLength(12);
});

test('who returns to the app sees the orders as they are by then', async () => {
  await signInAs('maya');
  const order = placeOrder(backend);
  openPage('Orders');
  await screen.findByText('Order received');
  order.stoppedAs = 'CANCELED';
  returnAfter(10);
  await waitFor(() => expect(lists()?.active).toEqual([]));
});

test('a failed load offers a retry, and a failed reload keeps the list', async () => {
  await signInAs('jonas');
  backend.faults.add('/order/general/other', 'refused', 1);
  openPage('Orders', { defaultTab: 'Yarowby' });
  press(await screen.findByTestId('try_again_button'));
  await screen.findByText('Honeycomb Chicken');
  backend.faults.add('/order/general/other', 'refused', 1);
  await run(orderHistoryActions.onTick());
  expect(screen.getByText('Honeycomb Chicken')).toBeOnTheScreen();
});

test.each(['/order/general/order-existence', '/order/general/other'])(
  'the orders show when %s responds, although it was asked for again and that failed',
  async (path) => {
    await signInAs('jonas');
    const respond = backend.faults.hold(path);
    openPage('Orders');
    await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
    backend.faults.add(path, 'refused', 1);
    await run(orderHistoryActions.reload());
    respond();
    await screen.findByText('Honeycomb Chicken');
  },
);

test('the tabs are those of the newest response', async () => {
  await signInAs('maya');
  openPage('Orders');
  await settle();
  const path = '/order/general/order-existence';
  const respond = backend.faults.hold(path, {
    status: 200,
    body: { has_tolvik_order: true, has_yarrowby_order: false },
  });
  dispatch(orderHistoryActions.reload());
  await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
  await run(orderHistoryActions.reload());
  respond();
  await settle();
  expect(getRootState().app.orderHistory.tabs).toHaveLength(2);
});

test('a response without its list of orders counts as an empty list', async () => {
  await signInAs('jonas');
  ['active', 'other'].forEach((list) =>
    backend.faults.add(`/order/general/${list}`, { status: 200, body: {} }),
  );
  openPage('Orders');
  await screen.findByText('Honeycomb Chicken');
});

test('the meal-kit tab can be asked for, and its active row opens the meal-kit order', async () => {
  await signInAs('maya');
  const restaurants = [
    { restaurant_id: 'yk', restaurant_name_view: { name: 'Yarrowby', brand_name: 'Yarrowby' } },
  ];
  const orders = [{ id: 'kit', order_number: '7', current_status: 'PENDING_PAYMENT', restaurants }];
  backend.faults.add('/order/general/order-existence', {
    status: 200,
    body: { has_tolvik_order: true, has_yarrowby_order: true },
  });
  backend.faults.add('/yarrowby/order/active', { status: 200, body: { orders } });
  openPage('Orders', { defaultTab: 'Yarowby' });
  await screen.findByText('Update payment method');
  press('Restaurants');
  await screen.findByText('Lemon & Laurel');
  press('Meal kits');
  press(await screen.findByTestId('order_7_on_orders_page'));
  expect(Navigation.currentRoute).toMatchObject({
    name: 'YKOrderConfirm',
    params: { orderId: 'kit', source: 'ORDER_HISTORY', checkShowCanceledModal: true },
  });
  expect(eventsNamed('Track_Order_Banner_Clicked')).toMatchObject([{ Page_Source: 'Order History' }]);
});

test('a past meal kit that was canceled opens without saying so as news', async () => {
  await signInAs('maya');
  const restaurants = [{ restaurant_id: 'yk', restaurant_name_view: { name: 'Yarrowby' } }];
  const orders = [{ id: 'past-kit', order_number: '7', current_status: 'CANCELED', restaurants }];
  const page = { page_index: 1, total_page: 1, orders };
  backend.faults.add('/yarrowby/order/other', { status: 200, body: page });
  openPage('YKOrderConfirm', { orderId: 'order-plan-maya', checkShowCanceledModal: true });
  act(() => Navigation.switch('Orders', { defaultTab: 'Yarowby' }));
  press(await screen.findByTestId('order_7_on_orders_page'));
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({
      name: 'YKOrderConfirm',
      params: { orderId: 'past-kit', checkShowCanceledModal: false },
    }),
  );
});

test('a guest is offered an account, and nothing is loaded', async () => {
  await beGuest();
  openPage('Orders');
  press(await screen.findByText('Create account'));
  expect(Navigation.currentRoute?.name).toBe('Register');
  expect(requestsTo('/order/general/order-existence')).toEqual([]);
});

const at = (day: number, hour: number, minute = 0) => new Date(2026, 4, day, hour, minute);

test.each([
  ['ON_DEMAND', 'PAID', null, 'Time to be finalized'],
  ['ON_DEMAND', 'PAID', 12, '5:00-7:30pm'],
  ['SCHEDULED', 'PAID', 12, 'Scheduled for 5:00-7:30pm'],
  ['SCHEDULED', 'PENDING', 13, 'Scheduled for Wed, 5:00-7:30pm'],
  ['SCHEDULED', 'IN_COOKING', 13, '5:00-7:30pm'],
  ['ON_DEMAND', 'FOOD_IS_READY', 12, '6:10pm'],
] as const)('a banner for %s, %s, day %s reads "%s"', (schedule_type, status, day, text) => {
  const estimate = day && {
    estimated_delivery_time_lower: at(day, 17),
    estimated_delivery_time_upper: at(day, 19, 30),
  };
  const order = { schedule_type, status, tolvik_eta_time: at(12, 18, 10), ...estimate };
  expect(OrderHistoryUtil.getTolvikOrderETAForTrackingBanner(order)).toBe(text);
});

test.each([
  [at(12, 17), '5-7:30pm'],
  [at(12, 19, 30), 'By 7:30pm'],
  [null, ''],
])('a meal kit due from %s until half past seven reads "%s"', (lower, text) => {
  const order = { estimated_delivery_time_lower: lower, estimated_delivery_time_upper: at(12, 19, 30) };
  expect(OrderHistoryUtil.getYKTrackingBannerETADesc(order)).toBe(text);
});
