/*
 * Runs the Account page against a test backend and checks what a guest, a member and a customer
 * with a membership offer get to see. Each test picks its customer through `openAccount`, which
 * waits for the page to settle before anything is read from the screen.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import { beGuest, eventsNamed, openPage, press, settle, setUpApp, signInAs } from '@test/app';

const backend = setUpApp();

const links = () => screen.getAllByRole('link').map(({ props }): unknown => props.testID);

async function openAccount(name?: string): Promise<void> {
  await (name ? signInAs(name) : beGuest());
  openPage('Account');
  await settle();
}

test('a guest without a membership offer gets three links', async () => {
  // Must stand before `openAccount`, since the page asks for its membership on focus. An empty
  // summary sets neither membership flag, so "Tolvik+" stays hidden.
  backend.faults.add('/account/membership-summary', { status: 200, body: {} });
  backend.faults.add('/yarrowby/cycle/active', { status: 200, body: {} });
  await openAccount();
  expect(links()).toEqual(['Create Account', 'Settings', 'Customer Support']);
  expect(screen.queryByText('SHARE TOLVIK')).toBeNull();
});

test('a member sees their savings and their own links', async () => {
  await openAccount('maya');
  expect(screen.getByText(/^You’ve saved \$[\d.]+ with Tolvik\+$/)).toBeOnTheScreen();
  // The reward amount is in the label only once the referral detail has loaded; until then it
  // reads "Refer a Friend".
  expect(links()).toEqual(
    expect.arrayContaining(['Profile', 'Orders', 'Tolvik+', expect.stringMatching(/^Refer and Earn \$\d/)]),
  );
  expect(links()).not.toContain('Create Account');
});

test('the membership banner opens the offer', async () => {
  await openAccount('jonas');
  press(/on each order with Tolvik\+/);
  await waitFor(() =>
    expect(Navigation.currentRoute).toMatchObject({
      name: 'NonMembership',
      params: { landingPageSource: 'Account', eventParams: { is_member: false } },
    }),
  );
  expect(eventsNamed('Membership_Banner_Clicked')).toHaveLength(1);
});
