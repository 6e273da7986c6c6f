import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { actionsOf, dispatch, getRootState } from '@/framework';
import {
  eventsNamed,
  hearActions,
  openPage,
  press,
  requestsTo,
  run,
  settle,
  setUpApp,
  signInAs,
} from '@test/app';
import { creditAction } from './index';

const backend = setUpApp();
const HISTORY = '/account/credit-history';
const ids = () => getRootState().app.credit.creditList.map((entry) => entry.customer_credit_track_id);

async function openCredit(name: string) {
  await signInAs(name);
  openPage('Credit');
  await waitFor(() => expect(eventsNamed('Credit_History_Viewed')).toHaveLength(1));
}

test('pages through the history without repeating an entry when a new one shifts the pages', async () => {
  await openCredit('maya');
  expect(eventsNamed('Credit_History_Viewed')).toMatchObject([
    { Active_Credit_Balance: '$12.50', Page_Source: 'Account', Click_Source: 'Credits' },
  ]);
  const repeated = getRootState().app.credit.creditList[19];
  const credit_histories = [repeated, { ...repeated, customer_credit_track_id: 'older' }];
  backend.faults.add(HISTORY, { status: 200, body: { page_index: 1, total_page: 2, credit_histories } });

  fireEvent(await screen.findByText('FETCHING...'), 'endReached');

  await waitFor(() => expect(ids().slice(20)).toEqual(['older']));
  expect(requestsTo(HISTORY).at(-1)?.query).toEqual({
    page_index: '1',
    page_size: '20',
    credit_category: 'ACTIVE',
  });
  await waitFor(() => expect(screen.queryByText('FETCHING...')).not.toBeOnTheScreen());
});

test('a page that arrives after a change of tab is dropped', async () => {
  await openCredit('maya');
  const respond = backend.faults.hold(HISTORY);
  dispatch(creditAction.getList({}));
  await waitFor(() => expect(requestsTo(HISTORY)).toHaveLength(2));
  press('Expired credits');
  await waitFor(() => expect(ids()).toHaveLength(3));
  respond();
  await settle();

  expect(ids()).toEqual(['credit-2', 'credit-10', 'credit-18']);
  expect(await screen.findAllByText(/^Expired: /)).toHaveLength(3);
  await run(creditAction.refreshList());
  expect(ids()).toHaveLength(3);
});

test.each(['/account/total-credit', HISTORY])(
  'after a pull that fails at %s, the end of the list still brings the older entries',
  async (path) => {
    await openCredit('maya');
    backend.faults.add(path, { status: 500 }, 1);
    await run(creditAction.refreshList());
    fireEvent(await screen.findByText('FETCHING...'), 'endReached');
    await waitFor(() => expect(ids()).toHaveLength(40));
  },
);

test.each([{ status: 500 }, { status: 200, body: {} }])(
  'when %j leaves no balance to show, the page offers another try',
  async (fault) => {
    await signInAs('maya');
    // The tabs load the balance too.
    backend.faults.add('/account/total-credit', fault);
    openPage('Credit');
    const tryAgain = await screen.findByTestId('try_again_button');
    backend.faults.clear();
    press(tryAgain);
    await screen.findByText('$12.50');
    await waitFor(() => expect(ids()).toHaveLength(20));
  },
);

test.each([HISTORY, '/account/total-credit'])(
  'while the balance is known, a history that doesn’t load because of %s isn’t taken for an empty one',
  async (path) => {
    await signInAs('maya');
    await run(creditAction.getCreditBannerData());
    // The tabs load the balance too.
    backend.faults.add(path, { status: 500 });
    openPage('Credit');
    const tryAgain = await screen.findByTestId('try_again_button');
    backend.faults.clear();
    press(tryAgain);
    await screen.findByText('Credit History');
    await waitFor(() => expect(ids()).toHaveLength(20));
  },
);

test('a balance that arrives after a logout is dropped', async () => {
  await signInAs('maya');
  const body = { total_credit: 12.5, formatted_total_credit: '$12.50' };
  const respond = backend.faults.hold('/account/total-credit', { status: 200, body });
  const heard = hearActions('home/setApiQueue');
  dispatch(creditAction.getCreditBannerData({ refreshFromHomePage: true }));
  await run(actionsOf('user').reset());
  respond();

  await waitFor(() => expect(heard).toEqual([['home/setApiQueue', 'Credit']]));
  expect(getRootState().app.credit.totalCredit).toBeNull();
});

test('without a history there are no tabs', async () => {
  await openCredit('jonas');
  expect(await screen.findByTestId('total_credit_on_credit_page')).toHaveTextContent('$0.00');
  expect(screen.queryByText('Credit History')).toBeNull();
});
