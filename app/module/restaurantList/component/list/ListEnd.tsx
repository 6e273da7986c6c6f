import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { RLPUpsellSource } from '@/service/RLPEvent';
import { scale } from '@/shared/scale';
import { RLPUpsell } from '../banner/RLPUpsell';
import { CuisineFilterSkeleton } from '../filter/CuisineFilterSkeleton';
import { ListError } from './ListError';

interface ListEndProps {
  /** The selected cuisine. */
  cuisine: string | null;
  showCuisineSkeleton: boolean;
  /** The last load failed. */
  showError: boolean;
}

/** What follows the last restaurant. */
export const ListEnd = memo(function ListEnd({ cuisine, showCuisineSkeleton, showError }: ListEndProps) {
  if (showError) {
    return <ListError cuisine={cuisine} />;
  }
  if (showCuisineSkeleton) {
    return (
      <View style={styles.skeletons}>
        <CuisineFilterSkeleton />
        <CuisineFilterSkeleton />
      </View>
    );
  }
  return cuisine === null ? <RLPUpsell source={RLPUpsellSource.RLP} /> : null;
});

const styles = StyleSheet.create({ skeletons: { gap: scale(16) } });
