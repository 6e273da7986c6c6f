/*
 * Shows what to search for before anything is typed: recent searches, popular cuisines as tiles,
 * and featured collections. The data comes from the module state, while `setText` comes from the
 * screen so that a chosen entry can fill the field. The tiles and the full cuisine list share one
 * handler, which travels to that list as a route parameter.
 */
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { useModuleState } from '@/framework';
import { ExploreCollections } from '@/module/collections';
import { SectionHeader } from '@/module/home';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { pressCuisine, pressRecentSearch, type SetText } from '../presses';
import { SearchRestaurantEvent } from '../SearchRestaurantEvent';
import { rowStyles, Separator, TextRow, underKeyboard } from './rows';

/**
 * Also the threshold for the link to the full list: eight cuisines all fit and get no link, nine
 * show eight tiles and the link.
 */
const TILES = 8;

const RecentSearchItem = ({ query, setText }: { query: string; setText: SetText }) => (
  <TextRow
    icon={<CommonIcon xml={commonSvg.clockIcon} width={16} height={16} />}
    onPress={() => pressRecentSearch(query, setText)}
  >
    <Text numberOfLines={1} style={rowStyles.text}>
      {query}
    </Text>
  </TextRow>
);

function PopularCuisines({ setText }: { setText: SetText }) {
  const { cuisineListData, routerParams } = useModuleState('restaurantSearch', [
    'cuisineListData',
    'routerParams',
  ]);
  // Leaves out the heading as well, so no empty section is seen while the cuisines are not there.
  if (cuisineListData.length === 0) return null;

  // Shared by the tiles and the full list. The tiles are cut from the start of the list, so a
  // position means the same cuisine in both places.
  const clickCuisineItem = (cuisine: string, position: number) => pressCuisine(cuisine, position, setText);
  const seeAll = () => {
    dismissKeyboard();
    // The event and the next screen both take values from these parameters, so without them the
    // press just closes the keyboard.
    if (!routerParams) return;
    const { source, diningOption, hdrId, hdrName } = routerParams;
    // The dining hall fields may be missing, and the event gets empty strings in their place.
    SearchRestaurantEvent.sendCuisineFilterViewAllEvent({
      source,
      diningOption,
      hdrId: hdrId ?? '',
      hdrName: hdrName ?? '',
    });
    // The handler goes along because the list calls it before returning to a search screen below,
    // which updates this field. The list takes it out of the parameters and passes the rest, here
    // `source`, back with the keyword.
    Navigation.switch('RestaurantSearchCuisinesList', { clickCuisineItem, source });
  };

  return (
    <>
      <SectionHeader
        title="Popular cuisines"
        onSeeAll={cuisineListData.length > TILES ? seeAll : undefined}
      />
      <View style={styles.tiles}>
        {cuisineListData.slice(0, TILES).map(({ cuisine_name }, position) => (
          <TouchableOpacity
            key={cuisine_name}
            {...testID(`${cuisine_name}_cuisine_on_rsp`)}
            accessibilityRole="button"
            activeOpacity={0.7}
            style={styles.tile}
            onPress={guarded(() => clickCuisineItem(cuisine_name, position))}
          >
            <Text numberOfLines={1} style={styles.cuisine}>
              {cuisine_name}
            </Text>
          </TouchableOpacity>
        ))}
      </View>
    </>
  );
}

/** What is offered while the field is empty. */
export function SearchSuggestionList({ showsRecent, setText }: { showsRecent: boolean; setText: SetText }) {
  const { recentSearches, featuredCollections } = useModuleState('restaurantSearch', [
    'recentSearches',
    'featuredCollections',
  ]);
  // Recent searches need both a field that has had the focus and at least one entry. The query is
  // the key of its row, so the stored searches must not contain duplicates. Separators go before
  // every row but the first.
  return (
    <ScrollView {...underKeyboard} contentContainerStyle={rowStyles.list}>
      {showsRecent && recentSearches.length > 0 && (
        <>
          <SectionHeader title="Recent searches" style={styles.aboveRows} />
          {recentSearches.map(({ searchQuery }, index) => (
            <View key={searchQuery}>
              {index > 0 && <Separator />}
              <RecentSearchItem query={searchQuery} setText={setText} />
            </View>
          ))}
        </>
      )}
      <PopularCuisines setText={setText} />
      <ExploreCollections collections={featuredCollections} place="Search_Landing" />
    </ScrollView>
  );
}

/**
 * `space-between` pushes the tiles of a full line to both edges; with an odd tile left over, it
 * stands at the left.
 */
const styles = StyleSheet.create({
  aboveRows: { paddingBottom: 0 },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: scale(14),
    paddingHorizontal: CommonStyles.padding,
    paddingBottom: scale(8),
  },
  tile: {
    width: scale(150),
    height: scale(60),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: scale(8),
    borderRadius: scale(4),
    backgroundColor: Color.Surface.Subdued,
  },
  cuisine: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
});
