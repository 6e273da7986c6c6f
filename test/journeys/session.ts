/*
 * Lets a customer's session expire in the middle of going to the checkout and expects the login
 * page, from which login by email still opens. The backend's session is changed directly, while
 * the browser's request is held.
 */
import { sessionsOf } from '@backend/session';
import { accountsOf } from '@backend/world/account/accounts';
import { journey } from '@test/journey';

journey(
  'a session that expires on the way to the checkout leaves only the login page',
  async ({ backend, page, press, pressText, sees }) => {
    await pressText('Crisp Falafel Plate');
    await pressText('Add — $13.90');
    await pressText('VIEW ORDER');
    await page.getByTestId('checkout button').waitFor();

    // The session ends only once the cart's own request is under way, so that no poll notices it first.
    const jonas = accountsOf(backend).find(({ info }) => info.user_id === 'user-jonas')!;
    await page.route(
      '**/checkout/check*',
      (route) => {
        // Zero lies before any current time, so the session has expired when the held request goes
        // on to the backend.
        sessionsOf(backend).openFor(jonas).expiresAt = 0;
        return route.continue();
      },
      { times: 1 },
    );
    await press('checkout button');
    await sees('Welcome back!');
    await pressText('Login with email');
    await page.getByTestId('Root-Router-LoginByEmail').waitFor();
  },
  '/?account=jonas#rdp/lemon-and-laurel',
);
