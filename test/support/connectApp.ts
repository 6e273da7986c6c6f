import { appConfig, changeAddresses } from '@/platform/appConfig.web';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { NetworkService } from '@/service/NetworkService';
import { SessionService } from '@/service/SessionService';
import { UserService } from '@/service/UserService';
import type { Backend } from '@backend/index';
import { sessionsOf } from '@backend/session';
import { accountsOf } from '@backend/world/account/accounts';

/** Starts the backend and leads the app under test to it. */
export async function connectApp(backend: Backend): Promise<void> {
  const address = await backend.listen();
  changeAddresses({ apiURL: address, logServerURL: `${address}/event/tolvik` });
  NetworkService.init(appConfig);
}

/** Brings the backend back to its start, with a new session for a guest or for the account with that e-mail. */
export async function beginSession(backend: Backend, email?: string): Promise<void> {
  backend.reset();
  userStorage.clearAll();
  SessionService.init();
  const session = sessionsOf(backend).find((await SessionService.getToken(true)) ?? undefined);
  if (!session) throw new Error('The backend has opened no session');
  session.account = accountsOf(backend).find(({ info }) => info.email === email) ?? null;
  userStorage.setObject(StorageKey.KEY_USER_INFO, session.account?.info);
  UserService.isLogin = session.account !== null;
  backend.requests.length = 0;
}
