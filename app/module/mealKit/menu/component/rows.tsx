/*
 * Renders the two kinds of menu row, category headings and product cards, and opens the item's
 * page from a card. A card gets its row's data and the menu's shared settings as flat props, and
 * openItem turns them into route params. The last card of a category also holds a sensor, which
 * reports the category's end with the attributes that the page provides through context.
 */
import { useNavigationState } from '@react-navigation/native';
import { memo, use, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AnimationCount, DietIcons, InView, PreviewImage, SpicyIcon, Text } from '@/component';
import { RDPSpotlightTag } from '@/component/RDPSpotlightTag/RDPSpotlightTag';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { RDPListItemType, type TolvikYarrowbyCartProgramView } from '@/shared/vocabulary';
import { ItemBadge } from '../../common/component/ItemBadge';
import { getPriceTexts } from '../../common/menuRows';
import { CARD_TEXT_LINES, cardStyles, categoryStyles, DIET_ICON_GAP } from '../../common/rowStyles';
import { YKIDPPageSource } from '../../common/sources';
import type { DateOnly, YKCategoryRow, YKProductRow } from '../../common/type';
import { YKRDPAttributeContext } from '../hooks';
import { YKRDPEvent } from '../YKRDPEvent';

/** What a menu tells all its cards. */
export interface CardSettings {
  /** Without it a tap does nothing. */
  activeCycleId: string | null;
  cartProgram: TolvikYarrowbyCartProgramView;
  /**
   * Also decides whether the cards count as a subscriber's: SS_RDP selects the prices on the card
   * and sets isSS for the item's page.
   */
  pageSource: YKIDPPageSource;
  deliveryDate: DateOnly | null;
}

/**
 * Row and settings are spread side by side, so memo compares each value by itself. A new settings
 * object with the same values doesn't make the cards render again.
 */
type ItemCardProps = YKProductRow & CardSettings & { quantityInCart?: number };

/**
 * A missing name leaves the heading empty, and an empty description is left out.
 */
export const Category = memo(function Category({ categoryData: { name, description } }: YKCategoryRow) {
  return (
    <View style={categoryStyles.row}>
      <Text role="heading" style={categoryStyles.name}>
        {name?.toUpperCase()}
      </Text>
      {!!description && <Text style={categoryStyles.description}>{description}</Text>}
      <View style={categoryStyles.divider} />
    </View>
  );
});

/** Reports, once in each visit to the tab, that a category's last card has come into view. */
function CategoryEndItem({ categoryName, categoryIndex, categoryItemLength }: YKProductRow) {
  const { commonAttributes } = use(YKRDPAttributeContext);
  // The name of the route in focus, used as the sensor's key. A change of tab mounts a new sensor,
  // which forgets that it has already reported; without the key the event would come once for as
  // long as the card is mounted.
  const focusedTab = useNavigationState(({ routes, index }) => routes[index]?.name);
  // The sensor keeps its first callback, while week and category may change under it.
  const attributes = useRef(commonAttributes);
  // Runs after each render, without dependencies, so the ref holds the latest week and category
  // when the sensor fires. The rank counts from 1: a categoryIndex of 0 is reported as 1.
  useEffect(() => {
    attributes.current = {
      ...commonAttributes,
      Category_Name: categoryName,
      Category_Rank: categoryIndex + 1,
      Category_Num_Items: categoryItemLength,
    };
  });
  return (
    <InView
      key={focusedTab}
      collapsable={false}
      onlyTriggerViewedOnce
      onVisibleChange={(isVisible) => isVisible && YKRDPEvent.categoryEndViewed(attributes.current)}
    />
  );
}

function openItem(card: ItemCardProps): void {
  const { activeCycleId, cartProgram, pageSource, deliveryDate, categoryIndex } = card;
  // The list passes null while it still shows another week's rows.
  if (!activeCycleId) return;
  // The params describe a fresh visit. With merge off, a cartItem or periodItem from an earlier
  // visit doesn't carry over, which would make the page change that line instead of adding an
  // item. The two event records only tell analytics where the card stood: its index within the
  // category, and the category's index in the menu.
  Navigation.switchV2({
    name: 'YKIDP',
    merge: false,
    params: {
      id: card.productData.id,
      cycle_id: activeCycleId,
      cartProgram,
      pageSource,
      deliveryDate,
      isSS: pageSource === YKIDPPageSource.SS_RDP,
      rdpItemEventInfo: {
        index: card.index,
        categoryMenuIndex: categoryIndex,
        type: RDPListItemType.NORMAL_ITEM,
      },
      rdpCategoryEventInfo: {
        index: categoryIndex,
        categoryItemsTotal: card.categoryItemLength,
        sectionType: RDPListItemType.NORMAL_ITEM,
        listTotal: card.totalItem,
        totalCategoryCount: card.categoryLength,
        category_flag: null,
        category_run_id: null,
        id: null,
        name: card.categoryName,
      },
    },
  });
}

/**
 * The quantity is a prop of its own, so a change in the cart renders only the cards whose count
 * differs.
 */
export const ItemCard = memo(function ItemCard(card: ItemCardProps) {
  const { productData: product, quantityInCart = 0 } = card;
  // Either text may be empty, and is then left out of the price row.
  const { formerPrice, price } = getPriceTexts(product, card.pageSource === YKIDPPageSource.SS_RDP);
  // The press is guarded, so that a double tap doesn't open the page twice. The divider belongs to
  // the top of a card and is skipped for index 0, which follows the category's heading. The
  // spotlight tag shows only while none of the product is in the cart; the counter is rendered at
  // 0 as well.
  return (
    <Pressable role="button" onPress={guarded(() => openItem(card))}>
      {card.isLastItem && <CategoryEndItem {...card} />}
      {card.index > 0 && <View style={cardStyles.divider} />}
      <View style={cardStyles.row}>
        <View>
          <PreviewImage source={{ uri: product.thumbnail_image?.image_url }} size="120x120" />
          <View style={styles.corner}>
            <AnimationCount count={quantityInCart} style={styles.count} textStyle={styles.figure} />
          </View>
          {quantityInCart === 0 && <RDPSpotlightTag spotlight={product.spotlight_tag} />}
        </View>
        <View style={cardStyles.texts}>
          <ItemBadge badge={product.badge} />
          <Text numberOfLines={CARD_TEXT_LINES} style={cardStyles.name}>
            {product.name}
          </Text>
          {!!product.subtitle && (
            <Text numberOfLines={CARD_TEXT_LINES} style={cardStyles.subtitle}>
              {product.subtitle}
            </Text>
          )}
          <View style={cardStyles.priceRow}>
            {!!formerPrice && <Text style={cardStyles.formerPrice}>{formerPrice}</Text>}
            {!!price && <Text style={cardStyles.price}>{price}</Text>}
            <View style={cardStyles.icons}>
              <DietIcons diets={product.diet_codes} margin={DIET_ICON_GAP} />
              <SpicyIcon spiceLevel={product.spice_level} />
            </View>
          </View>
        </View>
      </View>
    </Pressable>
  );
});

/**
 * The negative offsets let the counter stick out over the picture's top left corner.
 */
const styles = StyleSheet.create({
  corner: { position: 'absolute', top: -scale(10), left: -scale(10) },
  count: { backgroundColor: Color.Surface.YKBlueFill },
  figure: { color: Color.Text.OnInteractive },
});
