/*
 * Fills the search screen when a query has found nothing, offering other ways on: featured
 * collections, the cuisine list and an upsell. Cuisines and collections come from the module
 * state, and choosing a cuisine goes through `pressCuisine`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { useModuleState } from '@/framework';
import { ExploreCollections } from '@/module/collections';
import { SectionHeader } from '@/module/home';
import { RLPUpsell } from '@/module/restaurantList';
import { RLPUpsellSource } from '@/service/RLPEvent';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { pressCuisine, type SetText } from '../presses';
import { CuisineRows, rowStyles, underKeyboard } from './rows';

/**
 * `clickCuisineName` is the search field's `setText`, handed down by the screen, so that a pressed
 * cuisine can be written into the field.
 */
export function NoResultSearch({ clickCuisineName }: { clickCuisineName: SetText }) {
  const { cuisineListData, featuredCollections } = useModuleState('restaurantSearch', [
    'cuisineListData',
    'featuredCollections',
  ]);
  // The cuisine heading depends on the list having entries. `CuisineRows` needs no such check,
  // since it renders nothing for an empty list.
  return (
    <ScrollView {...underKeyboard}>
      <View style={styles.header}>
        <Text role="heading" style={[FontStyle.HeadingXSmall, styles.centred]}>
          No results found
        </Text>
        <Text style={[rowStyles.detail, styles.centred]}>
          Check your spelling or try searching for a different restaurant or cuisine
        </Text>
      </View>
      <ExploreCollections collections={featuredCollections} place="Search_No_Results" />
      {cuisineListData.length > 0 && <SectionHeader title="Explore cuisines" style={styles.aboveRows} />}
      <CuisineRows
        cuisines={cuisineListData}
        onPress={(cuisine, position) => pressCuisine(cuisine, position, clickCuisineName)}
      />
      <RLPUpsell source={RLPUpsellSource.Search} />
    </ScrollView>
  );
}

/**
 * `aboveRows` removes the heading's bottom padding, as the rows below have a fixed height with
 * space of their own around the text.
 */
const styles = StyleSheet.create({
  header: {
    gap: scale(8),
    paddingTop: scale(32),
    paddingBottom: scale(16),
    paddingHorizontal: CommonStyles.padding,
  },
  centred: { textAlign: 'center' },
  aboveRows: { paddingBottom: 0 },
});
