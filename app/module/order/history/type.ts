import type {
  GeneralOrderTypeView,
  ListActiveGeneralOrderResponse$OrderStatusView,
  ListActiveGeneralOrderResponse$ScheduleType,
  MobileOrderStatusView,
  OtherOrderStatusView,
  TolvikDiningOptionView,
  TolvikRestaurantBrandCategoryView,
} from '@/shared/vocabulary';
import type { OrderRestaurantRecord } from '../status/type';

export interface OrderRowRecord {
  id: string;
  order_number: string;
  brand_category: TolvikRestaurantBrandCategoryView;
  order_date: Date;
  restaurants: OrderRestaurantRecord[];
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
}

export interface YKOrderRowRecord extends OrderRowRecord {
  current_status: MobileOrderStatusView;
  estimated_delivery_time_lower: Date | null;
  estimated_delivery_time_upper: Date | null;
}

export interface OrderPageRequest {
  page_index: number;
  page_size: number;
}

export interface OrderPageRecord<Order> {
  page_index: number;
  total_page: number;
  orders: Order[];
}
