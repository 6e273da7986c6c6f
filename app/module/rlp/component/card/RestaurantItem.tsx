import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../../../component';
import { CommonStyles } from '../../../../shared/CommonStyles';
import { scale } from '../../../../shared/scale';
import type { Maybe } from '../../../../shared/format/Maybe';
import type { RestaurantListSource } from '../../../restaurant';
import type { RestaurantCardRecord } from '../../../restaurant/type';

export interface RestaurantItemProps {
  restaurant: RestaurantCardRecord;
  /** Its place in its section, and how many stand there. */
  index: number;
  length: number;
  source: RestaurantListSource;
  showPausedForOrders?: boolean;
  showComingSoonHeader?: boolean;
  isTolvikSpot?: boolean;
  exactETA?: boolean;
  /** Of the whole list. */
  firstRestaurantId?: string | null;
  /** When the list was loaded. */
  timeStamp?: number | null;
  /** The fast-pickup tooltip may lie over the section's first card. */
  showToggle?: boolean;
  rlpShowBrandCategoryToggle?: Maybe<boolean>;
}

/** A restaurant in the list. */
export const RestaurantItem = memo(function RestaurantItem({ restaurant }: RestaurantItemProps) {
  return (
    <View style={styles.cell}>
      <Text style={CommonStyles.heading4}>{restaurant.restaurant_name_view.brand_name}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  cell: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(16) },
});
