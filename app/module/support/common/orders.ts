/*
 * Derives names, header text and a slimmer record from the orders that support pages deal with.
 * The helpers accept missing restaurants, dates and options, so callers needn't check first. A
 * missing dining option counts as delivery, both in the text and in the record.
 */
import { nicknameOf } from '@/service/api/records/restaurant';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import type {
  ActiveOrderDataRecord,
  SelfServiceActiveOrderRecord,
  SelfServiceRestaurantRecord,
} from '../type';

/**
 * Asks for no more than the name field, so lists of fuller restaurant records fit too.
 */
type Restaurants = Maybe<readonly Pick<SelfServiceRestaurantRecord, 'restaurant_name_view'>[]>;

export const MULTIPLE_RESTAURANTS = 'Multiple Restaurants';

/**
 * False for null, for an empty list and for one restaurant; true from two on.
 */
export const isFromSeveral = (restaurants: Restaurants): boolean => !!restaurants && restaurants.length > 1;

/** Of the first restaurant; empty without one. */
export const brandNameOf = (restaurants: Restaurants): string =>
  nicknameOf(restaurants?.[0]?.restaurant_name_view);

/** As the first message of a conversation names the order. */
export const nameInMessage = (restaurants: Restaurants): string =>
  isFromSeveral(restaurants) ? 'multiple restaurant' : brandNameOf(restaurants);

/** "06/10/26 Delivery". An order without a dining option is delivered. */
export function dateAndOption(date: Maybe<Date>, option: Maybe<TolvikDiningOptionView>): string {
  // The default is applied before capitalizing, so null and undefined give the same text as an
  // explicit delivery.
  const optionText = FormatUtil.capitalizeFirst(option ?? TolvikDiningOptionView.DELIVERY) ?? '';
  return date ? `${FormatUtil.formatDateTime(date, 'mm/dd/yy')} ${optionText}` : optionText;
}

/**
 * Copies field by field, so a field added to the record must be added here as well. Only the
 * dining option is changed, and only when it is missing.
 */
export const activeOrderDataOf = (order: SelfServiceActiveOrderRecord): ActiveOrderDataRecord => ({
  order_id: order.order_id,
  order_number: order.order_number,
  order_date: order.order_date,
  brand_category: order.brand_category,
  schedule_type: order.schedule_type,
  dining_option: order.dining_option ?? TolvikDiningOptionView.DELIVERY,
  address: order.address,
  hdr_info: order.hdr_info,
  order_cancelable: order.order_cancelable,
  has_alcohol_item: order.has_alcohol_item,
  subtotal: order.subtotal,
  restaurants: order.restaurants,
});
