import type { UserInfoRecord } from '@/service/api/records/customer';
import { ErrorCode } from '@/service/ErrorCode';
import { BackendError } from '../../BackendError';
import type { Backend } from '../../index';
import type { BackendRequest } from '../../routing';
import { accountOf, type Session, sessionOf, sessionsOf } from '../../session';
import { addressesOwnedBy } from '../address/savedAddresses';
import { sessionAddressOf } from '../address/sessionAddress';
import { cartOf, deleteCart } from '../cart/carts';
import { type Account, accountsOf } from './accounts';
import { fullNumberOf } from './phoneCodes';

const MOST_WRONG_PASSWORDS = 5;
const BLOCK_TIME = 5 * 60 * 1000;
const DELETION_TIME = 24 * 60 * 60 * 1000;

/** When an account was last tried with wrong passwords. */
const createWrongPasswords = (): Map<Account, number[]> => new Map();

/** When an account was deleted, by its e-mail address and by its full phone number. */
const createDeletions = (): Map<string, number> => new Map();

/** The session addresses that somebody has left behind by logging out. */
const leftAddresses = new WeakSet<object>();

/** Five wrong passwords within five minutes block the account until the first of them is that old. */
export function checkPassword(backend: Backend, account: Account, password: string, errorCode: string): void {
  const tries = backend.data(createWrongPasswords);
  const now = backend.clock.now().getTime();
  const recent = (tries.get(account) ?? []).filter((time) => now - time < BLOCK_TIME);
  if (recent.length >= MOST_WRONG_PASSWORDS) {
    throw new BackendError(ErrorCode.EXCESSIVE_AUTHENTICATION_ATTEMPTS);
  }
  const isRight = password === account.password;
  tries.set(account, isRight ? [] : [...recent, now]);
  if (!isRight) throw new BackendError(errorCode);
}

export function resetPassword(backend: Backend, account: Account, password: string): void {
  account.password = password;
  account.info.user_completed = true;
  backend.data(createWrongPasswords).delete(account);
}

/** The e-mail address and the phone number of a deleted account stay taken for a day. */
export function checkNotDeleted(backend: Backend, emailOrNumber: string): void {
  const deletedAt = backend.data(createDeletions).get(emailOrNumber.toLowerCase()) ?? -Infinity;
  if (backend.clock.now().getTime() - deletedAt < DELETION_TIME) {
    throw new BackendError(ErrorCode.ACCOUNT_ALREADY_REQUESTED_DELETION);
  }
}

/** The guest's session goes on with its cart and its address, unless that address is a former customer's. */
export function logIn(request: BackendRequest, account: Account): UserInfoRecord {
  const session = sessionOf(request);
  if (!session.address || (leftAddresses.has(session.address) && !cartOf(request))) {
    const [home] = addressesOwnedBy(account.info.user_id, request.backend);
    session.address = home ? sessionAddressOf(home) : null;
  }
  session.account = account;
  return account.info;
}

/** Returns the guest session that takes over. It keeps the address, since the app goes on showing it. */
export function logOut(request: BackendRequest): Session {
  const session = sessionsOf(request.backend).replaceByGuest(sessionOf(request));
  if (session.address) leftAddresses.add(session.address);
  return session;
}

export function deleteAccount(request: BackendRequest): void {
  const { backend } = request;
  const account = accountOf(request);
  const accounts = accountsOf(backend);
  accounts.splice(accounts.indexOf(account), 1);
  addressesOwnedBy(account.info.user_id, backend).length = 0;
  deleteCart(request);
  Object.assign(sessionOf(request), { account: null, address: null });
  for (const key of [account.info.email, fullNumberOf(account.info)]) {
    backend.data(createDeletions).set(key, backend.clock.now().getTime());
  }
}
