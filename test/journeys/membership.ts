/*
 * Joins the membership from the cart with a free trial, looks for the savings banner back in the
 * cart, and then cancels. The dish has to be in the cart first, because the offer is a banner
 * there.
 */
import assert from 'node:assert/strict';
import { chargesOf } from '@backend/world/account/charges';
import { journey } from '@test/journey';

journey(
  'a customer joins from the cart, gets the member’s prices, and cancels the trial',
  async ({ backend, page, press, pressText, sees }) => {
    await pressText('Crisp Falafel Plate');
    await pressText('Add — $13.90');
    await pressText('VIEW ORDER');
    await press('membership_upsell_banner_on_shop_cart_page');
    await press('membership_plan_plan-annual');
    await pressText('Start 30-day free trial');
    await press('wallet_pay');
    await sees('Welcome Jonas, you’re now a Tolvik+ Member');
    await pressText('Return to cart');
    await page.getByTestId(/^membership_savings_banner_on/).waitFor();
    // The trial is recorded as a charge of 0 cents, so the list holds one entry and isn't empty.
    assert.deepEqual(
      chargesOf(backend).map(({ cents, method }) => [cents, method]),
      [[0, 'APPLE_PAY']],
    );

    await page.evaluate('location.hash = "membership_plan"');
    // The yearly price shows that the annual plan chosen above is the one in force.
    await sees('$79.00/yr');
    await pressText('Cancel Membership');
    await pressText('Yes, please cancel');
    await sees('Your Tolvik+ Membership has been canceled');
  },
  '/?account=jonas#rdp/lemon-and-laurel',
);
