import type { AddressRecord } from '@/module/address/common/type';
import type { RestaurantNameView, TimeWindow } from '@/module/restaurantDetail/type';
import type { Coordinate } from '@/shared/Coordinate';
import type {
  GetOrderRouteResponse$VehicleType,
  MobileOrderStatusView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';

export interface OrderRestaurantRecord {
  restaurant_id: string;
  restaurant_name_view: RestaurantNameView;
  small_logo_image_url: string | null;
}

export interface OrderAddressRecord extends AddressRecord {
  /** The whole address on one line. */
  address_line: string;
}

export interface OrderStatusRecord {
  order_number: string;
  current_status: MobileOrderStatusView;
  dining_option: TolvikDiningOptionView;
  brand_category: TolvikRestaurantBrandCategoryView;
  order_date: Date;
  /** Present for a scheduled order. */
  schedule_time_slot: TimeWindow | null;
  customer_facing_estimated_delivery_time_lower: Date | null;
  customer_facing_estimated_delivery_time_upper: Date | null;
  restaurants: OrderRestaurantRecord[];
  shipping_address: OrderAddressRecord | null;
}

/** Where the courier is. */
export interface OrderRouteRecord {
  vehicle_type: GetOrderRouteResponse$VehicleType;
  location: Coordinate | null;
}

export interface AttributionQuestionRecord {
  /** The value type "INPUT" asks for a text, with `prompt` as its placeholder. */
  selectors: { name: string; value_type: string; prompt: string | null }[];
}

export interface AttributionAnswerRequest {
  order_id: string;
  options: { choose: string; submitText: string | null }[];
}
