/*
 * Drives the about page through the rendered app, with a test backend behind it, and checks the
 * screen, the logged events and the request bodies. One test plays the part of the web document by
 * calling the view's handlers itself; the other makes the enrolment fail once before it succeeds.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { restaurantActions } from '@/module/restaurantList';
import { HtmlView } from '@/platform/view/HtmlView';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { bodiesOf, eventsNamed, pages, press, run, settle, setUpApp, signInAs } from '@test/app';
import { renderApp } from '@test/openPage';
import { LAUREL, loadRestaurant, openRestaurant } from '@test/restaurantPage';

const backend = setUpApp();

const ENROLL = `/v2/coming-soon-restaurant/${LAUREL}/active-enroll`;

beforeEach(async () => {
  await signInAs('maya', { at: homeOfMaya });
  renderApp();
});

test('"More Info" shows the story, then hours and rating, and follows the messages of its document', async () => {
  await openRestaurant();
  press('More Info');
  await screen.findByTestId('ABOUT_RESTAURANT_PAGE');
  // A function, so that each use reads the props of the latest render.
  const document = () => screen.UNSAFE_getByType(HtmlView).props;
  // The hours wait for the document's loaded signal.
  expect(screen.queryByText('HOURS')).toBeNull();
  act(() => void document().onLoaded());
  screen.getByText('Monday-Sunday');
  screen.getByText(/^9\.4\/10 \(\d+ ratings in last 90 days\)$/);

  // The first two hold no record and must change nothing. The third logs index "0" as rank 1. The
  // last has an unreadable offset and still closes the page.
  const messages = [
    'no JSON',
    'null',
    '{"quoteIndex":"0","quoteTotal":"3"}',
    '{"offsetTop":"?","data":"close"}',
  ];
  messages.forEach((message) => act(() => void document().onMessage(message)));
  expect(eventsNamed('Restaurant_About_Page_Quote_Scrolled')).toMatchObject([
    { Restaurant_ID: LAUREL, Quote_Card_Count: '3', Quote_Card_Rank_Order: '1' },
  ]);
  expect(pages().at(-1)).toBe('RestaurantDetail');
});

test('a restaurant that is coming soon confirms a notification only once the backend has it', async () => {
  await run(restaurantActions.getRestaurants());
  const restaurant = { ...(await loadRestaurant()), isComingSoon: true };
  act(() => Navigation.switch('AboutRestaurantPage', { restaurant, diningOption: 'DELIVERY' }));
  // Only the first enrolment fails, so the second press can succeed.
  backend.faults.add(ENROLL, { status: 500 }, 1);
  press(await screen.findByText('Notify'));
  await settle();
  // The click is logged after a successful request, not on the press.
  expect(eventsNamed('Previewed_Notify_Me_Clicked')).toEqual([]);

  press('Notify');
  await waitFor(() => screen.getByText('You’re all set'));
  expect(bodiesOf(ENROLL).at(-1)).toEqual({ hdr_id: 'harborside', dining_option: 'DELIVERY' });
  expect(eventsNamed('Restaurant_Detail_Page_Viewed')).toMatchObject([{ Restaurant_Status: 'Previewed' }]);
});
