/*
 * Visits the three parts of the rewards: challenges, the referral code and the history of credits.
 * The last part checks both the rows on screen and the backend's record of requests, to show that
 * the history is loaded page by page.
 */
import assert from 'node:assert/strict';
import { journey } from '@test/journey';

journey(
  'a customer starts a challenge, copies her referral code and scrolls through her credits',
  async ({ backend, page, press, pressText, sees }) => {
    await pressText('Start challenge');
    await sees('0/3');
    await pressText('Completed');
    await sees('Mix two restaurants, earn $8');

    await page.evaluate('location.hash = "share"');
    // The toast is brief, so the page itself watches for it, from before the press.
    await Promise.all([
      page.waitForFunction(() => document.body.textContent.includes('Your referral code has been copied')),
      press('copy_code_button_on_share_tolvik_page'),
    ]);

    await pressText('View Referral History');
    const rows = page.getByTestId('credit_on_credit_page');
    // Bringing the 20th row into view has to load more, and the 21st row proves that it did.
    await rows.nth(19).scrollIntoViewIfNeeded();
    await rows.nth(20).waitFor();
    await pressText('Expired credits');
    await sees(/^Expired: /);
    // Counting doesn't wait, so the expired date above has to be seen first.
    assert.equal(await rows.count(), 3);
    const [first, second] = backend.requests.filter(({ path }) => path === '/account/credit-history');
    assert.deepEqual([first?.query.page_index, second?.query.page_index], ['0', '1']);
  },
  '/?account=maya#rewards_landing_page',
);
