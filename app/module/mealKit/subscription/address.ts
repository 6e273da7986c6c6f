import type { AddressRecord } from '@/service/api/records/address';
import type { YKDeliveryAddressRecord } from '../common/type';

/** A delivery address for a form, without what would tie it to the customer's address book. */
export const toEditableAddress = (address: YKDeliveryAddressRecord): AddressRecord => ({
  ...address,
  id: null,
  corporate_client_id: null,
  corporate_client_name: null,
  address_alias_name: null,
  nickname: null,
  selected: null,
  drop_off_type: null,
  corporate_order_count: null,
  city_value_from_neighborhood: null,
});

/** An edited address as it is sent; the backend finds its kitchen anew. */
export const toSentAddress = (address: AddressRecord): YKDeliveryAddressRecord => ({
  ...address,
  zip_code: address.zip_code ?? '',
  hdr_info: null,
  unit_number_or_company: address.unit_number_or_company?.trim() || null,
  delivery_instructions: address.delivery_instructions?.trim() || null,
});
