/*
 * Drives the receipt page through the running app against a test backend. A test signs in, opens a
 * past order and changes its tip or presses a line, then checks the screen, the bodies that were
 * sent and the charges the backend recorded. Some tests use the tip sheet and others dispatch the
 * module's actions directly, which reaches states that are hard to reach by pressing. Faults and
 * backend edits are mostly set after the receipt is open, so that they affect later requests
 * alone.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { dispatch } from '@/framework';
import { walletStandIn } from '@/platform/native/wallet.web';
import { Navigation } from '@/service/Navigation';
import { accountsOf } from '@backend/world/account/accounts';
import { saveCard } from '@backend/world/account/cards';
import { chargesOf } from '@backend/world/account/charges';
import { findOrder } from '@backend/world/order/orders';
import { setTip } from '@backend/world/order/tips';
import { bodiesOf, eventsNamed, openPage, pages, press, run, settle, setUpApp, signInAs } from '@test/app';
import { typeCard } from '@test/checkout';
import { returnAfter } from '@test/clock';
import { orderDetailActions } from '../index';

const backend = setUpApp();

/**
 * Reduces charges to pairs of cents and method, so a comparison also proves that no further charge
 * was made.
 */
const tipsCharged = () => chargesOf(backend).map(({ cents, method }) => [cents, method]);

const customTip = (tip_amount: number) =>
  ({ tip_amount, tip_type_v2: 'CUSTOM', tip_type_value: null }) as const;

/**
 * The order id joins the word order, the account and the key with dashes. Waiting for the total
 * matters: updateTip returns without doing anything while no order is loaded.
 */
async function openReceipt(account: string, key: string): Promise<void> {
  await signInAs(account);
  openPage('OrderDetail', { orderId: `order-${account}-${key}`, pageSource: 'Order History' });
  await screen.findByText('Total');
}

async function tip(action: string, amount: string): Promise<void> {
  press(action);
  press(await screen.findByText('Custom'));
  fireEvent.changeText(await screen.findByPlaceholderText('Enter new custom tip'), amount);
  // The typed amount has to reach the sheet's state before the press, because submit sends the
  // amount of the latest render and the button is disabled while that amount equals the present
  // tip.
  await waitFor(() => expect(screen.getByTestId('amount_on_tip_hopup')).toHaveTextContent(`$${amount}`));
  press('submit_on_tip_hopup');
}

test('a tip is charged to the card once, and stands on the receipt', async () => {
  await openReceipt('maya', 'recent');
  await tip('Add tip', '4.50');
  await screen.findByText('Your tip has been added');
  await screen.findByText('Change tip');
  expect(screen.getByTestId('optional_tip_text_on_order_detail_page')).toHaveTextContent('$4.50');
  expect(bodiesOf('/v4/order/order-maya-recent/tip')).toEqual([
    {
      ...customTip(4.5),
      payment: {
        payment_method: 'CREDIT_CARD',
        credit_card_id: 'card-maya',
        apple_pay_token: null,
        google_pay_token: null,
      },
    },
  ]);
  // 4.50 dollars arrive as 450 cents. The single view event below also shows that the reload after
  // the tip isn't logged as a second view.
  expect(tipsCharged()).toEqual([[450, 'CREDIT_CARD']]);
  expect(eventsNamed('Order_Receipt_Viewed')).toMatchObject([
    { Page_Source: 'Order History', Order_Again_Eligible: 'True' },
  ]);
});

test('the wallet is asked only for the increase, and closing its sheet changes nothing', async () => {
  await openReceipt('maya', 'wallet');
  // Dispatched without waiting for its end, because the operation stays suspended until the wallet
  // sheet is answered.
  dispatch(orderDetailActions.updateTip(customTip(7.2)));
  await waitFor(() => expect(walletStandIn.sheets).toHaveLength(1));
  walletStandIn.sheets[0]?.cancel();
  await settle();
  expect(bodiesOf('/v4/order/order-maya-wallet/tip')).toEqual([]);

  dispatch(orderDetailActions.updateTip(customTip(7.2)));
  // This tip arrives while the one before it still holds the lock of updateTip. The charges at the
  // end contain the 2.20 of the first tip and nothing for this one.
  dispatch(orderDetailActions.updateTip(customTip(9)));
  await waitFor(() => expect(walletStandIn.sheets).toHaveLength(2));
  walletStandIn.sheets[1]?.pay();
  await screen.findByText('Your tip has been updated');
  await settle();
  expect(walletStandIn.sheets[1]).toMatchObject({
    total: '2.2',
    completions: [{ result: { clientSecret: expect.any(String) } }],
  });

  // Going from 7.20 down to 3.00 is an increase of -4.20, so no payment is asked for and the list
  // of charges stays as it was.
  await run(orderDetailActions.updateTip(customTip(3)));
  expect(findOrder(backend, 'order-maya-wallet').amounts.tip).toBe(300);
  expect(tipsCharged()).toEqual([[220, 'APPLE_PAY']]);
});

test("after the order's card was deleted, a new card pays the waiting tip", async () => {
  await openReceipt('jonas', 'recent');
  // This run ends without a payment: the tip is kept as pending and the card form opens.
  await run(orderDetailActions.updateTip(customTip(3)));
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({ name: 'AddPayment', params: { isAddTip: true } }),
  );
  const jonas = accountsOf(backend).filter(({ info }) => info.first_name === 'Jonas');
  // Saves the card directly on the backend, in place of filling in the form.
  jonas.forEach((account) => saveCard(backend, account, 'pm_Visa_4242_09_2039_07030', true));
  // Has to come before going back, since the receipt drops the pending tip when it regains the
  // focus.
  dispatch(orderDetailActions.getCreditCardId());
  act(() => Navigation.goBack());
  await screen.findByText('Your tip has been added');
  await settle();
  // The first call has already taken the pending tip, so a second one finds null and sends
  // nothing.
  await run(orderDetailActions.getCreditCardId());
  expect(bodiesOf('/v4/order/order-jonas-recent/tip')).toHaveLength(1);
});

test('the waiting tip is paid with the new card, also when a link has opened the payment methods over the form', async () => {
  await openReceipt('jonas', 'recent');
  await run(orderDetailActions.updateTip(customTip(3)));
  await waitFor(() => expect(pages().at(-1)).toBe('AddPayment'));
  // Covers the form with another page. Going back from there returns to the form and not to the
  // receipt, so the pending tip isn't cleared in between.
  act(() => Navigation.switch('AccountPayment', {}));
  await settle();
  act(Navigation.goBack);
  await typeCard('4242424242424242');
  press('confirm_on_add_payment_page');
  await screen.findByText('Your tip has been added');
});

test.each([
  ['DUPLICATED_TIP', 'Tip is duplicated.'],
  ['ADD_TIP_PAY_FAILED', 'There was an issue processing your payment and your tip was not added.'],
])('the error %s is told', async (error_code, text) => {
  await openReceipt('maya', 'recent');
  // The HTTP status is 200 and the failure is in the body, so the app has to read status_code and
  // error_code to notice it.
  backend.faults.add('/v4/order/:orderId/tip', { status: 200, body: { status_code: 400, error_code } });
  await run(orderDetailActions.updateTip(customTip(3)));
  await screen.findByText(text);
});

test("a failed reload doesn't turn a paid tip into a failure", async () => {
  await openReceipt('maya', 'recent');
  // Set after the receipt was opened, so it's the reload at the end of sendTip that fails. That
  // error is caught inside loadOrder and can't replace the success message.
  backend.faults.add('/v7/order/:orderId/receipt', 'refused');
  await run(orderDetailActions.updateTip(customTip(3)));
  await screen.findByText('Your tip has been added');
  expect(screen.getByText('Total')).toBeOnTheScreen();
});

test('who returns to the app sees the receipt as it is by then', async () => {
  await openReceipt('maya', 'recent');
  // Changes the tip on the backend without telling the app; the button text can change only
  // through a reload.
  setTip(findOrder(backend, 'order-maya-recent'), 300);
  returnAfter(10);
  await screen.findByText('Change tip');
});

test('a line opens its dish with the options that were ordered', async () => {
  await openReceipt('maya', 'pickup');
  const line = findOrder(backend, 'order-maya-pickup').lines.find(({ options }) => options.length > 0)!;
  press(line.name);
  await waitFor(() => expect(pages().at(-1)).toBe('Meal'));
  // The option ids have to match the order, while for the values it's enough that each is an
  // array.
  const selectedOptions = Object.fromEntries(
    line.options.map(({ option_id }) => [option_id, expect.any(Array)]),
  );
  expect(Navigation.currentRoute?.params).toMatchObject({ itemId: line.itemId, selectedOptions });
  await settle();
});

test('a line of a Local order opens its item page', async () => {
  await openReceipt('maya', 'local');
  const [line] = findOrder(backend, 'order-maya-local').lines;
  press(line.name);
  await waitFor(() => expect(pages().at(-1)).toBe('MPIDP'));
  expect(Navigation.currentRoute?.params).toMatchObject({
    id: line.itemId,
    hdrId: 'harborside',
    pageSource: 'Order Receipt Page',
  });
});

test.each([
  ['donation', /Alder County Food Bank/],
  ['tolvik_spot discount', /has given you \$5\.00 Tolvik credits per day/],
])('the help mark beside the %s on a receipt explains it', async (row, explanation) => {
  await signInAs('maya');
  const order = findOrder(backend, 'order-maya-recent');
  // The order is changed before the page opens, so the first load already has both rows. The
  // address below is replaced only if the order has one.
  order.amounts = { ...order.amounts, donation: 40, spotCredit: 500 };
  order.address &&= { ...order.address, corporate_client_id: 'spot-halden' };
  openPage('OrderDetail', { orderId: order.id });
  press(await screen.findByTestId(`${row}_tooltip_on_order_detail_page`));
  expect(await screen.findByText(explanation)).toBeOnTheScreen();
});
