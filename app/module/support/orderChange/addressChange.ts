import type { AddressRecord } from '@/service/api/records/address';
import type { Maybe } from '@/shared/format/Maybe';
import type { SelfServiceOrderAddressRecord } from '../type';

/** Which lines of the delivery information differ from the order's. All do for an order without an address. */
export function changedLines(next: AddressRecord, present: Maybe<SelfServiceOrderAddressRecord>) {
  const differs = (field: keyof AddressRecord & keyof SelfServiceOrderAddressRecord) =>
    !present || (next[field] || null) !== (present[field] || null);
  return {
    place: differs('address_short_name') || differs('city') || differs('state'),
    unit: differs('unit_number_or_company'),
    dropOff: next.drop_off_type !== present?.drop_off,
    instructions: differs('delivery_instructions'),
  };
}

export const isChanged = (next: AddressRecord, present: Maybe<SelfServiceOrderAddressRecord>): boolean =>
  Object.values(changedLines(next, present)).includes(true);
