import type { AddressRecord } from '@/service/api/records/address';
import type { RestaurantNameView } from '@/service/api/records/restaurant';
import type { Coordinate } from '@/shared/Coordinate';

export interface OrderRestaurantRecord {
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView | null;
  small_logo_image_url: string | null;
}

export interface OrderAddressRecord extends AddressRecord {
  /** The whole address on one line. */
  address_line: string;
}

/** Where the food is cooked: one of our kitchens, or a Local restaurant. */
export interface OrderPickupPlaceRecord extends Coordinate {
  name: string;
  address_name: string;
  /** Where inside a store the order is collected. */
  pickup_instructions: string | null;
}
