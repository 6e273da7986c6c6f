/*
 * Covers an order's life after checkout: tracking, tip and rating for a delivery, collection and
 * receipt for a pickup, ordering again, and a survey that has expired. Orders come from the
 * backend helper, from the checkout or from the account's past. The progress of an order is driven
 * by passing time, so the waits between steps have to stay in this sequence.
 */
import assert from 'node:assert/strict';
import { allOrdersOf } from '@backend/world/order/orders';
import { journey } from '@test/journey';
import { placeOrder } from '@test/orders';

const MINUTE = 60_000;

journey(
  'a customer follows a delivery to the door, tips and rates it',
  async ({ backend, page, passTime, press, pressText, sees }) => {
    // The id goes into the tracking link, while the number is part of the test id in the list of
    // orders.
    const { id, number } = placeOrder(backend, { restaurantIds: ['saffron-door'] });
    await sees('TO RATE');
    await press('back_button_on_orders_page');
    await passTime(2.5 * MINUTE);
    await page.evaluate(`location.hash = 'order_status?order_id=${id}'`);
    await page.getByTestId('courier_on_order_status_page').waitFor();
    // Adds up to 4.5 minutes since the order was placed. The courier was awaited at 2.5, and by
    // now the food must have arrived.
    await passTime(2 * MINUTE);
    await sees('Order delivered');
    await press('back_button_on_order_status_page');

    await page.evaluate(`location.hash = 'orders'`);
    await press(`order_${number}_on_orders_page`);
    await pressText('Add tip');
    await pressText('20%');
    await press('submit_on_tip_hopup');
    await sees('Optional Tip');
    await pressText('Rate order');
    await press('5_score_on_order_review_hopup');
    await sees('How likely are you');
    await press('close_button');
    // Closing the follow-up question must not lose the score that was already given, so the rating
    // has to appear on the order.
    await sees('Overall Rating');
    await page.goBack();
    await press('back_button_on_orders_page');
  },
  '/?account=maya#orders',
);

journey(
  'a customer places a pickup order, collects it, and finds the checkout’s total on its receipt',
  async ({ backend, page, passTime, press, pressText, sees }) => {
    await page.getByTestId('delivery_and_pickup_on_rdp').waitFor();
    await pressText('PICKUP');
    await pressText('Crisp Falafel Plate');
    await pressText('Add — $13.90');
    await pressText('VIEW ORDER');
    await press('checkout button');
    // The label is kept as it reads now, since it serves both to press the button and to compare
    // the receipt at the end.
    const button = await page.getByText(/^Place order — \$/).innerText();
    await pressText(button);
    await sees('Order received');
    await passTime(2.5 * MINUTE);
    await sees('Your order is waiting for you');
    await passTime(2 * MINUTE);
    await sees('Enjoy your meal');

    await page.evaluate(`location.hash = 'orders'`);
    // The newest order is the last in the backend's list, and its number leads to the right row.
    await press(`order_${allOrdersOf(backend).at(-1)?.number}_on_orders_page`);
    await sees('PICKED UP AT');
    const total = await page.getByTestId('total_text_on_order_detail_page').innerText();
    // Puts the receipt's total into the button's wording. A receipt of $15.00 would need a button
    // that read “Place order — $15.00”.
    assert.equal(`Place order — ${total}`, button);
  },
  '/?account=maya#rdp/lemon-and-laurel',
);

journey(
  'a link opens the receipt of a past order, which is ordered again',
  async ({ page, pressText, sees }) => {
    // The link is the same kind as the one for tracking, but for this past order it has to show
    // the receipt.
    await sees('DELIVERED TO');
    await pressText('Reorder');
    await page.getByTestId('Root-Router-ShopCart').waitFor();
    await sees('Crisp Falafel Plate');
  },
  '/?account=maya#order_status?order_id=order-maya-recent',
);

journey(
  'a link to a rating that has expired says so',
  ({ sees }) => sees('This survey has expired'),
  '/?account=maya#in_app_review?order_id=order-maya-pickup',
);
