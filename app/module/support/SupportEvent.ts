/*
 * Builds the attributes of the support analytics events and binds them to event names. Two
 * families share the names: the `selfService` events take finished attributes, while the
 * `activeOrder` events take a step of an order change and derive them through `stepAttributes`.
 * Reversals and dismissals are cut down to fixed lists of keys. Several events also read the root
 * state when they are logged, so the support module must have stored its orders, route params and
 * active order count by then.
 */
import { customEvent, plainEvent } from '@/analytics/customEvent';
import { getRootState } from '@/framework';
import type { AddressRecord } from '@/service/api/records/address';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { AddAddressType } from '@/shared/vocabulary';
import { textChannel } from './common/escalation';
import {
  type SelfServiceActiveOrderSubIssues$Event,
  SelfServiceActiveOrderType$Event,
  type SelfServiceActiveScreenName$Event,
  SelfServiceOption$Event,
} from './constants';
import type {
  ActiveOrderDataRecord,
  ContactSupportView,
  RatingSelfServiceRequest,
  SelfServiceEventAttributes,
  SupportContact,
} from './type';

/**
 * Where the customer is in the change of an active order. Just the order's id is needed, so a
 * caller can pass less than the full record.
 */
interface ActiveOrderStep {
  activeOrderData: Pick<ActiveOrderDataRecord, 'order_id'>;
  orderType: SelfServiceActiveOrderType$Event;
  screenName?: SelfServiceActiveScreenName$Event;
  subIssues?: SelfServiceActiveOrderSubIssues$Event;
}

type Attributes = SelfServiceEventAttributes;

/**
 * A reversal reports which order and flow it belongs to, without the screen or the issue details.
 */
const REVERSED_KEYS = [
  'Has_Active_Order',
  'Self_Service_Order_ID',
  'Self_Service_Type',
  'Self_Service_Order_Type',
] as const;

/**
 * Extends the reversed keys, so a key added there is reported on dismissal too.
 */
const DISMISSED_KEYS = [
  ...REVERSED_KEYS,
  'Self_Service_Screen_Names',
  'Issue_Items_Single_Qty',
  'Issue_Items_Multiple_Qty',
  'Issue_Items_Count',
  'Issue_Items_Detail',
  'Self_Service_Sub_Issues',
] as const;

/** Leaves out what is empty or 0. */
const pick = (attributes: Maybe<Attributes>, keys: readonly (keyof Attributes)[]) =>
  Object.fromEntries(keys.filter((key) => attributes?.[key]).map((key) => [key, attributes?.[key]]));

/**
 * A function rather than a constant, so that the count is read at the moment of logging. The
 * support module refreshes it just before.
 */
const activeCount = () => ({ Active_Tolvik_Order: getRootState().app.support.activeTolvikOrder });

export const activeOrderAttributes = (
  orderId: string,
  orderType: SelfServiceActiveOrderType$Event,
): Attributes => ({
  Has_Active_Order: 'True',
  Self_Service_Order_ID: orderId,
  Self_Service_Order_Type: 'Active Order',
  Self_Service_Type: orderType,
});

export const editActiveOrderAttributes = (orderId: string): Attributes =>
  activeOrderAttributes(orderId, SelfServiceActiveOrderType$Event.EDIT_ORDER);

/**
 * Screen and sub issues stay in the result as undefined when the step has none; `pick` removes
 * them for reversals and dismissals.
 */
const stepAttributes = (step: ActiveOrderStep): Attributes => ({
  ...activeOrderAttributes(step.activeOrderData.order_id, step.orderType),
  Self_Service_Screen_Names: step.screenName,
  Self_Service_Sub_Issues: step.subIssues,
});

/**
 * Without attributes the event still goes out, with the close action alone.
 */
const dismissal = (attributes?: Attributes) => ({
  Close_Action_Type: 'X-out',
  ...pick(attributes, DISMISSED_KEYS),
});

/**
 * The contact's own fields come after the event attributes and so win when both have the same key,
 * for instance `Click_Source`.
 */
const contactAttributes = ({ clickSource, pageSource, channel, eventAttributes }: SupportContact) => ({
  ...eventAttributes,
  Click_Source: clickSource,
  Page_Source: pageSource,
  Support_Channel: channel,
  ...activeCount(),
});

/**
 * Gives "12 Main St, New York, NY 10001", or "12 Main St, NY 10001" without a city. An address
 * without a name gives an empty text, even when its city is known.
 */
const addressText = ({ address_name, city, state, zip_code }: AddressRecord): string =>
  address_name
    ? `${address_name}, ${city ? `${city}, ` : ''}${state ? `${state} ` : ''}${zip_code ?? ''}`
    : '';

export class SupportEvent {
  static readonly logSupportPageViewed = customEvent('Support_Page_Viewed', () => {
    const { routeParams, activeOrderList, completedOrderList } = getRootState().app.support;
    // Active orders come first in the joined ids. Completed orders may not be loaded yet, in which
    // case the active ones are reported alone.
    const orders = [...activeOrderList, ...(completedOrderList?.self_service_orders ?? [])];
    return {
      Click_Source: routeParams?.clickSource,
      Page_Source: routeParams?.source,
      ...activeCount(),
      Self_Service_Eligible_Order_IDs: orders.map(({ order_id }) => order_id).join(','),
    };
  });

  static readonly logOrderHelpClicked = plainEvent('Order_Help_Clicked');

  static readonly logContactSupportViewed = customEvent(
    'Contact_Support_Viewed',
    (view: ContactSupportView) => ({
      Click_Source: view.clickSource,
      Page_Source: view.pageSource,
      Page_Type: view.pageType,
      ...activeCount(),
    }),
  );

  static readonly logFAQsViewed = customEvent('FAQs_Viewed', () => ({
    Click_Source: 'FAQ',
    Page_Source: 'Support Landing Page',
  }));

  static readonly logSupportContacted = customEvent('Support_Contacted', contactAttributes);

  static readonly logSupportPageFAQsClicked = customEvent(
    'Support_Page_FAQs_Clicked',
    ({ field }: { field: string }) => ({ ...activeCount(), Field: field }),
  );

  static readonly selfServiceStarted = customEvent(
    'Self_Service_Started',
    (attributes: Attributes) => attributes,
  );

  static readonly selfServiceProgressed = customEvent(
    'Self_Service_Progressed',
    (attributes: Attributes) => attributes,
  );

  static readonly selfServiceReversed = customEvent('Self_Service_Reversed', (attributes?: Attributes) =>
    pick(attributes, REVERSED_KEYS),
  );

  static readonly selfServiceDismissed = customEvent('Self_Service_Dismissed', dismissal);

  static readonly selfServiceCompleted = customEvent(
    'Self_Service_Completed',
    (attributes: Attributes) => attributes,
  );

  /**
   * The option is set after the spread, so Credits replaces an option that the attributes already
   * hold.
   */
  static readonly creditAmountExpanded = customEvent(
    'Credit_Amount_Expanded',
    (attributes: Attributes, amount: Maybe<string>) => ({
      ...attributes,
      Self_Service_Option: SelfServiceOption$Event.Credits,
      Concession_Amount: FormatUtil.formatPriceToNumber(amount),
    }),
  );

  /**
   * A rating other than GOOD is reported as Bad. Both page fields replace those of the flow being
   * rated.
   */
  static readonly selfServiceRated = customEvent(
    'Self_Service_Rated',
    ({ attributes, request }: { attributes: Attributes; request: RatingSelfServiceRequest }) => ({
      ...attributes,
      Click_Source: 'Submit CTA',
      Page_Source: 'Self Service Home Page',
      Self_Service_Rating: request.rating_result === 'GOOD' ? 'Good' : 'Bad',
      Self_Service_Feedback: request.feedback,
    }),
  );

  static readonly getActiveOrderCommonAttributes = stepAttributes;

  /**
   * Same event name as `selfServiceProgressed`, so both families meet under one name in analytics.
   */
  static readonly activeOrderProgressed = customEvent('Self_Service_Progressed', stepAttributes);

  static readonly activeOrderReversed = customEvent('Self_Service_Reversed', (step: ActiveOrderStep) =>
    pick(stepAttributes(step), REVERSED_KEYS),
  );

  static readonly activeOrderDismissed = customEvent('Self_Service_Dismissed', (step: ActiveOrderStep) =>
    dismissal(stepAttributes(step)),
  );

  /**
   * Absent amounts are sent as the text 'Null'. The additional amount uses `||`, so an empty
   * string becomes 'Null' as well.
   */
  static readonly activeOrderCompleted = customEvent(
    'Self_Service_Completed',
    (step: ActiveOrderStep & { option: SelfServiceOption$Event; additionalAmount?: string }) => ({
      ...stepAttributes(step),
      Self_Service_Option: step.option,
      Concession_Amount: 'Null',
      Self_Service_Additional_Amount: step.additionalAmount || 'Null',
    }),
  );

  /**
   * The channel is fixed to text. The step's attributes travel as event attributes, and
   * `contactAttributes` picks out the fields it knows, so the order data spread in with the step
   * isn't sent.
   */
  static readonly activeOrderContacted = customEvent(
    'Support_Contacted',
    (step: ActiveOrderStep & Pick<SupportContact, 'clickSource' | 'pageSource'>) =>
      contactAttributes({ ...step, channel: textChannel, eventAttributes: stepAttributes(step) }),
  );

  /**
   * Missing optional fields are sent as empty strings, while the coordinates are passed on as they
   * are. The entry type is fixed to manual.
   */
  static readonly addressAdded = customEvent(
    'Address_Added',
    (address: AddressRecord, hdrId: string, hdrName: string) => ({
      Address_Type: AddAddressType.MANUAL_ENTRY,
      Address: addressText(address),
      Apt_Unit_Floor: address.unit_number_or_company ?? '',
      Delivery_Instructions: address.delivery_instructions ?? '',
      Nickname: FormatUtil.capitalizeFirst(address.nickname) ?? '',
      Source: 'Self Service',
      Address_Lat: address.latitude,
      Address_Long: address.longitude,
      HDR_ID: hdrId,
      HDR_Name: hdrName,
    }),
  );
}
