/*
 * Closes the restaurant list with the upsell, with two placeholders while a cuisine's restaurants
 * are looked for, or with nothing once they are found.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { scale } from '../../../../shared/scale';
import { RLPUpsellSource } from '../../type';
import { RLPUpsell } from '../banner/RLPUpsell';
import { CuisineFilterSkeleton } from '../filter/CuisineFilterSkeleton';

interface ListEndProps {
  showCuisine: boolean;
  showCuisineSkeleton: boolean;
}

/** What follows the last restaurant. */
export const ListEnd = memo(function ListEnd({ showCuisine, showCuisineSkeleton }: ListEndProps) {
  // Tested first, so showCuisineSkeleton has no effect unless the list is showing a cuisine.
  if (!showCuisine) {
    return <RLPUpsell source={RLPUpsellSource.RLP} />;
  }
  return showCuisineSkeleton ? (
    <View style={styles.skeletons}>
      <CuisineFilterSkeleton />
      <CuisineFilterSkeleton />
    </View>
  ) : null;
});

const styles = StyleSheet.create({ skeletons: { gap: scale(16) } });
