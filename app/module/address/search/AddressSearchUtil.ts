import type { AddressRecord } from '@/service/api/records/address';
import type { WaitListAddressRecord } from '@/service/api/records/customer';

/** The words of a search, such as "12-34" and "Main": at most three runs of letters and digits joined by hyphens. */
export const searchWords = (text: string): string[] => text.match(/[a-z\d]+(?:-[a-z\d]+){0,2}/gi) ?? [];

export const waitListAddressOf = (address: AddressRecord): WaitListAddressRecord => ({
  latitude: address.latitude || 0,
  longitude: address.longitude || 0,
  address_name: address.address_name || '',
  address_short_name: address.address_short_name || null,
  state: address.state || null,
  city: address.city || null,
  city_value_from_neighborhood: address.city_value_from_neighborhood || null,
  county: address.county || null,
  zip_code: address.zip_code || null,
  street_number: address.street_number || null,
  address_alias_name: address.address_alias_name || null,
});
