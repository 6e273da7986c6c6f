/*
 * Handles two problems with an order through support: an item that was missing, refunded as
 * credit, and an order that is canceled while under way. Both confirm the outcome in the backend
 * as well as on the page.
 */
import assert from 'node:assert/strict';
import { journey } from '@test/journey';
import { placeOrder } from '@test/orders';

journey(
  'a missing item is refunded as credit',
  async ({ backend, page, click, press, pressText, sees, types }) => {
    await pressText('Help with past order');
    await click(page.getByText('Missing or incorrect item(s)').first());
    await pressText('Charcoal Chicken Shawarma');
    await pressText('Next');
    await pressText('I didn’t receive this item');
    await pressText('Next');
    await types('issue_notes_input', 'It wasn’t in the bag');
    await pressText('Next');
    await pressText('Issue a refund');
    await pressText('Refund with credits');
    await sees('Your refund has been processed');
    await press('support_close_button');
    await press('Thumbs up');
    await pressText('Submit');
    await sees('How can we help?');
    // The refund must have been asked for exactly once over the whole conversation.
    assert.equal(backend.requests.filter(({ path }) => path.endsWith('/refund-with-credit')).length, 1);
  },
  '/?account=maya&os=android#support',
);

journey(
  'an order is canceled from its tracking page',
  async ({ backend, page, click, press, pressText, sees }) => {
    await sees('How can we help?');
    await press('back_button_on_support_page');
    // The order is placed only now, after the first look at support, and its object is kept to
    // read the outcome from at the end.
    const order = placeOrder(backend);
    await page.evaluate(`location.hash = 'order_status?order_id=${order.id}'`);
    await sees('Order received');
    await press('help_button_on_order_status_page');
    // The landing also has a card for Maya's meal kit.
    const card = page.getByTestId(`active_order_${order.number}`).last().locator('..');
    // The search stays inside this order's card, since a button with the same text elsewhere would
    // belong to something else.
    await click(card.getByText('Cancel order'));
    await sees('You can cancel your order up until');
    await pressText('Cancel order');
    await pressText('Yes, please cancel');
    await press('WAIT_TOO_LONG');
    await press('submit_button');
    await sees('Your order has been canceled.');
    // Reads the object from the start of the journey, which the backend has updated by now.
    assert.equal(order.stoppedAs, 'CANCELED');
  },
  '/?account=maya#support',
);
