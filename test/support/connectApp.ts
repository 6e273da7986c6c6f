import { configure } from '@testing-library/react-native';
import { appConfig, changeAddresses } from '@/platform/appConfig.web';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { NetworkService } from '@/service/NetworkService';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import type { Backend } from '@backend/index';
import { sessionsOf } from '@backend/session';
import { accountsOf } from '@backend/world/account/accounts';
import { LONGEST_WAIT } from './network';
import { watchBackend } from './unexpectedRequests';

/** Starts the backend and leads the app under test to it. */
export async function connectApp(backend: Backend): Promise<void> {
  configure({ asyncUtilTimeout: LONGEST_WAIT });
  Object.assign(appConfig, { timeout: LONGEST_WAIT / 1_000 });
  watchBackend(backend);
  const address = await backend.listen();
  // Under another name, so that the app doesn't take the link vendor for its own API.
  const branchURL = address.replace('127.0.0.1', 'localhost');
  changeAddresses({ apiURL: address, logServerURL: `${address}/event/tolvik`, branchURL });
  NetworkService.init(appConfig);
}

/** Gives the current session to the account with that e-mail, without the login's pages and requests. */
export function signIn(backend: Backend, email: string): void {
  const session = sessionsOf(backend).find(SessionService.sessionToken ?? undefined);
  const account = accountsOf(backend).find(({ info }) => info.email === email);
  if (!session) throw new Error('The backend has opened no session');
  if (!account) throw new Error(`The backend has no account for ${email}`);
  session.account = account;
  userStorage.setObject(StorageKey.KEY_USER_INFO, account.info);
  UserService.isLogin = true;
}

/** Brings the backend back to its start, with a new session for a guest or for the account with that e-mail. */
export async function beginSession(backend: Backend, email?: string): Promise<void> {
  const unexpected = [...backend.unexpected];
  backend.reset();
  backend.unexpected.push(...unexpected);
  userStorage.clearAll();
  UserService.isLogin = false;
  SessionService.init();
  await SessionService.getToken(true);
  if (email) signIn(backend, email);
  backend.requests.length = 0;
}
