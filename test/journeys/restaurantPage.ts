/*
 * Moves through a restaurant's menu by its tabs, by the wheel and by search. A section counts as
 * reached when its tab is selected and its heading lies just below, which is polled because the
 * page scrolls to it.
 */
import { journey, type Phone } from '@test/journey';

/** Waits until a section's tab is the active one and its heading stands just under it. */
async function showsSection({ page }: Phone, title: string, headingId: string): Promise<void> {
  // This already waits for the tab to be selected, so only the position is left to poll.
  const tab = await page.getByRole('tab', { name: title, selected: true }).elementHandle();
  const heading = await page.getByTestId(headingId).elementHandle();
  await page.waitForFunction(
    ([above, below]) => {
      const gap = (below?.getBoundingClientRect().top ?? 0) - (above?.getBoundingClientRect().bottom ?? 0);
      return gap > 0 && gap < 40;
    },
    [tab, heading],
  );
}

journey(
  'a customer jumps through a menu, adds a drink and searches for a dish',
  async (phone) => {
    const { page, press, pressText, sees, types } = phone;
    // No tab has been pressed yet, so it is the link that must bring the page to the first
    // section.
    await showsSection(phone, 'From the Charcoal', 'From the Charcoal_category');
    await pressText('Your Go To’s');
    await showsSection(phone, 'Your Go To’s', 'gos_to_on_restaurant_detail_page');
    await pressText('Drinks');
    await showsSection(phone, 'Drinks', 'Drinks_category');
    await press('Add Mint Lemonade');
    await sees('VIEW ORDER');

    // The wheel acts on whatever lies under the pointer, so the pointer goes over the menu first.
    // Scrolling up by 100 from Drinks must hand the selection back to Sweets.
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, -100);
    await page.getByRole('tab', { name: 'Sweets', selected: true }).waitFor();

    await press('Search menu');
    await types('search_input_on_menu_search_hopup', 'falafel plate');
    await press('Crisp Falafel Plate_on_menu_search_hopup');
    await sees('Add — $13.90');
  },
  '/?account=maya#rdp/lemon-and-laurel?startOfMenu=true',
);
