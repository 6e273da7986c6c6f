import { appConfig } from '../appConfig.web';
import { removeAllStorage, storage, userStorage } from '../storage';
import { StorageKey } from '../StorageKey';
import { brazeStandIn } from '../vendor/Braze';
import { experimentStandIn } from '../vendor/Experiment';
import { pageParams, pageParam } from './pageParams.web';

interface OpenedSession {
  session: { session_token: string; device_id: string };
  user: object;
}

function setFlags(): void {
  for (const flag of pageParams('flag')) {
    // "browse-etas:treatment" gives the flag `browse-etas` the value "treatment"; without a colon
    // the value is empty.
    const [key = '', value = ''] = flag.split(':');
    experimentStandIn.variants[key] = { key: value, value };
  }
}

/** Fills the stores as if this account had logged in, ordered and closed the app. */
function keepLogin({ session, user }: OpenedSession): void {
  storage.set(StorageKey.KEY_SESSION_TOKEN, session.session_token);
  storage.set(StorageKey.KEY_DEVICE_ID, session.device_id);
  storage.setObject(StorageKey.KEY_SESSION_ADDRESS, session);
  storage.set(StorageKey.KEY_IS_RETURN_USER, true);
  userStorage.setObject(StorageKey.KEY_USER_INFO, user);
  userStorage.set(StorageKey.FETCH_USER_INFO_DATE, Date.now());
}

async function signIn(account: string): Promise<void> {
  // Nothing of an earlier account may remain. For "none" this is the whole job and leaves the
  // phone logged out.
  removeAllStorage();
  if (account !== 'none') {
    const response = await fetch(`${appConfig.apiURL}/_control/session`, {
      method: 'POST',
      body: JSON.stringify({ account }),
    });
    // `fetch` doesn't reject on an error status.
    if (!response.ok) {
      throw new Error(`The local backend has no account "${account}"`);
    }
    keepLogin(await response.json());
  }
}

async function deliverContentCards(): Promise<void> {
  const response = await fetch(`${appConfig.apiURL}/_control/content-cards`);
  brazeStandIn.cards = await response.json();
}

/** Sets up the simulated phone from the page's query: `?account=maya&flag=browse-etas:treatment`. */
export async function applyPageParams(): Promise<void> {
  setFlags();
  if (pageParam('cards')) {
    await deliverContentCards();
  }
  // Without this parameter the stores stay as they are.
  const account = pageParam('account');
  if (account) {
    await signIn(account);
  }
}
