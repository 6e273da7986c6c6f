import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, logger } from '@/framework';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import type { ResponseFault } from '@backend/faults';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { openPage, orderTo, pages, press, settle, setUpApp, signInAs } from '@test/app';
import { openCart } from '@test/cart';
import { addDishes } from '@test/checkout';

const backend = setUpApp();

interface Wait {
  path: string;
  /** In place of the backend's own. */
  response?: Extract<ResponseFault, { status: number }>;
  /** Leads to the last press, and returns it. */
  approach: () => Promise<() => void>;
  /** What was ordered is told all the same. */
  tells?: RegExp | string;
  /** Whatever must not have happened. */
  check?: () => void;
}

async function openAbout(): Promise<void> {
  await signInAs('maya', { at: homeOfMaya });
  openPage('About');
}

const failedLoad = (path: string, page: 'Credit' | 'AddressList' | 'PickUpLocation' | 'ShopCart'): Wait => ({
  path,
  response: { status: 500, body: {} },
  async approach() {
    await openAbout();
    return () => act(() => Navigation.switch(page));
  },
});

const waits: Record<string, Wait> = {
  'a page that fails to load': failedLoad('/account/credit-history', 'Credit'),
  'a list of addresses that fails to load': failedLoad('/v4/address', 'AddressList'),
  'a list of pickup locations that fails to load': failedLoad('/tolvik-hdr/search', 'PickUpLocation'),
  'a cart that fails to load': {
    ...failedLoad('/v7/cart', 'ShopCart'),
    async approach() {
      await openAbout();
      await settle();
      backend.faults.add('/cart/banner', { status: 500 });
      return () => act(() => Navigation.switch('ShopCart'));
    },
  },
  'a redemption': {
    path: '/gift-card/redeem',
    async approach() {
      await signInAs('jonas');
      openPage('RedeemPage', { source: 'ACCOUNT' });
      fireEvent.changeText(await screen.findByTestId('gift_card_input'), 'DINNER25');
      return () => press('Redeem gift card');
    },
    tells: 'Your $25.00 gift card has been redeemed',
  },
  'a zip code for a membership': {
    path: '/session/zip-code',
    async approach() {
      await signInAs('jonas');
      await orderTo({ ...homeOfMaya, id: null, zip_code: null });
      await addDishes();
      await openCart();
      press(await screen.findByTestId('membership_upsell_banner_on_shop_cart_page'));
      fireEvent.changeText(await screen.findByPlaceholderText('Enter your zip code'), '07930');
      return () => press('Update');
    },
  },
  'a save of the foods to avoid': {
    path: '/allergen',
    async approach() {
      await openAbout();
      act(() => Navigation.switch('Allergens', { source: 'Account' }));
      await screen.findByText('Soy');
      await settle();
      press('Soy');
      return () => press('save_button_on_allergens_page');
    },
  },
  'a save of a card': {
    path: '/credit-card/card-maya-expired',
    async approach() {
      await openAbout();
      act(() => Navigation.switch('AccountPayment', {}));
      press(await screen.findByTestId('Amex - 0005 edit'));
      fireEvent.changeText(await screen.findByTestId('expiration date text'), '11/38');
      return () => press('save changes button');
    },
  },
  'a new phone number': {
    path: '/user/change-phone/sms-verification-code',
    async approach() {
      await openAbout();
      act(() => Navigation.switch('Profile'));
      press(await screen.findByText('Phone'));
      fireEvent.changeText(await screen.findByTestId('phone'), '2015550177');
      return () => press('save');
    },
  },
  'a link to a delivery point': {
    path: '/session-address/change-to-corporate-address',
    async approach() {
      await openAbout();
      act(() => Navigation.switch('Terms'));
      const link = { corporate_client_name: 'Halden Robotics' };
      return () => dispatch(actionsOf('deliveryAddressList').deeplink(link));
    },
    check: () => expect(SessionService.address?.corporate_client_id).toBe('spot-halden'),
  },
};

test('a load for the page beneath, begun just before the one on top closes, says that it has failed', async () => {
  await openAbout();
  act(() => Navigation.switch('Terms'));
  await settle();
  backend.faults.add('/account/profile', { status: 500 }, 1);
  act(() => {
    dispatch(actionsOf('profile').getProfile());
    Navigation.goBack();
  });
  await screen.findByTestId('error_message');
});

test('the back button of a phone leaves a page that didn’t load as the header’s does', async () => {
  await openAbout();
  const log = jest.spyOn(logger, 'info');
  act(() => Navigation.showNetworkError(Date.now(), 'About', () => {}, Navigation.goBack));
  act(() => void pressBackButton());
  expect(pages()).toEqual(['HomePage']);
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ action: 'RDP_BACK_ACTION' }));
});

test.each(Object.entries(waits))('%s leads nobody away who has gone back', async (_name, wait) => {
  const { path, response, approach, tells, check } = wait;
  const pressButton = await approach();
  await settle();
  const respond = backend.faults.hold(path, response);
  pressButton();
  await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
  act(() => {
    if (!pressBackButton()) Navigation.goBack();
  });
  const stack = pages();
  respond();
  await settle();
  if (tells) await screen.findByText(tells);
  expect(pages()).toEqual(stack);
  expect(screen.queryByTestId('error_message')).toBeNull();
  check?.();
});
