import type { AddressRecord } from '@/service/api/records/address';

/** An address needs a house number, or delivery instructions in its place. */
export const lacksHouseNumber = ({ street_number, delivery_instructions }: AddressRecord): boolean =>
  !street_number && !delivery_instructions?.trim();

const fieldsOf = (address: AddressRecord): ReadonlyMap<string, unknown> => new Map(Object.entries(address));

/** Null, an empty text and a missing field are all the same to the customer. */
export function hasChanged(address: AddressRecord, original: AddressRecord): boolean {
  const before = fieldsOf(original);
  return (
    !!address.address_name &&
    [...fieldsOf(address)].some(([name, value]) => value !== before.get(name) && (value || before.get(name)))
  );
}

/** Moves the form's address to another place; the unit and the drop-off choice aren't carried over. */
export const atPlace = (form: AddressRecord, place: AddressRecord): AddressRecord => ({
  ...place,
  id: form.id,
  nickname: form.nickname,
  selected: form.selected,
  delivery_instructions: form.delivery_instructions?.trim() || null,
  corporate_client_name: null,
});
