/*
 * Builds the links of the support pages as pairs of a title and a function to call on a press.
 * Building a list has no effect of its own; events, requests and navigation happen in open. The
 * topics of an active order report a start event before they go on, and so do those of a completed
 * order, except when it opens as already resolved. The topics without an order go straight to the
 * text message page.
 */
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import type { EscalationBusinessEntranceView } from '@/shared/vocabulary';
import { openCancelPage } from '../cancel/navigation';
import { activeOrderDataOf, nameInMessage } from '../common/orders';
import {
  OtherSupportItem,
  SelfServiceActiveOrderType$Event,
  SelfServiceTypeEvent,
  SupportContactedPageSource,
} from '../constants';
import { openResolvedOrder } from '../escalation/navigation';
import { supportActions } from '../index';
import { openMealKitOrder } from '../orderStatus/navigation';
import { activeOrderAttributes, SupportEvent } from '../SupportEvent';
import type {
  SelfServiceActiveOrderRecord,
  SelfServiceEventAttributes,
  SelfServiceOrderRecord,
  SelfServiceSendSMSParams,
} from '../type';

/**
 * open takes no arguments because the order is bound when the list is built, so a changed order
 * record needs a new list.
 */
interface Topic {
  title: string;
  open: () => void;
}

const escalate = (params: SelfServiceSendSMSParams) => Navigation.switch('SelfServiceSendSMS', params);

/**
 * The flag is sent as the text 'True' or 'False', not as a boolean.
 */
export const pastOrderAttributes = (
  orderId: string,
  hasActiveOrder: boolean,
): SelfServiceEventAttributes => ({
  Has_Active_Order: hasActiveOrder ? 'True' : 'False',
  Self_Service_Order_ID: orderId,
  Self_Service_Order_Type: 'Past Order',
});

export function activeOrderTopics(order: SelfServiceActiveOrderRecord): Topic[] {
  const { order_id: orderId } = order;
  const isMealKit = GlobalUtil.checkIsYK(order.brand_category);
  // The parameter is limited to the keys of the event map, so a topic without an event doesn't
  // compile.
  const start = (type: keyof typeof SelfServiceActiveOrderType$Event) =>
    SupportEvent.selfServiceStarted(activeOrderAttributes(orderId, SelfServiceActiveOrderType$Event[type]));

  const goOrderStatus = () => {
    start('ORDER_STATUS');
    // A meal kit has its own page, and the early return keeps the status request below from being
    // sent for it.
    if (isMealKit) return openMealKitOrder(orderId);
    dispatch(supportActions.getOrderStatus(orderId));
    Navigation.switch('SupportOrderStatus', { orderId });
  };
  const onEditOrder = () => {
    start('EDIT_ORDER');
    if (!isMealKit) return Navigation.switch('EditOrder', { activeOrder: order });
    // ModifyOrderItems is given only the page source, so the order has to be in the support state
    // before that page opens. EditOrder gets the order as a parameter instead.
    dispatch(supportActions.setActiveOrderData(activeOrderDataOf(order)));
    Navigation.switch('ModifyOrderItems', { pageSource: SupportContactedPageSource.Self_Service });
  };
  const onCancelOrder = () => {
    start('CANCEL_ORDER');
    openCancelPage(activeOrderDataOf(order), SupportContactedPageSource.Support_Landing_Page);
  };
  return [
    { title: 'Order status', open: goOrderStatus },
    { title: 'Edit order', open: onEditOrder },
    { title: 'Cancel order', open: onCancelOrder },
  ];
}

/** `hasActiveOrder` is for analytics only. */
export function completedOrderTopics(order: SelfServiceOrderRecord, hasActiveOrder: boolean): Topic[] {
  const { order_id: orderId, order_number: orderNumber, brand_category: brandCategory } = order;
  // Returns the attributes it has just logged, so that the next page carries the same ones.
  const start = (topic: SelfServiceTypeEvent) => {
    const attributes = { ...pastOrderAttributes(orderId, hasActiveOrder), Self_Service_Type: topic };
    SupportEvent.selfServiceStarted(attributes);
    return attributes;
  };
  const goSelfServiceSendSMS = (type: EscalationBusinessEntranceView, topic: SelfServiceTypeEvent) => {
    const restaurantName = nameInMessage(order.restaurants);
    // start(topic) runs while the parameters are being built, so the event is logged before the
    // page changes.
    escalate({ type, orderId, orderNumber, restaurantName, brandCategory, eventAttributes: start(topic) });
  };
  // The order of the checks matters: a self-serviced order opens its resolution whatever its brand
  // category, and logs no start event. Of the others, those that pass checkIsMP or checkIsYK go to
  // the text message page, and the rest to the support order page.
  const handleItems = () => {
    if (order.self_serviced) {
      openResolvedOrder(order);
    } else if (GlobalUtil.checkIsMP(brandCategory) || GlobalUtil.checkIsYK(brandCategory)) {
      goSelfServiceSendSMS('MISSING_OR_INCORRECT_ITEMS', SelfServiceTypeEvent.INCORRECT_ITEM);
    } else {
      dispatch(supportActions.gotoSupportOrderPage(order, start(SelfServiceTypeEvent.INCORRECT_ITEM)));
    }
  };
  return [
    { title: PromptConfig.MISSING_OR_INCORRECT_ITEMS, open: handleItems },
    {
      title: PromptConfig.ORDER_NOT_RECEIVED,
      open: () => goSelfServiceSendSMS('ORDER_NOT_RECEIVED', SelfServiceTypeEvent.NOT_RECEIVED),
    },
    {
      title: 'Something else',
      open: () => goSelfServiceSendSMS('HELP_WITH_SOMETHING_ELSE', SelfServiceTypeEvent.SOMETHING_ELSE),
    },
  ];
}

/**
 * Depends on no order, so the list is built once, when the module loads.
 */
export const otherTopics: readonly Topic[] = [
  { title: OtherSupportItem.Promotions, open: () => escalate({ type: 'PROMOTIONS' }) },
  { title: OtherSupportItem.Credits, open: () => escalate({ type: 'CREDITS' }) },
  { title: OtherSupportItem.TolvikMembership, open: () => escalate({ type: 'TOLVIK_MEMBERSHIP' }) },
  {
    title: OtherSupportItem.SomethingElse,
    open: () => escalate({ type: 'SOMETHING_ELSE', isFromLandingPage: true }),
  },
];
