/*
 * Checks how the subscriber's tab recovers when its first load fails, at the weeks or at the menu.
 * Each test plants a fault in the fake backend before opening the tab, then returns by a new focus
 * or a retry and looks at the screen, the page stack, the requests or the events.
 */
import { act, screen } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import { homeOfMaya } from '@backend/world/address/savedAddresses';
import { eventsNamed, pages, press, requestsTo, settle, setUpApp, signInAs } from '@test/app';
import { renderApp } from '@test/openPage';

const backend = setUpApp();

const WEEKS = '/v2/yarrowby/subscription/period';

/**
 * Faults must be added before this call, since it already waits for the first load to settle.
 */
async function openTab(): Promise<void> {
  await signInAs('maya', { at: { ...homeOfMaya, id: null } });
  renderApp();
  press(await screen.findByLabelText('yk_on_home_page'));
  await settle();
}

test.each([
  ['weeks', WEEKS],
  ['menu', '/yarrowby/cycle/:cycleId/menu'],
])(
  'a first load that failed at the %s is made up for at the next focus, and reported once',
  async (_, path) => {
    // The fault is planned for one request, so the load at the next focus succeeds without
    // clearing it.
    backend.faults.add(path, { status: 500 }, 1);
    await openTab();
    expect(screen.queryByText('MEAL KITS')).toBeNull();
    press('account_on_home_page');
    press('yk_on_home_page');
    await screen.findByText('MEAL KITS');
    // Exactly one: the failed load must not report a view, and the second must not report it
    // twice.
    expect(eventsNamed('YK_Menu_Page_Viewed')).toHaveLength(1);
  },
);

test('the weeks stay in view while their menu is tried again', async () => {
  const path = '/yarrowby/cycle/:cycleId/menu';
  backend.faults.add(path, { status: 500 }, 1);
  await openTab();
  // Holds the second menu request open, so that the weeks can be checked while it is still
  // pending.
  const respond = backend.faults.hold(path);
  press('account_on_home_page');
  press('yk_on_home_page');
  await settle(1);
  screen.getByText('Manage order');
  respond();
  await screen.findByText('MEAL KITS');
});

test('whoever leaves the error page without a connection is offered another try in the tab', async () => {
  backend.faults.add(WEEKS, 'broken');
  await openTab();
  act(Navigation.goBack);
  const tryAgain = await screen.findByTestId('try_again_button');
  await settle();
  // Going back must leave just the home page, with no error page opened again on top.
  expect(pages()).toEqual(['HomePage']);
  backend.faults.clear(WEEKS);
  press(tryAgain);
  await screen.findByText('Manage order');
});

test('the retry of the network-error page loads the weeks once', async () => {
  backend.faults.add(WEEKS, 'broken');
  await openTab();
  expect(pages().at(-1)).toBe('NetworkErrorScreen');
  backend.faults.clear(WEEKS);
  // Counted after the failure, so the test doesn't depend on how many attempts that took; the
  // retry may add one and no more.
  const failed = requestsTo(WEEKS).length;
  press('Network_Error_Refresh_Button');
  await screen.findByText('Manage order');
  await settle();
  expect(requestsTo(WEEKS)).toHaveLength(failed + 1);
});
