import { act, waitFor } from '@testing-library/react-native';
import { actionsOf } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { sessionsOf } from '@backend/session';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { openPage, pages, run, settle, setUpApp, signInAs } from '@test/app';
import { addDishes, openCheckout } from '@test/checkout';
import { placeOrder } from '@test/orders';

const backend = setUpApp();

const openTracking = async () =>
  openPage('OrderStatus', { orderId: placeOrder(backend).id, source: 'DEEP_LINK' });
const checkOut = () => addDishes().then(openCheckout);

test.each([
  { page: 'the tracking page', open: openTracking, left: ['HomePage'] },
  { page: 'the saved cards', open: async () => openPage('AccountPayment'), left: ['HomePage'] },
  { page: 'the checkout', open: checkOut, left: ['HomePage', 'ShopCart'] },
])('when the backend demands a new login, going back does not return to $page', async ({ open, left }) => {
  await signInAs('maya', { at: homeOfMaya });
  await open();
  await settle();

  sessionsOf(backend).find(SessionService.sessionToken!)!.account = null;
  await run(actionsOf('profile').getProfile(true));
  await settle();
  await waitFor(() => expect(pages()).toEqual([...left, 'Login']));

  act(() => Navigation.goBack());
  await settle();
  expect(pages()).toEqual(left);
});
