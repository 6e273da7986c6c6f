/*
 * Searches twice, first with suggestions while typing and then with a misspelled word that is
 * submitted, and adds the dish that is offered in spite of the typo. It ends in the cart, reached
 * by way of Home.
 */
import { journey } from '@test/journey';

const FIELD = 'search_input_on_restaurant_search_page';
const BACK = 'back_button_on_restaurant_search_page';

journey(
  'a customer finds a dish by search, despite a typo, and puts it into the cart',
  async ({ page, press, pressText, sees, types }) => {
    await press('search_on_home_page');
    await sees('Popular cuisines');
    await types(FIELD, 'piz');
    await sees('Fire Escape Pizza');
    await press('input_clear_on_restaurant_search_page');
    await sees('Popular cuisines');
    await types(FIELD, 'shwarma');
    await page.keyboard.press('Enter');
    await sees(/No results for shwarma/);
    await pressText('Charcoal Chicken Shawarma');
    await pressText(await page.getByText(/^Add — /).innerText());
    // The dish's page has to be gone before going back, so that the press is meant for the search.
    await page.getByTestId('Root-Router-Meal').waitFor({ state: 'detached' });
    // The first step back returns to the empty search, the second leaves it.
    await press(BACK);
    await sees('Popular cuisines');
    await press(BACK);
    await press('view_order_button_on_home_page');
    await page.getByTestId('Root-Router-ShopCart').getByText('Charcoal Chicken Shawarma').waitFor();
  },
  '/?account=jonas',
);
