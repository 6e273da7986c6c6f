/*
 * Draws a sheet with a scrolling list of restaurants under page and section titles, plus a close
 * button. The list arrives ready-made in display order, and each item becomes a tappable row or a
 * heading depending on which key it has. Tapping a row hands the cart and that restaurant's id to
 * openChosenRestaurant, while closing is left to the parent through onDismiss. The sheet keeps no
 * state of its own.
 */
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Bullet, Chevron16, PreviewImage, testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { openChosenRestaurant } from '../navigation';
import type { CartDataRecord, CondensedRestaurantRow, CondensedRlpListItem } from '../type';

/**
 * onDismiss is optional, and without it the close button does nothing when pressed.
 */
interface CondensedRlpModalProps {
  cartData: CartDataRecord;
  condensedRLPFlatlistItems: readonly CondensedRlpListItem[];
  onDismiss?: () => void;
}

function RestaurantRow({ row, onPress }: { row: CondensedRestaurantRow; onPress: () => void }) {
  const name = row.restaurantNameView?.brand_name ?? '';
  // A missing brand name becomes an empty string in both the label and the test id. The double
  // negation on the image address matters: an empty string would otherwise be rendered as bare
  // text, which React Native does not accept outside a Text.
  return (
    <TouchableOpacity
      {...testID(`${name}_on_condensed_rlp`)}
      accessibilityRole="button"
      style={[styles.row, row.isShowLine && styles.separated]}
      onPress={onPress}
    >
      {!!row.largeHeroImageUrl && (
        <PreviewImage source={{ uri: row.largeHeroImageUrl }} size="75x50" style={styles.image} />
      )}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={FontStyle.ParagraphSmallMed}>
          {name}
        </Text>
        <View style={styles.facts}>
          <Text numberOfLines={1} style={[styles.fact, styles.cuisine]}>
            {row.cuisineName}
          </Text>
          <Bullet />
          <Text style={styles.fact}>{FormatUtil.formatPriceRating(row.priceRating ?? 0)}</Text>
        </View>
      </View>
      {row.isInCart && (
        <View style={styles.pill}>
          <Text style={styles.pillText}>In Cart</Text>
        </View>
      )}
      <Chevron16 />
    </TouchableOpacity>
  );
}

/** The cart's restaurants and recommended ones, to add more items from. */
export function CondensedRlpModal({
  cartData,
  condensedRLPFlatlistItems,
  onDismiss,
}: CondensedRlpModalProps) {
  // The index can serve as the key because neither rows nor headings hold state that could end up
  // on the wrong item.
  function renderRow(row: CondensedRlpListItem, index: number) {
    if ('restaurantId' in row) {
      return (
        <RestaurantRow
          key={index}
          row={row}
          onPress={() => openChosenRestaurant(cartData, row.restaurantId)}
        />
      );
    }
    // Items carry no type tag, so the keys decide: restaurantId was handled above, pageTitle
    // selects the large title style, and what remains must have a sectionTitle.
    const [title, style] =
      'pageTitle' in row ? [row.pageTitle, styles.title] : [row.sectionTitle, styles.section];
    return (
      <Text key={index} role="heading" style={style}>
        {title}
      </Text>
    );
  }

  // The close button sits outside the ScrollView, so it stays in place while the list moves.
  return (
    <View {...testID('CONDENSED_RLP_HOPUP')} style={[sheetStyles.sheet, styles.sheet]}>
      <ScrollView contentContainerStyle={styles.list}>{condensedRLPFlatlistItems.map(renderRow)}</ScrollView>
      <CloseButton
        icon={<Image source={Resources.icons.close.dark_green} />}
        innerTestID="close_button_on_condensed_rlp_popup"
        style={[sheetStyles.close, styles.close]}
        onPress={() => onDismiss?.()}
      />
    </View>
  );
}

/**
 * The top padding of 52 on the sheet leaves room for the close button, which is placed 12 from the
 * top, so the two belong together when either changes. The maximum height makes a long list scroll
 * instead of growing the sheet.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: CommonStyles.modalMaxHeight, paddingTop: scale(52) },
  close: { top: scale(12) },
  list: { paddingHorizontal: CommonStyles.padding24, paddingBottom: scale(34) },
  title: { ...CommonStyles.heading3, marginBottom: scale(8) },
  section: { ...CommonStyles.eyebrowPrimary, marginTop: scale(24), marginBottom: scale(4) },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), paddingVertical: scale(12) },
  separated: { borderBottomWidth: 1, borderColor: Color.Border.Default },
  image: { borderRadius: scale(4), overflow: 'hidden' },
  texts: { flex: 1 },
  facts: { flexDirection: 'row', alignItems: 'center' },
  fact: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
  cuisine: { flexShrink: 1 },
  pill: {
    paddingVertical: scale(2),
    paddingHorizontal: scale(8),
    borderRadius: scale(12),
    backgroundColor: Color.Surface.Banner,
  },
  pillText: { ...FontStyle.ParagraphXXSmallMed, color: Color.Text.Interactive },
});
