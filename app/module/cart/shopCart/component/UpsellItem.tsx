/*
 * Draws one tile of the upsell row and lets the customer add its item to the cart. Pressing the
 * tile opens the item's sheet; pressing the plus icon opens the same sheet for a customizable item
 * and otherwise dispatches the quick add. The frame of the image is measured on layout and handed
 * to the popover with the stock note.
 */
import { useState } from 'react';
import { type LayoutRectangle, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { AnimationCount, DietIcons, PopoverV2, PreviewImage, QuantityIcon, testID, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { ItemStockUtil, mealHopUpActions } from '@/module/meal';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { upsellParamsOf } from '../navigation';
import { ShopCartEvent } from '../ShopCartEvent';
import { ShopCartUtil } from '../ShopCartUtil';
import type { CartDataRecord, UpsellItemRecord } from '../type';

interface UpsellItemProps {
  item: UpsellItemRecord;
  cartData: CartDataRecord;
  /**
   * Zero-based position in the row; it goes along with both the sheet and the quick add.
   */
  index: number;
}

/**
 * Opens the sheet with a quantity of 1. The restaurant passed along is the cart's first one, even
 * when the cart has several; it is null when there is no restaurant or the first has no name view.
 */
function openItemSheet({ item, cartData, index }: UpsellItemProps): void {
  const [first] = cartData.cart_restaurants;
  const restaurantInfo = first?.restaurant_name_view
    ? { id: first.restaurant_id, restaurant_name_view: first.restaurant_name_view, cuisine_name: null }
    : null;
  // Reported for a press on the tile and for the plus icon of a customizable item, since both come
  // through here; a quick add does not.
  ShopCartEvent.upSellClick({ cartData, item });
  dispatch(
    mealHopUpActions.showIDPHopUp({ ...upsellParamsOf(cartData, item, index), restaurantInfo, quantity: 1 }),
  );
}

export function UpsellItem(props: UpsellItemProps) {
  const { item, index } = props;
  const { menu_item_name: name, upsell_usage_quantity_in_cart: count } = item;
  // Undefined until the first layout event, so a note that exists from the start is first rendered
  // without a frame.
  const [imageFrame, setImageFrame] = useState<LayoutRectangle>();
  const note = ShopCartUtil.checkUpsellQty(item);
  // Disables and fades only the plus icon; the tile itself can still be pressed to open the sheet.
  const isSoldOut = ItemStockUtil.isItemSoldOut(item.max_available_qty, item.usage_quantity_in_cart, count);
  // The quick add passes the item and its index but no choices, so an item that needs choices goes
  // through the sheet.
  const add = () =>
    item.customizable ? openItemSheet(props) : dispatch(actionsOf('shopCart').quicklyAddToCart(item, index));

  return (
    <Pressable
      {...testID(`${name}_upsell_item`)}
      accessible={false}
      style={styles.tile}
      onPress={() => openItemSheet(props)}
    >
      <View onLayout={({ nativeEvent }) => setImageFrame(nativeEvent.layout)}>
        <PreviewImage source={{ uri: item.small_image_url }} size="90x90" style={styles.image} />
        <AnimationCount count={count ?? 0} innerTestID={`${name}_upsell_item`} style={styles.count} />
        <TouchableOpacity
          accessibilityLabel={`Add ${name}`}
          {...testID(`${name}_upsell_item_add_icon`)}
          accessibilityRole="button"
          disabled={isSoldOut}
          hitSlop={CommonStyles.hitSlop12}
          style={styles.add}
          onPress={add}
        >
          <View style={[styles.plus, isSoldOut && styles.faded]}>
            <QuantityIcon isCircle type="plus" size="small" />
          </View>
        </TouchableOpacity>
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <View style={styles.facts}>
        <Text numberOfLines={2} style={styles.price}>
          {item.formatted_price}
        </Text>
        <DietIcons diets={item.diets} margin={4} />
      </View>
      {note && (
        // A new text makes a new bubble, so each note shows once.
        <PopoverV2
          key={note}
          visible
          layout={imageFrame}
          offset={scale(2)}
          innerTestID={`${name}_upsell_item_oos_text`}
        >
          {note}
        </PopoverV2>
      )}
    </Pressable>
  );
}

/**
 * The count and the plus button are positioned absolutely, so they don't enlarge the view whose
 * layout is measured and the popover gets the frame of the image alone.
 */
const styles = StyleSheet.create({
  tile: { width: scale(90) },
  /** Its color is seen until the image has loaded. */
  image: { borderRadius: scale(4), overflow: 'hidden', backgroundColor: CommonStyles.color.warmWhite },
  count: { position: 'absolute', top: scale(4), left: scale(4) },
  add: { position: 'absolute', right: scale(4), bottom: scale(4) },
  plus: { padding: scale(4), borderRadius: scale(12), backgroundColor: Color.Surface.Default },
  faded: { opacity: 0.3 },
  name: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(8) },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: scale(4),
    marginTop: scale(2),
  },
  price: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subtle },
});
