import { Navigation } from '@/service/Navigation';

/** The page from which the login was opened; none when the login is the first page or isn't open. */
export function pageBelowLogin() {
  const { routes } = Navigation;
  return routes[routes.findIndex(({ name }) => name === 'Login') - 1]?.name;
}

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
