/*
 * Converts addresses between the address book and the session. Towards the session, fields are
 * copied by name, so `id`, `nickname` and `drop_off_type` stay behind, and a new field must be
 * added to that list to get through.
 */
import { initEditAddressData } from '@/module/address/common/type';
import type { AddressRecord } from '@/service/api/records/address';
import type { SessionAddressRecord, SessionAddressResponse } from '@/service/api/SessionWebService';

/** The session stores only the delivery details, not the address book's fields. */
export const sessionAddressOf = (address: AddressRecord): SessionAddressRecord => ({
  latitude: address.latitude,
  longitude: address.longitude,
  state: address.state,
  city: address.city,
  address_name: address.address_name,
  address_short_name: address.address_short_name,
  zip_code: address.zip_code,
  county: address.county,
  street_number: address.street_number,
  delivery_instructions: address.delivery_instructions,
  unit_number_or_company: address.unit_number_or_company,
  corporate_client_name: address.corporate_client_name,
  corporate_client_id: address.corporate_client_id,
  address_alias_name: address.address_alias_name,
});

/**
 * The order of the spreads matters: session values override the defaults, even when they are null.
 * That is why the coordinates and both names need a fallback of their own, 0 or empty text.
 */
export const addressOfSession = (address: SessionAddressResponse): AddressRecord => ({
  ...initEditAddressData,
  ...address,
  latitude: address.latitude ?? 0,
  longitude: address.longitude ?? 0,
  address_name: address.address_name ?? '',
  address_short_name: address.address_short_name ?? '',
  selected: true,
});
