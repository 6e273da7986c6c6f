import { actionsOf } from '@/framework';

export { OrderDetailClickSource, OrderDetailPageSource } from './detail/type';
export { OrderTab } from './history/type';
export type { StoredLiveActivities, StoredLiveActivityAddresses } from './liveActivity/type';
export { OrderReview$PageSource, OrderReviewSource } from './rate/type';
export { useOrderStatusData } from './status/hooks';
export { HDR_DELIVER_STATUS_TITLE_MAP, HDR_PICKUP_STATUS_TITLE_MAP, OrderStatusSource } from './status/type';

export const orderStatusActions = actionsOf('orderStatus');
export const liveActivityActions = actionsOf('liveActivity');
export const orderHistoryActions = actionsOf('orderHistory');
export const orderDetailActions = actionsOf('orderDetail');
export const orderRateActions = actionsOf('orderRate');
