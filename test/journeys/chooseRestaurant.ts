/*
 * Drives the restaurant list from three sides: a newcomer who opens a restaurant for delivery, a
 * customer who collects from a local one, and a sort that follows a change of tab. The last two
 * start from a link that names an account, while the first has to go through the delivery choice
 * and the introduction. Every step builds on the screen left by the one before, so their order
 * matters.
 */
import { ok } from 'node:assert/strict';
import { chooseDelivery, readIntroduction, saveAddress } from '@test/chooseDelivery';
import { journey, type Phone } from '@test/journey';

const opens = ({ page }: Phone, route: string) => page.getByTestId(`Root-Router-${route}`).waitFor();

journey('somebody new finds a restaurant that brings food to them', async (phone) => {
  await chooseDelivery(phone);
  await phone.press('current location');
  await saveAddress(phone);
  await readIntroduction(phone);
  await phone.press('Lemon & Laurel restaurant');
  await opens(phone, 'RestaurantDetail');

  // An element that has left the document counts as hidden too, so this wait is met whether the
  // list is covered or removed.
  const list = phone.page.getByTestId('RESTAURANT_LIST_PAGE');
  await list.waitFor({ state: 'hidden' });
  await phone.page.goBack();
  await list.waitFor();
  // Counting doesn't wait and includes cards out of sight, as long as they are in the document.
  // With 19 cards the check passes, with 20 it fails.
  const cards = await list.getByTestId(/ restaurant$/).count();
  ok(cards < 20, `The covered list has rendered ${cards} cards, as if all were in sight`);
});

journey(
  'a customer collects from a local restaurant for once',
  async (phone) => {
    const { press, sees } = phone;
    await press('order_on_home_page');
    await readIntroduction(phone);
    await press('pickup_button_on_rlp');
    await press('Port Alder Harborside_hdr_select_button');
    await sees('Port Alder Harborside');
    await press('local_toggle_on_rlp');
    await press('Blue Door Diner restaurant');
    await opens(phone, 'MPRestaurantDetail');
  },
  '/?account=maya',
);

journey(
  'a sorted list begins with its best match, also after a banner has come and gone',
  async (phone) => {
    const { page, press, pressText } = phone;
    await press('order_on_home_page');
    await readIntroduction(phone);
    await pressText('SIGNATURE');
    await page.getByRole('tab', { name: /signature/i, selected: true }).waitFor();
    await pressText('ALL');
    await page.getByRole('tab', { name: /^all/i, selected: true }).waitFor();
    await press('sort_icon_on_rlp');
    await pressText('Price (Low to High)');
    await press('apply_button_on_sort_by_hopup');
    // The heading is measured only after the sheet has gone.
    await page.getByTestId('SORT_BY_HOPUP').waitFor({ state: 'detached' });
    await page.waitForFunction(
      ([title, statusBar]) => {
        // The space between status bar and heading: with the bar ending at 50 and the heading
        // starting at 70 it is 20, which passes, while 0 and 40 both keep the wait going.
        const gap =
          (title?.getBoundingClientRect().top ?? 0) - (statusBar?.getBoundingClientRect().bottom ?? 0);
        return gap > 0 && gap < 40;
      },
      [
        await page.getByText(/OPEN NOW/).elementHandle(),
        await page.locator('.system-bar').first().elementHandle(),
      ],
    );
  },
  '/?account=maya',
);
