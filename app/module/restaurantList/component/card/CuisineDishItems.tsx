/*
 * Lays out the dishes that matched a cuisine search in one of three ways: nothing for an empty or
 * missing list, a single row for one dish, and a horizontal strip for more. Each press is wrapped
 * in guarded and goes to openCuisineResult with the whole search result, so this code does no
 * navigation itself. Dish presses also pass the dish and its position.
 */
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PreviewImage, Text } from '@/component';
import type { MatchedDishRecord } from '@/module/restaurantSearch/type';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { dishItemClick, type CuisineResult, openMenu } from './openCuisineResult';

interface DishProps {
  dish: MatchedDishRecord;
  onPress: () => void;
}

/**
 * With just one dish there is width to spare, so the name stands beside the image instead of under
 * it.
 */
const OnlyDish = ({ dish, onPress }: DishProps) => (
  <Pressable role="button" onPress={onPress} style={styles.only}>
    <PreviewImage
      source={{ uri: dish.thumbnail_image_url }}
      size="90x90"
      showPlaceholderImg
      style={styles.image}
    />
    <Text numberOfLines={2} style={[styles.name, styles.nameBeside]}>
      {dish.dish_name}
    </Text>
  </Pressable>
);

const DishTile = ({ dish, onPress }: DishProps) => (
  <Pressable role="button" onPress={onPress} style={styles.tile}>
    <PreviewImage
      source={{ uri: dish.thumbnail_image_url }}
      size="80x80"
      scaleBase="width"
      showPlaceholderImg
      style={styles.image}
    />
    <Text numberOfLines={2} style={styles.name}>
      {dish.dish_name}
    </Text>
  </Pressable>
);

interface ViewAllProps {
  onPress: () => void;
}

/**
 * Reuses the dish image's frame for its arrow, so the square and the label line up with the tiles
 * next to it.
 */
const ViewAll = ({ onPress }: ViewAllProps) => (
  <Pressable role="button" onPress={onPress} style={styles.tile}>
    <View style={[styles.image, styles.all]}>
      <Image source={Resources.icons.arrow.primaryRight} style={styles.arrow} />
    </View>
    <Text style={[styles.name, styles.allText]}>View All</Text>
  </Pressable>
);

/** A restaurant's dishes that match the cuisine. */
export function CuisineDishItems(found: CuisineResult) {
  const { from_you_search_item_list: dishes, has_more_search_items } = found.restaurant;
  // A missing list is treated as empty. Splitting off the first dish lets the compiler know it
  // exists once the check below has passed.
  const [first, ...others] = dishes ?? [];
  if (!first) {
    return null;
  }
  // The flag for more results is not consulted on this path; the View All tile belongs to the
  // strip alone.
  if (others.length === 0) {
    return <OnlyDish dish={first} onPress={guarded(() => dishItemClick(found, first, 0))} />;
  }
  // The first dish is put back in front, so each index equals the dish's position in the received
  // list: three dishes report 0, 1 and 2. Keys are dish ids, which need to be unique within one
  // restaurant.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {[first, ...others].map((dish, index) => (
        <DishTile key={dish.dish_id} dish={dish} onPress={guarded(() => dishItemClick(found, dish, index))} />
      ))}
      {has_more_search_items && <ViewAll onPress={guarded(() => openMenu(found))} />}
    </ScrollView>
  );
}

/**
 * Used for the tile's width as well as the image's sides, so a name wraps within the width of its
 * picture.
 */
const SIDE = scale(80);

/**
 * The nameBeside style follows name in the style array and undoes its top margin. Its flexShrink
 * lets a long name wrap in the row rather than run past the edge.
 */
const styles = StyleSheet.create({
  only: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  strip: { gap: scale(12) },
  tile: { width: SIDE },
  image: { width: SIDE, height: SIDE, overflow: 'hidden', borderRadius: scale(4) },
  name: {
    ...FontStyle.ParagraphXXSmall,
    marginTop: scale(3),
    textAlign: 'center',
    color: CommonStyles.Text.Subdued,
  },
  nameBeside: { ...FontStyle.ParagraphXSmall, flexShrink: 1, marginTop: 0, marginLeft: scale(8) },
  all: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scale(1),
    borderColor: CommonStyles.Border.InteractiveDefault,
  },
  arrow: { width: scale(24), height: scale(24) },
  allText: { color: CommonStyles.Text.Interactive },
});
