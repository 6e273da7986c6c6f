import { type Visit, visitUntil } from '@/framework';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { deepEqual } from '@/shared/deepEqual';
import type { UserInfoRecord } from './api/records/customer';

/** For a response that depends on a choice, such as a sort order: over while the value is another than now. */
export function unchanged(getValue: () => unknown): Visit {
  const value = getValue();
  return visitUntil(() => !deepEqual(getValue(), value));
}

/** Taken before a request; it is over when somebody else, or nobody, is signed in by the time of the response. */
export const signedInCustomer = (): Visit =>
  unchanged(() => userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO)?.user_id);
