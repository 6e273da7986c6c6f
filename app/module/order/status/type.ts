import type { TimeWindow } from '@/service/api/records/restaurant';
import type { Coordinate } from '@/shared/Coordinate';
import type {
  GetOrderRouteResponse$VehicleType,
  MobileOrderStatusView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { OrderAddressRecord, OrderPickupPlaceRecord, OrderRestaurantRecord } from '../common/type';

/** How an order's page was opened. */
export const OrderStatusSource = {
  LIVE_ACTIVITY_BANNER: 'LIVE_ACTIVITY_BANNER',
  DYNAMIC_ISLAND: 'DYNAMIC_ISLAND',
  PLACE_ORDER: 'PLACE_ORDER',
  REMAKE: 'REMAKE',
  DEEP_LINK: 'DEEP_LINK',
  RLP_TRACK_BANNER: 'RLP_TRACK_BANNER',
  HOME_TRACK_BANNER: 'HOME_TRACK_BANNER',
  ORDER_HISTORY: 'ORDER_HISTORY',
  PAGE_RETURN: 'PAGE_RETURN',
  SELF_SERVICE: 'Self Service',
} as const;
export type OrderStatusSource = (typeof OrderStatusSource)[keyof typeof OrderStatusSource];

export type OrderStatusParams = {
  orderId: string;
  /** An `OrderStatusSource`, or whatever a link names as its source. */
  source?: string;
  isShowSafeDistanceDelivery?: boolean;
};

export type StatusTitleMap = { readonly [Status in MobileOrderStatusView]?: { title: string } };

export const HDR_DELIVER_STATUS_TITLE_MAP: StatusTitleMap = {
  PENDING: { title: 'Order received' },
  PAID: { title: 'Order received' },
  ASSIGNED: { title: 'Order received' },
  IN_COOKING: { title: 'Preparing meal' },
  READY_FOR_PICKUP: { title: 'Preparing meal' },
  PICKUP_COMPLETE: { title: 'On the way' },
  DELIVERING: { title: 'On the way' },
  COMPLETE: { title: 'Order delivered' },
};

export const HDR_PICKUP_STATUS_TITLE_MAP: StatusTitleMap = {
  PENDING: { title: 'Order received' },
  PAID: { title: 'Order received' },
  ASSIGNED: { title: 'Order received' },
  IN_COOKING: { title: 'Preparing meal' },
  READY_FOR_PICKUP: { title: 'Ready for pickup' },
  COMPLETE: { title: 'Ready for pickup' },
};

/** What changes while an order is under way. */
export interface OrderFulfillmentRecord {
  current_status: MobileOrderStatusView;
  customer_facing_estimated_delivery_time_lower: Date | null;
  customer_facing_estimated_delivery_time_upper: Date | null;
}

export interface OrderStatusRecord extends OrderFulfillmentRecord {
  order_number: string;
  dining_option?: TolvikDiningOptionView | null;
  brand_category: TolvikRestaurantBrandCategoryView;
  order_date?: Date | null;
  /** Present for a scheduled order. */
  schedule_time_slot: TimeWindow | null;
  restaurants?: OrderRestaurantRecord[] | null;
  shipping_address: OrderAddressRecord | null;
  pickup_place: OrderPickupPlaceRecord | null;
  /** The estimate is that of a Fast Pass. */
  is_priority: boolean;
  /** Support placed this order to replace items of another. */
  is_remake: boolean;
}

/** Where the courier is. */
export interface OrderRouteRecord {
  vehicle_type: GetOrderRouteResponse$VehicleType;
  location: Coordinate | null;
}

export interface AttributionSelectorRecord {
  name: string;
  /** "INPUT" asks for a text, with `prompt` as its placeholder. */
  value_type: string;
  prompt: string | null;
}

export interface AttributionQuestionRecord {
  selectors: AttributionSelectorRecord[];
}

export interface AttributionAnswerRequest {
  order_id: string;
  options: { choose: string; submitText: string | null }[];
}
