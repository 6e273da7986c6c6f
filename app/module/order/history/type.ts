/*
 * Gives the shapes of history orders, from a common row to its active, past and YK forms, and of
 * the page requests and lists that hold them. The paging functions rely on the common row's id
 * alone and stay generic over the rest.
 */
import type {
  GeneralOrderTypeView,
  ListActiveGeneralOrderResponse$OrderStatusView,
  ListActiveGeneralOrderResponse$ScheduleType,
  MobileOrderStatusView,
  OtherOrderStatusView,
  ScheduleTypeView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { OrderRestaurantRecord } from '../common/type';

/**
 * Object and type share one name, so OrderTab.Tolvik works as a value and OrderTab as the union of
 * the object's values.
 */
export const OrderTab = { Tolvik: 'Tolvik', Yarrowby: 'Yarowby' } as const;
export type OrderTab = (typeof OrderTab)[keyof typeof OrderTab];

export type OrderHistoryParams = { pageSource?: string; defaultTab?: OrderTab };

export const ORDER_HISTORY_LOADING = 'ORDER_HISTORY_LOADING';
export const YK_ORDER_HISTORY_LOADING = 'YK_ORDER_HISTORY_LOADING';

export interface OrderRowRecord {
  id: string;
  order_number: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  order_date: Date;
  restaurants?: OrderRestaurantRecord[] | null;
}

export interface ActiveOrderRecord extends OrderRowRecord {
  current_status: ListActiveGeneralOrderResponse$OrderStatusView;
  schedule_type: ListActiveGeneralOrderResponse$ScheduleType;
  dining_option: TolvikDiningOptionView;
  estimated_delivery_time_lower: Date | null;
  estimated_delivery_time_upper: Date | null;
}

export interface PastOrderRecord extends OrderRowRecord {
  status: OtherOrderStatusView;
  /** An order from a partner restaurant has a receipt of its own kind. */
  order_type: GeneralOrderTypeView;
  restaurant_brand_category: TolvikRestaurantBrandCategoryView;
  dining_option: TolvikDiningOptionView;
  can_reorder: boolean;
  item_names?: string[] | null;
  formatted_total: string;
}

export interface YKOrderRowRecord extends OrderRowRecord {
  current_status: MobileOrderStatusView;
  schedule_type: ScheduleTypeView;
  estimated_delivery_time_lower: Date | null;
  estimated_delivery_time_upper: Date | null;
}

export interface OrderPageRequest {
  /** Counts from 1. */
  page_index: number;
  page_size: number;
}

export interface OrderPageRecord<Order> {
  page_index: number;
  /**
   * More pages can be asked for while page_index is below this.
   */
  total_page: number;
  orders: Order[];
}

/** The orders of one business line, as far as they are loaded. */
export interface OrderLists<Active, Past> {
  active: Active[];
  /**
   * Held whole, without paging: a reload replaces it, as it does the active orders.
   */
  toRate: Past[];
  /**
   * After merging, page_index is the last page loaded, and orders holds the rows of the pages up
   * to it, not of that page alone.
   */
  past: OrderPageRecord<Past>;
}
