/*
 * Tests the kit itself: whether `setUpApp` gives a fresh start, and whether unknown requests and
 * script errors are collected. The first test runs twice, and each run ends by changing what it
 * checked at its beginning, so the second would show anything left over.
 */
import { PageSources } from '@/analytics/PageSources';
import { actionsOf, dispatch, getRootState } from '@/framework';
import { loadingAction } from '@/framework/actions';
import { app, captureError } from '@/framework/app';
import { NetworkService } from '@/service/NetworkService';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { setUpApp, signInAs, takeScriptErrors } from './app';
import { takeUnexpectedRequests } from './unexpectedRequests';

const backend = setUpApp();
const initialState = Object.fromEntries(app.initialStates);

test.each(['first', 'second'])('the %s test finds nothing that another has left', async () => {
  expect(getRootState().app).toEqual(initialState);
  expect(getRootState().loading.global ?? 0).toBe(0);
  expect([UserService.isLogin, SessionService.address?.city ?? null, PageSources.accountPageSource]).toEqual([
    false,
    null,
    null,
  ]);
  // The backend's clock and the phone's must agree on the hour.
  expect([backend.clock.now().getHours(), new Date().getHours()]).toEqual([12, 12]);

  await signInAs('maya', { at: homeOfMaya });
  PageSources.accountPageSource = 'Home';
  dispatch(loadingAction(true));
  backend.faults.add('*', 'silent');
  // Nothing awaits this request, so it may still be open when the test ends.
  dispatch(actionsOf('restaurant').getRestaurants());
});

test('unknown requests and script errors are kept for the end of the test', async () => {
  await expect(NetworkService.ajax('GET', '/nowhere', {}, null)).rejects.toBeDefined();
  captureError(new TypeError('not a function'), 'cart/add');
  // `endTest` fails a test over whatever is still collected, so both kinds are taken here.
  expect(takeUnexpectedRequests()).toEqual(['The local backend has no GET /nowhere']);
  expect(takeScriptErrors()).toEqual([expect.stringContaining('cart/add: TypeError: not a function')]);
});
