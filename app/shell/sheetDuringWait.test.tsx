/*
 * Checks that the sheet asking about an earlier order stays open while the page beneath it closes
 * or is replaced. Each case in the waits table brings the app to one press short of a request. The
 * test then holds the response, lets the sheet open, releases the response and compares the whole
 * stack of pages. A page that closed whatever is on top, instead of itself, would take the sheet
 * with it and fail here.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { changeAppState } from '@/platform/native/appState.web';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { openPage, pages, press, ratingCheckPasses, settle, setUpApp, signInAs } from '@test/app';
import { dishes, pressAdd } from '@test/dishes';
import { placeOrder } from '@test/orders';

const backend = setUpApp();

const QUESTION = 'Modal';

/** The customer returns to the app, which asks how an order was that has arrived meanwhile. */
async function questionOpens(): Promise<void> {
  // The two changes are separate, so that the app handles going to the background before it
  // becomes active again.
  act(() => changeAppState('background'));
  act(() => changeAppState('active'));
  await waitFor(() => expect(Navigation.modalKey).toMatch('order review'));
}

interface Wait {
  path: string;
  /** Leads to the last press, and returns it. */
  approach: () => Promise<() => void>;
  /** The pages above the tabs afterwards. */
  remain: string[];
}

const waits: Record<string, Wait> = {
  'a name is saved': {
    path: '/v2/account/profile',
    // The last press is returned and not made, because the test has to hold the response between
    // reaching the button and pressing it.
    async approach() {
      act(() => Navigation.switch('Profile'));
      press(await screen.findByText('Name'));
      fireEvent.changeText(await screen.findByTestId('first name'), 'Maja');
      return () => press('save');
    },
    remain: ['Profile'],
  },
  'an address is saved': {
    path: '/address-change',
    async approach() {
      const form = { type: 'Edit', changeSelectedAddress: true, address: homeOfMaya } as const;
      act(() => Navigation.switch('AddressEdit', form));
      const button = await screen.findByText('Save and continue');
      return () => press(button);
    },
    remain: [],
  },
  'a dish goes into the cart': {
    path: '/cart/menu-item',
    async approach() {
      const dish = { itemId: dishes.plain, hdrID: 'harborside', diningOption: 'DELIVERY' } as const;
      act(() => Navigation.switch('Meal', dish));
      await screen.findByText(/^nutrition & allergens/i);
      return pressAdd;
    },
    remain: [],
  },
};

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  openPage('About');
  await ratingCheckPasses();
  act(() => Navigation.switchToHomepage());
  // The order comes before the jump in time, so that it is old enough to be asked about when the
  // app returns.
  placeOrder(backend);
  backend.clock.advance(3_600_000);
});

test.each(Object.entries(waits))(
  'a question about an order outlives the page beneath that closes when %s',
  async (_name, { path, approach, remain }) => {
    const pressButton = await approach();
    await settle();
    // The hold must be in place before the press, or the response could arrive and close the page
    // before the sheet is open.
    const respond = backend.faults.hold(path);
    pressButton();
    await questionOpens();
    respond();
    // For the saved name this expects HomePage, Profile and the sheet: the form has closed and the
    // profile beneath it remains.
    await waitFor(() => expect(pages()).toEqual(['HomePage', ...remain, QUESTION]));
  },
);

test('a question about an earlier order stays open above the page that follows a new one', async () => {
  // This is a second order. The question concerns the one placed before the clock moved on.
  const { id: orderId } = placeOrder(backend);
  act(() => Navigation.switch('OrderProcessing', { orderId, source: 'PLACE_ORDER' }));
  await questionOpens();
  // The processing page moves on to the status page by itself, which takes longer than the default
  // timeout allows for.
  await waitFor(() => expect(pages()).toEqual(['HomePage', 'OrderStatus', QUESTION]), { timeout: 9_000 });
});
