import { act, screen, waitFor } from '@testing-library/react-native';
import { dispatch, actionsOf, getRootState } from '@/framework';
import { mParticleStandIn } from '@/platform/vendor/mParticleStandIn';
import { AccountWebService } from '@/service/api/AccountWebService';
import { TolvikChallengeWebService } from '@/service/api/TolvikChallengeWebService';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { allOrdersOf, keepOrderFor } from '@backend/world/order/orders';
import { eventsNamed, openPage, press, requestsTo, run, settle, setUpApp, signInAs } from '@test/app';
import { openLoadedTab } from '@test/restaurantsTab';
import { challengeProgress, challengesActions } from './index';
import type { ChallengeProgressRecord } from './type';

const backend = setUpApp();

async function openRewards() {
  openPage('Challenges', { pageSource: 'Account', clickSource: 'Account Challenges Tab' });
  await waitFor(() => expect(eventsNamed('Challenge_Page_Viewed')).toHaveLength(1));
}

test('starting a challenge replaces the button by the progress', async () => {
  await signInAs('jonas');
  await openRewards();
  const respond = backend.faults.hold('/challenge/:id/start');
  press(await screen.findByText('Start challenge'));
  await screen.findByLabelText('Loading');
  respond();

  await screen.findByText('Challenge Started');
  expect(screen.queryByText('Start challenge')).toBeNull();
  expect(eventsNamed('Challenge_Started')).toMatchObject([
    { Active_Challenge_ID: 'three-in-a-month', Page_Source: 'Account Challenge Landing Page' },
  ]);
});

test('a first load that fails offers another try', async () => {
  await signInAs('jonas');
  backend.faults.add('/challenge/open', { status: 500 });
  openPage('Challenges', {});
  const tryAgain = await screen.findByTestId('try_again_button');
  backend.faults.clear();
  press(tryAgain);
  await screen.findByText('Start challenge');
});

test('a start whose response was lost shows, beside the error', async () => {
  await signInAs('jonas');
  await openRewards();
  backend.faults.add('/challenge/:id/start', { afterwards: 'refused' }, 1);
  press(await screen.findByText('Start challenge'));
  await screen.findByText('Challenge Started');
  screen.getByTestId('error_message');
});

test('a start that counts offers another try when the page doesn’t reload', async () => {
  await signInAs('jonas');
  await openRewards();
  backend.faults.add('/challenge/open', { status: 500 }, 1);
  press(await screen.findByText('Start challenge'));
  press(await screen.findByTestId('try_again_button'));
  await screen.findByText('Challenge Started');
  expect(screen.queryByTestId('error_message')).toBeNull();
});

test('without a challenge the page leads to the restaurants, whose list reports one view', async () => {
  await signInAs('jonas', { at: { ...homeOfMaya, id: null } });
  await openLoadedTab();
  await settle();
  backend.faults.add('/challenge/open', { status: 200, body: {} });
  act(() => Navigation.switch('Challenges', {}));
  const explore = await screen.findByText('Explore restaurants');
  mParticleStandIn.events.length = 0;
  press(explore);
  await waitFor(() => expect(Navigation.currentRoute?.name).toBe('Restaurants'));
  await settle();
  expect(eventsNamed('Restaurant_Listing_Viewed')).toMatchObject([
    { Click_Source: 'Explore Restaurants CTA' },
  ]);
});

test('a customer who does not qualify is told so', async () => {
  await signInAs('jonas');
  await openRewards();
  const body = { error_code: 'USER_NOT_QUALIFIED_TO_CURRENT_CHALLENGE' };
  backend.faults.add('/challenge/:id/start', { status: 200, body });
  press(await screen.findByText('Start challenge'));

  await screen.findByText(/unable to opt you in/);
  expect(eventsNamed('Challenge_Started')).toEqual([]);
});

test('three completed orders earn the credit once and move the challenge to the second tab', async () => {
  await signInAs('jonas');
  await TolvikChallengeWebService.startChallenge('three-in-a-month');
  const sample = allOrdersOf(backend).find(
    ({ amounts, stoppedAs }) => amounts.subtotal >= 2000 && !stoppedAs,
  )!;
  const { lines, amounts, kitchen, diningOption, address, payment } = sample;
  const order = { lines, amounts, kitchen, diningOption, address, payment };
  for (let count = 0; count < 3; count += 1) keepOrderFor(backend, 'user-jonas', order).rating.isShown = true;
  expect(await AccountWebService.getTotalCredit()).toMatchObject({ total_credit: 0 });
  backend.clock.advance(60 * 60 * 1000);
  await TolvikChallengeWebService.markCompletedCongratsShowed({ customer_challenge_id: 'three-in-a-month' });

  await openRewards();
  await screen.findByText('Earn rewards by completing challenges');
  press('Completed');
  await screen.findByText('Challenge Completed');
  expect(eventsNamed('Challenge_Page_Viewed')).toMatchObject([
    { Tab_Displayed: 'Open', Challenges_Displayed: 'null' },
    { Tab_Displayed: 'Completed', Challenges_Displayed: 'three-in-a-month' },
  ]);
  expect(await AccountWebService.getTotalCredit()).toMatchObject({ total_credit: 8 });
});

test.each([
  [{ task_type: 'ORDER_COMPLETED', order_task: { current_order_count: null, target_order_count: 3 } }, '0/3'],
  [{ task_type: 'ORDER_COMPLETED', order_task: { current_order_count: 1 } }, ''],
  [{ task_type: 'DOLLAR_SPEND', amount_task: { current_order_amount: 5, target_order_amount: null } }, ''],
])('a progress with a figure missing has an empty bar: %j', (progress, text) => {
  expect(challengeProgress(progress as unknown as ChallengeProgressRecord)).toEqual({ ratio: 0, text });
});

test('a challenge that arrives after a logout is dropped', async () => {
  await signInAs('maya');
  const respond = backend.faults.hold('/challenge/open');
  dispatch(challengesActions.getOpenChallenge());
  await waitFor(() => expect(requestsTo('/challenge/open')).toHaveLength(1));
  await run(actionsOf('user').reset());
  respond();
  await settle();
  expect(getRootState().app.challenges.open_challenge).toBeUndefined();
});
