import { EventCollectService } from '@/analytics/EventCollectService';
import { harmless } from '@/analytics/harmless';
import {
  type ActiveOrderDataRecord,
  type SelfServiceActiveOrderSubIssues$Event,
  SelfServiceActiveOrderType$Event,
  type SelfServiceActiveScreenName$Event,
} from './type';

interface ActiveOrderStep {
  activeOrderData: Pick<ActiveOrderDataRecord, 'order_id'>;
  orderType: SelfServiceActiveOrderType$Event;
  screenName: SelfServiceActiveScreenName$Event;
  subIssues: SelfServiceActiveOrderSubIssues$Event;
}

const activeOrderAttributes = (orderId: string, orderType: SelfServiceActiveOrderType$Event) => ({
  Has_Active_Order: 'True',
  Self_Service_Order_ID: orderId,
  Self_Service_Order_Type: 'Active Order',
  Self_Service_Type: orderType,
});

export const editActiveOrderAttributes = (orderId: string) =>
  activeOrderAttributes(orderId, SelfServiceActiveOrderType$Event.EDIT_ORDER);

export class SupportEvent {
  static readonly selfServiceStarted = harmless(
    'Self_Service_Started',
    (attributes: Readonly<Record<string, string>>) =>
      EventCollectService.logCustomAction('Self_Service_Started', { ...attributes }),
  );

  static readonly activeOrderProgressed = harmless('Self_Service_Progressed', (step: ActiveOrderStep) =>
    EventCollectService.logCustomAction(
      'Self_Service_Progressed',
      SupportEvent.getActiveOrderCommonAttributes(step),
    ),
  );

  static getActiveOrderCommonAttributes({
    activeOrderData,
    orderType,
    screenName,
    subIssues,
  }: ActiveOrderStep) {
    return {
      ...activeOrderAttributes(activeOrderData.order_id, orderType),
      Self_Service_Screen_Names: screenName,
      Self_Service_Sub_Issues: subIssues,
    };
  }
}
