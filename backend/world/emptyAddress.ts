/*
 * Supplies an address record with nothing filled in: the names are empty strings, the other
 * descriptive fields are null, and the coordinates are 0 because they must be numbers.
 */
import type { AddressRecord } from '../../app/module/addressList/type';

export const emptyAddress: AddressRecord = {
  id: null,
  latitude: 0,
  longitude: 0,
  address_name: '',
  address_short_name: '',
  unit_number_or_company: null,
  city: null,
  state: null,
  county: null,
  zip_code: null,
  nickname: null,
  street_number: null,
  delivery_instructions: null,
  selected: null,
  drop_off_type: null,
  corporate_client_id: null,
  corporate_client_name: null,
  address_alias_name: null,
  corporate_order_count: null,
  city_value_from_neighborhood: null,
};
