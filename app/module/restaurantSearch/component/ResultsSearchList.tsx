/*
 * Lists the restaurants found by a finished search, read from `resultsSearchResponse` in the
 * module state. If the backend replaced the query, a tip above the list names both queries and can
 * open an explanation. Each row shows the logo, cuisine and opening status, and leads to the
 * restaurant through `pressFoundRestaurant`. Matched dishes follow beneath a restaurant that is
 * not local.
 */
import { memo, useState } from 'react';
import { FlatList, Image, StyleSheet, TouchableOpacity, View, type TextLayoutLine } from 'react-native';
import { ActionSheetV2, testID, Text } from '@/component';
import { useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { pressFoundRestaurant } from '../presses';
import { isLocal } from '../searchAttributes';
import { SearchUtil } from '../SearchUtil';
import type { SearchRestaurantRecord, SearchResultsRecord } from '../type';
import { MatchedDishItems } from './MatchedDishItems';
import { LocalLabel, Logo, rowHeightOf, rowStyles, Separator, underKeyboard } from './rows';

/**
 * A restaurant that opens soon counts only if it accepts scheduled orders. The answer affects just
 * the logo's opacity, 1 or 0.2; the row can be pressed either way.
 */
const takesOrders = ({ status, support_schedule_order }: SearchRestaurantRecord) =>
  status === TolvikRestaurantStatusView.OPEN ||
  (status === TolvikRestaurantStatusView.OPENING_SOON && support_schedule_order);

/** An icon inside the text would start a line of its own after a full one. */
const endOf = ({ x, width }: TextLayoutLine): number => CommonStyles.padding + x + width + scale(2);

/** Says that the backend has corrected the query. */
function RewriteTip({ rewrite }: { rewrite: SearchResultsRecord['query_rewrite'] }) {
  // Known only after the text has been laid out, so the icon is missing from the first draw and
  // appears once the last line's position is there.
  const [lastLine, setLastLine] = useState<TextLayoutLine>();
  const title = rewrite?.processed_query ?? '';
  const description = rewrite?.rewrite_description;
  const explain = guarded(() => Navigation.modal(ActionSheetV2, { title, description }));
  // The icon is placed absolutely inside the tip, whose padding shifts the text but not the icon;
  // that is why `endOf` adds the padding back. The top margin lies outside the tip, so
  // `lastLine.y` needs no correction. For a last line with x 0 and width 200, the icon starts at
  // the padding plus 200 plus a scaled 2. Without a description there is nothing to open, hence no
  // icon.
  return (
    <View style={styles.tip}>
      <Text
        style={rowStyles.detail}
        onTextLayout={({ nativeEvent }) => setLastLine(nativeEvent.lines.at(-1))}
      >
        {`No results for ${rewrite?.original_query ?? ''}, showing results for `}
        <Text style={FontStyle.ParagraphXSmallMed}>{title}</Text>
      </Text>
      {!!description && lastLine && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="About this correction"
          hitSlop={CommonStyles.hitSlop12}
          style={[styles.warning, { left: endOf(lastLine), top: lastLine.y }]}
          onPress={explain}
        >
          <Image source={Resources.icons.warn.default} style={styles.warningImage} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * Memoized on the `restaurant` object, so a row is redrawn for a new object but not for one
 * changed in place.
 */
const ResultsSearchItem = memo(function ResultsSearchItem({
  restaurant,
}: {
  restaurant: SearchRestaurantRecord;
}) {
  // Read inside the row so that a change of this setting reaches it despite the memo.
  const { exactETA } = useModuleState('main', ['exactETA']);
  const status = SearchUtil.renderTolvikStatusText(restaurant, exactETA);
  // The status and the dot before it appear together, so an empty status leaves no stray dot after
  // the cuisine. The dishes sit outside the touchable, because their presses lead to a dish and
  // not to the restaurant.
  return (
    <>
      <TouchableOpacity
        {...testID(`${restaurant.name}_on_search_result`)}
        accessibilityRole="button"
        activeOpacity={0.7}
        style={[rowStyles.row, { height: rowHeightOf(restaurant) }]}
        onPress={guarded(() => pressFoundRestaurant(restaurant))}
      >
        <Logo restaurant={restaurant} side={58} opacity={takesOrders(restaurant) ? 1 : 0.2} />
        <View style={rowStyles.texts}>
          {isLocal(restaurant) && <LocalLabel />}
          <Text numberOfLines={1} style={FontStyle.ParagraphSmallMed}>
            {restaurant.name}
          </Text>
          <View style={styles.facts}>
            <Text numberOfLines={1} style={[rowStyles.detail, styles.cuisine]}>
              {restaurant.primary_cuisine}
            </Text>
            {!!status && (
              <>
                <View style={styles.dot} />
                <Text style={[rowStyles.detail, styles.status]}>{status}</Text>
              </>
            )}
          </View>
        </View>
        <Image source={Resources.icons.arrow.chevronRightSmall16} style={styles.chevron} />
      </TouchableOpacity>
      {!isLocal(restaurant) && <MatchedDishItems restaurant={restaurant} />}
    </>
  );
});

export function ResultsSearchList() {
  const { resultsSearchResponse: response } = useModuleState('restaurantSearch', ['resultsSearchResponse']);
  // Without a response the data is undefined and the list is simply empty. The index in the key
  // keeps rows distinct if the same restaurant id occurs twice.
  return (
    <FlatList
      {...underKeyboard}
      data={response?.restaurants}
      keyExtractor={({ id }, index) => `${id}-${index}`}
      renderItem={({ item }) => <ResultsSearchItem restaurant={item} />}
      ListHeaderComponent={response?.need_show_tip ? <RewriteTip rewrite={response.query_rewrite} /> : null}
      ItemSeparatorComponent={Separator}
      contentContainerStyle={rowStyles.list}
    />
  );
}

/**
 * `cuisine` may shrink and `status` may not, so in a narrow row a long cuisine name is cut off and
 * the status stays whole.
 */
const styles = StyleSheet.create({
  tip: { marginTop: scale(12), paddingHorizontal: CommonStyles.padding },
  warning: { position: 'absolute' },
  warningImage: { width: scale(16), height: scale(16) },
  facts: { flexDirection: 'row', alignItems: 'center', gap: scale(5) },
  cuisine: { flexShrink: 1 },
  status: { flexShrink: 0 },
  dot: { width: scale(2), height: scale(2), borderRadius: scale(1), backgroundColor: Color.Text.Subdued },
  chevron: { width: scale(16), height: scale(16) },
});
