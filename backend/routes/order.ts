import type {
  RatingBannerOrderRecord,
  TrackingBannerOrderRecord,
  UnratedOrderRecord,
} from '@/module/home/type';
import type {
  ActiveOrderRecord,
  OrderPageRecord,
  PastOrderRecord,
  YKOrderRowRecord,
} from '@/module/order/history/type';
import type { OrderExistenceResponse } from '@/service/api/TolvikGeneralOrderWebService';
import type { BackendRequest, Routes } from '../routing';

const emptyPage = ({ query }: BackendRequest): OrderPageRecord<never> => ({
  page_index: Number(query.page_index),
  total_page: 0,
  orders: [],
});

/** Nobody has ordered yet. */
export const orderRoutes = {
  'GET /order/general/tracking-banner': (): { tracking_banner_orders: TrackingBannerOrderRecord[] } => ({
    tracking_banner_orders: [],
  }),
  'GET /order/general/rating-banner': (): { rating_banner_orders: RatingBannerOrderRecord[] } => ({
    rating_banner_orders: [],
  }),
  'GET /order/general/unrated-order-hop-up': (): { order_ratings: UnratedOrderRecord[] } => ({
    order_ratings: [],
  }),
  'GET /order/general/order-existence': (): OrderExistenceResponse => ({
    has_tolvik_order: false,
    has_yarrowby_order: false,
  }),
  'GET /order/general/can-answer-first-order-question': () => ({
    can_answer_first_place_order_question: false,
  }),
  'PUT /order/active-count': () => ({ total: 0 }),
  'GET /order/general/active': (): { orders: ActiveOrderRecord[] } => ({ orders: [] }),
  'GET /order/general/rating-required': (): { orders: PastOrderRecord[] } => ({ orders: [] }),
  'GET /order/general/other': emptyPage,
  'GET /order/user/show-complete-account-hop-up': () => ({ should_show_hop_up: false }),
  'PUT /app-store-rating': () => ({ show_prompt: false }),
  'GET /yarrowby/order/active': (): { orders: YKOrderRowRecord[] } => ({ orders: [] }),
  'GET /yarrowby/order/rating-required': (): { orders: YKOrderRowRecord[] } => ({ orders: [] }),
  'GET /yarrowby/order/other': emptyPage,
} satisfies Routes;
