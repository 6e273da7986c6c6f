/*
 * Changes the delivery address from checkout while a fault with status 500 is set for
 * /address-change, then goes back and places the order. It has no expect calls: each stage pushes
 * what the pages, the session and the store hold to log, which is printed as JSON at the end.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { locationPermission, setPermission } from '@/platform/native/permissions.web';
import { Navigation } from '@/service/Navigation';
import { NetworkService } from '@/service/NetworkService';
import { SessionService } from '@/service/SessionService';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, pages, press, requestsTo, settle, setUpApp, signInAs } from '@test/app';
import { addDishes, openCheckout } from '@test/checkout';
const backend = setUpApp();
const log: unknown[] = [];
const wait = (ms: number) => new Promise((r) => setTimeout(r, ms));
test('lost change', async () => {
  setPermission(locationPermission, 'granted');
  await signInAs('maya', { at: homeOfMaya });
  await addDishes();
  await openCheckout();
  const shown = () => getRootState().app.checkout.checkoutData?.address?.address_name;
  log.push(['checkout', shown()]);
  press((screen.queryByTestId('edit_address') ?? screen.getByText(/12 Harbor/)) as never);
  await wait(500);
  log.push(pages());
  // If the press didn't lead to the list, the page is opened directly, so the walk goes on either
  // way.
  if (!pages().includes('AddressList'))
    act(() => Navigation.switch('AddressList', { source: 'Checkout', hdrId: 'harborside' } as never));
  await screen.findByTestId('118 Ropewalk Street');
  backend.faults.add('/address-change', { afterwards: { status: 500, body: {} } }, 1);
  press('118 Ropewalk Street');
  await wait(1000);
  await settle();
  log.push([
    'after',
    pages(),
    SessionService.address?.address_name,
    screen.queryAllByText(/try again|wrong|error/i).map((n) => n.props.children),
  ]);
  // The loop has no limit of its own; it relies on Checkout lying below the current page.
  while (Navigation.currentRoute?.name !== 'Checkout') {
    act(() => Navigation.goBack());
    await wait(200);
  }
  await settle();
  log.push(['back', pages(), shown(), screen.queryAllByText(/Harbor|Ropewalk/).map((n) => n.props.children)]);
  const button = screen.getAllByText(/^Place order/).at(-1)!;
  press(button);
  await wait(3000);
  await settle();
  log.push(
    pages(),
    backend.requests.slice(-14).map(({ method, path }) => method + ' ' + path),
  );
  // The order's id is taken from the paths requested so far. Without a match, indexing null throws
  // and the log is never printed.
  const id = /order-\d+/.exec(backend.requests.map(({ path }) => path).join(' '))![0];
  for (const path of [
    '/v4/order/:id/status',
    '/v2/order/:id',
    '/v3/order/:id',
    '/v4/order/:id',
    '/order/:id/detail',
  ]) {
    // A failing path is logged with its error, so the remaining ones are still tried.
    try {
      const r = await NetworkService.ajax('GET', path, { id }, null);
      // Keeps an excerpt of up to 80 characters before the street name and 30 after it. Braces are
      // excluded, so the excerpt can't cross into another object. No match gives undefined, which
      // is printed as null.
      log.push([path, JSON.stringify(r).match(/[^{}]{0,80}(Harbor|Ropewalk) St[^{}]{0,30}/)?.[0]]);
    } catch (e) {
      log.push([path, String(e)]);
    }
  }
  const texts = screen.queryAllByText(/Harbor|Ropewalk/).map((n) => n.props.children);
  log.push(texts);
  console.log(JSON.stringify(log, null, 1));
}, 60000);
