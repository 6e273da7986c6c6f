import type { AddressRecord } from '@/service/api/records/address';
import { AddressUtil } from '../common/AddressUtil';
import type { AddressChoice, AddressListRecord } from '../common/type';

export interface ShownAddresses {
  data: AddressListRecord | null;
  /** The phone's current location. */
  currentLocationData: AddressRecord | null;
}

const mark = (address: AddressRecord | null, selected: boolean): AddressRecord | null =>
  address && { ...address, selected };

/**
 * Marks the chosen address. The current location has no id, so it never marks a saved address; the session's own
 * address carries the mark when it is the same place.
 */
export function markChosen(
  { data, currentLocationData }: ShownAddresses,
  { address, isCurrentLocation = false }: Pick<AddressChoice, 'address' | 'isCurrentLocation'>,
): ShownAddresses {
  const isBrowsed = AddressUtil.isEquivalentToPositioning(data?.browser_location, address);
  return {
    data: data?.addresses
      ? {
          ...data,
          addresses: data.addresses.map((saved) => ({
            ...saved,
            selected: !isCurrentLocation && saved.id === address.id,
          })),
          browser_location: mark(data.browser_location, isBrowsed && isCurrentLocation),
        }
      : data,
    currentLocationData: mark(currentLocationData, !isBrowsed && isCurrentLocation),
  };
}
