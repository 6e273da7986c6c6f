/*
 * Builds the analytics attributes of restaurant cards. tapAttributes describes a single tap and
 * branches on isOpen, while restaurantCardCommonAttributes describes the restaurant itself along
 * with the cart. Both only assemble objects from the card they are given; sending the event is
 * left to the caller.
 */
import { cartTransactionAttributes } from '@/analytics/cartAttributes';
import type { Maybe } from '@/shared/format/Maybe';
import { FormatUtil } from '@/shared/FormatUtil';
import type { TolvikDiningOptionView } from '@/shared/vocabulary';
import { RestaurantUtil } from './RestaurantUtil';
import type { RestaurantCardRecord } from './type';

/**
 * Of these fields, tapAttributes reads only restaurant, sourceOfTap, position and count.
 */
export interface CardTap {
  restaurant: RestaurantCardRecord;
  status: string;
  sourceOfTap: string;
  source: 'Delivery RLP' | 'Pickup RLP';
  /** The card's place in its list, from 0, and that list's length. */
  position?: number;
  count?: number;
  diningOption: TolvikDiningOptionView;
}

const clockTime = (date: Maybe<Date>) => FormatUtil.formatDate(date, true, true);

/**
 * Either tag will do, since a card is tagged by the list it stands in. A card without tags is not
 * open.
 */
export const isOpen = (card: RestaurantCardRecord): boolean => !!(card.isAvailable || card.isHDRAvailable);

/** An open card reports where it stood; any other, from which part of the list it came. */
export function tapAttributes({ restaurant, sourceOfTap, position = -1, count = 0 }: CardTap) {
  // Only null means unrated; a rating of 0 still counts as visible.
  const isRated = restaurant.taste_rating !== null;
  // The caller's sourceOfTap matters only in this branch, and a coming-soon card overrides even
  // that with Previewed and hides its rating.
  if (!isOpen(restaurant)) {
    return {
      Source_Of_Tap: restaurant.isComingSoon ? 'Previewed' : sourceOfTap,
      Restaurant_Rating_Visible: !restaurant.isComingSoon && isRated,
    };
  }
  // Ranks count from 1: position 4 is reported as 5. Without a position the default of -1 gives
  // rank 0, which no listed card can have.
  return {
    Source_Of_Tap: RestaurantUtil.getRestaurantSourceOfTap(restaurant),
    Restaurant_Browse_Ranking: position + 1,
    Restaurant_Time_Ranking: position + 1,
    Restaurant_Rating_Visible: isRated,
    RLP_Number_Browse_Results: count,
  };
}

/** The attributes that all card events share. */
export function restaurantCardCommonAttributes(
  restaurant: RestaurantCardRecord,
  source: string,
  diningOption: Maybe<TolvikDiningOptionView>,
) {
  const { restaurant_name_view: names, o2e_time_range: delivery, fulfillment_options: options } = restaurant;
  // The spreads come last, so a cart attribute with the same name would replace one above it.
  // Dining_Options_Available is left out altogether when the card has no options; an empty array
  // still adds it.
  return {
    Restaurant_ID: restaurant.id,
    Restaurant_Name: names.name,
    Restaurant_Brand_Name: names.brand_name,
    Restaurant_Brand_ID: names.brand_id,
    Brand_Category: restaurant.formatted_brand_category,
    Restaurant_Type: restaurant.cardFeature ? 'Featured' : 'Normal',
    Source: source,
    Primary_Cuisine: restaurant.cuisine_name ?? '',
    Delivery_Time_Lower: clockTime(delivery?.time_lower),
    Delivery_Time_Upper: clockTime(delivery?.time_upper),
    Delivery_Time_Lower_UTC: FormatUtil.formatDateTimeUTC(delivery?.time_lower),
    Delivery_Time_Upper_UTC: FormatUtil.formatDateTimeUTC(delivery?.time_upper),
    Delivery_Time_Data_Source: 'HDR Portal',
    Dining_Option: FormatUtil.getDiningOptionTxt(diningOption),
    ...cartTransactionAttributes(restaurant.id),
    ...(options && { Dining_Options_Available: FormatUtil.getDiningOptionsAvailableTxt(options) }),
  };
}
