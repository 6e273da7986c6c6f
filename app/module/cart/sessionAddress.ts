/*
 * Connects the cart with the address that `SessionService` holds: it switches the dining option
 * there, tells whether an address is lacking, and copies the address into a record. Nothing is
 * kept here, so the results reflect the session at the time of the call.
 */
import type { AddressRecord } from '@/service/api/records/address';
import { SessionService } from '@/service/SessionService';
import {
  CheckOrChangeAddressRequest$ChangeType,
  CheckOrChangeAddressRequest$RequestSource,
  TolvikDiningOptionView,
} from '@/shared/vocabulary';

/**
 * Address and location go as null because only the dining option is to change. Before a switch to
 * delivery, `needsAddressFor` tells whether an address must be entered first.
 */
export const changeCartDiningOption = (diningOption: TolvikDiningOptionView) =>
  SessionService.changeAddress({
    dining_option: diningOption,
    force_update_dining_option: true,
    request_source: CheckOrChangeAddressRequest$RequestSource.CART_PAGE,
    change_type: CheckOrChangeAddressRequest$ChangeType.DINING_OPTION,
    address: null,
    hdr_id: null,
  });

/** A delivery needs an address before the cart can be switched to it. */
export const needsAddressFor = (diningOption: TolvikDiningOptionView): boolean =>
  diningOption === TolvikDiningOptionView.DELIVERY && !SessionService.addressLine;

/** The session's address in the form that the address pages take. */
export function sessionAddressRecord(): AddressRecord {
  // Without a session address the result is still a complete record, with coordinates 0 and 0 and
  // empty names. A caller must not take those for a real place.
  const { address } = SessionService;
  return {
    id: null,
    nickname: null,
    selected: null,
    drop_off_type: null,
    corporate_order_count: null,
    city_value_from_neighborhood: null,
    latitude: address?.latitude ?? 0,
    longitude: address?.longitude ?? 0,
    address_name: address?.address_name ?? '',
    address_short_name: address?.address_short_name ?? '',
    address_alias_name: address?.address_alias_name ?? null,
    unit_number_or_company: address?.unit_number_or_company ?? null,
    street_number: address?.street_number ?? null,
    city: address?.city ?? null,
    county: address?.county ?? null,
    state: address?.state ?? null,
    zip_code: address?.zip_code ?? null,
    delivery_instructions: address?.delivery_instructions ?? null,
    corporate_client_id: address?.corporate_client_id ?? null,
    corporate_client_name: address?.corporate_client_name ?? null,
  };
}
