import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { mealHopUpActions, MealHopUpSource } from '@/module/meal';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import type { Fault } from '@backend/faults';
import { accountsOf, findByEmail } from '@backend/world/account/accounts';
import { balancesOf } from '@backend/world/account/balances';
import { paymentMethodsOf } from '@backend/world/account/cards';
import { chargesOf } from '@backend/world/account/charges';
import { membershipOf } from '@backend/world/account/membership';
import { addressesOwnedBy, homeOfMaya } from '@backend/world/address/savedAddresses';
import { allOrdersOf } from '@backend/world/order/orders';
import { openPage, pages, pause, press, run, settle, setUpApp, signInAs } from '@test/app';
import { openCart, pressWhenShown } from '@test/cart';
import { addDishes, openCheckout, openPaySheet, typeCard } from '@test/checkout';
import { letTimeLeap } from '@test/clock';
import { cartSubtotal, dishes } from '@test/dishes';
import { addMealKits, openMealKitCheckout } from '@test/mealKitCart';
import { openMealKits } from '@test/mealKits';
import { placeOrder } from '@test/orders';

const backend = setUpApp();

interface Step {
  path: string;
  /** Its response is waited for, however long it takes. */
  isPurchase?: boolean;
  /** What tells whether it was done, once the phone has repeated it and the backend has rejected that. */
  lookup?: string;
  /** What the customer sees after going back, when nobody could tell. */
  resultOnReturn?: () => Promise<unknown>;
  /** Leads to the last press, and returns it. */
  approach: () => Promise<() => void>;
  /** What the customer sees once it is done. */
  result: () => Promise<unknown>;
  /** The same where the response to a repeated request doesn't tell that the first one was accepted. */
  resultOfRepeat?: () => Promise<unknown>;
  /** In cents. */
  charges?: number[];
  /** What else the backend holds then, and what that must be. */
  held?: [() => unknown, unknown];
  /** The same where the backend can't tell a repeated request from a second one. The customer sees it in the cart. */
  heldTwice?: unknown;
}

const accountOf = (name: string) => findByEmail(backend, `${name}@tolvik.example`)!;
const shows = (text: string | RegExp) => () => screen.findByText(text);
const opens = (page: RegExp) => () => waitFor(() => expect(pages().at(-1)).toMatch(page));
const type = async (id: string, text: string) => fireEvent.changeText(await screen.findByTestId(id), text);

/** The order that was asked about has the first card. */
async function openHelp(topic: string, isPickup = false): Promise<void> {
  await signInAs('maya', { at: homeOfMaya });
  openPage('Support', { orderId: placeOrder(backend, { isPickup }).id });
  const [row] = await screen.findAllByText(topic);
  press(row!);
}

const steps: Record<string, Step> = {
  'an order': {
    path: '/v3/checkout/order',
    isPurchase: true,
    lookup: '/order/general/active',
    resultOnReturn: opens(/^Order(Processing|Status)$/),
    async approach() {
      await signInAs('maya', { at: homeOfMaya });
      await addDishes();
      await openCheckout();
      return () => press('Place order — $3.66');
    },
    result: opens(/^Order(Processing|Status)$/),
    charges: [366],
  },
  'a meal-kit order': {
    path: 'POST /yarrowby/checkout/order',
    isPurchase: true,
    lookup: '/yarrowby/order/active',
    resultOnReturn: shows('Your order is confirmed'),
    async approach() {
      await openMealKits('maya');
      await addMealKits(backend);
      await openMealKitCheckout();
      return () => press('Place order — $95.76');
    },
    result: shows('Your order is confirmed'),
    charges: [9576],
  },
  'a first subscription': {
    path: 'POST /yarrowby/checkout/order',
    isPurchase: true,
    lookup: '/account/active-subscription',
    resultOnReturn: shows('You’ve unlocked 15% off everything'),
    async approach() {
      addressesOwnedBy('user-jonas', backend).push({ ...homeOfMaya, id: 'address-jonas-2' });
      await openMealKits('jonas');
      await addMealKits(backend, 'SUBSCRIBE_AND_SAVE');
      await openMealKitCheckout();
      press('apple_pay_place_order');
      const sheet = await openPaySheet();
      expect(sheet.total).toBe('86.92');
      return () => sheet.pay();
    },
    result: shows('You’ve unlocked 15% off everything'),
    charges: [8692],
  },
  'a gift card': {
    path: '/gift-card/order',
    isPurchase: true,
    async approach() {
      await signInAs('maya');
      openPage('GiftCardHomePage');
      await screen.findByText('Buy gift card');
      await settle();
      press('Buy gift card');
      await type('gift_recipient_name', 'Ada');
      await type('gift_recipient_email', 'ada@example.com');
      await type('gift_sender_name', 'Maya');
      press('Continue to checkout');
      press(await screen.findByTestId('terms_unselected'));
      return () => press('Buy gift card');
    },
    // No request can find it. The customer is warned, at the latest by the next press.
    async result() {
      const warning = 'You may already have bought this gift card';
      await waitFor(() => screen.queryByText(warning) ?? screen.getByTestId('error_message'));
      if (screen.queryByText(warning)) return;
      await waitFor(() => expect(screen.queryByTestId('error_message')).toBeNull());
      press('Buy gift card');
      await screen.findByText(warning);
    },
    charges: [5000],
  },
  'a redemption': {
    path: '/gift-card/redeem',
    lookup: '/account/gift-card-balance',
    async approach() {
      await signInAs('jonas');
      openPage('RedeemPage', { source: 'ACCOUNT' });
      await type('gift_card_input', 'DINNER25');
      return () => press('Redeem gift card');
    },
    result: shows('Your $25.00 gift card has been redeemed'),
    held: [() => balancesOf(backend, accountOf('jonas')).giftCard.cents, 2500],
  },
  'a tip': {
    path: '/v4/order/:orderId/tip',
    lookup: '/v7/order/:orderId/receipt',
    async approach() {
      await signInAs('maya');
      openPage('OrderDetail', { orderId: 'order-maya-recent' });
      await pressWhenShown('Add tip');
      await pressWhenShown('20%');
      await waitFor(() => expect(screen.getByTestId('amount_on_tip_hopup')).toHaveTextContent('$8.66'));
      return () => press('submit_on_tip_hopup');
    },
    async result() {
      await screen.findByText('Your tip has been added');
      await screen.findByText('Change tip');
    },
    charges: [866],
  },
  'a cancellation': {
    path: '/v3/order/:orderId/cancel',
    lookup: '/v4/order/:orderId/status',
    async approach() {
      await openHelp('Cancel order');
      await screen.findByText(/You can cancel your order/);
      press(screen.getByRole('button', { name: 'Cancel order' }));
      await pressWhenShown('Yes, please cancel');
      press(await screen.findByTestId('NO_LONGER_WANTED'));
      const submit = await screen.findByTestId('submit_button');
      return () => press(submit);
    },
    result: shows(/Your order has been canceled/),
    held: [() => allOrdersOf(backend).at(-1)?.stoppedAs, 'CANCELED'],
  },
  'a switch to delivery': {
    path: '/self-service/active-order/change-dining-option/submit',
    async approach() {
      await openHelp('Edit order', true);
      await pressWhenShown('Switch to delivery');
      press(await screen.findByTestId('delivery_button'));
      await screen.findByText('Home');
      press('Update');
      await screen.findByText('Enter tip amount');
      press('Update');
      const confirm = await screen.findByText('Yes, update');
      return () => press(confirm);
    },
    result: shows('Your order has been updated'),
    resultOfRepeat: shows('You have already made an update to this order.'),
    charges: [866],
  },
  'a new card': {
    path: '/v2/credit-card',
    lookup: 'GET /credit-card',
    async approach() {
      await signInAs('maya');
      openPage('AccountPayment', { source: 'ACCOUNT' });
      await screen.findByText('Visa - 4242');
      press('add_payment_on_account_payment_list_page');
      await typeCard('5555555555554444');
      return () => press('confirm_on_add_payment_page');
    },
    result: shows('Mastercard - 4444'),
    held: [() => paymentMethodsOf(backend, accountOf('maya')).cards.length, 4],
  },
  'a dish for the cart': {
    path: '/cart/menu-item',
    async approach() {
      await signInAs('maya', { at: homeOfMaya });
      openPage('Terms');
      const dish = { itemId: dishes.plain, hdrID: 'harborside', diningOption: 'DELIVERY' } as const;
      await run(mealHopUpActions.showIDPHopUp({ ...dish, source: MealHopUpSource.GO_TOS }));
      const add = await screen.findByText('Add — $13.90');
      return () => press(add);
    },
    result: opens(/^Terms$/),
    held: [cartSubtotal, '$13.90'],
    heldTwice: '$27.80',
  },
  'a deletion of the account': {
    path: 'DELETE /account',
    async approach() {
      await signInAs('jonas');
      openPage('Settings');
      await pressWhenShown('Delete account');
      press(await screen.findByTestId('delete account button'));
      const confirm = await screen.findByText('Yes, delete my account');
      return () => press(confirm);
    },
    result: shows('Request received'),
    held: [() => accountsOf(backend).filter(({ info }) => info.first_name === 'Jonas').length, 0],
  },
  'a membership': {
    path: '/tolvik-membership/join',
    isPurchase: true,
    async approach() {
      await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
      await addDishes();
      await openCart();
      press(await screen.findByTestId('membership_upsell_banner_on_shop_cart_page'));
      await pressWhenShown('Start 30-day free trial');
      const sheet = await openPaySheet();
      return () => sheet.pay();
    },
    result: shows('Return to cart'),
    resultOfRepeat: opens(/^MembershipLanding$/),
    charges: [0],
    held: [() => membershipOf(backend, accountOf('jonas'))?.state, 'renewing'],
  },
};

describe.each(Object.entries(steps))('%s is made once, and the customer knows,', (_name, step) => {
  const { path, approach, lookup, result, resultOfRepeat = result, charges = [], held, heldTwice } = step;

  async function expectMadeOnce(fault?: Fault): Promise<void> {
    await settle();
    expect(screen.queryByTestId('error_message')).toBeNull();
    expect(chargesOf(backend).map(({ cents }) => cents)).toEqual(charges);
    if (held) expect(await held[0]()).toEqual((fault === 'repeated' && heldTwice) || held[1]);
  }

  test.each<[string, Fault]>([
    ['is lost', { afterwards: 'refused' }],
    ['is an error', { afterwards: { status: 500, body: {} } }],
    ['is lost, and the phone repeats the request', 'repeated'],
  ])('when the response %s', async (_fault, fault) => {
    const pressButton = await approach();
    await settle();
    backend.faults.add(path, fault, 1);
    pressButton();
    await (fault === 'repeated' ? resultOfRepeat() : result());
    await expectMadeOnce(fault);
  });

  test('when it is lost to somebody who has gone back meanwhile', async () => {
    const pressButton = await approach();
    await settle();
    let lose = () => {};
    const until = new Promise<void>((resolve) => (lose = resolve));
    backend.faults.add(path, { afterwards: { until, status: 500, body: {} } }, 1);
    pressButton();
    while (backend.faults.isPlanned(path)) await pause(20);
    // Nothing leads away from an order that is being placed.
    const isBlocked = pressBackButton();
    if (!isBlocked) act(Navigation.goBack);
    lose();
    if (isBlocked) await result();
    await expectMadeOnce();
  });

  if (lookup) {
    test('and nobody is told otherwise while it can’t be looked up', async () => {
      const pressButton = await approach();
      await settle();
      const stack = pages();
      backend.faults.add(path, 'repeated', 1);
      backend.faults.add(lookup, 'refused');
      pressButton();
      await screen.findByText(PromptConfig.NETWORK_ERROR);
      expect(stack).toEqual(expect.arrayContaining(pages()));
      backend.faults.clear();
      act(Navigation.goBack);
      await step.resultOnReturn?.();
      await waitFor(() => expect(screen.queryByTestId('error_message')).toBeNull());
      await expectMadeOnce();
    });
  }

  if (step.isPurchase) return;

  test('when the response comes too late', async () => {
    const pressButton = await approach();
    await settle();
    const respond = backend.faults.holdResponse(path);
    letTimeLeap();
    pressButton();
    while (backend.faults.isPlanned(path)) await pause(20);
    // The leap would time out whatever else the app is asking for.
    await settle(1);
    act(() => jest.advanceTimersByTime(61_000));
    jest.useRealTimers();
    await result();
    const stack = pages();
    respond();
    await expectMadeOnce();
    expect(pages()).toEqual(stack);
  });
});
