/*
 * Drives the rating flow through its screens and actions against a simulated backend. The cases
 * cover the walk from hop-up to thanks page, going back, failed or repeated saves, orders that
 * can't be rated, and responses that arrive after the customer has moved on. Faults refuse, hold
 * or replace responses, hearActions records what the flow asks of the general module, and pages()
 * shows the navigation stack.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PageSources } from '@/analytics/PageSources';
import { dispatch } from '@/framework';
import { pressBackButton } from '@/platform/native/hardwareBackButton.web';
import { TolvikOrderWebService } from '@/service/api/TolvikOrderWebService';
import { Navigation } from '@/service/Navigation';
import { findOrder } from '@backend/world/order/orders';
import {
  eventsNamed,
  hearActions,
  openPage,
  pages,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { rejection } from '@test/checkout';
import { orderRateActions } from '../index';
import type { ReviewDataRecord } from './type';

const backend = setUpApp();

const orderId = 'order-maya-recent';
const params = { orderId, source: 'In App', pageSource: 'Home Page' } as const;

const score = async (value: number) =>
  press(await screen.findByTestId(`${value}_score_on_order_review_hopup`));

/**
 * A press on a disabled button does nothing, so this waits until the answer has enabled it.
 */
async function next(label = 'Next'): Promise<void> {
  await waitFor(() => expect(screen.getByText(label)).toBeEnabled());
  press(label);
}

beforeEach(async () => {
  await signInAs('maya');
  // Gives the flow a page to start from, so that the stack reads HomePage, Terms before each case.
  openPage('Terms');
  // The Home tab beneath asks for a store review when it has loaded.
  await settle();
});

test('a rating is saved page by page, and a failed page keeps its answer', async () => {
  const heard = hearActions('general/checkAppStoreReview', 'general/checkUnReviewList');
  const { lines, rating } = findOrder(backend, orderId);
  await run(orderRateActions.getOrderRating(params));
  await score(4);
  await screen.findByText('How likely are you to order from us again?');
  expect(pages()).toEqual(['HomePage', 'Terms', 'OrderRate']);
  // Four pages follow the hop-up's score: two about the order, and one for each of its two items.
  screen.getByRole('progressbar', { value: { min: 0, now: 1, max: 4 } });
  await score(5);
  await next();

  fireEvent.changeText(await screen.findByPlaceholderText('Tell us more (optional)'), 'More sauce');
  await screen.findByDisplayValue('More sauce');
  // Refuses one save only; the second press sends the same text without typing it again.
  backend.faults.add('PUT /order-rating/:orderId', 'refused', 1);
  await next();
  await screen.findByTestId('error_message');
  await next();

  await screen.findByText(lines[0].name);
  await score(3);
  press('Flavor');
  await next();
  await screen.findByText('Submit');
  // Saves the second item without answers, so its entry reads undefined below.
  press('I didn’t receive this item');
  // Drops what was heard before the thanks page closes, so that the list below holds only the
  // actions of leaving.
  heard.length = 0;
  press(await screen.findByText('Done'));

  await waitFor(() =>
    expect(heard).toEqual([
      ['general/checkAppStoreReview'],
      ['general/checkUnReviewList', { source: 'In App' }],
    ]),
  );
  expect(pages()).toEqual(['HomePage', 'Terms']);
  // The hop-up's score of 4 comes first, then the answers of the two order pages.
  expect(rating.answers.map(({ value }) => value)).toEqual(['4', '5', 'More sauce']);
  expect([...rating.items.values()].map((answers) => answers?.map(({ value }) => value))).toEqual([
    ['3', 'Flavor'],
    undefined,
  ]);
  // The hop-up was left with a score, which isn't a dismissal.
  expect(eventsNamed('Order_Rating_Prompt_Dismissed')).toEqual([]);
  expect(PageSources.homePageViewedPageSource).toBe('Rate Order');
});

test('the back key goes one question back', async () => {
  // Opens the question pages directly, without the hop-up, so the walk starts at the first
  // question.
  await run(
    orderRateActions.getReviewDetailData({
      params,
      finishRatingParams: { tolvikRestaurantBrandCategory: '' },
    }),
  );
  await score(2);
  await next();
  await screen.findByText('Is there anything we could do better?');
  pressBackButton();
  await screen.findByText('How likely are you to order from us again?');
  // Enabled without a new press, since the earlier answer is still held.
  expect(screen.getByText('Next')).toBeEnabled();

  // Also while that question is being saved, whose response then leads nowhere.
  await next();
  await screen.findByText('Is there anything we could do better?');
  // Holds the response back, so that the back key comes while the save is under way.
  const respond = backend.faults.hold('PUT /order-rating/:orderId');
  await next();
  pressBackButton();
  await screen.findByText('How likely are you to order from us again?');
  respond();
  await settle();
  // The late response mustn't move on from the question that the customer went back to.
  expect(screen.queryByText('How likely are you to order from us again?')).toBeOnTheScreen();
});

test('a hop-up is marked as shown once, holds the queue back, and lets it go on when it is closed', async () => {
  const heard = hearActions('general/checkAppStoreReview', 'general/checkUnReviewList');
  await run(orderRateActions.getOrderRating(params));
  // The second call finds the hop-up of the same order on top and returns before logging or
  // marking it again.
  await run(orderRateActions.getOrderRating(params));
  expect(Navigation.routes.slice(2)).toMatchObject([{ name: 'Modal', params: { modalKey: 'order review' } }]);
  press(await screen.findByTestId('close_button'));
  await waitFor(() =>
    expect(heard.map(([type]) => type)).toEqual(['general/checkAppStoreReview', 'general/checkUnReviewList']),
  );
  expect(requestsTo(`/order/${orderId}/rating-showed`)).toHaveLength(1);
  expect(eventsNamed('Order_Rating_Prompt_Dismissed')).toHaveLength(1);
});

test("a score that couldn't be saved can be given again", async () => {
  await run(orderRateActions.getOrderRating(params));
  backend.faults.add('PUT /order-rating/:orderId', 'refused', 1);
  // The hop-up stays open after the failure, so the same score can be pressed again.
  await score(4);
  await screen.findByTestId('error_message');
  await score(4);
  await screen.findByText('How likely are you to order from us again?');
});

test('a score that was saved before leads on to the questions', async () => {
  await run(orderRateActions.getOrderRating(params));
  // Plays a first try that was saved although its response got lost.
  backend.faults.add('PUT /order-rating/:orderId', rejection('ORDER_RATING_EXISTED'), 1);
  await score(4);
  await screen.findByText('How likely are you to order from us again?');
});

// Without a question, or with one that has no options, there is no score to ask for.
test.each([null, { options: null }])(
  'an order whose score can’t be asked for (%j) is passed over by the queue, and a press says so',
  async (question) => {
    const heard = hearActions('general/checkUnReviewList');
    const review = await TolvikOrderWebService.getOrderRatingV6(orderId);
    const rating_question = question && { ...review.rating_question, ...question };
    const reviewData = { ...review, rating_question } as ReviewDataRecord;
    // With needCheckList the flow moves on to the queue; the later call lacks it and shows a
    // message instead.
    await run(orderRateActions.showTolvikReviewHopUp({ reviewData, source: 'In App', needCheckList: true }));
    expect([heard.length, pages()]).toEqual([1, ['HomePage', 'Terms']]);

    backend.faults.add('/v6/order/:orderId/rating', { status: 200, body: reviewData });
    await run(orderRateActions.getOrderRating(params));
    await screen.findByText('Unknown error, please try again later');
  },
);

test.each([
  [false, ['HomePage']],
  [true, ['HomePage', 'Modal']],
])(
  'a rating follows who goes back while it loads only when a link (%s) has asked',
  async (fromDeepLink, stack) => {
    const path = `/v6/order/${orderId}/rating`;
    const respond = backend.faults.hold(path);
    dispatch(orderRateActions.getOrderRating({ ...params, fromDeepLink }));
    // The request must be out before the page is left, or the case wouldn't test a late response.
    await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
    act(Navigation.goBack);
    respond();
    await settle();
    expect(pages()).toEqual(stack);
  },
);

test('an expired rating is told', async () => {
  await run(orderRateActions.getOrderRating({ ...params, orderId: 'order-maya-pickup' }));
  await screen.findByText('This survey has expired');
  press('Get support');
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({ name: 'Support', params: { source: 'order review' } }),
  );
});

test.each([
  ['order-maya-wallet', true, 1],
  ['order-jonas-recent', true, 1],
  ['order-maya-wallet', false, 0],
])("%s can't be rated; from a link (%s) the other orders are checked", async (id, fromDeepLink, checks) => {
  const heard = hearActions('general/getUnReviewList');
  await run(orderRateActions.getOrderRating({ orderId: id, source: 'Email', fromDeepLink }));
  // Counts only the requests with this case's source, as the same action may be heard for other
  // reasons.
  expect(heard.filter(([, request]) => JSON.stringify(request).includes('Email'))).toHaveLength(checks);
  expect(pages()).toEqual(['HomePage', 'Terms']);
  expect(screen.queryByTestId('error_message')).toBeNull();
});
