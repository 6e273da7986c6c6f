import assert from 'node:assert/strict';
import { chargesOf } from '@backend/world/account/charges';
import { giftCardsOf } from '@backend/world/account/giftCards';
import { journey } from '@test/journey';

journey(
  'a customer buys a gift card, and its PIN is redeemed by link',
  async ({ backend, page, press, pressText, sees }) => {
    await press('gift_card_design_1');
    await page.getByTestId('gift_recipient_name').fill('Ada');
    await page.getByTestId('gift_recipient_email').fill('ada@example.com');
    await page.getByTestId('gift_sender_name').fill('Jonas');
    await pressText('Continue to checkout');
    await press('terms_unselected');
    await press('buy_gift_card_button');
    await press('wallet_pay');
    await sees('Your gift card has been purchased');
    const card = giftCardsOf(backend).at(-1);
    assert.equal(card?.designId, 'design-birthday');
    assert.deepEqual(
      chargesOf(backend).map(({ cents }) => cents),
      [5000],
    );

    await page.evaluate(`location.hash = "redeem_gift_card?pin_code=${card.pin}"`);
    await press('redeem_gift_card_button');
    await sees('Your $50.00 gift card has been redeemed');
  },
  '/?account=jonas#gift_card_home_page',
);
