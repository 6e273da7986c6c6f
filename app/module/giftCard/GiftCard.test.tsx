import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch, getRootState, logger } from '@/framework';
import { app, captureError } from '@/framework/app';
import { LoginAction } from '@/module/login';
import { ApplePayManager } from '@/platform/native/wallet';
import { Navigation } from '@/service/Navigation';
import { SessionService } from '@/service/SessionService';
import { maskedKeywords } from '@/shell/start/maskedKeywords';
import { sessionsOf } from '@backend/session';
import { chargesOf } from '@backend/world/account/charges';
import { giftCardsOf } from '@backend/world/account/giftCards';
import {
  bodiesOf,
  eventsNamed,
  openPage,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
  takeScriptErrors,
} from '@test/app';
import { pressWhenShown } from '@test/cart';
import { openPaySheet, rejection } from '@test/checkout';
import { giftCardActions, redeemActions, RedeemHistoryActions } from './actions';

const backend = setUpApp();
const ORDER = '/gift-card/order';
const HISTORY = '/account/gift-card-history';
const type = (id: string, text: string) => fireEvent.changeText(screen.getByTestId(id), text);
const waitForPage = (name: string) => waitFor(() => expect(pages().at(-1)).toBe(name));

beforeEach(() => signInAs('jonas'));

describe('buying', () => {
  async function fillForm(): Promise<void> {
    openPage('About');
    await run(giftCardActions.linkToGiftCardPurchase());
    await screen.findByText('Choose a design');
    type('gift_recipient_name', 'Ada');
    type('gift_recipient_email', 'Ada@Example.com');
    type('gift_message', '  ');
    type('gift_sender_name', 'Jonas');
  }

  async function buy(): Promise<void> {
    await fillForm();
    press('Continue to checkout');
    press(await screen.findByTestId('terms_unselected'));
    press('Buy gift card');
  }

  test('sends one order however often the button is pressed, and leaves only the success page', async () => {
    await buy();
    const sheet = await openPaySheet();
    press(screen.getByTestId('buy_gift_card_button'));
    sheet.pay();
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'About', 'BuyGiftCardSuccess']));
    expect(bodiesOf(ORDER)).toMatchObject([
      {
        agree_terms: true,
        gift_card: {
          amount: 50,
          amount_option_type: 'FIXED',
          recipient_email: 'ada@example.com',
          gift_card_message: null,
        },
        payment: {
          payment_method: 'APPLE_PAY',
          apple_pay_token: expect.any(String),
          credit_card_id: null,
          payable: 50,
        },
      },
    ]);
    expect(sheet.completions).toMatchObject([{ result: { clientSecret: expect.any(String) } }]);
    expect(eventsNamed('Gift_Card_Order')).toMatchObject([
      { Gift_Card_Selection: 'Pre_Select', Gift_Message: 'null', Design_Selected: '1' },
    ]);
  });

  test('a checkout that is used up is reloaded with a warning, and the next press buys with the new one', async () => {
    await signInAs('maya');
    backend.faults.add(ORDER, rejection('INVALID_CHECKOUT_ID'), 1);
    await buy();
    await pressWhenShown('Got it');
    expect(requestsTo('/gift-card/checkout')).toHaveLength(2);
    await settle();
    press('Buy gift card');
    await waitForPage('BuyGiftCardSuccess');
    expect(bodiesOf(ORDER)[1]).toMatchObject({
      payment: {
        payment_method: 'CREDIT_CARD',
        credit_card_id: 'card-maya',
        apple_pay_token: null,
        google_pay_token: null,
      },
    });
    expect(chargesOf(backend)).toMatchObject([{ cents: 5000, cardId: 'card-maya' }]);
  });

  const MAY_BE_BOUGHT = 'You may already have bought this gift card';
  test.each([
    ['the response was an error', { afterwards: { status: 500, body: {} } }, MAY_BE_BOUGHT],
    ['the response was lost', { afterwards: 'refused' }, MAY_BE_BOUGHT],
    ['the order never arrived', 'refused', 'Your gift card has been purchased'],
  ] as const)('when %s, the next press buys no second gift card: %j', async (_, fault, text) => {
    await signInAs('maya');
    backend.faults.add(ORDER, fault, 1);
    await buy();
    await waitFor(() => expect(requestsTo(ORDER)).toHaveLength(1));
    await settle();
    act(() => Navigation.goBack());
    press('Continue to checkout');
    press(await screen.findByTestId('terms_unselected'));
    press('Buy gift card');
    await screen.findByText(text);
    expect(chargesOf(backend)).toMatchObject([{ cents: 5000 }]);
    expect(eventsNamed('Gift_Card_Order')).toHaveLength(text === MAY_BE_BOUGHT ? 0 : 1);
  });

  test.each([
    ['address', () => type('gift_recipient_email', 'ada@home.example')],
    ['amount', () => press('$25')],
  ])('a purchase in doubt is mentioned before a gift card with another %s is bought', async (_, change) => {
    await signInAs('maya');
    backend.faults.add(ORDER, { afterwards: { status: 500, body: {} } }, 1);
    await buy();
    await waitFor(() => expect(requestsTo(ORDER)).toHaveLength(1));
    await settle();
    act(() => Navigation.goBack());
    change();
    press('Continue to checkout');
    await screen.findByText(MAY_BE_BOUGHT);
    press('Got it');
    await waitForPage('BuyGiftCard');
    press('Continue to checkout');
    press(await screen.findByTestId('terms_unselected'));
    press('Buy gift card');
    await waitForPage('BuyGiftCardSuccess');
  });

  async function buyAfterLoginEnded(): Promise<void> {
    sessionsOf(backend).find(SessionService.sessionToken ?? '')!.expiresAt = 0;
    press('Buy gift card');
    await waitForPage('Login');
    await settle();
    await run(LoginAction.loginByEmail({ email: 'maya@tolvik.example', password: 'Kitchen-101' }));
  }

  test('a purchase in doubt is remembered when the next press ends at the login', async () => {
    await signInAs('maya');
    backend.faults.add(ORDER, { afterwards: { status: 500, body: {} } }, 1);
    await buy();
    await waitFor(() => expect(requestsTo(ORDER)).toHaveLength(1));
    await settle();
    await buyAfterLoginEnded();
    await buy();
    await screen.findByText(MAY_BE_BOUGHT);
    expect(chargesOf(backend)).toHaveLength(1);
  });

  test('a purchase that ended at the login leaves no doubt about the next one', async () => {
    await signInAs('maya');
    await fillForm();
    press('Continue to checkout');
    press(await screen.findByTestId('terms_unselected'));
    await buyAfterLoginEnded();
    await fillForm();
    press('$25');
    press('Continue to checkout');
    await waitForPage('GiftCardCheckout');
  });

  test('the next customer buys with a checkout of their own', async () => {
    await signInAs('maya');
    backend.faults.add(ORDER, 'refused', 1);
    await buy();
    await waitFor(() => expect(requestsTo(ORDER)).toHaveLength(1));
    await settle();
    act(() => Navigation.goBack());
    await run(LoginAction.logout());
    await run(LoginAction.loginByEmail({ email: 'jonas@tolvik.example', password: 'Kitchen-102' }));
    await fillForm();
    press('Continue to checkout');
    await screen.findByTestId('terms_unselected');
    expect(requestsTo('/gift-card/checkout')).toHaveLength(2);
  });

  test('a gift that costs nothing more asks for no payment', async () => {
    const checkout = { checkout_id: 'c1', payable: 0, payment_method: 'APPLE_PAY', credit_card: null };
    backend.faults.add('/gift-card/checkout', { status: 200, body: checkout }, 1);
    backend.faults.add(ORDER, { status: 200, body: { client_secret: null } }, 1);
    await buy();
    await waitForPage('BuyGiftCardSuccess');
    expect(bodiesOf(ORDER)).toMatchObject([{ payment: { apple_pay_token: null, payable: 0 } }]);
  });

  test('a pay sheet that fails to close does not make the accepted order look failed', async () => {
    const completePayment = jest.spyOn(ApplePayManager, 'completePayment').mockImplementation(() => {
      throw new Error('The sheet is gone');
    });
    await buy();
    (await openPaySheet()).pay();
    await waitForPage('BuyGiftCardSuccess');
    await settle();
    expect(requestsTo('/gift-card/checkout')).toHaveLength(1);
    expect(completePayment).toHaveBeenCalledTimes(1);
  });

  test.each(['/gift-card/checkout/check', '/gift-card/checkout'])(
    'who goes back while %s is loading is followed by no checkout',
    async (path) => {
      await fillForm();
      const respond = backend.faults.hold(path);
      press('Continue to checkout');
      await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
      act(() => Navigation.goBack());
      respond();
      await settle();
      expect(pages()).toEqual(['HomePage', 'About']);
    },
  );

  test('the link opens the buy page only once the designs have come', async () => {
    backend.faults.add('/gift-card/product', 'refused');
    openPage('About');
    await run(giftCardActions.linkToGiftCardPurchase());
    expect(pages()).toEqual(['HomePage', 'About', 'NetworkErrorScreen']);
    backend.faults.clear();
    press(await screen.findByText('Refresh page'));
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'About', 'BuyGiftCard']));
  });

  test('the form is still there after the home page was opened over it and left', async () => {
    await fillForm();
    act(() => Navigation.switch('GiftCardHomePage'));
    await screen.findByText('Redeem gift card');
    act(() => Navigation.goBack());
    await waitFor(() => expect(screen.queryByTestId('GIFT_CARDS_PAGE')).not.toBeOnTheScreen());
    expect(screen.getByTestId('gift_recipient_name')).toHaveDisplayValue('Ada');
  });

  test('the home page’s button makes up for designs that didn’t load', async () => {
    backend.faults.add('/gift-card/product', { status: 500 }, 1);
    openPage('GiftCardHomePage');
    await screen.findByText('Buy gift card');
    await settle();
    press('Buy gift card');
    await screen.findByText('Choose a design');
  });

  test('takes a custom amount from 10 dollars on, and stays on the form when the date is refused', async () => {
    const CHECK = '/gift-card/checkout/check';
    backend.faults.add(CHECK, { status: 200, body: { send_date_invalid: true } });
    await fillForm();
    type('gift_message', 'Dinner is on me ');
    press('Custom');
    for (const amount of ['9.99', '10']) {
      type('gift_custom_amount', amount);
      press('Continue to checkout');
      await settle();
    }
    await screen.findByText('Send Date needs to be within a year');
    expect(bodiesOf(CHECK)).toMatchObject([
      { amount: 10, amount_option_type: 'CUSTOM', gift_card_message: 'Dinner is on me' },
    ]);
    expect(pages().at(-1)).toBe('BuyGiftCard');
  });

  test.each([
    ['PLACE_ORDER_PAYABLE_NOT_MATCH', 'Your gift card balance has changed'],
    ['PAYMENT_UNAVAILABLE', 'There was an issue processing your card.'],
    ['PAY_FAILED_BY_CARD_CHECKING', 'There was an issue with your card.'],
  ])('%s shows its sheet, and the reload keeps a card chosen meanwhile', async (code, title) => {
    backend.faults.add(ORDER, rejection(code));
    await buy();
    const sheet = await openPaySheet();
    const checkout = () => getRootState().app.giftCard.checkoutData;
    const firstId = checkout()?.checkout_id;
    const sendReload = backend.faults.hold('/gift-card/checkout');
    sheet.pay();
    await screen.findByText(title);
    const card = { id: 'new', credit_card_info: 'Visa - 4242', is_expired: false };
    act(() => void dispatch(giftCardActions.updatePayment(card)));
    press('close_button');
    // On the button, which can't send the old checkout meanwhile.
    await screen.findByLabelText('Loading');
    sendReload();
    await waitFor(() => expect(checkout()?.checkout_id).not.toBe(firstId));
    expect(checkout()).toMatchObject({ payment_method: 'CREDIT_CARD', credit_card: card });
    expect(sheet.completions).toMatchObject([{ result: { errorMessage: 'Failed to get client secret' } }]);
  });
});

describe('redeeming', () => {
  async function redeem(pin: string): Promise<void> {
    await screen.findByTestId('gift_card_input');
    type('gift_card_input', pin);
    press('Redeem gift card');
  }

  test('raises the balance once; the used PIN then gets its sheet and stays in the field', async () => {
    openPage('RedeemPage', { source: 'ACCOUNT' });
    await redeem('DINNER25');
    act(() => void dispatch(redeemActions.redeemGiftCardRequest()));
    await screen.findByText('Your $25.00 gift card has been redeemed');
    expect(bodiesOf('/gift-card/redeem')).toEqual([{ pin_code: 'DINNER25' }]);
    act(() => Navigation.goBack());
    await waitForPage('RedeemPage');
    await redeem('DINNER25');
    await screen.findByText('This gift card has already been redeemed');
    expect(getRootState().app.redeem).toMatchObject({
      cardNum: 'DINNER25',
      redeemData: { formatted_gift_card_balance: '$25.00', has_redeemed_gift_card: true },
    });
  });

  test.each([
    ['was lost', { afterwards: 'refused' }],
    ['was lost, and the phone asked again by itself', 'repeated'],
  ] as const)('a card whose response %s is redeemed, and not used already', async (_, fault) => {
    openPage('RedeemPage', { source: 'ACCOUNT' });
    backend.faults.add('/gift-card/redeem', fault, 1);
    await redeem('DINNER25');
    await screen.findByText('Your $25.00 gift card has been redeemed');
    act(() => Navigation.goBack());
    await waitForPage('RedeemPage');
    expect(screen.getByTestId('total_gift_card_balance')).toHaveTextContent('$25.00');
  });

  const lost = { afterwards: { status: 500, body: {} } };
  test.each([
    [
      'a second one that somebody else has used is not redeemed',
      'SECOND40',
      rejection('GIFT_CARD_ALREADY_REDEEMED'),
      'False',
    ],
    ['a second one that never arrives is not redeemed', 'SECOND40', { status: 500, body: {} }, 'False'],
    ['a second one whose response is lost is redeemed', 'SECOND40', lost, 'True'],
    ['the same one is redeemed', 'DINNER25', { slow: 0 }, 'True'],
  ])('after a card whose outcome is unknown, %s', async (_, pin, fault, isRedeemed) => {
    const BALANCE = '/account/gift-card-balance';
    const REDEEM = '/gift-card/redeem';
    const [dinner] = giftCardsOf(backend);
    if (dinner) giftCardsOf(backend).push({ ...dinner, pin: 'SECOND40', cents: 4000 });
    openPage('RedeemPage', { source: 'ACCOUNT' });
    await screen.findByTestId('gift_card_input');
    backend.faults.add(REDEEM, lost, 1);
    backend.faults.add(BALANCE, { status: 500, body: {} });
    await redeem('DINNER25');
    await waitFor(() => expect(requestsTo(REDEEM)).toHaveLength(1));
    await settle();
    backend.faults.clear();
    backend.faults.add(REDEEM, fault, 1);
    backend.faults.add(BALANCE, { slow: 50 }, 1);
    await redeem(pin);
    await waitFor(() => expect(requestsTo(REDEEM)).toHaveLength(2));
    await settle();
    expect(eventsNamed('Redeem_Gift_Card_Clicked')).toMatchObject([
      { Gift_Card_Redeem_Successfully: 'False' },
      { Gift_Card_Redeem_Successfully: isRedeemed },
    ]);
  });

  test('counts at once towards a membership that is being bought', async () => {
    const balance = () => getRootState().app.membership.purchase?.gift_card_balance;
    openPage('MembershipPurchase');
    await waitFor(() => expect(balance()).toBe(0));
    act(() => Navigation.switch('RedeemPage', {}));
    await redeem('DINNER25');
    await waitFor(() => expect(balance()).toBe(25));
  });

  test('a PIN stands in no log record, whether it came by link or was typed, and whatever failed', async () => {
    const REDEEM = '/gift-card/redeem';
    jest.replaceProperty(app, 'loggerConfig', { serverURL: '', maskedKeywords });
    backend.faults.add('/account/gift-card-balance', { status: 500 }, 1);
    openPage('RedeemPage', { cardNum: 'LINKED77', isFromDeepLink: true });
    await settle();
    await run(redeemActions.getBalanceRequest());
    for (const fault of [{ status: 500 }, 'refused'] as const) {
      backend.faults.add(REDEEM, fault);
      await run(redeemActions.redeemGiftCardRequest());
      backend.faults.clear();
    }
    await redeem('TYPED77');
    await screen.findByText('Oops, try again');
    // Its record holds the whole state.
    captureError(new TypeError('not a function'), 'test');
    takeScriptErrors();

    const log = JSON.stringify(logger.collect());
    expect(log).toContain(REDEEM);
    expect(log).not.toMatch(/LINKED77|TYPED77/);
  });

  test('from the meal-kit payment list without a checkout returns to that list, which has the new balance', async () => {
    const BALANCE = '/account/gift-card-balance';
    const respond = backend.faults.holdResponse(BALANCE);
    openPage('PaymentList', { source: 'YK_CHECKOUT' });
    await waitFor(() => expect(backend.faults.isPlanned(BALANCE)).toBe(false));
    press(await screen.findByText(/^Redeem Gift Card$/i));
    await screen.findByTestId('gift_card_input');
    await settle(1);
    type('gift_card_input', 'DINNER25');
    press(screen.getByTestId('redeem_gift_card_button'));
    press(await screen.findByText('EXPLORE RESTAURANTS'));
    await waitFor(() => expect(pages()).toEqual(['HomePage', 'PaymentList']));
    const balance = () => getRootState().app.payment.giftCardData?.formatted_gift_card_balance;
    await waitFor(() => expect(balance()).toBe('$25.00'));
    // The list has asked for the balance when it opened, before the card was redeemed.
    respond();
    await settle();
    expect(balance()).toBe('$25.00');
  });
});

test.each([
  ['RedeemPage', '/account/gift-card-balance', 'gift_card_input'],
  ['RedeemHistoryPage', HISTORY, 'gift_card_history_list'],
] as const)('%s offers another try when its first load fails', async (page, path, shown) => {
  await signInAs('maya');
  backend.faults.add(path, { status: 500 }, 1);
  openPage(page);
  press(await screen.findByTestId('try_again_button'));
  await waitFor(() => expect(screen.queryByTestId('try_again_button')).not.toBeOnTheScreen());
  await screen.findByTestId(shown);
});

test('the history neither skips a page that failed nor repeats one', async () => {
  await signInAs('maya');
  const list = () => getRootState().app.redeemHistory.list;
  const reachEndTwice = async () => {
    act(() => [1, 2].forEach(() => dispatch(RedeemHistoryActions.onLoadMoreData())));
    await waitFor(() => expect(getRootState().app.redeemHistory.loading).toBe(false));
  };
  openPage('RedeemHistoryPage');
  await waitFor(() => expect(list()).toHaveLength(20));
  backend.faults.add(HISTORY, rejection('UNKNOWN'), 1);
  for (let turn = 0; turn < 4; turn++) await reachEndTwice();
  expect(bodiesOf(HISTORY)).toEqual([0, 1, 1, 2].map((page_index) => ({ page_index, page_size: 20 })));
  expect(list()).toHaveLength(45);
});

test('a history page that arrives after the page was left is not shown at the next visit', async () => {
  await signInAs('maya');
  const respond = backend.faults.hold(HISTORY);
  openPage('RedeemHistoryPage');
  await waitFor(() => expect(requestsTo(HISTORY)).toHaveLength(1));
  act(() => Navigation.goBack());
  await waitFor(() => expect(screen.queryByTestId('gift_card_history_list')).not.toBeOnTheScreen());
  respond();
  await settle();
  expect(getRootState().app.redeemHistory.list).toEqual([]);
});
