/*
 * Checks what the Home tab shows a returning customer: credits and a dish to reorder, then an
 * order on its way and the request to rate it. The second journey places its order directly in the
 * backend and moves the clock instead of waiting.
 */
import { journey } from '@test/journey';
import { placeOrder } from '@test/orders';

const HOUR = 60 * 60_000;

journey(
  'a regular orders a go-to dish from the Home tab, and finds the cart there',
  async ({ page, click, press, pressText, sees }) => {
    await sees('You have $12.50 credits');
    await pressText('Build Your Own Bowl');
    await sees('Braised lamb');
    await click(page.getByText(/^Add — /));
    await page.getByTestId('view_order_button_on_home_page').waitFor();
    await press('view_order_button_on_home_page');
    await page.getByTestId('Root-Router-ShopCart').waitFor();
  },
  '/?account=maya',
);

journey(
  'the Home tab follows an order, and asks for its rating once it has come',
  async ({ backend, page, passTime, press, sees }) => {
    await sees('ORDER AGAIN');
    placeOrder(backend, { restaurantIds: ['saffron-door'] });
    // The order was placed while the page was already open. Leaving the tab and coming back
    // precedes the check that Home shows it.
    await press('account_on_home_page');
    await press('home_on_home_page');
    await page.getByTestId('track_your_order_on_home_page').getByText('Saffron Door').waitFor();
    await passTime(HOUR);
    // A fresh load after the hour, at which the rating has to come up by itself.
    await page.goto(new URL('/', page.url()).href);
    await page.getByTestId('5_score_on_order_review_hopup').waitFor();
  },
  '/?account=maya',
);
