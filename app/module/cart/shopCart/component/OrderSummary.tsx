/*
 * Lists the cart's contents grouped by restaurant, each group under its name in capitals, followed
 * by an Add Items button and an optional note about alcohol. It holds no state: presses on lines
 * and on the button go up through modifyItem and addItem, and RestaurantCartItems draws the lines.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { testID, Text } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import type { CartDataRecord } from '../type';
import { type ModifyLine, RestaurantCartItems } from './RestaurantCartItems';

/**
 * Both alcohol flags are optional. Leaving them out hides the delivery note and keeps lines from
 * being marked as not available.
 */
interface OrderSummaryProps {
  cartData: CartDataRecord;
  modifyItem: ModifyLine;
  addItem: () => void;
  alcoholUnsupport?: boolean;
  hasAlcoholItem?: boolean;
}

export function OrderSummary({
  cartData,
  modifyItem,
  addItem,
  alcoholUnsupport,
  hasAlcoholItem,
}: OrderSummaryProps) {
  // An empty cart draws nothing at all, and that includes the Add Items button.
  if (cartData.cart_restaurants.length === 0) {
    return null;
  }
  // The index passed down comes back through modifyItem, so a line of the second restaurant
  // reports 1. Filtering or sorting the list here would break that link to cart_restaurants. An
  // empty brand_name also falls back to restaurant_brand_name.
  return (
    <View style={styles.summary}>
      {cartData.cart_restaurants.map((restaurant, index) => (
        <View key={restaurant.restaurant_id}>
          <Text role="heading" style={styles.restaurant}>
            {FormatUtil.stringToUpperCase(
              restaurant.restaurant_name_view?.brand_name || restaurant.restaurant_brand_name,
            )}
          </Text>
          <RestaurantCartItems
            cartItems={restaurant.cart_items}
            modify={modifyItem}
            alcoholUnsupport={alcoholUnsupport}
            restaurantIndex={index}
          />
        </View>
      ))}
      <TouchableOpacity
        {...testID('add items button')}
        accessibilityRole="button"
        style={styles.add}
        onPress={addItem}
      >
        <Image source={Resources.icons.add.addItems} style={styles.addIcon} />
        <Text style={styles.addText}>Add Items</Text>
      </TouchableOpacity>
      {hasAlcoholItem && (
        <Text {...testID('alcohol_adult_tip_on_shop_cart_page')} style={styles.note}>
          An adult 21+ with a valid ID must be present at delivery to accept this order.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { paddingHorizontal: CommonStyles.padding24 },
  restaurant: { ...CommonStyles.eyebrowPrimary, marginTop: scale(28) },
  add: { flexDirection: 'row', alignItems: 'center', gap: scale(12), paddingVertical: scale(20) },
  addIcon: { width: scale(24), height: scale(24) },
  addText: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
  note: { ...FontStyle.ParagraphXSmall, marginBottom: scale(20), color: Color.Text.Subtle },
});
