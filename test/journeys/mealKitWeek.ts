/*
 * Changes a single week of a subscription, by moving it to another day and time or by skipping it.
 * Both journeys go through the order's management sheet and then check what the page shows after
 * saving.
 */
import { journey } from '@test/journey';

journey(
  'a subscriber moves one week to another day and time, and saves it',
  async ({ page, click, pressText, sees }) => {
    await pressText('Manage order');
    await pressText('Scheduled for');
    await click(page.getByRole('radio', { name: /^Friday/ }));
    await pressText('Save');
    await pressText('This delivery only');
    await pressText('Select a 2-hr time slot');
    await pressText('4-6pm');
    await pressText('Select time');
    await sees('4:00-6:00');
    await pressText('Save changes');
    // The summary has to be gone before the order is opened again, so that the checks below read
    // the saved week and not the sheet that was being edited.
    await page.getByText('Order summary').waitFor({ state: 'detached' });
    await pressText('Manage order');
    await sees(/Friday, Jun 19/);
    await sees('4:00-6:00');
  },
  '/?account=maya#yk_rdp',
);

journey(
  'a subscriber skips a week and gives the reason',
  async ({ backend, page, pressText, sees }) => {
    const menu = page.getByLabel('meal_kit_menu');
    await sees('Manage order');
    // Moves the list away from the top, as otherwise the position checked at the end would prove
    // nothing.
    await menu.evaluate((list) => (list.scrollTop = 300));
    await pressText('Manage order');
    await pressText('Skip delivery');
    await sees('You can unskip by 11:59pm on Sunday, Jun 14.');
    await pressText('Yes, continue');
    await pressText('I’m away that week');
    // The menu is covered for so long that it must be laid out anew.
    backend.faults.add('PUT /v2/yarrowby/subscription/period/skip', { slow: 2000 }, 1);
    await pressText('Skip delivery');
    await sees('Order for this week');
    // An element without a layout reports a position of 0 as well, so the list must also have a
    // height before its 0 counts.
    await page.waitForFunction(
      (list) => list?.clientHeight && list.scrollTop === 0,
      await menu.elementHandle(),
    );
  },
  '/?account=maya&os=android#yk_rdp',
);
