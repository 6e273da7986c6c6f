/*
 * Buys a gift card with one account, then loads the page for a second account that redeems it and
 * orders dinner. The card's pin is read from the backend in between, because the redeeming link
 * needs it. The charges at the end cover both customers.
 */
import assert from 'node:assert/strict';
import { chargesOf } from '@backend/world/account/charges';
import { giftCardsOf } from '@backend/world/account/giftCards';
import { journey } from '@test/journey';

journey(
  'one customer buys a gift card, and another redeems it by link and pays for dinner with it',
  async ({ backend, page, press, pressText, sees, types }) => {
    await press('gift_card_design_1');
    await types('gift_recipient_name', 'Jonas');
    await types('gift_recipient_email', 'jonas@tolvik.example');
    await types('gift_sender_name', 'Maya');
    await pressText('Continue to checkout');
    await press('terms_unselected');
    await press('buy_gift_card_button');
    await sees('Your gift card has been purchased');
    const card = giftCardsOf(backend).at(-1);
    assert.equal(card?.designId, 'design-birthday');

    await page.goto(new URL(`/?account=jonas#redeem_gift_card?pin_code=${card.pin}`, page.url()).href);
    await press('redeem_gift_card_button');
    await sees('Your $50.00 gift card has been redeemed');

    // Changing only the hash moves to the restaurant without loading the page again.
    await page.evaluate('location.hash = "rdp/lemon-and-laurel"');
    await pressText('Crisp Falafel Plate');
    await pressText('Add — $13.90');
    await pressText('VIEW ORDER');
    await press('checkout button');
    await pressText('Place order — $0.00');
    await sees('Order received');
    // The purchase is the one charge, 5000 cents for $50.00. Dinner came to $0.00 and must not add
    // a second entry.
    assert.deepEqual(
      chargesOf(backend).map(({ userId, cents }) => [userId, cents]),
      [['user-maya', 5000]],
    );
  },
  '/?account=maya#gift_card_home_page',
);
