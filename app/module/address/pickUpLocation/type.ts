import type { Coordinate } from '@/shared/Coordinate';
import type { LocationTypeAJAXView } from '@/shared/vocabulary';

export const HDRTypes = {
  ACTIVE: 'ACTIVE',
  COMING_SOON: 'COMING_SOON',
} as const;
export type HDRTypes = (typeof HDRTypes)[keyof typeof HDRTypes];

export interface HdrItemRecord {
  id: string;
  name: string;
  formatted_address: string;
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

export interface HdrSearchRecord {
  active_hdrs: HdrItemRecord[];
  coming_soon_hdrs: HdrItemRecord[];
}
