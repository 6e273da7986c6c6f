/*
 * Draws one row of the menu list: a pressable card, an add button beside it and a divider below.
 * describeEntry supplies what the menu says about the dish or bundle, while useGoTo supplies the
 * cart count, the stock state and the press handlers; the row itself only combines the two. Each
 * layout sends the measured height to the store under the row's index. A cart change that adds or
 * removes a line of text therefore corrects the stored height without further calls.
 */
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native';
import { Popover, testID, Text } from '@/component';
import { BestOfTolvik } from '@/component/BestOfTolvik/BestOfTolvik';
import { actionsOf, dispatch } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { useCartFigures } from '../../hooks';
import { describeEntry, savedChoiceText } from '../../menuEntry';
import { cardFonts, NAME_LINES, SEPARATOR, textWidths } from '../../rowHeights';
import type { MenuCard, RDPListRow } from '../../type';
import { AddButton } from './AddButton';
import { CardImage } from './CardImage';
import { PriceLine } from './PriceLine';
import { useGoTo } from './useGoTo';

/**
 * Used twice. The popover shows it whenever noneRemaining holds, the line under the price only
 * while isFlagged is off, so an add that was just turned down shows it in the popover alone.
 */
const NONE_REMAINING = 'None remaining';

interface GotosItemProps {
  /**
   * Read here only for isShowLine, which draws the divider; everything else comes from the card.
   */
  row: RDPListRow;
  card: MenuCard;
  /** The row's position in the list. */
  index: number;
}

/** A dish or bundle as the customer usually orders it. Its texts change with the cart, so its row follows its height. */
export function GotosItem({ row, card, index }: GotosItemProps) {
  const { categoryItem: entry } = card.itemInfo;
  const item = describeEntry(entry);
  const goTo = useGoTo(card, item);
  const { sodium } = useCartFigures(entry);
  // Hidden once the cart holds the dish with other choices, because it describes the saved ones.
  const summary = savedChoiceText(entry);
  // The dish's saved order comes first, then the bundle's. Its diets belong to the saved choices,
  // so PriceLine gets them only until isCustomize turns true and the entry's own diets take over.
  const saved = entry.menu_item?.go_tos_menu_item_info ?? entry.bundle_item?.go_tos_bundle_item_info;
  // Locks and dims the add button only. The card stays pressable, since goTo.open answers a
  // sold-out dish with a toast.
  const isDisabled = item.soldOut || goTo.noneRemaining;

  // Sits on the outermost view, so the height includes the divider and the card's vertical
  // margins.
  const reportHeight = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A height of 0 is no real measurement and would replace a usable one in the store.
    if (layout.height > 0) dispatch(actionsOf('detail').setFlatListDataHeight(index, layout.height));
  };

  return (
    <View style={styles.row} onLayout={reportHeight}>
      <View style={styles.line}>
        <Pressable accessible={false} style={styles.card} onPress={guarded(goTo.open)}>
          <CardImage
            uri={item.thumbnail}
            size="90x90"
            count={goTo.count}
            soldOut={item.soldOut}
            countStyle={styles.count}
            soldOutStyle={styles.soldOut}
          />
          <View style={styles.texts}>
            <BestOfTolvik featuredCollectionBadgeInfo={item.badge} styles={styles.badge} />
            <Text {...testID(`${item.name}_under_go_tos`)} numberOfLines={NAME_LINES} style={styles.name}>
              {item.name}
            </Text>
            {!!summary && !goTo.isCustomize && <Text style={styles.summary}>{summary}</Text>}
            <PriceLine
              {...item}
              diets={goTo.isCustomize ? item.diets : saved?.go_tos_diets}
              sodium={sodium}
              style={{ marginTop: scale(summary ? 10 : 8) }}
            />
            {goTo.noneRemaining && !goTo.isFlagged && (
              <Text style={styles.noneRemaining}>{NONE_REMAINING}</Text>
            )}
          </View>
        </Pressable>
        {goTo.showAddIcon && (
          <AddButton
            name={item.name}
            innerTestID={`${item.name}_go_tos_add_icon`}
            disabled={isDisabled}
            style={[styles.add, isDisabled && styles.dimmed]}
            onPress={guarded(goTo.add)}
          />
        )}
        {goTo.noneRemaining && (
          <Popover
            content={NONE_REMAINING}
            arrowDirection="right"
            position={BUBBLE}
            duration={1}
            callback={goTo.hideTip}
          />
        )}
      </View>
      {row.isShowLine && <View style={styles.divider} />}
    </View>
  );
}

/** Left of the add button. */
const BUBBLE = { top: scale(34), right: scale(36) };

/**
 * Fonts, text width and divider height come from rowHeights, as does the line limit of the name.
 * Change them there, or the drawn row parts from the figures kept in that module.
 */
const styles = StyleSheet.create({
  row: { marginLeft: scale(25), marginRight: scale(28) },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  card: { flexDirection: 'row', marginVertical: scale(20) },
  count: { top: -scale(2.44), left: -scale(10) },
  soldOut: { top: scale(60), left: -scale(10) },
  texts: { width: textWidths.goTo, marginLeft: scale(15) },
  badge: { marginTop: -scale(4), marginBottom: scale(6) },
  name: { ...cardFonts.goTo.name, marginTop: -scale(3) },
  summary: { ...cardFonts.goTo.description, marginTop: scale(5), color: Color.Text.Subdued },
  noneRemaining: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(8), color: Color.Text.Warning },
  add: { alignSelf: 'flex-start', marginTop: scale(40) },
  dimmed: { opacity: 0.2 },
  divider: { height: SEPARATOR, backgroundColor: Color.Border.Default },
});
