import { useModuleState } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import type { AddressListRecord } from '../common/type';

interface Addresses {
  data: AddressListRecord | null;
  /** The phone's current location. */
  currentLocationData: AddressRecord | null;
  hasFailed: boolean;
}

/** The addresses of whoever is signed in now: those of the customer before count as not loaded. */
export function useAddresses(): Addresses {
  const { data, owner, ...rest } = useModuleState('deliveryAddressList', [
    'data',
    'owner',
    'currentLocationData',
    'hasFailed',
  ]);
  const { userInfo } = useModuleState('user', ['userInfo']);
  return { data: owner === (userInfo?.user_id ?? null) ? data : null, ...rest };
}
