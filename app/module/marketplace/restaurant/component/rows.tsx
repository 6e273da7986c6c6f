/*
 * Renders one row of the menu list, either a category heading or a dish, inside a box whose height
 * was worked out beforehand. Dishes follow the cart to show how many were ordered, and a tap opens
 * the dish's page with details of where it stood in the menu. Paddings, widths and fonts come from
 * rowHeights, because content taller than the measured height would be cut off.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AnimationCount, PreviewImage, Text } from '@/component';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { dispatch, getRootState, type RootState, useSelector } from '@/framework';
import { IDPViewed$PageSource, MealUtil } from '@/module/meal';
import { restaurantLines } from '@/module/restaurantDetail';
import type { MenuItemSummary } from '@/module/restaurantDetail/type';
import { Color } from '@/shared/Color';
import { FormatUtil } from '@/shared/FormatUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { mpIDPActions, mpRestaurantDetailActions } from '../../index';
import { MPDUtils } from '../MPDUtils';
import {
  MPDItemCategoryPaddingTop,
  MPDPadding,
  MPItemImgHeight,
  MPItemPriceMargin,
  MPItemSpacing,
  MPItemTextWidth,
  MPItemTextWidthWithImg,
  rowFonts,
  TEXT_LINES,
} from '../rowHeights';
import { type MPDCategory, type MPDListItem, MPDListItemType } from '../type';

/**
 * Reads the state at the moment of the press, so rows needn't subscribe to the menu, dining option
 * or list just to pass them on. Missing ranks are sent as 0, and the totals are counted over the
 * whole list rather than the dish's category.
 */
function openItem(row: MPDListItem, id: string): void {
  const { restaurantInfo, routerParams, lists, ...page } = getRootState().app.mpRestaurantDetail;
  dispatch(
    mpIDPActions.deepLink({
      id,
      hdrId: restaurantInfo?.hdr_info?.id ?? null,
      diningOption: routerParams?.diningOption ?? null,
      activeDiningOption: page.activeDiningOption,
      menuId: page.menuHoursList.find(({ name }) => name === page.currentMenuHours)?.id,
      pageSource: IDPViewed$PageSource.RDP,
      categoryInfo: {
        category: row.category,
        itemIndexInCategory: row.itemIndexInCategory ?? 0,
        itemRank: row.itemRank ?? 0,
        categoryRank: row.categoryRank ?? 0,
        categoryNumberMenuItems: row.categoryNumberMenuItems ?? 0,
        totalCategoriesNumber: MPDUtils.countRows(lists, MPDListItemType.Category),
        totalItemsNumber: MPDUtils.countRows(lists, MPDListItemType.Item),
      },
    }),
  );
  dispatch(mpRestaurantDetailActions.logMPItemClick(row));
}

/**
 * Both texts are held to one line because getCategoryHeaderHeight counts exactly one line for
 * each, and none for a missing description.
 */
const MPDItemCategory = ({ category: { name, description } }: { category: MPDCategory }) => (
  <View style={styles.category}>
    <Text accessibilityRole="header" numberOfLines={1} style={rowFonts.category}>
      {FormatUtil.stringToUpperCase(name ?? '')}
    </Text>
    {!!description && (
      <Text numberOfLines={1} style={styles.description}>
        {description}
      </Text>
    )}
    <View style={styles.categoryRule} />
  </View>
);

function MPDItem({ row, item }: { row: MPDListItem; item: MenuItemSummary }) {
  // Yields 0 when none of this restaurant's cart lines holds the dish. The line is matched by
  // item_id, not by the line's own id.
  const count = useSelector(({ app }: RootState) => {
    const lines = restaurantLines(app.cart.cartInfo, app.mpRestaurantDetail.restaurantInfo?.id);
    return lines.find(({ item_id }) => item_id === item.id)?.quantity ?? 0;
  });
  const isSoldOut = MealUtil.isItemSoldOut(item.max_available_qty);
  // False when the dish is available; React Native skips false in a style array, so it can be
  // passed to every text.
  const faded = isSoldOut && styles.soldOutText;
  // The first large image decides both whether a picture is shown and how wide the texts are.
  // getItemHeight chooses its width by the same list, so the text wraps here as it was measured.
  const image = item.large_images?.[0];

  // The first dish of a category hides its rule with opacity instead of leaving it out, so the
  // rule still takes up its height and all dishes fit the same formula. A sold-out dish can still
  // be opened; it is only faded and shows the icon in place of the count.
  return (
    <Pressable accessibilityRole="button" style={styles.item} onPress={guarded(() => openItem(row, item.id))}>
      <View style={[styles.itemRule, row.itemIndexInCategory === 0 && styles.hidden]} />
      <View style={styles.content}>
        <View style={{ width: image ? MPItemTextWidthWithImg : MPItemTextWidth }}>
          <Text numberOfLines={TEXT_LINES} style={[rowFonts.name, faded]}>
            {item.item_name}
          </Text>
          {!!item.long_description && (
            <Text numberOfLines={TEXT_LINES} style={[styles.description, faded]}>
              {item.long_description}
            </Text>
          )}
          <Text style={[styles.price, faded]}>{item.formatted_price}</Text>
        </View>
        {image && (
          <View style={[styles.image, isSoldOut && styles.soldOutImage]}>
            <PreviewImage source={{ uri: image.image_url }} size="90x90" scaleBase="width" />
          </View>
        )}
        {isSoldOut ? (
          <SoldOutIcon style={styles.soldOut} />
        ) : (
          <AnimationCount count={count} style={styles.count} />
        )}
      </View>
    </Pressable>
  );
}

export const MPDRow = memo(function MPDRow({ row }: { row: MPDListItem }) {
  const item = row.item?.menu_item;
  // The height comes from the row and not from its content, which lets the list know positions
  // without rendering. A row that is no category and has no menu item stays an empty box of that
  // height.
  return (
    <View style={[styles.box, { height: row.height }]}>
      {row.type === MPDListItemType.Category ? (
        <MPDItemCategory category={row.category} />
      ) : (
        item && <MPDItem row={row} item={item} />
      )}
    </View>
  );
});

/**
 * The vertical sizes mirror the formulas in rowHeights. The category rule takes 2 + 12 + 8 = 22,
 * the scale(22) there; a dish adds a rule of 1, a margin of 16 and a padding of 16 to its content.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  category: { paddingTop: MPDItemCategoryPaddingTop, paddingHorizontal: MPDPadding },
  categoryRule: {
    height: scale(2),
    marginTop: scale(12),
    marginBottom: scale(8),
    backgroundColor: Color.Border.Decorative,
  },
  item: { paddingHorizontal: MPDPadding, paddingBottom: MPItemSpacing },
  itemRule: { height: scale(1), backgroundColor: Color.Border.Default },
  hidden: { opacity: 0 },
  content: { flexDirection: 'row', justifyContent: 'space-between', marginTop: MPItemSpacing },
  description: { ...rowFonts.description, color: Color.Text.Subdued },
  price: { ...rowFonts.price, marginTop: MPItemPriceMargin },
  image: { width: MPItemImgHeight, height: MPItemImgHeight, overflow: 'hidden', borderRadius: scale(8) },
  soldOutText: { color: Color.Text.Disabled },
  soldOutImage: { opacity: 0.3 },
  soldOut: { top: scale(-8), right: scale(-8) },
  count: { position: 'absolute', top: scale(-6), right: scale(-9) },
});
