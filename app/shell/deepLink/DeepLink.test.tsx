/*
 * Drives external links through the real service, store and navigator, and compares what they open
 * with a table. A link's effect is read as the page on top plus the operations dispatched while
 * the link is handled. The table runs for users and for guests, both with the navigator ready and
 * with links that have to wait for it. Separate tests cover linked orders, pages that are already
 * open, onboarding, the help centre and bad input. The store, navigator and login flag are shared
 * by all tests, so the tests set what they depend on.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { type OperationAction } from '@/framework';
import { setStateAction } from '@/framework/actions';
import { app } from '@/framework/app';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { openDeepLink } from '@/platform/native/DeepLinkManager.web';
import { sendPhoneEvent } from '@/platform/native/phoneEvents.web';
import { shownAlerts } from '@/platform/native/systemAlert.web';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { DEEP_LINK_KEYS } from '@/shared/DEEP_LINK_KEYS';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { createBackend } from '@backend/index';
import { connectApp } from '@test/connectApp';
import { renderPages } from '@test/renderPages';
import { DeepLinkService } from './DeepLinkService';
import { openLinkedOrder } from './openLinkedOrder';

/** The page on top, or the actions that a link sends to features, each with its payload. */
type Place = readonly [name: string, ...rest: unknown[]];

/**
 * One link and its expected effect. `link` is written without the scheme, which `open` adds.
 */
interface Row {
  link: string;
  /** The visitors for whom the link works; for the others it does nothing. */
  who?: 'users' | 'guests';
  /**
   * The page comes first if one opens, then the operations in the order they are sent. An empty
   * list means that the visitor stays where they were and nothing is dispatched.
   */
  opens: Place[];
}

const page = (name: string, params: object = {}): Place => [name, params];
const deeplink = { pageSource: 'Deeplink' };

/**
 * The first ten keys of `DEEP_LINK_KEYS` and the two added by name are known but open nothing. The
 * slice relies on the order of that record: a key inserted among the first ten shifts which links
 * are expected to do nothing.
 */
const rows: Row[] = [
  ...Object.keys(DEEP_LINK_KEYS)
    .slice(0, 10)
    .concat('profile_allergens', 'review_order')
    .map((link) => ({ link, opens: [] })),
  { link: 'credits', who: 'users', opens: [page('Credit', deeplink)] },
  { link: 'profile', who: 'users', opens: [page('Profile', deeplink)] },
  { link: 'orders', who: 'users', opens: [page('Orders', deeplink)] },
  { link: 'dietary_restrictions', who: 'users', opens: [page('Allergens', { source: 'Deeplink' })] },
  {
    link: 'rewards_landing_page',
    who: 'users',
    opens: [page('Challenges', { ...deeplink, clickSource: 'Deeplink' })],
  },
  {
    link: 'rdp/123?promoCode=SAVE10&startOfMenu=true',
    opens: [['main/restaurantDetailDeepLink', { id: '123', promoCode: 'SAVE10', startOfMenu: 'true' }]],
  },
  { link: 'about_restaurant/7', opens: [['restaurant/checkRestaurantExistence', '7']] },
  { link: 'share', who: 'users', opens: [page('ShareTolvik')] },
  { link: 'payment', who: 'users', opens: [page('AccountPayment')] },
  {
    link: 'reset_password?email=maya%2Bfood%40tolvik.example',
    who: 'guests',
    opens: [page('CheckEmail', { emailText: 'maya+food@tolvik.example' })],
  },
  {
    link: 'in_app_review?order_id=42',
    who: 'users',
    opens: [
      [
        'orderRate/getOrderRating',
        { orderId: '42', fromDeepLink: true, source: 'Push Notification', pageSource: 'Deeplink' },
      ],
    ],
  },
  { link: 'in_app_review?order_id=42&order_type=marketplace', opens: [] },
  {
    link: 'redeem_gift_card?pin_code=A1',
    who: 'users',
    opens: [page('RedeemPage', { source: 'GIFT_CARD', cardNum: 'A1', isFromDeepLink: true })],
  },
  { link: 'gift_card_home_page', who: 'users', opens: [page('GiftCardHomePage', { source: 'Deeplink' })] },
  { link: 'rlp_coming_soon_list', opens: [['restaurant/deepLinkToComingSoonList']] },
  { link: 'auto_applied_promo_code?code=SAVE10', opens: [['main/deepLinkPromotion', 'SAVE10', undefined]] },
  {
    link: 'menu_item/9?promo_code=SAVE10',
    opens: [
      ['meal/getItemType', '9'],
      ['main/deepLinkPromotion', 'SAVE10', 250],
    ],
  },
  { link: 'support', opens: [page('Support')] },
  { link: 'settings', opens: [page('Settings')] },
  { link: 'membership_landing_page', opens: [['user/getAccountMembership', { source: 'deepLink' }]] },
  { link: 'membership_plan', opens: [['user/getMemberShipPlan']] },
  {
    link: 'hdr_rlp?hdr_id=h1&toggle_type=local',
    opens: [
      ['pickUpLocation/deepLinkClick', 'h1'],
      ['rlp/setToggleType', { toggleType: 'LOCAL' }],
    ],
  },
  {
    link: 'hdr_rlp',
    opens: [
      page('HomePage', { initialRouteName: 'Restaurants' }),
      [
        'rlp/setDiningOption',
        {
          diningOption: 'DELIVERY',
          noNeedResetToggleType: true,
          sendEvent: true,
          getListData: true,
          setEventValue: true,
        },
      ],
    ],
  },
  { link: 'purchase_gift_card', who: 'users', opens: [['giftCard/linkToGiftCardPurchase']] },
  {
    link: 'referral_landing_page',
    opens: [['user/getUserReferralVariant', { callback: expect.any(Function) }]],
  },
  { link: 'search_result?keyword=+pad+thai+', opens: [['restaurantSearch/searchFromDeepLink', 'pad thai']] },
  { link: 'search_result?keyword=++', opens: [] },
  { link: 'collection_landing_page/c1', opens: [page('Collections', { ...deeplink, id: 'c1' })] },
  {
    link: 'collections_library',
    opens: [page('CollectionsLibrary', { ...deeplink, clickSource: 'Deeplink' })],
  },
  { link: 'tolvik_spot_list', opens: [page('TolvikSpotList', { ...deeplink, source: 'DeepLink' })] },
  {
    link: 'tolvik_spot?corporate_client_name=Acme',
    opens: [['deliveryAddressList/deeplink', { id: '', corporate_client_name: 'Acme' }]],
  },
  ...['yk_landing_page', 'yk_rdp', 'yk_order_tracking_page', 'yk_payment_page'].map((link) => ({
    link: `${link}?cycle_id=3`,
    opens: [['ykRdp/setDeepLinkParams', link, { id: '', cycle_id: '3' }] as const],
  })),
];

/**
 * Pages the tests can land on or start from. `About` serves as the neutral start because no link
 * in the table opens it, so finding it on top afterwards means that no page was opened.
 */
const pages = [
  'About',
  'HomePage',
  'Welcome',
  'OrderDetail',
  'OrderStatus',
  'Credit',
  'Profile',
  'Orders',
  'Allergens',
  'Challenges',
  'ShareTolvik',
  'AccountPayment',
  'CheckEmail',
  'RedeemPage',
  'GiftCardHomePage',
  'Support',
  'Settings',
  'Collections',
  'CollectionsLibrary',
  'TolvikSpotList',
] as const;

const backend = createBackend();

const open = (link: string) => openDeepLink(`tolvikprod://${link}`);

/** Marks the navigator as ready, or with `false` as not ready, as at app start. */
function setReady(isReady: boolean): void {
  // The flag changes before the event goes out, so a listener that opens a waiting link already
  // finds the navigator ready.
  Navigation.hasReady = isReady;
  if (isReady) {
    DeviceEvents.emit(EventKeysConfig.NAVIGATION_HAS_READY);
  }
}

/**
 * Operations carry their arguments as an array in `payload`. Other store actions, such as those
 * that set state, are left out of the comparison by this check.
 */
const isOperation = (action: object): action is OperationAction =>
  'payload' in action && Array.isArray(action.payload);

/** The actions that `run` itself sends, and not what pages send once they are there. */
function actionsSentBy(run: () => void): Place[] {
  // The spy still calls the real `dispatch`, so the operations take effect. Only what is sent
  // before `run` returns gets recorded; anything dispatched later, after a response for instance,
  // is missed.
  const dispatch = jest.spyOn(app.store, 'dispatch');
  run();
  const sent = dispatch.mock.calls.map(([action]) => action).filter(isOperation);
  dispatch.mockRestore();
  return sent.map(({ type, payload }) => [type, ...payload]);
}

/** Starts from the first page. */
function placesOpenedBy(run: () => void): Place[] {
  let sent: Place[] = [];
  // The reset happens outside the recording, so whatever it dispatches doesn't count as the link's
  // doing.
  if (Navigation.currentRoute?.name !== 'About') {
    act(() => Navigation.resetRoute('About'));
  }
  // `act` applies the updates that the link causes before the current route is read below.
  act(() => {
    sent = actionsSentBy(run);
  });
  const { name, params = {} } = Navigation.currentRoute ?? {};
  // For a user, `orders` gives `[['Orders', { pageSource: 'Deeplink' }]]`. For a guest the route
  // is still `About`, so only the operations remain, and there are none.
  return name && name !== 'About' ? [[name, params], ...sent] : sent;
}

const visitors = [
  { who: 'users', isLogin: true },
  { who: 'guests', isLogin: false },
] as const;

// The service is initialised once, since its subscription outlives the single tests. The address
// is needed by `rlp_coming_soon_list`, whose target does nothing without one.
beforeAll(async () => {
  await connectApp(backend);
  DeepLinkService.init();
  SessionService.setSessionAddress({ address_short_name: '1 Main St' });
});

beforeEach(() => renderPages(...pages));

afterAll(() => backend.close());

describe.each(visitors)('for $who', ({ who, isLogin }) => {
  beforeEach(() => {
    UserService.isLogin = isLogin;
  });

  // A row without `who` takes the current visitor as its default and so is expected to work for
  // both. `credits`, marked for users, expects an empty list when the visitors are guests.
  const expected = rows.map(({ link, who: wanted = who, opens }) => ({
    link,
    opens: wanted === who ? opens : [],
  }));

  test('each link opens its place while the app runs', () => {
    // All rows go into one comparison, so a failure shows every link that differs and not just the
    // first.
    expect(rows.map(({ link }) => ({ link, opens: placesOpenedBy(() => open(link)) }))).toEqual(expected);
  });

  test('each link opens its place when it starts the app', () => {
    // `settings` is opened first to prove that a later link replaces the waiting one. If it
    // weren't replaced, a link that opens nothing would end on the Settings page and fail.
    const start = (link: string) => {
      setReady(false);
      open('settings');
      open(link);
      setReady(true);
    };
    expect(rows.map(({ link }) => ({ link, opens: placesOpenedBy(() => start(link)) }))).toEqual(expected);
  });
});

test('every known link stands in the table, but for those with a test of their own', () => {
  // Cuts a link down to its name: `rdp/123?promoCode=SAVE10` becomes `rdp`, and
  // `hdr_rlp?hdr_id=h1` becomes `hdr_rlp`.
  const tested = new Set(rows.map(({ link }) => link.split(/[/?]/)[0]));
  expect(Object.keys(DEEP_LINK_KEYS).filter((key) => !tested.has(key))).toEqual(['order_status', 'faq']);
});

// `stack` lists the pages pushed before the link opens. The last two rows differ only in that:
// with no order page open, `OrderStatus` is opened; with one lying under `Support`, the visitor
// stays on `Support` and the order page is told to reload.
test.each([
  { status: 'COMPLETE', stack: ['OrderStatus'], opens: 'OrderDetail' },
  { status: 'CANCELED', stack: [], opens: 'OrderDetail' },
  { status: 'PREPARING', stack: [], opens: 'OrderStatus' },
  { status: 'PREPARING', stack: ['OrderStatus', 'Support'], opens: 'Support' },
] as const)('a link to a $status order over $stack opens $opens', async ({ status, stack, opens }) => {
  UserService.isLogin = true;
  backend.faults.add('/v4/order/42/status', { status: 200, body: { current_status: status } }, 1);
  // Each push gets its own `act`, so a page is rendered before the next one covers it.
  stack.forEach((name) => act(() => Navigation.push(name)));
  const dispatch = jest.spyOn(app.store, 'dispatch');
  await act(() => openLinkedOrder('42', 'DEEP_LINK'));
  const reload = ['orderStatus/reloadFromDeepLink', [{ orderId: '42', source: 'DEEP_LINK' }]];
  // Page and operations are compared together, so the rows that open an order page also prove that
  // no reload was sent.
  expect([
    Navigation.currentRoute?.name,
    dispatch.mock.calls
      .map(([action]) => action)
      .filter(isOperation)
      .map(({ type, payload }) => [type, payload]),
  ]).toEqual([opens, opens === 'Support' ? [reload] : []]);
  dispatch.mockRestore();
});

test('a link to an order follows nobody who has gone back while it loads', async () => {
  act(() => Navigation.push('Settings'));
  backend.faults.add('/v4/order/42/status', { status: 200, body: { current_status: 'COMPLETE' } }, 1);
  await act(async () => {
    // The promise is deliberately not awaited yet: going back has to happen while the order's
    // status is still on its way.
    const opening = openLinkedOrder('42', 'DEEP_LINK');
    Navigation.goBack();
    await opening;
  });
  // Had the link still been followed, an order page would stand on top of `About`.
  expect(Navigation.routes.map(({ name }) => name)).toEqual(['About']);
});

test("a link to another customer's order leads home, and one to an order that doesn't load nowhere, without a word", async () => {
  act(() => Navigation.resetRoute('About'));
  // One request is refused outright and the other gets a 404. Neither may show a message or move
  // the visitor.
  for (const fault of ['refused', { status: 404, body: {} }] as const) {
    backend.faults.add('/v4/order/42/status', fault, 1);
    await act(() => openLinkedOrder('42', 'DEEP_LINK'));
    // `queryByText` returns null when nothing matches, where `getByText` would throw.
    expect(screen.queryByText(/please try again later/)).toBeNull();
  }
  expect(Navigation.currentRoute?.name).toBe('About');
  // The conflict comes in the body of a response with HTTP status 200, so it can only be
  // recognised by its content.
  const conflict = { status_code: 409, error_code: 'CONFLICT_USER' };
  backend.faults.add('/v4/order/42/status', { status: 200, body: conflict }, 1);
  await act(() => openLinkedOrder('42', 'DEEP_LINK'));
  expect(Navigation.currentRoute?.name).toBe('HomePage');
});

test('a link to the page that is open changes that page', () => {
  UserService.isLogin = true;
  act(() => Navigation.switch('RedeemPage'));
  // The page is on top already, so the link only passes the number on and no second page is
  // opened.
  expect(actionsSentBy(() => open('redeem_gift_card?pin_code=A1'))).toEqual([
    ['redeem/onInputCardNum', 'A1'],
  ]);
  act(() => Navigation.switch('Settings'));
  // Now `Settings` covers the page, so the link has to bring `RedeemPage` back to the top as well
  // as pass on the new number.
  act(() => {
    expect(actionsSentBy(() => open('redeem_gift_card?pin_code=B2'))).toEqual([
      ['redeem/onInputCardNum', 'B2'],
    ]);
  });
  expect(Navigation.currentRoute?.name).toBe('RedeemPage');
  act(() => Navigation.switch('Collections'));
  // The open page loads the other collection in place, which is why an operation is sent instead
  // of a page change.
  expect(actionsSentBy(() => open('collection_landing_page/c2'))).toEqual([
    ['collections/getData', 'c2', true],
  ]);
});

test('onboarding goes on whatever link is opened to a list', () => {
  act(() => Navigation.resetRoute('Welcome'));
  for (const link of ['hdr_rlp', 'collection_landing_page/c1', 'collections_library']) {
    // Here `act` runs inside the recording, so operations that a newly shown page sends while
    // rendering would be caught too.
    expect(actionsSentBy(() => act(() => open(link)))).toEqual([]);
  }
  expect(Navigation.routes.map(({ name }) => name)).toEqual(['Welcome']);
});

// The session carries two links. The path from the link service wins over `tolvik_deep_link`, so
// the review opens and not `credits`, and the source turns into `Email`.
test('a link of the link service counts as one from an e-mail', () => {
  UserService.isLogin = true;
  const params = {
    '+clicked_branch_link': true,
    $deeplink_path: 'in_app_review?order_id=42',
    tolvik_deep_link: 'tolvikprod://credits',
  };
  const tap = () => sendPhoneEvent('DeepLinkManager', 'DeepLink.initSessionComplete', { params });
  expect(actionsSentBy(tap)).toMatchObject([
    ['orderRate/getOrderRating', { orderId: '42', source: 'Email' }],
  ]);
});

test('the help centre opens for a link too', () => {
  app.store.dispatch(setStateAction('user', { userInfo: null }, 'test'));
  open('faq');
  // `splice(0)` returns the alerts and empties the shared list in one go, so none are left for a
  // later test.
  expect(shownAlerts.splice(0)).toMatchObject([{ title: 'Help centre' }]);
});

test('a malformed, foreign or hostile link does nothing', () => {
  // The sessions fail at different stages. `{ event: 'settings' }` has neither mark of a link and
  // is dropped on receipt. The value `123` parses to a number and `null` to null, neither of which
  // is a record of values, while `{"id"` isn't valid JSON at all. The last four have no usable
  // scheme or name.
  const sessions = [
    {},
    { params: null },
    { error: 'no link', params: { tolvik_deep_link: 'tolvikprod://settings' } },
    { params: { event: 'settings' } },
    { params: { '+clicked_branch_link': true } },
    { params: { '+clicked_branch_link': true, event: 'rdp', value: '123' } },
    { params: { '+clicked_branch_link': true, event: 'tolvik_spot', value: 'null' } },
    { params: { '+clicked_branch_link': true, event: 'tolvik_spot', value: '{"id"' } },
    ...['', 'settings', 'tolvikprod:settings', 'tolvikprod://'].map((link) => ({
      params: { tolvik_deep_link: link },
    })),
  ];
  for (const session of sessions) {
    const tap = () => sendPhoneEvent('DeepLinkManager', 'DeepLink.initSessionComplete', session);
    const start = () => {
      setReady(false);
      tap();
      setReady(true);
    };
    // The session is part of both sides so that a failure names the input that caused it.
    expect([session, placesOpenedBy(tap), placesOpenedBy(start)]).toEqual([session, [], []]);
  }
});

test('a stray "%" spoils neither its parameter nor the link', () => {
  // `%E0%A4%A` is a broken escape sequence, yet `keyword` next to it still decodes: the lone `%`
  // stays, `+` becomes a space and `%C3%A9` becomes `é`.
  expect(actionsSentBy(() => open('search_result?keyword=100%+caf%C3%A9&a=%E0%A4%A'))).toEqual([
    ['restaurantSearch/searchFromDeepLink', '100% café'],
  ]);
});

test('a place that this version does not know makes it look for a newer one', async () => {
  // Emptied in place, so that requests from earlier tests don't count in the comparison below.
  backend.requests.length = 0;
  // `constructor` and `__proto__` exist on every plain object through its prototype. They must
  // count as unknown names, which a plain lookup in the table of links would get wrong.
  for (const link of ['hologram', 'constructor', '__proto__/x?toString=1']) {
    expect(placesOpenedBy(() => open(link))).toEqual([]);
  }
  // Three unknown links were opened, yet a single request for the version is expected.
  await waitFor(() => expect(backend.requests.map(({ path }) => path)).toEqual(['/version']));
});
