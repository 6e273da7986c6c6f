/*
 * Offers dishes from other restaurants below the menu. The section reads the recommendations from
 * the store and draws a row for each restaurant, followed by a sideways strip of its dishes. Each
 * dish watches its own count in the cart, so adding one doesn't need the whole section to render
 * again. A press leads to the restaurant or the dish, while the add button can put a simple dish
 * straight into the cart.
 */
import { memo } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Chevron16, LinearGradientSVG, PreviewImage, testID, Text } from '@/component';
import { GradientType } from '@/component/LinearGradient/gradients';
import { actionsOf, dispatch, getRootState, type RootState, useModuleState, useSelector } from '@/framework';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { RestaurantStatusView } from '@/shared/vocabulary';
import { getCartItemCount, restaurantLines } from '../../cartLines';
import { openRecommendedDish, openRecommendedRestaurant } from '../../navigation';
import type { RDPRecommendationRestaurant, RecommendedDishRecord } from '../../type';
import { ImageAddButton } from '../card/AddButton';
import { CardImage } from '../card/CardImage';

/**
 * Upper limit only: with five restaurants recommended the first two are shown, with one just that
 * one.
 */
const SHOWN_RESTAURANTS = 2;

/** Other restaurants whose dishes can join the order. */
export const RestaurantRecommendationSection = memo(function RestaurantRecommendationSection() {
  const { rdpRecommendationInfo } = useModuleState('detail', ['rdpRecommendationInfo']);
  // Missing recommendations and a missing list both end as an empty array, so the check below
  // covers all the empty cases.
  const restaurants = rdpRecommendationInfo?.restaurants?.slice(0, SHOWN_RESTAURANTS) ?? [];
  // Leaves out the heading and gradient too, so no empty section remains on the page.
  if (restaurants.length === 0) return null;
  return (
    <View style={styles.section}>
      <LinearGradientSVG type={GradientType.GlobalItemsCrossSell} style={styles.gradient} />
      <Text role="heading" style={styles.title}>
        Round out your order
      </Text>
      {restaurants.map((restaurant, index) => (
        <View key={restaurant.restaurant_id}>
          {index > 0 && <View style={styles.divider} />}
          <RecommendedRestaurantItem restaurant={restaurant} />
        </View>
      ))}
    </View>
  );
});

/**
 * Both the header row and See all open the restaurant; they differ only in the last argument,
 * false for the row and true for See all. Without dishes the whole strip is left out, See all
 * included, and the header row remains the way in.
 */
function RecommendedRestaurantItem({ restaurant }: { restaurant: RDPRecommendationRestaurant }) {
  const { small_logo_image_url: uri, recommended_dishes: dishes } = restaurant;
  return (
    <>
      <Pressable
        {...testID('recommended_restaurant')}
        role="button"
        style={styles.restaurant}
        onPress={() => openRecommendedRestaurant(restaurant, false)}
      >
        {!!uri && <PreviewImage size="60x60" source={{ uri }} resizeMode="cover" style={styles.logo} />}
        <View style={styles.names}>
          <Text style={FontStyle.HeadingXXSmall}>{restaurant.restaurant_name_view?.brand_name}</Text>
          <Text numberOfLines={1} style={styles.cuisine}>
            {restaurant.cuisine_name}
          </Text>
        </View>
        <Chevron16 />
      </Pressable>
      {!!dishes?.length && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {dishes.map((item, index) => (
            <RecommendedItem key={item.dish_id} item={item} restaurant={restaurant} index={index} />
          ))}
          <Pressable
            role="button"
            style={styles.seeAll}
            onPress={() => openRecommendedRestaurant(restaurant, true)}
          >
            <Text style={FontStyle.InteractiveXSmall}>See all</Text>
          </Pressable>
        </ScrollView>
      )}
    </>
  );
}

/**
 * The restaurant travels with each dish because the cart count, the opened page and the quick add
 * all need to know whose dish it is.
 */
interface RecommendedItemProps {
  item: RecommendedDishRecord;
  restaurant: RDPRecommendationRestaurant;
  /**
   * The dish's place in this strip, starting at 0 for each restaurant. It is passed on when the
   * dish is opened or added.
   */
  index: number;
}

/**
 * The price has two decimals: a base_price of 9.5 reads $9.50, and a missing one reads $0.00.
 */
function RecommendedItem({ item, restaurant, index }: RecommendedItemProps) {
  // Counts only in the cart lines of the dish's own restaurant, not of the one whose page is open.
  // The selector returns a number, so the dish renders again only when that number changes.
  const count = useSelector(({ app }: RootState) =>
    getCartItemCount(restaurantLines(app.cart.cartInfo, restaurant.restaurant_id), item.dish_id),
  );
  const open = () => openRecommendedDish(item, restaurant, index);
  // Reads the dining option from the store at the moment of the press. Subscribing to it would
  // render each dish again for a value that isn't drawn.
  const add = () => {
    const diningOption = getRootState().app.detail.routerParams?.diningOption;
    dispatch(actionsOf('detail').quickAddToCartCrossSell({ item, restaurant, index, diningOption }));
  };
  // A quick add sends no choices, so it is kept for menu items without required options. For
  // anything else the add button does the same as pressing the picture and opens the dish. The
  // button itself appears only while the restaurant is AVAILABLE.
  const needsChoices = !item.is_menu_item || item.has_required_options;

  return (
    <Pressable accessible={false} style={styles.dish} onPress={open}>
      <CardImage uri={item.thumbnail_image_url} size="90x90" count={count} countStyle={styles.count}>
        {restaurant.status === RestaurantStatusView.AVAILABLE && (
          <ImageAddButton name={item.dish_name} onPress={needsChoices ? open : add} />
        )}
      </CardImage>
      <Text numberOfLines={2} style={styles.dishName}>
        {item.dish_name}
      </Text>
      <Text style={FontStyle.ParagraphXSmall}>{`$${(item.base_price ?? 0).toFixed(2)}`}</Text>
    </Pressable>
  );
}

/**
 * Side margin shared by the heading, dividers, rows and strip, so their left edges line up. In the
 * strip it is padding of the scrolled content, which lets the dishes move right up to the screen's
 * edge.
 */
const INSET = scale(25);

const styles = StyleSheet.create({
  section: { marginTop: scale(16) },
  gradient: { position: 'absolute', top: 0, width: CommonStyles.width, height: scale(95) },
  title: { ...FontStyle.HeadingXSmall, marginTop: scale(32), marginHorizontal: INSET },
  divider: { ...CommonStyles.dividerStyle, marginHorizontal: INSET },
  restaurant: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: scale(24),
    paddingBottom: scale(8),
    paddingHorizontal: INSET,
  },
  logo: {
    width: scale(59),
    height: scale(59),
    marginRight: scale(12),
    overflow: 'hidden',
    borderRadius: scale(30),
  },
  names: { flex: 1, marginRight: scale(12) },
  cuisine: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  strip: { paddingTop: scale(10), paddingBottom: scale(24), paddingHorizontal: INSET },
  dish: { width: scale(90), marginRight: scale(16) },
  count: { top: -scale(8), left: -scale(8) },
  dishName: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(10), marginBottom: scale(2) },
  seeAll: {
    width: scale(90),
    height: scale(90),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Subdued,
  },
});
