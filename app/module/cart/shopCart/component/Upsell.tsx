/*
 * Shows the cart's upsell items as a horizontal row of tiles under a heading, and renders nothing
 * when the cart has none. Each tile gets the whole cart besides its own item and position, because
 * opening the item's sheet needs the cart's kitchen, dining option and first restaurant.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { testID, Text } from '@/component';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import type { CartDataRecord } from '../type';
import { UpsellItem } from './UpsellItem';

export const Upsell = ({ cartData }: { cartData: CartDataRecord }) =>
  cartData.upsell_items.length > 0 ? (
    <View {...testID('quick_addition_on_shop_cart_page')} style={styles.block}>
      <Text role="heading" style={styles.heading}>
        QUICK ADDITIONS
      </Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.scroll}
        contentContainerStyle={styles.row}
      >
        {cartData.upsell_items.map((item, index) => (
          <UpsellItem key={item.menu_item_id} item={item} cartData={cartData} index={index} />
        ))}
      </ScrollView>
    </View>
  ) : null;

/** The row reaches up over the heading, since a scroll view clips the stock notes above the images. */
const noteRoom = scale(44);

/**
 * The negative part of the scroll margin and the top padding of the row cancel out, so the tiles
 * still start scale(18) below the heading.
 */
const styles = StyleSheet.create({
  block: { paddingVertical: scale(24), borderTopWidth: 1, borderColor: CommonStyles.color.warmWhite70 },
  heading: { ...CommonStyles.eyebrowPrimary, paddingHorizontal: CommonStyles.padding24 },
  scroll: { marginTop: scale(18) - noteRoom },
  row: { gap: scale(16), paddingTop: noteRoom, paddingHorizontal: CommonStyles.padding24 },
});
