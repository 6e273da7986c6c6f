/*
 * Forms the entrance to the order module for other code. It passes on components, events,
 * utilities and types, wraps two status components for loading through async, and offers the
 * action creators of five modules.
 */
import { actionsOf, async } from '@/framework';

export { Chip } from './common/component/Chip';
export { HelpButton } from './common/component/HelpButton';
export { OrderPaymentFailed } from './common/component/OrderPaymentFailed';
export { OrderDetailClickSource, OrderDetailPageSource } from './detail/type';
export { OrderHistoryUtil } from './history/OrderHistoryUtil';
export { OrderTab } from './history/type';
export type { StoredLiveActivities, StoredLiveActivityAddresses } from './liveActivity/type';
export { OrderRateEvent } from './rate/OrderRateEvent';
export { OrderReview$PageSource, OrderReviewSource } from './rate/type';
export { useOrderStatusData } from './status/hooks';
export { OrderStatusEvent } from './status/OrderStatusEvent';
export { OrderStatusUtil } from './status/OrderStatusUtil';
export { HDR_DELIVER_STATUS_TITLE_MAP, HDR_PICKUP_STATUS_TITLE_MAP, OrderStatusSource } from './status/type';

/**
 * The import stands inside the function, so it runs when async calls that function and not while
 * this index is evaluated.
 */
export const OrderAttributionQuestion = async(
  () => sync(import('./status/component/OrderAttributionQuestion')).OrderAttributionQuestion,
);
export const SetPassword = async(() => sync(import('./status/component/SetPassword')).SetPassword);

/**
 * The modules are given by name, so their classes aren't imported here.
 */
export const orderStatusActions = actionsOf('orderStatus');
export const liveActivityActions = actionsOf('liveActivity');
export const orderHistoryActions = actionsOf('orderHistory');
export const orderDetailActions = actionsOf('orderDetail');
export const orderRateActions = actionsOf('orderRate');
