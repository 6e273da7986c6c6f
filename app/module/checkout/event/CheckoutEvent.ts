/*
 * Defines the analytics events of the checkout as static members of one class. Each custom event
 * pairs a name with a builder that turns checkout data into attributes, mostly by spreading the
 * groups from `attributes.ts`. Those groups share some keys, so within a builder the order of the
 * spreads decides which value is sent. The purchase is the exception: it is a commerce event,
 * built and logged in `purchase.ts`.
 */
import { cartTransactionAttributes } from '@/analytics/cartAttributes';
import { customEvent } from '@/analytics/customEvent';
import { harmless } from '@/analytics/harmless';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { getRootState } from '@/framework';
import { FormatUtil } from '@/shared/FormatUtil';
import { type PaymentMethodView, TipTypeV2View } from '@/shared/vocabulary';
import { getETA, itemsOf } from '../CheckoutUtil';
import type {
  CheckoutDataRecord,
  ScheduleTimeSlotRecord,
  ScheduleTimeSlotSelection,
  ScheduleTimeSlotsRecord,
  TimeEstimate,
} from '../type';
import {
  cartStatusOf,
  getCheckoutAddressAttributes,
  getCheckoutPriceSummaryAttributes,
  getCheckoutRestaurantAttributes,
  getScheduleTimeSlotsCommonAttributes,
  kitchenAttributes,
  membershipAttributes,
  orderAttributes,
  restaurantAttributes,
  schedulingStatusOf,
  timeAttributes,
  transactionAttributes,
} from './attributes';
import { catalogueIdOf, logPurchase, quantityOf } from './purchase';

/** By the position of the tip's button. */
const tipPositions = [
  { Tip_Type_Set: '1', User_Modified: 'user_selected' },
  { Tip_Type_Set: '2', User_Modified: 'default' },
  { Tip_Type_Set: '3', User_Modified: 'user_selected' },
  { Tip_Type_Set: 'custom', User_Modified: 'custom' },
];

function tipAttributes({ tip_options, tip_type, tip, ...summary }: CheckoutDataRecord) {
  const options = tip_options ?? [];
  const at = options.findIndex((option) => option.tip_type === tip_type);
  // Without options, or when none has the order's tip type, there is no position to report and the
  // result is null.
  if (at < 0) return null;
  const position = tipPositions[at] ?? { Tip_Type_Set: '1', User_Modified: 'default' };
  // The first option sets the unit for the whole row. A custom tip beside percentage options is
  // therefore reported as 'percent', with Tip_Calculated_Percent_Value left undefined.
  const isPercent = options[0]?.tip_type === TipTypeV2View.PERCENTAGE;
  return {
    ...position,
    Tip_Type: isPercent ? 'percent' : 'dollar',
    Brand_Category: summary.formatted_brand_category ?? '',
    Dining_Option: FormatUtil.getDiningOptionTxt(summary.dining_option),
    Tip_Calculated_Dollar_Value: FormatUtil.formatPriceToNumber(tip),
    Tip_Calculated_Percent_Value:
      isPercent && position.Tip_Type_Set !== 'custom' ? options[at]?.name : undefined,
  };
}

function finalReviewAttributes(summary: CheckoutDataRecord | null, paymentMethod: PaymentMethodView | null) {
  // Callers may pass the state as it is, before the checkout data has loaded.
  if (!summary) return null;
  const { cart_restaurants: restaurants, price_summary: prices, current_eta_time_range: range } = summary;
  // timeAttributes also returns O2E_Duration_Midpoint, so the explicit one has to stay below it to
  // win. For a customer without a membership the membership group adds no keys at all.
  return {
    ...orderAttributes(summary),
    ...timeAttributes(getETA(summary)),
    ...restaurantAttributes(restaurants),
    ...transactionAttributes(restaurants),
    ...membershipAttributes(summary, getRootState().app.user.membership),
    // Always taken from the estimate, even when the order is scheduled.
    O2E_Duration_Midpoint: FormatUtil.getMidpointTime(range?.min_time, range?.max_time),
    Payment_Method: MParticleEventUtil.returnPaymentMethod(paymentMethod),
    Donation_Selection: summary.has_donation ? 'Opt_In' : 'Opt_Out',
    Gift_Card_Applied: !!prices?.formatted_gift_card,
    Transaction_ID: summary.cart_id,
    Cart_Status: cartStatusOf(restaurants),
    Subtotal_Amount: FormatUtil.formatPriceToNumber(prices?.formatted_subtotal),
    Scheduling_Status: schedulingStatusOf(summary),
  };
}

function orderInitiatedAttributes(summary: CheckoutDataRecord) {
  const restaurants = summary.cart_restaurants;
  const items = itemsOf(...restaurants);
  // Counts catalogue entries, not cart lines. If one dish is on two lines with quantities 2 and 1,
  // there is one id here, Unique_Item_Quantity is 1 and Item_Quantity is 3.
  const itemIds = [...new Set(items.map(catalogueIdOf))];
  // Restaurant ids are joined with a comma and a space here, while transactionAttributes uses a
  // bare comma. Contains_Alcohol_Items is also a different key from the Contains_Alcohol_Item of
  // orderAttributes, and is forced to a boolean.
  return {
    Dining_Option: FormatUtil.getDiningOptionTxt(summary.dining_option),
    ...kitchenAttributes(summary),
    ...getCheckoutAddressAttributes(summary),
    Brand_Category: summary.formatted_brand_category,
    Transaction_Restaurant_IDs: restaurants.map(({ restaurant_id }) => restaurant_id).join(', '),
    Transaction_Restaurant_Count: restaurants.length,
    Cart_Status: cartStatusOf(restaurants),
    Transaction_ID: summary.cart_id,
    Cart_Item_IDs: itemIds.join(', '),
    Item_Quantity: quantityOf(items),
    Unique_Item_Quantity: itemIds.length,
    ...getCheckoutRestaurantAttributes(restaurants),
    ...getCheckoutPriceSummaryAttributes(summary.price_summary),
    Contains_Alcohol_Items: !!summary.has_alcohol_item,
    Scheduling_Status: schedulingStatusOf(summary),
    Tolvik_Spot_ID: summary.address?.corporate_client_id ?? '',
  };
}

function slotInUTC({
  start_time,
  end_time,
  remaining_capacity,
  max_capacity,
}: ScheduleTimeSlotRecord): string {
  const hours = FormatUtil.formatScheduledTimeSlots(
    FormatUtil.getLocalTime(0, start_time),
    FormatUtil.getLocalTime(0, end_time),
  );
  // With 3 places left of 10, a slot reads "(hours, 3, 10)".
  return `(${hours}, ${remaining_capacity}, ${max_capacity})`;
}

interface OfCheckout {
  checkoutData: CheckoutDataRecord;
}

/**
 * The members are fields, so they are created once, when the module loads. State that can change
 * must be read inside a builder, as finalReviewAttributes does with the membership.
 */
export class CheckoutEvent {
  /**
   * Wrapped in harmless directly, because logPurchase does its own logging and returns no
   * attributes for customEvent.
   */
  static readonly logPurchasePending = harmless('Purchase', logPurchase);

  static readonly sendTipClickMParticleEvent = customEvent('Checkout_Tip_Clicked', tipAttributes);

  static readonly finalReviewViewed = customEvent('Checkout_Final_Review_Viewed', finalReviewAttributes);

  static readonly orderInitiated = customEvent('Order_Initiated', orderInitiatedAttributes);

  /**
   * The estimate is passed apart from the summary, and its dining option replaces the one that
   * orderAttributes has set, so Dining_Option must stay below the spreads. A missing restaurant id
   * is sent as an empty text here instead of the word "null".
   */
  static readonly timeEstimateViewed = customEvent(
    'Checkout_Time_Estimate_Viewed',
    (summary: CheckoutDataRecord, estimate: TimeEstimate) => ({
      ...cartTransactionAttributes(),
      ...orderAttributes(summary),
      ...timeAttributes(estimate),
      ...restaurantAttributes(summary.cart_restaurants, ''),
      Transaction_ID: summary.cart_id,
      Dining_Option: FormatUtil.getDiningOptionTxt(estimate.diningOption),
    }),
  );

  /**
   * Scheduling_Status carries the list of slots in this event, not the status that
   * schedulingStatusOf gives to others. Two slots read "(hours, 3, 10), (hours, 0, 10)", and an
   * empty list gives an empty text.
   */
  static readonly timeSlotsPageViewed = customEvent(
    'Schedule_Time_Viewed',
    ({ checkoutData, timeSlotsData }: OfCheckout & { timeSlotsData: ScheduleTimeSlotsRecord }) => ({
      ...getScheduleTimeSlotsCommonAttributes(checkoutData),
      Scheduling_Status: timeSlotsData.time_slots.map(slotInUTC).join(', '),
    }),
  );

  /**
   * Takes the times from the customer's selection as they are, without the getLocalTime step that
   * slotInUTC applies.
   */
  static readonly scheduledTimeSelected = customEvent(
    'Schedule_Time_Selected',
    ({ checkoutData, timeSlot }: OfCheckout & { timeSlot: ScheduleTimeSlotSelection }) => ({
      ...getScheduleTimeSlotsCommonAttributes(checkoutData),
      Time_Selected: FormatUtil.formatScheduledTimeSlots(
        timeSlot.schedule_start_time,
        timeSlot.schedule_end_time,
      ),
    }),
  );

  /**
   * Both flags may be left out, which reports 'Scheduling Not Supported' on the 'Checkout' screen.
   */
  static readonly scheduledErrorMessageShown = customEvent(
    'Error_Message_Shown',
    (shown: OfCheckout & { isFormTimeSlotsPage?: boolean; isTimeSlotError?: boolean }) => ({
      ...kitchenAttributes(shown.checkoutData),
      Error_Type: 'Scheduling',
      Error_Name: shown.isTimeSlotError ? 'Time Slot Unavailable' : 'Scheduling Not Supported',
      Screen_Name: shown.isFormTimeSlotsPage ? 'Time Slot Page' : 'Checkout',
      Brand_Category: shown.checkoutData.formatted_brand_category,
    }),
  );

  /**
   * Asks for just two fields of the order, so a caller needn't hold the whole summary.
   */
  static readonly confirmationReturn = customEvent(
    'Order_Confirmation_Return',
    (order: Pick<CheckoutDataRecord, 'cart_id' | 'formatted_brand_category'>, secondsWaited: number) => ({
      Brand_Category: order.formatted_brand_category,
      Transaction_ID: order.cart_id,
      Seconds_Waited: secondsWaited,
    }),
  );

  static readonly logCreateAccountEvent = customEvent(
    'Account_Created',
    ({ firstName, useCompleted }: { firstName: string; useCompleted: boolean }) => ({
      First_Name: firstName,
      Account_Type: useCompleted ? 'Complete' : 'Partial',
      Source: 'Checkout',
    }),
  );
}
