/*
 * Lists restaurants by brand name in a scrolling list that can be pulled down to refresh.
 */
import { FlatList, StyleSheet } from 'react-native';

import { Text } from '../../../component';
import { CommonStyles } from '../../../shared/CommonStyles';
import { scale } from '../../../shared/scale';
import type { RestaurantCardRecord } from '../../restaurant/type';

interface RestaurantNamesProps {
  restaurants: readonly RestaurantCardRecord[];
  isLoading: boolean;
  onRefresh: () => void;
}

/**
 * The caller controls the refresh indicator: it shows for as long as isLoading is true, so
 * onRefresh must lead to a change of that flag. Ids have to be unique across the list.
 */
export const RestaurantNames = ({ restaurants, isLoading, onRefresh }: RestaurantNamesProps) => (
  <FlatList
    data={restaurants}
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => <Text style={styles.name}>{item.restaurant_name_view.brand_name}</Text>}
    refreshing={isLoading}
    onRefresh={onRefresh}
    style={styles.list}
    contentContainerStyle={styles.content}
  />
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: CommonStyles.color.brightWhite },
  content: { padding: CommonStyles.padding, gap: scale(16) },
  name: CommonStyles.heading4,
});
