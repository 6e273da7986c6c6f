/*
 * Drives the menu search through the rendered app against a test backend: sign in, open the
 * restaurant, open the search, type and press. The tests then compare what the screen shows with
 * the requests and analytics events that were recorded. Responses can be replaced or held back,
 * which lets a test decide whether an answer arrives before or after the customer's next step.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getRootState } from '@/framework';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, eventsNamed, press, settle, setUpApp, signInAs } from '@test/app';
import { renderApp } from '@test/openPage';
import { LAUREL, openRestaurant } from '@test/restaurantPage';
import { checkSearchQuery } from './MenuSearchUtil';

const backend = setUpApp();

const SEARCH = '/search/restaurant-menu/v2';
const FIELD = 'search_input_on_menu_search_hopup';
const SHOULDER = 'Slow Lamb Shoulder_on_menu_search_hopup';

const type = (text: string) => fireEvent.changeText(screen.getByTestId(FIELD), text);

async function openSearch(): Promise<void> {
  press('search_icon_on_restaurant_detail_page');
  await screen.findByTestId(FIELD);
}

// Blanks are collapsed before the length is taken: 15 + 1 + 15 + 1 + 3 = 35 is just accepted, one
// letter more is not. Six words or a word of 16 letters fail as well, and so does a text of blanks
// alone.
test.each([
  ['  two   words ', true],
  ['a b c d e', true],
  ['a b c d e f', false],
  ['x'.repeat(15), true],
  ['x'.repeat(16), false],
  [`${'x'.repeat(15)}  ${'x'.repeat(15)} abc`, true],
  [`${'x'.repeat(15)} ${'x'.repeat(15)} abcd`, false],
  ['  ', false],
])('"%s" may be searched: %s', (text, isAccepted) => {
  expect(checkSearchQuery(text)).toBe(isAccepted);
});

describe('searching a menu', () => {
  beforeEach(async () => {
    await signInAs('maya', { at: homeOfMaya });
    renderApp();
    await openRestaurant();
    await openSearch();
  });

  test('a burst of typing is one search, and a result is recorded and opened', async () => {
    // The three changes follow each other without a pause, so only the last is searched, and
    // without its trailing blank.
    ['l', 'la', 'lamb '].forEach(type);
    press(await screen.findByTestId(SHOULDER));
    await waitFor(() => expect(getRootState().app.meal.mealData?.name).toBe('Slow Lamb Shoulder'));
    // The click events go out a moment after the item's page opens, so the test waits for them
    // before it compares.
    await settle();
    expect(bodiesOf(SEARCH)).toEqual([
      {
        query_term: 'lamb',
        restaurant_id: LAUREL,
        brand_category: 'TOLVIK_HDR',
        menu_id: null,
        hdr_id: 'harborside',
      },
    ]);
    // The request counts positions from 0 and the event from 1, so the same dish is 2 here and 3
    // below.
    expect(bodiesOf('/search/restaurant-menu-store-click')).toMatchObject([
      { clicked_dish_id: `${LAUREL}.slow-lamb-shoulder`, position: 2, query_term: 'lamb' },
    ]);
    expect(eventsNamed('RDP_Search_Icon_Clicked')).toMatchObject([{ Brand_category: 'Tolvik HDR' }]);
    expect(eventsNamed('RDP_Search_Result_Click')).toMatchObject([
      { Search_Term: 'lamb', Overall_Result_Position: '3' },
    ]);
  });

  test('results that lack names or lists show what they have', async () => {
    // The dish has no name, so the test looks for its price.
    const dishes = [{ dish_id: 'nameless', price: '$5.00' }];
    const menu_categories = [
      { name: 'Empty', dishes: null },
      { name: 'Mains', dishes },
    ];
    const menus = [
      { menu_name: 'All day', menu_categories: null },
      { menu_name: 'Lunch', menu_categories },
    ];
    backend.faults.add(SEARCH, { status: 200, body: { menus } }, 1);
    type('lamb');
    await screen.findByText('$5.00');
  });

  // The number is both the count of empty-result messages and events expected and, as a flag,
  // whether to wait for such a message.
  test.each([
    ['another text', () => type('zzz'), 1],
    ['an emptied field', () => type(''), 0],
    ['a text beyond the limits', () => type('x'.repeat(16)), 0],
    [
      'closing and opening again',
      async () => {
        press('back_icon_on_menu_search_hopup');
        await waitFor(() => expect(screen.queryByTestId(FIELD)).not.toBeOnTheScreen());
        await openSearch();
      },
      0,
    ],
  ])('a late response is dropped after %s', async (_, change, withoutResults) => {
    const respond = backend.faults.hold(SEARCH);
    type('lamb');
    // The request has to be under way before the change, or the typing pause would drop the search
    // and no late response would exist.
    await waitFor(() => expect(bodiesOf(SEARCH)).toHaveLength(1));
    await change();
    // The newer search must finish before the older response is released; otherwise the test
    // wouldn't show that the old one can't overwrite it.
    if (withoutResults) await screen.findByText('No results found');
    respond();
    await settle();
    expect(screen.queryByTestId(SHOULDER)).toBeNull();
    expect(screen.queryAllByText('No results found')).toHaveLength(withoutResults);
    expect(eventsNamed('RDP_Search_No_Results')).toHaveLength(withoutResults);
  });
});
