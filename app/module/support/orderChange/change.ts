import { getRootState, type Visit, visitUntil } from '@/framework';
import type { HdrItemRecord } from '@/service/api/records/address';
import { topRouteVisit } from '@/service/navigation/topRouteVisit';
import type { Maybe } from '@/shared/format/Maybe';
import {
  type EscalationBusinessEntranceView,
  LocationTypeAJAXView,
  SelfServiceSubTypeView,
  TolvikDiningOptionView,
} from '@/shared/vocabulary';
import type { Escalation, OrderReference } from '../common/escalation';
import {
  SelfServiceActiveOrderSubIssues$Event,
  SelfServiceActiveOrderType$Event,
  SelfServiceActiveScreenName$Event,
  SupportContactedPageSource,
} from '../constants';
import type { ActiveOrderDataRecord, SelfServiceHdrRecord } from '../type';

const { CHANGE_DELIVERY_INFO, SWITCH_TO_DELIVERY, SWITCH_TO_PICKUP } = SelfServiceSubTypeView;

export const isUnderChange = (orderId: string): boolean =>
  getRootState().app.support.activeOrderData?.order_id === orderId;

/** Over once another order is under change. */
export const orderUnderChange = (orderId: string): Visit => visitUntil(() => !isUnderChange(orderId));

/** For a step that leads to the next page: also over once the customer has left the page on which it began. */
export function changeStepVisit(orderId: string): Visit {
  const page = topRouteVisit();
  return visitUntil(() => page.isOver || !isUnderChange(orderId));
}

/** The only switch that is open to an order: to the option that it doesn't have. */
export const switchOf = (order: Maybe<{ dining_option?: Maybe<TolvikDiningOptionView> }>) =>
  order?.dining_option === TolvikDiningOptionView.DELIVERY ? SWITCH_TO_PICKUP : SWITCH_TO_DELIVERY;

export const targetName = (change: SelfServiceSubTypeView): string =>
  change === SWITCH_TO_PICKUP ? 'pickup' : 'delivery';

/** A step of a change, as its events describe it. */
export const changeStep = (
  activeOrderData: ActiveOrderDataRecord,
  screen: keyof typeof SelfServiceActiveScreenName$Event,
  change: SelfServiceSubTypeView,
) => ({
  activeOrderData,
  orderType: SelfServiceActiveOrderType$Event.EDIT_ORDER,
  screenName: SelfServiceActiveScreenName$Event[screen],
  subIssues:
    SelfServiceActiveOrderSubIssues$Event[
      change === CHANGE_DELIVERY_INFO ? 'CHANGE_DELIVERY_INFORMATION' : change
    ],
});

export function changeEscalation(
  order: Maybe<OrderReference>,
  change: SelfServiceSubTypeView,
  entrance: EscalationBusinessEntranceView,
): Escalation {
  const isInfo = change === CHANGE_DELIVERY_INFO;
  const request = isInfo ? 'change my delivery information' : `switch to ${targetName(change)}`;
  const source = isInfo ? 'Change_Delivery_Information' : 'Change_Dining_Option';
  return {
    order,
    entrance,
    type: 'EDIT_ORDER',
    subType: change,
    message: `I’d like to ${request} for my current order`,
    source: [source, SupportContactedPageSource[source]],
  };
}

/** The order's kitchen as a pickup location. The backend may send more fields than an order needs; they are kept. */
export const pickupLocationOf = (kitchen: SelfServiceHdrRecord): HdrItemRecord => ({
  formatted_address: [kitchen.formatted_address_line1, kitchen.formatted_address_line2]
    .filter(Boolean)
    .join(', '),
  location_type: LocationTypeAJAXView.TOLVIK,
  location_detail: '',
  detail_image_url: null,
  contact_number: '',
  open_date: null,
  already_enrolled: false,
  ...kitchen,
  location: { longitude: kitchen.longitude, latitude: kitchen.latitude },
  delivery_zone_name: kitchen.delivery_zone_name || '',
  formatted_operation_hour: null,
  formatted_straight_distance_in_mile: null,
  straight_distance_in_mile: null,
  is_recent_pickup_order_hdr: false,
});
