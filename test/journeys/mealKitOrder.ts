/*
 * Orders a meal kit in two ways: once, at a chosen time and by card, and as a subscription paid
 * with the wallet on Android. Both fill the cart through the same helper, which ends at the choice
 * of program, where the journeys part. Each finishes by comparing the charges that the backend
 * recorded.
 */
import assert from 'node:assert/strict';
import { chargesOf } from '@backend/world/account/charges';
import { journey, type Phone } from '@test/journey';

/**
 * Expects the menu to be open and leaves the cart on the choice of program. The dish is named by
 * the caller, and its price isn't checked here.
 */
async function fillCart({ page, click, press, pressText, sees }: Phone, dish: string): Promise<void> {
  // Scrolling the menu brings this sheet up, once.
  await click(page.getByText('Ready to Eat', { exact: true }).first());
  await sees('Explore an upcoming menu');
  await press('close_button');
  await pressText('Meal Kits');
  await pressText(dish);
  await pressText('4 servings');
  // Any amount matches, so the helper works for each dish. The last match in the document is the
  // one pressed.
  await click(page.getByText(/^Add — /).last());
  await pressText('VIEW ORDER');
  await sees('SELECT YOUR PROGRAM');
}

/**
 * Reduces each charge to its amount and method, so that the comparisons don't depend on other
 * fields.
 */
const chargesIn = ({ backend }: Phone) => chargesOf(backend).map(({ cents, method }) => [cents, method]);

journey(
  'a customer orders a meal kit once, for a chosen day and time, and pays by card',
  async (phone) => {
    const { press, pressText, sees, types } = phone;
    await fillCart(phone, 'Pesto Rigatoni');
    await press('checkout button');
    await pressText('CHOOSE A DELIVERY DATE');
    await pressText('Friday, Jun 19');
    await pressText('Save');
    await pressText('Schedule');
    await pressText('4-6pm');
    await pressText('Select time');
    // The slot is written differently once it is chosen, so the option in the list can't satisfy
    // this wait.
    await sees('4:00-6:00pm');
    await press('edit payment text');
    await pressText('Add payment method');
    await types('card input', '4242424242424242');
    await types('expiration date input', '0939');
    await types('cvc input', '987');
    await types('zip code input', '07030');
    await press('confirm_on_add_payment_page');
    await pressText('Place order — $53.59');
    await sees('Your order will arrive between 4-6pm.');
    // The $53.59 on the button has to arrive as 5359 cents, in a single charge.
    assert.deepEqual(chargesIn(phone), [[5359, 'CREDIT_CARD']]);
  },
  '/?account=jonas#yk_rdp',
);

journey(
  'a customer subscribes on an Android phone and pays with the wallet',
  async (phone) => {
    const { page, press, pressText, sees } = phone;
    await fillCart(phone, 'Lemon Butter Salmon');
    await pressText('Subscribe and save 15%');
    await pressText('Yes, subscribe and save');
    // Checkout starts only after the subscription shows as selected. Otherwise the press could go
    // ahead with the one-time program.
    await page.getByRole('radio', { name: /Subscribe and save/, checked: true }).waitFor();
    await press('checkout button');
    await sees(/will come every/);
    await press('google_pay_place_order');
    await press('wallet_pay');
    await sees('WELCOME TO YARROWBY');
    await pressText('View your upcoming order');
    await sees('Manage order');
    // Only the method matters here, so the amount is left out. There must still be exactly one
    // charge.
    assert.deepEqual(
      chargesIn(phone).map(([, method]) => method),
      ['GOOGLE_PAY'],
    );
  },
  '/?account=jonas&os=android#yk_rdp',
);
