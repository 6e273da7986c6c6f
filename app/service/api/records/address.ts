import type { Coordinate } from '@/shared/Coordinate';
import type { LocationTypeAJAXView, MobileDropOffTypeView, Nickname } from '@/shared/vocabulary';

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

export const HDRTypes = {
  ACTIVE: 'ACTIVE',
  COMING_SOON: 'COMING_SOON',
} as const;
export type HDRTypes = (typeof HDRTypes)[keyof typeof HDRTypes];

export interface HdrItemRecord {
  id: string;
  name: string;
  formatted_address?: string | null;
  formatted_address_line1: string;
  formatted_address_line2: string;
  location: Coordinate;
  location_type: LocationTypeAJAXView;
  location_detail: string;
  logo_image_url: string | null;
  detail_image_url: string | null;
  formatted_operation_hour: string | null;
  /** From the position that was sent with the search. */
  straight_distance_in_mile: number | null;
  formatted_straight_distance_in_mile: string | null;
  is_recent_pickup_order_hdr: boolean;
  delivery_zone_name: string;
  contact_number: string;
  open_date: string | null;
  /** The customer has asked to be told when this location opens. */
  already_enrolled: boolean;
  /** Only COMING_SOON is told apart; everything else counts as active. */
  type?: HDRTypes;
}
