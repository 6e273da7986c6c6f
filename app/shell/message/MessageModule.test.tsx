/*
 * Tests the message module against a fake backend: each pull gets prepared messages, and the tests
 * check the actions sent to other features and the sheet on screen. The module and the backend are
 * set up once for the file, so what one test pulls is still remembered in the next.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { PageSources } from '@/analytics/PageSources';
import { actionsOf, dispatch, logger } from '@/framework';
import { app } from '@/framework/app';
import { createBackend } from '@backend/index';
import { beginSession, connectApp } from '@test/connectApp';
import { hearActions, run } from '@test/operations';
import { press } from '@test/press';
import { renderPages } from '@test/renderPages';
import './MessageModule';

const backend = createBackend();

const heard = hearActions(
  'cart/clearCartSummary',
  'cart/getCartSummary',
  'profile/getProfile',
  'user/getAccountMembership',
);

/**
 * Emptying the list with splice makes each pull return only its own actions, without those of
 * earlier ones.
 */
const pull = async () => {
  await run(actionsOf('notificationMessage').getNotificationMessage());
  return heard.splice(0).map(([type]) => type);
};

/** Responds to one pull, and returns the actions that it sends to the features. */
function pullOf(...messages: object[]) {
  backend.faults.add('/message/pull', { status: 200, body: { messages } }, 1);
  return pull();
}

const cartDeleted = (data?: object) => ({ type: 'CART_DELETED_BY_SERVER', data });
const reloadsCart = ['cart/clearCartSummary', 'cart/getCartSummary'];
const title = () => screen.queryByRole('heading')?.props.children ?? null;

beforeAll(async () => {
  await connectApp(backend);
  await beginSession(backend);
});

beforeEach(() => renderPages('HomePage'));

afterAll(() => backend.close());

test('a deleted cart is reloaded, and shows a sheet from the second pull on', async () => {
  // The very first pull of the file reloads the cart but shows no sheet, because the module does
  // not announce what was deleted before the app began to listen.
  expect([await pullOf(cartDeleted()), title()]).toEqual([reloadsCart, null]);
  expect(
    await pullOf(cartDeleted({ restaurantNickname: 'green bowl', is_restaurant_existed: 'true' })),
  ).toEqual(reloadsCart);
  expect(title()).toBe('Unfortunately, Green bowl is now closed or unable to take orders');
  press('first button');
  await waitFor(() => expect(PageSources.rlpViewedPageSource).toBe('Error Message'));
});

// Expects a sheet on its first pull, so it relies on a pull in the test before it. Without data,
// both the name and the reason take their fallbacks.
test('an unnamed restaurant that has gone', async () => {
  await pullOf(cartDeleted());
  expect(title()).toBe('Unfortunately, this restaurant is not available at this address');
});

test('messages are handled in their order, and unknown ones not at all', async () => {
  const types = [
    'MEMBERSHIP_STATUS_UPDATED',
    'MARKETPLACE_ORDER_CANCELED',
    'NEWS',
    'CUSTOMER_PROFILES_UPDATED',
  ];
  // The membership message sends two actions, the profile message one. The two types between them
  // send none and do not stop the loop.
  expect(await pullOf(...types.map((type) => ({ type })))).toEqual([
    'profile/getProfile',
    'user/getAccountMembership',
    'profile/getProfile',
  ]);
});

test('a failed pull is only logged', async () => {
  logger.collect();
  logger.emptyLastCollection();
  backend.faults.add('/message/pull', 'refused', 1);
  expect(await pull()).toEqual([]);
  expect(logger.collect()).toMatchObject([
    { result: 'WARN', action: 'api:post:/message/pull', errorCode: 'NETWORK_FAILURE' },
  ]);
});

test('pulls every five seconds, on one timer, until it is stopped', () => {
  jest.useFakeTimers();
  const { setMessageInterval, clearMessageInterval } = actionsOf('notificationMessage');
  const pulls = jest.spyOn(app.store, 'dispatch');
  const pullsAfter = (ms: number) => {
    pulls.mockClear();
    jest.advanceTimersByTime(ms);
    return pulls.mock.calls.filter(([{ type }]) => type.endsWith('getNotificationMessage')).length;
  };
  dispatch(setMessageInterval());
  expect(pullsAfter(4_000)).toBe(0);
  // Starting again 4,000 ms into the first period restarts the count. A leftover first timer would
  // fire 1,000 ms later and break the 0 expected after 4,999 ms; the next millisecond gives one
  // pull, and another 10,000 ms give two.
  dispatch(setMessageInterval());
  expect([pullsAfter(4_999), pullsAfter(1), pullsAfter(10_000)]).toEqual([0, 1, 2]);
  dispatch(clearMessageInterval());
  expect(pullsAfter(10_000)).toBe(0);
  pulls.mockRestore();
  jest.useRealTimers();
});
