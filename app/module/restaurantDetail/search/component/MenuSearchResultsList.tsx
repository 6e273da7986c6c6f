/*
 * Draws the matches of a menu search as one flat list. `getResultRows` turns the nested response
 * from the module state into menu, category and dish rows, and `renderRow` picks the layout by
 * each row's `kind`. A dish row gives the matched words in its name and description their own
 * colour, and pressing it dispatches `gotoDetail` with the dish and its position in the results.
 */
import { memo } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { HighLightWords, PreviewImage, testID, Text } from '@/component';
import { RDPSpotlightTag } from '@/component/RDPSpotlightTag/RDPSpotlightTag';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { dismissKeyboardOnDrag } from '@/platform/view/dismissKeyboardOnDrag';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { SpiceLevelView } from '@/shared/vocabulary';
import { PriceLine } from '../../component/card/PriceLine';
import type { MenuSearchDish, MenuSearchMenu } from '../../type';
import { formatHighlightText, getResultRows } from '../MenuSearchUtil';
import type { DishResult, MenuSearchListRow } from '../type';

const { HOT, MEDIUM, MILD } = SpiceLevelView;

/**
 * Kept outside the component so that the function stays the same between renders; a new one each
 * time would make `FlatList` render its rows again.
 */
function renderRow({ item: row }: { item: MenuSearchListRow }) {
  switch (row.kind) {
    case 'menu':
      return <MenuHeading menu={row.menu} />;
    // The thick rule belongs to the topmost heading of a group. With `haveMenuName` set, the menu
    // heading carries it and the category goes without; otherwise the category draws it itself.
    case 'category':
      return (
        <View style={[styles.heading, !row.haveMenuName && styles.rule]}>
          <Text role="heading" style={CommonStyles.sectionHeaderTitle}>
            {FormatUtil.stringToUpperCase(row.name)}
          </Text>
        </View>
      );
    // Only `dish` is left at this point, which is how TypeScript knows that the row has `isLast`
    // and the `DishResult` fields. A new kind of row needs its own case above.
    default:
      return <DishRow result={row} isLast={row.isLast} />;
  }
}

/**
 * Without props, `memo` keeps the parent's render on each keystroke from rebuilding the rows; a
 * change of `menuSearchResponse` still does, and a new highlight keyword still reaches context
 * readers inside the list. Keys are plain positions, so a row component is reused for whatever
 * stands at its index in the next response and should hold no state of its own about a dish.
 */
export const MenuSearchResultsList = memo(function MenuSearchResultsList() {
  const { menuSearchResponse } = useModuleState('menuSearch', ['menuSearchResponse']);
  return (
    <FlatList
      data={getResultRows(menuSearchResponse)}
      keyExtractor={(_, index) => String(index)}
      renderItem={renderRow}
      initialNumToRender={20}
      {...dismissKeyboardOnDrag}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.rows}
    />
  );
});

/**
 * All opening windows share one text, so two of them read as "start-end, start-end". If
 * `operating_hours` is missing, the hours stay blank and the name still shows.
 */
const MenuHeading = ({ menu }: { menu: MenuSearchMenu }) => (
  <View style={[styles.heading, styles.rule, styles.menu]}>
    <Text role="heading" style={styles.menuName}>
      {menu.menu_name}
    </Text>
    <Text style={styles.hours}>
      {menu.operating_hours
        ?.map(
          ({ start_time, end_time }) =>
            `${FormatUtil.formatHours(start_time)}-${FormatUtil.formatHours(end_time)}`,
        )
        .join(', ')}
    </Text>
  </View>
);

/**
 * The `spicy` flag outranks the level: a dish with `spicy` false and level `MILD` gets null.
 */
function spiceLevelOf({ spicy, spicy_level: level }: MenuSearchDish): SpiceLevelView | null {
  if (!spicy) return null;
  // A spicy dish with a null or other level counts as `HOT`, so it never appears without a spice
  // mark.
  return level === MILD || level === MEDIUM ? level : HOT;
}

/**
 * Highlighted texts come first, and `||` falls back to the plain ones when formatting yields an
 * empty string. The description depends on `dish_description` alone: if that is empty, a
 * highlighted version isn't shown either. Diets are withheld as null unless nutrition data is
 * available.
 */
function DishRow({ result, isLast }: { result: DishResult; isLast: boolean }) {
  const { dish } = result;
  const { field_highlighted_map: highlights, thumbnail_image_key: uri } = dish;
  // Passes the whole result, not just the dish, so that the action also receives `categoryIndex`
  // and `index`.
  const open = guarded(() => dispatch(actionsOf('menuSearch').gotoDetail(result)));
  return (
    <Pressable
      {...testID(`${dish.dish_name}_on_menu_search_hopup`)}
      role="button"
      style={[styles.dish, !isLast && styles.divider]}
      onPress={open}
    >
      <View style={styles.line}>
        {!!uri && (
          <PreviewImage
            size="90x90"
            scaleBase="width"
            resizeMode="cover"
            source={{ uri }}
            style={styles.image}
          />
        )}
        <View style={styles.texts}>
          <HighLightWords
            text={formatHighlightText(highlights, 'dish_name') || (dish.dish_name ?? '')}
            numberOfLines={3}
            style={styles.name}
            highlightStyle={styles.match}
          />
          {!!dish.dish_description && (
            <HighLightWords
              text={formatHighlightText(highlights, 'dish_thumbnail_description') || dish.dish_description}
              numberOfLines={2}
              style={styles.description}
              highlightStyle={styles.match}
            />
          )}
          <PriceLine
            name={dish.dish_name ?? ''}
            price={dish.price}
            diets={dish.nutrition_data_available ? dish.dish_diet_preference : null}
            spiceLevel={spiceLevelOf(dish)}
            style={styles.priceLine}
          />
        </View>
        <RDPSpotlightTag spotlight={dish.spotlight_tag} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: scale(25), paddingBottom: scale(16) },
  heading: { paddingTop: scale(16), paddingBottom: scale(12) },
  rule: { borderBottomWidth: scale(2), borderBottomColor: CommonStyles.color.darkForestGreen },
  menu: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  menuName: { ...FontStyle.HeadingXXSmall, flexShrink: 1, marginRight: scale(12) },
  hours: { ...FontStyle.ParagraphXSmall, flexShrink: 1, textAlign: 'right', color: Color.Text.Subdued },
  dish: { paddingVertical: scale(20) },
  divider: { borderBottomWidth: scale(1), borderBottomColor: Color.Border.Default },
  line: { flexDirection: 'row' },
  image: { marginRight: scale(15) },
  texts: { flex: 1 },
  name: { ...FontStyle.ParagraphAppMediumMed, color: Color.Text.Subtle },
  description: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  match: { color: Color.Text.Default },
  priceLine: { marginTop: scale(4) },
});
