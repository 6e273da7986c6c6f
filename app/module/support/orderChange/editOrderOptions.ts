/*
 * Builds the list of changes offered for an active order, each with a title and an `open` function
 * that navigates to the right page. The order's flags decide which options appear, and its brand
 * and schedule decide whether an option opens a change page or the message page for support. The
 * switch and delivery options log progress before they navigate.
 */
import { Navigation } from '@/service/Navigation';
import { GlobalUtil } from '@/shared/GlobalUtil';
import {
  ScheduleTypeView,
  SelfServiceSubTypeView,
  EscalationBusinessEntranceView,
} from '@/shared/vocabulary';
import {
  SelfServiceActiveOrderSubIssues$Event,
  SelfServiceActiveOrderType$Event,
  type SelfServiceActiveScreenName$Event,
  SupportContactedPageSource,
} from '../constants';
import { editActiveOrderAttributes, SupportEvent } from '../SupportEvent';
import type { ActiveOrderDataRecord, SelfServiceActiveOrderRecord } from '../type';
import { switchOf, targetName } from './change';

/**
 * The stored order data lacks the three flags that decide what is offered, so callers must add
 * them from the active order.
 */
type EditableOrder = ActiveOrderDataRecord &
  Pick<
    SelfServiceActiveOrderRecord,
    'is_marketplace_order' | 'dining_option_changeable' | 'delivery_information_changeable'
  >;

export interface EditOrderOption {
  title: string;
  open: () => void;
}

/**
 * The fields shared by every visit to the message page; each caller adds its own type.
 */
const escalationOf = (order: EditableOrder) => ({
  orderId: order.order_id,
  orderNumber: order.order_number,
  eventAttributes: editActiveOrderAttributes(order.order_id),
});

/**
 * `subIssue` is a key of the sub-issue table, not its value. The switch option passes its sub-type
 * straight in, so the names of both switch types have to exist as keys there.
 */
function logProgress(
  activeOrderData: EditableOrder,
  screenName: SelfServiceActiveScreenName$Event,
  subIssue: keyof typeof SelfServiceActiveOrderSubIssues$Event,
): void {
  SupportEvent.activeOrderProgressed({
    activeOrderData,
    orderType: SelfServiceActiveOrderType$Event.EDIT_ORDER,
    screenName,
    subIssues: SelfServiceActiveOrderSubIssues$Event[subIssue],
  });
}

function switchOption(order: EditableOrder, screenName: SelfServiceActiveScreenName$Event): EditOrderOption {
  // Worked out once, so the title, the logged step and the message page all speak of the same
  // direction.
  const subType = switchOf(order);
  return {
    title: `Switch to ${targetName(subType)}`,
    open() {
      logProgress(order, screenName, subType);
      // Only an on-demand order that `checkIsMP` doesn't match can be switched by the customer in
      // the app. A scheduled order therefore still gets the option but lands on the message page.
      if (!GlobalUtil.checkIsMP(order.brand_category) && order.schedule_type === ScheduleTypeView.ON_DEMAND) {
        Navigation.switch('ChangeOrderDiningOption');
      } else {
        const type = EscalationBusinessEntranceView.CHANGE_DINING_OPTION;
        const diningOption = order.dining_option;
        Navigation.switch('SelfServiceSendSMS', { ...escalationOf(order), type, subType, diningOption });
      }
    },
  };
}

const deliveryOption = (
  order: EditableOrder,
  screenName: SelfServiceActiveScreenName$Event,
): EditOrderOption => ({
  title: 'Change delivery information',
  open() {
    logProgress(order, screenName, 'CHANGE_DELIVERY_INFORMATION');
    // Here the brand category alone decides; unlike the switch, the schedule plays no part.
    if (GlobalUtil.checkIsMP(order.brand_category)) {
      const type = EscalationBusinessEntranceView.CHANGE_DELIVERY_INFO;
      Navigation.switch('SelfServiceSendSMS', {
        ...escalationOf(order),
        type,
        diningOption: order.dining_option,
      });
    } else {
      Navigation.switch('ChangeDeliveryAddress');
    }
  },
});

/**
 * Doesn't depend on the order, so a single object serves every list.
 */
const itemsOption: EditOrderOption = {
  title: 'Modify order items',
  open: () =>
    Navigation.switch('ModifyOrderItems', { pageSource: SupportContactedPageSource.Modify_Order_Items }),
};

const otherOption = (order: EditableOrder): EditOrderOption => ({
  title: 'Something else',
  open: () =>
    Navigation.switch('SelfServiceSendSMS', {
      ...escalationOf(order),
      type: EscalationBusinessEntranceView.SOMETHING_ELSE,
      subType: SelfServiceSubTypeView.SOMETHING_ELSE,
    }),
});

/** The changes that a customer can ask for on an active order. `screenName` says where they are offered. */
export function editOrderOptionsOf(
  order: EditableOrder,
  screenName: SelfServiceActiveScreenName$Event,
): EditOrderOption[] {
  // An address with a corporate client rules out both the switch and the delivery change, whatever
  // the other flags say.
  const isToOrganisation = !!order.address?.corporate_client_id;
  const isSelfService = !isToOrganisation && !order.is_marketplace_order;
  // Scheduled orders are offered the switch even without `dining_option_changeable`, and
  // marketplace orders too, since `open` sends them to the message page.
  const isScheduled = !isToOrganisation && order.schedule_type === ScheduleTypeView.SCHEDULED;
  // A scheduled marketplace order without a corporate client gets the switch, the items and
  // "Something else", but no delivery change, because `isSelfService` is false. The last two
  // options are present for every order.
  return [
    ...(isScheduled || (isSelfService && order.dining_option_changeable)
      ? [switchOption(order, screenName)]
      : []),
    ...(isSelfService && order.delivery_information_changeable ? [deliveryOption(order, screenName)] : []),
    itemsOption,
    otherOption(order),
  ];
}
