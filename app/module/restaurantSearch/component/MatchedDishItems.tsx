/*
 * Draws the dishes that matched a search beneath their restaurant in the result list. No dishes
 * give nothing, one gives a full-width row with its description, and two or more give a horizontal
 * strip of cards. Both layouts share `DishImage` and report a press through `dishItemClick` with
 * the restaurant, the dish and its position.
 */
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PreviewImage, testID, Text } from '@/component';
import { SoldOutIcon } from '@/component/SoldOutIcon/SoldOutIcon';
import { MealUtil } from '@/module/meal';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { dishItemClick } from '../presses';
import type { MatchedDishRecord, SearchRestaurantRecord } from '../type';
import { rowStyles } from './rows';

/**
 * The sold-out icon is a sibling of the picture, not a child: the picture clips its overflow and
 * is dimmed when sold out, while the icon hangs over the corner by 8 and keeps its full opacity.
 */
function DishImage({ dish }: { dish: MatchedDishRecord }) {
  const isSoldOut = MealUtil.isItemSoldOut(dish.max_available_qty);
  return (
    <View>
      <PreviewImage
        source={{ uri: dish.thumbnail_image_url }}
        size="90x90"
        showPlaceholderImg
        style={[styles.image, isSoldOut && rowStyles.dimmed]}
      />
      {isSoldOut && <SoldOutIcon testId={`${dish.dish_name}_meal_sold_out_image`} style={styles.soldOut} />}
    </View>
  );
}

/** The dishes under a found restaurant: a wide row for a single one, else a strip. */
export function MatchedDishItems({ restaurant }: { restaurant: SearchRestaurantRecord }) {
  const dishes = restaurant.from_you_search_item_list ?? [];
  const [first] = dishes;
  // Covers both a missing list and an empty one, and lets the code below use `first` without
  // further checks.
  if (!first) return null;
  if (dishes.length === 1) {
    // The single dish is reported at position 0, the same index it would have as the first card of
    // a strip.
    return (
      <TouchableOpacity
        {...testID(`${first.dish_name}_matched_item`)}
        accessibilityRole="button"
        activeOpacity={0.7}
        style={[rowStyles.row, styles.block]}
        onPress={guarded(() => dishItemClick(restaurant, first, 0))}
      >
        <DishImage dish={first} />
        <View style={rowStyles.texts}>
          <Text numberOfLines={2} style={FontStyle.ParagraphXSmallMed}>
            {first.dish_name}
          </Text>
          <Text numberOfLines={3} style={styles.description}>
            {first.short_description}
          </Text>
        </View>
      </TouchableOpacity>
    );
  }
  // The heading belongs to the strip; a single dish returns earlier and goes without it. The strip
  // sets `keyboardShouldPersistTaps` itself, so that a tap on a card counts even while the
  // keyboard is open. Cards are keyed by `dish_id`, which has to be unique within one restaurant.
  return (
    <>
      {restaurant.is_popular_dishes && <Text style={styles.heading}>POPULAR DISHES</Text>}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.strip, styles.block]}
      >
        {dishes.map((dish, index) => (
          <TouchableOpacity
            key={dish.dish_id}
            accessibilityRole="button"
            activeOpacity={0.7}
            style={styles.card}
            onPress={guarded(() => dishItemClick(restaurant, dish, index))}
          >
            <DishImage dish={dish} />
            <Text numberOfLines={2} style={FontStyle.ParagraphXXSmall}>
              {dish.dish_name}
            </Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </>
  );
}

/**
 * `block` puts the space below the dishes because the restaurant row above has a fixed height and
 * adds none. The cards are 90 wide, the same as the requested picture size.
 */
const styles = StyleSheet.create({
  block: { paddingBottom: scale(20) },
  heading: {
    ...FontStyle.EyebrowXSmallAlt,
    marginBottom: scale(8),
    marginHorizontal: CommonStyles.padding,
    color: Color.Text.Subtle,
  },
  strip: { gap: scale(16), paddingHorizontal: CommonStyles.padding },
  card: { width: scale(90), gap: scale(8) },
  image: { overflow: 'hidden', borderRadius: scale(4) },
  soldOut: { left: scale(-8), bottom: scale(-8) },
  description: { ...FontStyle.ParagraphXXSmall, color: Color.Text.Subdued },
});
