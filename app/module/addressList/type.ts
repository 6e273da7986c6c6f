import type {
  CheckOrChangeAddressRequest$ChangeType,
  CheckOrChangeAddressRequest$RequestSource,
  MobileDropOffTypeView,
  Nickname,
  TolvikDiningOptionView,
} from '../../shared/vocabulary';
import type { RestaurantCheckRecord } from '../cart/type';

export interface Coordinate {
  latitude: number;
  longitude: number;
}

export interface AddressRecord extends Coordinate {
  /** Null while the address isn't saved. */
  id: string | null;
  address_name: string;
  address_short_name: string;
  unit_number_or_company: string | null;
  city: string | null;
  state: string | null;
  county: string | null;
  zip_code: string | null;
  nickname: Nickname | null;
  street_number: string | null;
  delivery_instructions: string | null;
  /** True for the address that the session delivers to. */
  selected: boolean | null;
  drop_off_type: MobileDropOffTypeView | null;
  /** Set for an organisation's delivery point only, as is its name. */
  corporate_client_id: string | null;
  corporate_client_name: string | null;
  address_alias_name: string | null;
  /** Orders that this customer has placed to the organisation's point. */
  corporate_order_count: number | null;
  city_value_from_neighborhood: string | null;
}

export interface AddressListRecord {
  addresses: AddressRecord[];
  /** The address that the session browses with when it isn't among the saved ones. */
  browser_location: AddressRecord | null;
  tolvik_spot_addresses: AddressRecord[];
}

export interface AddressToSave extends AddressRecord {
  save_into_user_address: boolean;
}

export interface CheckOrChangeAddressRequest {
  request_source: CheckOrChangeAddressRequest$RequestSource;
  change_type: CheckOrChangeAddressRequest$ChangeType;
  /** True makes the cart follow the new dining option. */
  force_update_dining_option: boolean | null;
  dining_option: TolvikDiningOptionView;
  address: AddressToSave | null;
  hdr_id: string | null;
}

export interface CheckOrChangeAddressResponse {
  /** Present when the change affects restaurants in the cart. */
  cart_restaurant_check?: RestaurantCheckRecord | null;
  address_id?: string | null;
  associated_hdr_info?: { id: string; name: string } | null;
  address_business_support?: { serviceable_by_hdr: boolean } | null;
}
