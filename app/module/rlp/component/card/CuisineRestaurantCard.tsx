/*
 * Shows the brand name of one restaurant found for a cuisine, and is memoised so that unchanged
 * props do not render it again.
 */
import { memo } from 'react';

import { Text } from '../../../../component';
import { CommonStyles } from '../../../../shared/CommonStyles';
import type { RestaurantListSource } from '../../../restaurant';
import type { CuisineFilterResultRecord, CuisineRestaurantRecord } from '../../../restaurantSearch/type';

export interface CuisineRestaurantCardProps {
  restaurant: CuisineRestaurantRecord;
  /**
   * Compared by identity, like the other props, so a fresh copy of equal data renders the card
   * again.
   */
  cuisineFilterData: CuisineFilterResultRecord | null;
  source: RestaurantListSource;
  exactETA: boolean;
  rlpShowBrandCategoryToggle: boolean;
}

/** A restaurant that was found for the chosen cuisine. */
export const CuisineRestaurantCard = memo(function CuisineRestaurantCard({
  restaurant,
}: CuisineRestaurantCardProps) {
  return <Text style={CommonStyles.heading4}>{restaurant.restaurant_name_view.brand_name}</Text>;
});
