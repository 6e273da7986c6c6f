/*
 * Ends the cuisine strip with a button that leads to the full list of cuisines. It borrows the
 * shared item styles to line up with the cuisines, and reads the list's context from currentList
 * only when pressed, so it needs no props.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '@/component';
import { dispatch } from '@/framework';
import { restaurantSearchActions, SearchRestaurantEvent } from '@/module/restaurantSearch';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SearchSourceType } from '@/shared/vocabulary';
import { currentList } from '../../currentList';
import { cuisineItemStyles } from './cuisineItemStyles';

/**
 * One snapshot of the list feeds all three steps: the analytics event, the request for the
 * cuisines and the route parameters. The event gets empty strings for a missing hdrId or hdrName,
 * while the request and the route receive the values as they are. The event also carries a fixed
 * source, whereas the route passes on the list's own searchSource.
 */
function openCuisines(): void {
  const { searchSource: source, diningOption, hdrId, hdrName, toggleType } = currentList();
  SearchRestaurantEvent.sendCuisineFilterViewAllEvent({
    hdrId: hdrId ?? '',
    hdrName: hdrName ?? '',
    diningOption,
    source: SearchSourceType.CUISINE_FILTER_RESULT,
  });
  dispatch(restaurantSearchActions.getCuisineList({ hdrId, diningOption }));
  const list = { source, diningOption, hdrId, hdrName, toggleType, isRLPCuisine: true };
  Navigation.switch('RestaurantSearchCuisinesList', list);
}

/** The last entry of the strip. */
export const SeeAllCuisines = () => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.8}
    style={cuisineItemStyles.item}
    onPress={guarded(openCuisines)}
  >
    <View style={[cuisineItemStyles.image, styles.circle]}>
      <Image source={Resources.icons.arrow.primaryRight} style={styles.arrow} />
    </View>
    <Text numberOfLines={1} style={cuisineItemStyles.name}>
      See All
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scale(24),
    borderColor: CommonStyles.Border.Default,
  },
  arrow: { width: scale(24), height: scale(24) },
});
