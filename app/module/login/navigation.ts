import { Navigation } from '@/service/Navigation';

/** The page from which the login was opened; none when the login is the first page or isn't open. */
export function pageBelowLogin() {
  const { routes } = Navigation;
  return routes[routes.findIndex(({ name }) => name === 'Login') - 1]?.name;
}

const firstPages = ['Welcome', 'Login', 'LoginByEmail', 'Register', 'JoinWaitList'] as const;

/** Whether the customer is still on the pages that lead into the account. */
export const isLoginOpen = (): boolean => firstPages.some(Navigation.isInStack);

/** Closes the login and everything above it. */
export function leaveLogin(): void {
  const page = pageBelowLogin();
  if (page) Navigation.switchWithoutWaiting(page);
}

/** Returns to the login page that was used last, or opens the one for e-mail addresses. */
export function returnToLogin(): void {
  const names = Navigation.routes.map(({ name }) => name);
  Navigation.switch(names.indexOf('Login') > names.indexOf('LoginByEmail') ? 'Login' : 'LoginByEmail');
}
