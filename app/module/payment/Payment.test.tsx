import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getRootState, logger } from '@/framework';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { shownAlerts } from '@/platform/native/systemAlert.web';
import { walletStandIn } from '@/platform/native/wallet.web';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { PaymentWebService } from '@/service/api/PaymentWebService';
import { Navigation } from '@/service/Navigation';
import { PromptConfig } from '@/shared/PromptConfig';
import { findByEmail } from '@backend/world/account/accounts';
import { balancesOf } from '@backend/world/account/balances';
import {
  bodiesOf,
  eventsNamed,
  hearActions,
  openPage,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
  tapAgain,
} from '@test/app';
import { lostResponses, typeCard } from '@test/checkout';
import { paymentActions } from './index';
import type { PaymentListParams } from './type';

const backend = setUpApp();

const MASTERCARD = '5555555555554444';
/**
 * The choice that most chooser tests start from, in the shape the calling page passes in.
 */
const visa = { id: 'card-maya', credit_card_info: 'Visa - 4242', is_expired: false };

/**
 * Puts another page beneath the chooser, so a test can tell closing the chooser from leaving the
 * flow. `params` is spread last and would replace the default callback. Settling afterwards lets
 * the first requests finish before a test acts.
 */
async function openChooser(params: PaymentListParams) {
  const callback = jest.fn();
  openPage('PrivacyPolicy', {});
  Navigation.push('PaymentList', { callback, ...params });
  await screen.findByText('Apple Pay');
  await settle();
  return callback;
}

async function openAccountList(): Promise<void> {
  openPage('AccountPayment', { source: 'ACCOUNT' });
  await screen.findByText('Visa - 4242');
}

/**
 * Returns right after the press, without waiting for the card to be saved. Tests use that gap to
 * leave the form or to look for an error.
 */
async function addCard(number: string): Promise<void> {
  await typeCard(number);
  press('confirm_on_add_payment_page');
}

beforeEach(() => signInAs('maya'));

describe('the chooser', () => {
  // The columns are the calling flow, the row tapped, the callback's arguments, whether the choice
  // is sent to the backend, and whether the chooser closes. In the last row the tapped Amex is the
  // expired card, so the earlier Visa is handed back instead.
  test.each([
    ['TOLVIK_CHECKOUT', 'Visa - 0002', ['card-maya-declined', 'CREDIT_CARD', 'Visa - 0002'], true, true],
    ['TOLVIK_CHECKOUT', 'Apple Pay', ['', 'APPLE_PAY', 'Apple Pay'], true, true],
    ['GIFT_CARD', 'Apple Pay', ['', 'APPLE_PAY', 'Apple Pay'], false, true],
    ['MEMBERSHIP_LANDING', 'Apple Pay', ['', 'APPLE_PAY', 'Apple Pay'], true, false],
    ['YK_CHECKOUT', 'Amex - 0005', ['card-maya', 'CREDIT_CARD', 'Visa - 4242'], false, false],
  ] as const)('for %s, a tap on %s hands back %j', async (source, row, choice, isStored, goesBack) => {
    const callback = await openChooser({ source, payment_method: 'CREDIT_CARD', credit_card: visa });
    press(row);
    press('done');
    await settle();
    expect(callback.mock.calls).toEqual([choice]);
    // Apple Pay has no card id: the callback gets an empty string, while the request carries null.
    const stored = { credit_card_id: choice[0] || null, payment_method: choice[1] };
    expect(bodiesOf('/checkout/payment')).toEqual(isStored ? [stored] : []);
    expect(pages().includes('PaymentList')).toBe(!goesBack);
  });

  // No payment method is passed in, so pressing back must bring up the prompt instead of closing
  // the chooser.
  test('keeps a customer whose flow has nothing to pay with', async () => {
    await openChooser({ source: 'TOLVIK_CHECKOUT' });
    pressBackButton();
    await screen.findByText(PromptConfig.NO_SELECT_PAYMENT_TITLE);
    expect(eventsNamed('Payment_Methods_Viewed')).toMatchObject([
      { Page_Source: 'Checkout', Click_Source: 'Payment Method', Payment_Methods_Count: '4' },
    ]);
  });

  test('offers another try when the cards could not be loaded', async () => {
    // The fault applies to one request, so the retry gets the cards. The chosen Visa must then be
    // selected again in the store.
    backend.faults.add('GET /credit-card', { status: 500 }, 1);
    await openChooser({ source: 'TOLVIK_CHECKOUT', payment_method: 'CREDIT_CARD', credit_card: visa });
    press('try_again_button');
    await screen.findByText('Visa - 4242');
    await waitFor(() => expect(getRootState().app.payment.creditId).toBe(visa.id));
    expect(screen.queryByTestId('try_again_button')).toBeNull();
  });

  test.each([
    ['cards', 'GET /credit-card', paymentActions.reloadCards(), 'Visa - 4242'],
    ['gift card', 'GET /account/gift-card-balance', paymentActions.getGiftCardData(), '$25.00'],
  ])(
    'shows the %s though a second request for it fails before the first responds',
    async (_name, path, again, text) => {
      // The amount is in cents, so 2500 appears as $25.00.
      balancesOf(backend, findByEmail(backend, 'maya@tolvik.example')!).giftCard.add(2500, 'Redeemed');
      const respond = backend.faults.holdResponse(path);
      openPage('PaymentList', { source: 'TOLVIK_CHECKOUT', callback: jest.fn() });
      // Once the hold is no longer planned, the first request has taken it. Planning the 500 any
      // earlier could make it hit the first request instead of the second.
      await waitFor(() => expect(backend.faults.isPlanned(path)).toBe(false));
      backend.faults.add(path, { status: 500 }, 1);
      await run(again);
      // The first response is released after the second request has failed, and its data must
      // still reach the page.
      respond();
      await screen.findByText(text);
    },
  );

  // Every request for the cards is refused here, yet the customer came with a method already
  // chosen, so going back needs no prompt.
  test('can be left when the cards could not be loaded', async () => {
    backend.faults.add('GET /credit-card', 'refused');
    await openChooser({ source: 'TOLVIK_CHECKOUT', payment_method: 'CREDIT_CARD', credit_card: visa });
    pressBackButton();
    expect(pages()).toEqual(['HomePage', 'PrivacyPolicy']);
  });

  // Both lists keep their data in the same `app.payment` state. Opening and closing the account's
  // list must therefore not leave the chooser without its methods or its selection.
  test('still has its methods after the account’s list lay over it', async () => {
    await openChooser({ source: 'TOLVIK_CHECKOUT', payment_method: 'CREDIT_CARD', credit_card: visa });
    Navigation.push('AccountPayment');
    await screen.findByText('Redeem Gift Card');
    await settle();
    act(Navigation.goBack);
    await waitFor(() => expect(getRootState().app.payment.creditId).toBe(visa.id));
    screen.getByText('Visa - 0002');
    screen.getByText('Apple Pay');
  });

  test('keeps the chosen card when another one is deleted', async () => {
    await openChooser({ source: 'TOLVIK_CHECKOUT', payment_method: 'CREDIT_CARD', credit_card: visa });
    // Leaving out the Visa gives two other cards, so the test can choose one and delete the other.
    const [chosen, deleted] = getRootState().app.payment.payments.filter(({ id }) => id !== visa.id);
    await run(paymentActions.setCredit(chosen!.id, 'Visa - 0002'));
    await run(paymentActions.deleteCreditCard(deleted!.id));
    expect(getRootState().app.payment.creditId).toBe(chosen!.id);
  });

  test('hands a new card to the gift-card purchase', async () => {
    // Listening starts before the purchase opens, so that no action is missed. This chooser gets
    // no callback, and the new card arrives through the action instead.
    const heard = hearActions('giftCard/updatePayment');
    openPage('GiftCardCheckout');
    Navigation.push('PaymentList', { source: 'GIFT_CARD' });
    press(await screen.findByText('Add payment method'));
    await addCard(MASTERCARD);
    // Saving must close both the form and the chooser above the checkout.
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'GiftCardCheckout']));
    expect(heard).toMatchObject([['giftCard/updatePayment', { credit_card_info: 'Mastercard - 4444' }]]);
  });
});

describe('the account’s list', () => {
  test('shows the cards although the wallet can’t be asked', async () => {
    // An error as the readiness makes the wallet's check fail. `openAccountList` already waits for
    // a card, so the cards are known to be shown when Apple Pay is looked for.
    walletStandIn.readiness = new Error('No wallet service');
    await openAccountList();
    expect(screen.queryByText('Apple Pay')).toBeNull();
  });

  test('gets a new card whose number and CVC reach nobody but the SDK', async () => {
    await openAccountList();
    press('add_payment_on_account_payment_list_page');
    // The first attempt fails on purpose, so the search below also covers what an error leaves in
    // the logs and the state. The second press sends the same form again.
    backend.faults.add('POST /v2/credit-card', { status: 500 }, 1);
    await addCard(MASTERCARD);
    await screen.findByText(PromptConfig.INTERNAL_ERROR);
    press('confirm_on_add_payment_page');
    await screen.findByText('Mastercard - 4444');

    expect(eventsNamed('Payment_Added')).toMatchObject([
      { Page_Source: 'Account', Payment_Method_Type: 'Mastercard' },
    ]);
    // Gathers the places where card data could end up: requests, logs, state, analytics events and
    // route params.
    const traces = [
      backend.requests,
      logger.collect(),
      getRootState(),
      mParticleStandIn.events,
      Navigation.routes,
    ];
    // Finds the number with or without a space in its middle, and the CVC as a quoted value, also
    // when its closing quote is escaped within nested JSON. Up to 40 characters on either side are
    // matched too, so a failure shows where the value was found.
    expect(JSON.stringify(traces).match(/.{0,40}(5555 ?5555|"987\\?").{0,40}/g)).toBeNull();
  });

  test.each([
    ['', false],
    [', also when the wallet’s own mark comes late', true],
  ])('marks one default method after a new default card%s', async (_, isWalletLate) => {
    // The wallet is the default at first, so the new default card has to take the mark away from
    // it.
    await PaymentWebService.updateDefaultPaymentMethod({ default_payment_method: 'APPLE_PAY' });
    // In the late case the wallet's answer is held until the new card is listed. Applied as it
    // stands, it would mark a second default.
    const respond = backend.faults.holdResponse('/default-payment-method/check');
    if (!isWalletLate) respond();
    await openAccountList();
    if (!isWalletLate) await screen.findByText('Default');
    press('add_payment_on_account_payment_list_page');
    await typeCard(MASTERCARD);
    press('make default button');
    press('confirm_on_add_payment_page');
    await screen.findByText('Mastercard - 4444');
    respond();
    await settle();
    expect(screen.getAllByText('Default')).toHaveLength(1);
  });

  test('opens the card that was pressed last, also when the one before responds after it', async () => {
    await openAccountList();
    const respond = backend.faults.holdResponse('GET /credit-card/:id');
    press('Amex - 0005 edit');
    // Waits until the Amex request has taken the hold, so that the Visa request goes through at
    // once and the Amex answer comes last.
    await waitFor(() => expect(backend.faults.isPlanned('GET /credit-card/:id')).toBe(false));
    press('Visa - 4242 edit');
    await screen.findByDisplayValue('**** **** **** 4242');
    respond();
    await settle();
    screen.getByDisplayValue('**** **** **** 4242');
    // A single edit page also shows that the late answer hasn't pushed another one.
    expect(pages()).toEqual(['HomePage', 'AccountPayment', 'EditPayment']);
  });

  test('opens a card of which the backend leaves out the expiry', async () => {
    await openAccountList();
    // The answer holds nothing but the last four digits, so the form must open without an expiry
    // to fill in.
    backend.faults.add('GET /credit-card/:id', { status: 200, body: { last_four_digits: '4242' } });
    press('Visa - 4242 edit');
    await screen.findByDisplayValue('**** **** **** 4242');
  });

  // The last number ends like the Visa already on the account and is reported as a duplicate.
  // Whatever the reason for a refusal, the form stays open and no `Payment_Added` event is sent.
  test.each([
    ['4242424242424241', PromptConfig.INVALID_EXPIRY_CARD_TITLE],
    ['4000000000000341', PromptConfig.INVALID_EXPIRY_CARD_TITLE],
    ['4000000000000119', PromptConfig.INTERNAL_ERROR],
    ['4242424242424242', PromptConfig.DUPLICATED_CREDIT_CARD],
  ])('the card %s is refused with %j', async (number, message) => {
    openPage('AddPayment', {});
    await addCard(number);
    await screen.findByText(message);
    expect(pages()).toContain('AddPayment');
    expect(eventsNamed('Payment_Added')).toEqual([]);
  });

  test('a form that was left while its card was saved closes no other page', async () => {
    // Two pages lie beneath the form. If the finished save went back regardless, it would close
    // `Terms`, and the stack compared at the end would be shorter.
    openPage('PrivacyPolicy', {});
    Navigation.push('Terms', {});
    Navigation.push('AddPayment', {});
    await addCard(MASTERCARD);
    pressBackButton();
    await waitFor(() => expect(requestsTo('POST /v2/credit-card')).toHaveLength(1));
    await settle();
    expect(pages()).toEqual(['HomePage', 'PrivacyPolicy', 'Terms']);
  });

  // Each row is tried with the ordinary answer and with a 500. After the page is left, the first
  // must not open anything and the second must not show an error.
  test.each([
    ['Amex - 0005 edit', 'GET /credit-card/:id', undefined],
    ['Amex - 0005 edit', 'GET /credit-card/:id', { status: 500 }],
    ['Apple Pay', 'PUT /default-payment-method/check', undefined],
    ['Apple Pay', 'PUT /default-payment-method/check', { status: 500 }],
  ])('that is left while %s opens is followed by nothing (%s, %j)', async (row, path, replacement) => {
    await openAccountList();
    await settle();
    const respond = backend.faults.hold(path, replacement);
    press(row);
    act(Navigation.goBack);
    respond();
    await settle();
    expect(pages()).toEqual(['HomePage']);
    expect(screen.queryByText(PromptConfig.INTERNAL_ERROR)).toBeNull();
  });

  test('asks before an edit is lost, and saves it', async () => {
    await openAccountList();
    press('Amex - 0005 edit');
    fireEvent.changeText(await screen.findByTestId('expiration date text'), '11/38');
    // Going back with an unsaved change brings up the question, and saving from there closes the
    // form.
    pressBackButton();
    await screen.findByText('Would you like to save your changes?');
    press('Save changes');
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'AccountPayment']));
    // The typed 11/38 is sent as a separate month and a four-digit year, along with the fields
    // that were not touched.
    expect(bodiesOf('PUT /credit-card/card-maya-expired')).toEqual([
      { expiration_month: '11', expiration_year: '2038', billing_zip_code: '07030', is_default: false },
    ]);
    expect(screen.queryByText('Expired')).toBeNull();
  });

  // The first card is deleted and leaves two. The second is kept: a modal opens over the edit page
  // and the count remains three.
  test.each([
    ['Visa - 0002', ['HomePage', 'AccountPayment'], 2],
    ['Visa - 4242', ['HomePage', 'AccountPayment', 'EditPayment', 'Modal'], 3],
  ])('deleting %s leaves %j and %d cards', async (card, stack, count) => {
    await openAccountList();
    press(`${card} edit`);
    press(await screen.findByTestId('delete button'));
    // A second tap must not raise a second alert. The alert's last button is the one that
    // confirms.
    tapAgain('delete button');
    expect(shownAlerts).toHaveLength(1);
    shownAlerts[0]?.buttons.at(-1)?.onPress?.();
    await waitFor(() => expect(pages()).toEqual(stack));
    expect(getRootState().app.payment.payments).toHaveLength(count);
  });

  // The app sees the deletion fail in each of these ways, but the card must still disappear from
  // the list.
  test.each(lostResponses)('lacks a deleted card although the response was lost (%j)', async (fault) => {
    await openAccountList();
    backend.faults.add('DELETE /credit-card/:id', fault, 1);
    await run(paymentActions.deleteCreditCard('card-maya-declined'));
    await waitFor(() => expect(screen.queryByText('Visa - 0002')).toBeNull());
  });

  test('makes the wallet the default in the place of a card', async () => {
    await openAccountList();
    press('Apple Pay');
    press(await screen.findByRole('switch'));
    press('save_payment_method');
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'AccountPayment']));
    // Checks both sides of the change, since the wallet's flag and the cards' flags are stored
    // apart and could otherwise both claim the default.
    const { nativePayIsDefault, payments } = getRootState().app.payment;
    expect([nativePayIsDefault, payments.some((card) => card.is_default)]).toEqual([true, false]);
  });
});
