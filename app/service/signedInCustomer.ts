import { type Visit, visitUntil } from '@/framework';
import { userStorage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import type { UserInfoRecord } from './api/records/customer';

const customerId = () => userStorage.getObject<UserInfoRecord>(StorageKey.KEY_USER_INFO)?.user_id;

/** Taken before a request; it is over when somebody else, or nobody, is signed in by the time of the response. */
export function signedInCustomer(): Visit {
  const id = customerId();
  return visitUntil(() => id !== customerId());
}
