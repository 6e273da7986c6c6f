/*
 * Builds the commerce event of a purchase and logs it. logPurchase makes a product of each item,
 * together with the restaurant it comes from, and describes the order as a whole with the when,
 * where and payment groups and those of `attributes.ts`. All of it is derived from one Purchase,
 * which the caller fills in completely, so no state is read here. catalogueIdOf and quantityOf
 * also serve the event for an initiated order.
 */
import {
  bundleTypeAttributes,
  catalogueAttributes,
  itemTypeAttributes,
  ratingAttributes,
} from '@/analytics/commerceAttributes';
import { logCommerceEvent } from '@/analytics/logCommerceEvent';
import { MParticleEventUtil } from '@/analytics/MParticleEventUtil';
import { ShopCartUtil } from '@/module/cart';
import { ProductAction } from '@/platform/vendor/MParticle';
import type { MembershipSummaryRecord } from '@/service/api/records/customer';
import { RLPEvent } from '@/service/RLPEvent';
import { DateUtil } from '@/shared/DateUtil';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { PaymentMethodView, TolvikDiningOptionView } from '@/shared/vocabulary';
import { getETA, isDish, isTolvikSpot, itemName, itemsOf, type OrderItem } from '../CheckoutUtil';
import { missingIngredientsOf } from '../ingredients';
import type { CheckoutDataRecord, CheckoutRestaurantRecord } from '../type';
import {
  cartStatusOf,
  feeAttributes,
  getCheckoutAddressAttributes,
  membershipAttributes,
  orderAttributes,
  restaurantStatusOf,
  schedulingStatusOf,
  timeAttributes,
  transactionAttributes,
} from './attributes';

/**
 * What the checkout data can't tell is passed next to it. The membership is an argument too,
 * unlike in the final review event, which reads it from the root state.
 */
export interface Purchase {
  orderId: Maybe<string>;
  /**
   * The start of O2E_Time, so it has to be the moment of the order and not that of the logging.
   */
  orderTime: Date;
  zipCode: string;
  address: string;
  paymentMethod: PaymentMethodView | null;
  membership: MembershipSummaryRecord | null;
  checkoutData: CheckoutDataRecord;
  hdr_restaurant_fulfillment_options: readonly TolvikDiningOptionView[];
}

const MINUTE = 60_000;

/**
 * Dishes and bundles keep this id in different fields. It names the entry in the catalogue,
 * whereas an item's own `id` is what logPurchase lists in Cart_Item_IDs.
 */
export const catalogueIdOf = (item: OrderItem): string =>
  isDish(item) ? item.menu_item_id : item.bundle_item_id;

export const quantityOf = (items: readonly OrderItem[]): number =>
  items.reduce((sum, { quantity }) => sum + quantity, 0);

/**
 * A bundle has no rating or menu item type to report, so it gets fixed attributes. Among dishes,
 * `sub_type` is looked for with `in` because not every kind of dish has the field.
 */
const kindAttributes = (item: OrderItem) =>
  isDish(item)
    ? {
        ...itemTypeAttributes(item),
        ...catalogueAttributes(item),
        ...ratingAttributes(item.rating?.taste_rating),
        Menu_Item_Type: 'sub_type' in item ? FormatUtil.formatMenuItemType(item.sub_type) : undefined,
      }
    : { ...bundleTypeAttributes, Is_Global_Item: false };

/**
 * Takes the restaurant as an argument because its id, names and status are repeated on each
 * product. When no ingredient is missing, Ingredient_OOS_IDs is undefined and not an empty text.
 */
const productOf = (item: OrderItem, restaurant: CheckoutRestaurantRecord) => ({
  name: itemName(item),
  id: catalogueIdOf(item),
  price: FormatUtil.formatPriceToNumber(item.subtotal),
  quantity: item.quantity,
  attributes: {
    ...kindAttributes(item),
    ...MParticleEventUtil.getSpotLight(
      item.featured_collection_badge_info?.featured_collection_name,
      item.spotlight_tag?.name,
    ),
    Menu_Item_ID: catalogueIdOf(item),
    Menu_Item_Name: itemName(item),
    Brand_Item_ID: item.brand_item_id ?? '',
    Restaurant_ID: restaurant.restaurant_id,
    Restaurant_Name: restaurant.restaurant_name_view?.name,
    Restaurant_Brand_Name: restaurant.restaurant_brand_name,
    Restaurant_Brand_ID: restaurant.restaurant_name_view?.brand_id ?? '',
    Restaurant_Status: restaurantStatusOf(restaurant),
    Ingredient_OOS_IDs: ShopCartUtil.getIngredientOOSIdsString(missingIngredientsOf(item)) || undefined,
  },
});

function whenAttributes({ checkoutData: summary, orderTime }: Purchase) {
  const times = getETA(summary);
  const slot = summary.schedule_option?.selected_time_slot;
  // Used for orders without a slot as well as for a slot today. A slot on another day is
  // 'Advanced' whatever this says, and outside a Tolvik spot the type stays undefined.
  const sameDay = isTolvikSpot(summary) ? 'Same Day' : undefined;
  // O2E_Time is in whole minutes, rounded up: ordered at 12:00:00 with an eta of 12:30:10, it is
  // 31. Without an eta it is an empty text.
  return {
    ...timeAttributes(times),
    O2E_Time: times.eta ? Math.ceil((times.eta.getTime() - orderTime.getTime()) / MINUTE) : '',
    ETA_Lower_Value_Duration: summary.current_eta_time_range?.min_time_in_minutes,
    ETA_Upper_Value_Duration: summary.current_eta_time_range?.max_time_in_minutes,
    Service_Time_Type: FormatUtil.capitalizeFirst(summary.service_time_type) ?? '',
    Scheduling_Status: schedulingStatusOf(summary),
    Order_Type: slot ? 'Scheduled' : 'On Demand',
    Order_Service_Type: slot && !DateUtil.checkIsToday(slot.start_time) ? 'Advanced' : sameDay,
    Scheduled_Time_Slot: slot && FormatUtil.formatScheduledTimeSlots(slot.start_time, slot.end_time),
  };
}

function whereAttributes({ checkoutData: summary, zipCode, address, ...purchase }: Purchase) {
  // Address_Full is left out, since the address of the purchase is sent as Order_Address.
  const { Address_Lat, Address_Long, Address_Delivery_Zone } = getCheckoutAddressAttributes(summary);
  return {
    ...RLPEvent.getTolvikSpotAttributes({ ...summary, tolvikSpotId: summary.address?.corporate_client_id }),
    Address_Lat,
    Address_Long,
    Address_Delivery_Zone,
    Delivery_Zip_Code: zipCode,
    Order_Address: address,
    HDR_ID: summary.hdr_info?.id,
    HDR_Name: summary.hdr_info?.name,
    Dining_Options_Available: FormatUtil.getDiningOptionsAvailableTxt(
      purchase.hdr_restaurant_fulfillment_options,
    ),
  };
}

function paymentAttributes({ checkoutData: { price_summary: prices, promotion }, paymentMethod }: Purchase) {
  const code = promotion?.promotion_code;
  // The two promotion keys exist only when there is a code, as spreading an undefined or empty
  // code adds nothing. With a code but no amount, Promo_Amount_Applied is 0.
  return {
    ...feeAttributes(prices),
    Payment_Method: MParticleEventUtil.returnPaymentMethod(paymentMethod),
    Gift_Card_Applied: !!prices?.gift_card,
    Gift_Card_Amount: prices?.gift_card || '',
    Promo_Code_Applied: !!code,
    ...(code && { Promo_Amount_Applied: prices?.promotion_amount ?? 0, Promo_Code: code }),
  };
}

export function logPurchase(purchase: Purchase): void {
  const { checkoutData: summary } = purchase;
  const { cart_restaurants: restaurants, price_summary: prices } = summary;
  // A flat list for the totals. The products are built per restaurant instead, because productOf
  // needs to know where an item belongs.
  const items = itemsOf(...restaurants);
  // Unique_Item_Quantity is the number of cart lines here: one dish on two lines, with quantities
  // 2 and 1, counts as 2, and Total_Order_Quantity is 3. A missing order id is sent as an empty
  // text and a missing total as revenue 0.
  logCommerceEvent({
    action: ProductAction.Purchase,
    products: restaurants.flatMap((restaurant) =>
      itemsOf(restaurant).map((item) => productOf(item, restaurant)),
    ),
    transaction: {
      id: purchase.orderId ?? '',
      revenue: prices?.total ?? 0,
      tax: FormatUtil.formatPriceToNumber(prices?.formatted_tax),
    },
    attributes: {
      ...orderAttributes(summary),
      ...transactionAttributes(restaurants),
      ...whenAttributes(purchase),
      ...whereAttributes(purchase),
      ...paymentAttributes(purchase),
      ...membershipAttributes(summary, purchase.membership),
      Purchase_Type: 'Place Order',
      Cart_Status: cartStatusOf(restaurants),
      Cart_Item_IDs: items.map(({ id }) => id).join(', '),
      Total_Order_Quantity: quantityOf(items),
      Unique_Item_Quantity: items.length,
    },
  });
}
