/*
 * Browses the meal kit menu by its shortcuts and tabs, and checks after a jump that the category's
 * heading stops right below the floating header. One journey filters and adds a kit for four, the
 * other changes a subscriber's week and discards the changes. Positions are polled in the page,
 * since scrolling takes a while.
 */
import assert from 'node:assert/strict';
import { journey, type Phone } from '@test/journey';

/** Waits until a category's heading stands right under the floating header. */
const landsOn = ({ page }: Phone, heading: string) =>
  page.waitForFunction((name) => {
    const header = document.querySelector('[data-testid=meal_kit_floating_header]');
    const title = [...document.querySelectorAll('h1')].find((one) => one.textContent === name);
    // With the header ending at 120 and the heading starting at 135, the gap is 15 and passes. A
    // heading not found counts as 0, which gives a negative gap, so the wait goes on.
    const gap = (title?.getBoundingClientRect().top ?? 0) - (header?.getBoundingClientRect().bottom ?? 0);
    return gap > 10 && gap < 20;
  }, heading);

/** The shortcut under the list's header, which comes before the tab of the same name. */
const jumpTo = ({ page, click }: Phone, category: string) =>
  click(page.getByText(category, { exact: true }).first());

journey(
  'a customer browses the meal kits, filters them and adds one for four',
  async (phone) => {
    const { press, pressText, sees } = phone;
    await sees('Introducing a new way to order Yarrowby');
    // The position is read just once below, so a scroll that starts late gets half a second to
    // show itself first.
    await phone.page.waitForTimeout(500);
    assert.equal(await phone.page.getByTestId('meal_kit_menu').evaluate((list) => list.scrollTop), 0);
    await jumpTo(phone, 'Ready to Eat');
    await landsOn(phone, 'READY TO EAT');
    await sees('Explore an upcoming menu');
    await press('close_button');

    await press('Filter');
    await press('15');
    await pressText('Apply');
    await sees(/\d RESULTS/);
    await landsOn(phone, 'MEAL KITS');
    await pressText('Add-ons');
    await landsOn(phone, 'ADD-ONS');

    await pressText('Meal Kits');
    await pressText('Pesto Rigatoni');
    await pressText('4 servings');
    // Four servings at $9.99 each make $39.96, and the cart bar has to show the same amount.
    await pressText('Add — $39.96');
    // The parts may be separated by line breaks or by nothing at all, hence the loose whitespace.
    await sees(/VIEW ORDER\s*Yarrowby\s*\$39\.96/);
  },
  '/?account=jonas#yk_rdp',
);

journey(
  'a subscriber edits a week and is asked before leaving the changes',
  async (phone) => {
    const { press, pressText, sees } = phone;
    await pressText('Clear selections');
    // With nothing selected the week is below the minimum, and the page says so.
    await sees('to reach the $35 order minimum');
    await jumpTo(phone, 'Add-ons');
    await landsOn(phone, 'ADD-ONS');
    await pressText('Garden Salad');
    await pressText('Add — $7.22');
    await sees('Unsaved changes');

    await press('account_on_home_page');
    await pressText('Discard changes');
    // Going back to the tab shows whether the week is in its saved state again after discarding.
    await press('yk_on_home_page');
    await sees('Manage order');
  },
  '/?account=maya#yk_rdp',
);
