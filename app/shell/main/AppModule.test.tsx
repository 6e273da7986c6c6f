import { act, screen } from '@testing-library/react-native';
import { PushPromptPageSource } from '@/analytics/PushPromptEvent';
import { actionsOf } from '@/framework';
import { app } from '@/framework/app';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { setPermission } from '@/platform/native/permissions.web';
import { storage, userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { Navigation } from '@/service/Navigation';
import type { RouteName } from '@/service/navigation/RouteParams';
import { createBackend } from '@backend/index';
import { beginSession, connectApp } from '@test/connectApp';
import { hearActions, run } from '@test/operations';
import { renderPages } from '@test/renderPages';
import { mainModule } from './AppModule';

const HOUR = 3_600_000;
const backend = createBackend();
const main = mainModule.getActions();
const heard = hearActions(
  'rlp/changeDiningOption',
  'settings/getSettings',
  'profile/getProfile',
  'checkout/getCheckoutData',
);

const open = (...stack: (readonly [name: RouteName, params?: object])[]) =>
  stack.forEach(([name, params]) => act(() => Navigation.push(name, params)));

const stack = () => Navigation.routes.map(({ name }) => name);

beforeAll(async () => {
  await connectApp(backend);
  await beginSession(backend);
});

beforeEach(() => {
  heard.length = 0;
  renderPages('HomePage', 'RestaurantDetail', 'MPRestaurantDetail', 'ShopCart', 'Checkout');
});

afterAll(() => backend.close());

const restaurant = {
  restaurant_id: 'r1',
  dining_options: ['PICKUP'],
  brand_category: 'TOLVIK_HDR',
  hdr_id: 'h1',
};
const source = { id: 'r1', hdrID: 'h1', source: 'Deeplink' };

test.each<{
  from: string;
  over: [RouteName, object?][];
  response: object;
  leadsTo: RouteName[];
  params?: object;
}>([
  {
    from: 'the tabs',
    over: [],
    response: restaurant,
    leadsTo: ['HomePage', 'RestaurantDetail'],
    params: { ...source, diningOption: 'PICKUP', startOfMenu: 'true' },
  },
  {
    from: 'another restaurant',
    over: [['ShopCart'], ['RestaurantDetail', { id: 'r2' }]],
    response: { ...restaurant, dining_options: ['PICKUP', 'DELIVERY'] },
    leadsTo: ['HomePage', 'RestaurantDetail'],
    params: { ...source, diningOption: 'DELIVERY' },
  },
  {
    from: 'the cart',
    over: [['RestaurantDetail', { id: 'r2' }], ['ShopCart']],
    response: { ...restaurant, brand_category: 'TOLVIK_LOCAL' },
    leadsTo: ['HomePage', 'MPRestaurantDetail'],
    params: { ...source, pageSource: 'Deeplink' },
  },
  {
    from: 'the cart, where nothing is found,',
    over: [['ShopCart']],
    response: {},
    leadsTo: ['HomePage', 'ShopCart'],
  },
])('a restaurant link from $from leads to $leadsTo', async ({ over, response, leadsTo, params }) => {
  open(...over);
  const body = Object.keys(response).length > 0 ? { restaurant: response } : {};
  backend.faults.add('/restaurant/deeplink', { status: 200, body }, 1);
  await run(main.restaurantDetailDeepLink({ id: 'r1', startOfMenu: 'true' }));
  expect(stack()).toEqual(leadsTo);
  expect(Navigation.currentRoute?.params ?? {}).toMatchObject(params ?? {});
});

test.each(['RestaurantDetail', 'MPRestaurantDetail'] as const)(
  'a link to another restaurant leaves nothing of the search that opened the covered %s',
  async (page) => {
    open([page, { id: 'r2', searchQuery: 'burger', queryId: 'q1' }], ['Checkout']);
    const brand_category = page === 'RestaurantDetail' ? 'TOLVIK_HDR' : 'TOLVIK_LOCAL';
    const body = { restaurant: { ...restaurant, brand_category } };
    backend.faults.add('/restaurant/deeplink', { status: 200, body }, 1);
    await run(main.restaurantDetailDeepLink({ id: 'r1' }));
    expect(stack()).toEqual(['HomePage', page]);
    expect(Navigation.currentRoute?.params).toMatchObject(source);
    expect(Navigation.currentRoute?.params).not.toHaveProperty('searchQuery');
  },
);

test('a link to the start of the menu scrolls the restaurant page that is open', async () => {
  const scroll = jest.fn();
  DeviceEvents.addListener('RDP_SCROLL_TO_CATEGORY', scroll);
  open(['RestaurantDetail', { id: 'r1' }]);
  for (const startOfMenu of ['false', 'true']) {
    backend.faults.add('/restaurant/deeplink', { status: 200, body: { restaurant } }, 1);
    await run(main.restaurantDetailDeepLink({ id: 'r1', startOfMenu }));
  }
  expect([stack(), scroll.mock.calls.length]).toEqual([['HomePage', 'RestaurantDetail'], 1]);
});

test.each([
  { code: 'WELCOME10', shows: 'PROMO APPLIED', sends: [['checkout/getCheckoutData', { firstEnter: true }]] },
  { code: 'NONSENSE', shows: 'This promo code cannot be added', sends: [] },
  { code: 'LOST', shows: null, sends: [] },
])('the promo code $code of a link, opened at checkout', async ({ code, shows, sends }) => {
  const hideLoading = jest.spyOn(Navigation, 'hideLoading');
  open(['Checkout']);
  if (code === 'LOST') {
    backend.faults.add('/session/promotion', 'refused', 1);
  }
  await run(main.deepLinkPromotion(code));
  expect([stack().at(-1), heard]).toEqual([shows ? 'Modal' : 'Checkout', sends]);
  expect(shows === null || screen.getByText(shows)).toBeTruthy();
  expect(hideLoading).toHaveBeenCalledTimes(1);
  hideLoading.mockRestore();
});

test('the notification permission is asked for once in a run', async () => {
  setPermission('notifications', 'denied');
  await Promise.all([
    run(main.checkNotification(PushPromptPageSource.HomePage)),
    run(main.checkNotification(PushPromptPageSource.RLP)),
  ]);
  expect(mParticleStandIn.events.map(({ name, attributes }) => [name, attributes.Selection_Value])).toEqual([
    ['Push_Prompt_Shown', undefined],
    ['Push_Prompt_Clicked', 'Allow'],
  ]);
});

test('the start restores where the customer last ordered', async () => {
  const hdrItem = { id: 'h1', name: 'Harbor Kitchen' };
  storage.setObject(StorageKey.PERSISTENT_DINING_OPTION, { hdrItem, changeFromRLP: true });
  await run(main.onEnter());
  expect(app.store.getState().app.main.currentHdrItem).toEqual(hdrItem);
  expect(heard).toEqual([
    ['rlp/changeDiningOption', { diningOption: 'DELIVERY' }],
    ['settings/getSettings'],
    ['profile/getProfile'],
  ]);
  await run(main.onDestroy());
});

test.each([
  { hours: 23, reloads: 1 },
  { hours: 25, reloads: 0 },
])('$hours hours after a login the profile is reloaded $reloads times', async ({ hours, reloads }) => {
  userStorage.set(StorageKey.FETCH_USER_INFO_DATE, Date.now() - hours * HOUR);
  await run(actionsOf('main').updateUserInfo());
  expect(heard).toHaveLength(reloads);
});
