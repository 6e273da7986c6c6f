/*
 * Shows type-ahead results as one scrolling list: suggested queries in the header, then
 * restaurants, then dishes. The result comes from the module state and the typed keyword from
 * `HighLightKeywordContext`, which the search screen fills with the trimmed field text. Rows hold
 * no state of their own; a press passes the record, its index and the keyword to a handler in
 * `presses`. Suggestions also pass `setText` along, so that the handler can change the field.
 */
import { use } from 'react';
import { FlatList, StyleSheet, TouchableOpacity, View } from 'react-native';
import { HighLightKeywordContext, HighLightWords, PreviewImage, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { useModuleState } from '@/framework';
import { commonSvg } from '@/resources/icons/commonSvg';
import { FontType } from '@/shared/FontType';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { pressInstantDish, pressInstantRestaurant, pressSuggestion, type SetText } from '../presses';
import { isLocal } from '../searchAttributes';
import { SearchUtil } from '../SearchUtil';
import type { TypeAheadItemRecord, TypeAheadRestaurantRecord, TypeAheadResultsRecord } from '../type';
import {
  LocalLabel,
  Logo,
  rowHeightOf,
  rowStyles,
  SEARCH_RESULT_RESTAURANT_ITEM_HEIGHT,
  Separator,
  TextRow,
  underKeyboard,
} from './rows';

/**
 * The backend may leave the highlighted text out, and an empty string then stands in for it, so
 * the row keeps its place with a blank line.
 */
const Match = ({ text, innerTestID }: { text: Maybe<string>; innerTestID?: string }) => (
  <HighLightWords
    text={text ?? ''}
    numberOfLines={1}
    innerTestID={innerTestID}
    style={rowStyles.text}
    highlightStyle={styles.match}
  />
);

/**
 * Rendered as the list header, so suggestions scroll together with the rows below. The keys are
 * positions, so a query that occurs twice does not clash.
 */
function InstantSearchCuisineList({ result, setText }: { result: TypeAheadResultsRecord; setText: SetText }) {
  const keyword = use(HighLightKeywordContext);
  // A separator follows each suggestion that has another one or a restaurant after it. With three
  // suggestions and no restaurants, lines follow indexes 0 and 1; with a restaurant, index 2 gets
  // one too.
  const suggestions = result.suggest_highlighted_queries ?? [];
  return suggestions.map((suggestion, index) => (
    <View key={index}>
      <TextRow
        icon={<CommonIcon xml={commonSvg.search14} width={16} height={16} />}
        onPress={() => pressSuggestion(suggestion, index, keyword, setText)}
      >
        <Match text={suggestion} />
      </TextRow>
      {(index < suggestions.length - 1 || result.restaurants.length > 0) && <Separator />}
    </View>
  ));
}

function InstantSearchRestaurantItem({
  restaurant,
  index,
}: {
  restaurant: TypeAheadRestaurantRecord;
  /**
   * Position in the merged list. Restaurants come first there, so it equals the position among the
   * restaurants.
   */
  index: number;
}) {
  const keyword = use(HighLightKeywordContext);
  // The height is set from the record, not measured, because a local restaurant carries an extra
  // label line and needs the taller row.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      style={[rowStyles.row, { height: rowHeightOf(restaurant) }]}
      onPress={() => pressInstantRestaurant(restaurant, index, keyword)}
    >
      <Logo restaurant={restaurant} side={48} />
      <View style={rowStyles.texts}>
        {isLocal(restaurant) && <LocalLabel />}
        <Match text={restaurant.highlighted_query} innerTestID="matched_item_text" />
        <Text numberOfLines={1} style={rowStyles.detail}>
          {restaurant.primary_cuisine}
        </Text>
      </View>
    </TouchableOpacity>
  );
}

/**
 * Here `index` counts the restaurants before the dishes: after three restaurants, the first dish
 * is pressed with index 3, not 0.
 */
function InstantSearchMenuItem({ dish, index }: { dish: TypeAheadItemRecord; index: number }) {
  const keyword = use(HighLightKeywordContext);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      style={[rowStyles.row, styles.dish]}
      onPress={() => pressInstantDish(dish, index, keyword)}
    >
      <PreviewImage
        source={{ uri: dish.item_thumbnail_image_url }}
        size="50x50"
        style={[styles.image, dish.unavailable && rowStyles.dimmed]}
      />
      <View style={rowStyles.texts}>
        <Match text={dish.highlighted_query} innerTestID="matched_item_text" />
        <Text numberOfLines={1} style={rowStyles.detail}>
          {dish.restaurant_name_view?.brand_name}
        </Text>
      </View>
    </TouchableOpacity>
  );
}

/** The suggested queries, restaurants and dishes for what is being typed. */
export function InstantSearch({ setText }: { setText: SetText }) {
  const { instantSearchResult: result } = useModuleState('restaurantSearch', ['instantSearchResult']);
  const keyword = use(HighLightKeywordContext);
  // A stored result alone is not enough. The current keyword must also allow type-ahead, so an
  // older result is not drawn for a keyword that does not qualify.
  if (!result || !SearchUtil.allowsTypeAhead(keyword)) return null;
  // The presence of `item_id` tells dishes from restaurants, both for the key and for the row
  // component, so a restaurant record must not gain a field of that name. The index in the key
  // keeps rows apart when ids repeat.
  return (
    <FlatList
      {...underKeyboard}
      data={[...result.restaurants, ...(result.items ?? [])]}
      keyExtractor={(row, index) => `${'item_id' in row ? row.item_id : row.id}-${index}`}
      renderItem={({ item, index }) =>
        'item_id' in item ? (
          <InstantSearchMenuItem dish={item} index={index} />
        ) : (
          <InstantSearchRestaurantItem restaurant={item} index={index} />
        )
      }
      ListHeaderComponent={<InstantSearchCuisineList result={result} setText={setText} />}
      ItemSeparatorComponent={Separator}
      initialNumToRender={30}
      windowSize={50}
      contentContainerStyle={rowStyles.list}
    />
  );
}

/**
 * `dish` comes after `rowStyles.row` in the style array, so its gap of 12 replaces the shared 14.
 * Its height matches that of a restaurant without the local label.
 */
const styles = StyleSheet.create({
  match: { fontFamily: FontType.volteMedium },
  dish: { height: SEARCH_RESULT_RESTAURANT_ITEM_HEIGHT, gap: scale(12) },
  image: { overflow: 'hidden', borderRadius: scale(4) },
});
