import { journey, type Phone } from '@test/journey';

const plus = (dish: string) => `${dish}_bundle_choice_item_quantity_add_button`;

/** Waits until the section has come to rest just under the page's header. */
async function scrollsTo({ page }: Phone, choice: string): Promise<void> {
  await page.waitForTimeout(800);
  const title = await page.getByTestId(`${choice}_on_bundle_detail_page`).last().elementHandle();
  await page.waitForFunction((found) => {
    const top = found?.getBoundingClientRect().top ?? 0;
    return top > 70 && top < 130;
  }, title);
}

journey(
  'a customer fills a bundle from a link, changes it from the cart, and finds it on the receipt',
  async (phone) => {
    const { page, press, pressText, sees } = phone;
    await pressText('Add — $39.00');
    await press('Green sauce_option');
    await pressText('Select');
    await pressText('Add — $40.00');
    await scrollsTo(phone, 'Mains');
    await press(plus('Crisp Falafel Plate'));
    await press(plus('Seared Tuna Salad'));
    await scrollsTo(phone, 'Dessert');
    await press(plus('Yogurt with Honey'));
    await pressText('Add — $43.50');

    await pressText('VIEW ORDER');
    await sees('2x Crisp Lemon Potatoes: Green sauce');
    await pressText('Dinner for Two');
    await sees('Update — $43.50');
    await press('Mains_bundle_choice_edit_button');
    await scrollsTo(phone, 'Mains');
    await press(plus('Crisp Falafel Plate'));
    await pressText('Update — $40.00');
    await sees('2x Crisp Falafel Plate');

    await press('checkout button');
    await pressText(await page.getByText(/^Place order — \$/).innerText());
    await sees('Order received');
    await pressText('View details');
    await sees('$40.00');
    await pressText('Dinner for Two');
    await sees('Add — $40.00');
  },
  '/?account=maya#menu_item/lemon-and-laurel.dinner-for-two',
);

journey(
  'the menu search finds a bundle',
  async ({ press, sees, types }) => {
    await press('Search menu');
    await types('search_input_on_menu_search_hopup', 'trio');
    await press('Mezze Trio_on_menu_search_hopup');
    await sees('Add — $21.00');
  },
  '/?account=maya#rdp/lemon-and-laurel',
);
