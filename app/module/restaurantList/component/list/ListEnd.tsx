/*
 * Chooses what stands under the last restaurant, in a fixed order: a load error, then skeletons,
 * then content that suits the list. `RLPList` passes a null `cuisine` when it shows no cuisine
 * results, and null selects the upsell. Otherwise the featured collections follow.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useModuleState } from '@/framework';
import { ExploreCollections } from '@/module/collections';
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

function CuisineCollections() {
  const { featuredCollections } = useModuleState('restaurantSearch', ['featuredCollections']);
  // Returning nothing here also drops the padding for the cart bar.
  if (featuredCollections.length === 0) return null;
  return (
    <View style={styles.collections}>
      <ExploreCollections collections={featuredCollections} place="Cuisine_Filter_Result" />
    </View>
  );
}

/** What follows the last restaurant. */
export const ListEnd = memo(function ListEnd({ cuisine, showCuisineSkeleton, showError }: ListEndProps) {
  // Tested before the skeletons, so a failed load is shown even while their flag is still set.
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
  return cuisine === null ? <RLPUpsell source={RLPUpsellSource.RLP} /> : <CuisineCollections />;
});

const styles = StyleSheet.create({
  skeletons: { gap: scale(16) },
  // Leaves room for the cart bar.
  collections: { paddingBottom: scale(72) },
});
