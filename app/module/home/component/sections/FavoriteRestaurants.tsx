/*
 * Shows the customer's favorites as a row of round logos and reports views and taps to analytics.
 * One attributes object is built on each render and serves both the viewed event and the clicks,
 * so the two describe the same list. A tap runs through onPress, which sends the click and then
 * hands the restaurant to open, where the brand category decides which kind of restaurant screen
 * follows.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { RDPViewed$PageSource } from '@/analytics/PageSources';
import { PreviewImage, testID, Text } from '@/component';
import { RestaurantDetailViewed$ClickSource } from '@/module/restaurantDetail';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { useCartId } from '../../hooks';
import { markRestaurantVisit, openLocalRestaurant, openRestaurant } from '../../navigation';
import { brandCategoryOf, clickedCard, listedRestaurants, sendClick } from '../../sectionEvents';
import {
  type FavoriteRestaurantRecord,
  HomeModuleName,
  type HomePlace,
  type HomeRestaurantRecord,
} from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { Divider, SectionHeader, SectionRow, sectionStyles } from '../Section';

interface FavoriteRestaurantsProps {
  favorites: readonly FavoriteRestaurantRecord[];
  place: HomePlace;
}

/**
 * The page source reaches analytics by two routes. When checkIsMP accepts the category,
 * openLocalRestaurant carries it and the visit is marked without one; otherwise the visit mark
 * carries it, and openRestaurant takes a click source instead. In both cases the visit is marked
 * before the navigation.
 */
function open({ restaurant_id: id, brand_category }: HomeRestaurantRecord, place: HomePlace): void {
  const pageSource = RDPViewed$PageSource.HOME_PAGE_FAVORITE_RESTAURANTS;
  if (GlobalUtil.checkIsMP(brand_category)) {
    markRestaurantVisit();
    openLocalRestaurant(id, place, pageSource);
  } else {
    markRestaurantVisit(pageSource);
    openRestaurant(id, place, RestaurantDetailViewed$ClickSource.FAVORITE);
  }
}

export function FavoriteRestaurants({ favorites, place }: FavoriteRestaurantsProps) {
  // Favorites without a restaurant record drop out here, because an empty array adds nothing in
  // flatMap. Three favorites with one such gap give two cards, while the ids and the asset count
  // below still cover all three.
  const restaurants = favorites.flatMap(({ restaurant }) => restaurant ?? []);
  const attributes = {
    ...listedRestaurants(restaurants),
    Module_Restaurant_IDs: favorites.map(({ restaurant_id }) => restaurant_id).join(),
    Module_Asset_Count: favorites.length,
    Brand_Category: brandCategoryOf(restaurants),
    Module_Transaction_IDs: '',
    Transaction_ID: useCartId(),
  };

  // A card without an id neither reports nor navigates. In the click, later spreads win: the
  // values of the tapped card replace those of the list, and Brand_Category is worked out again
  // for this one restaurant. The index counts the cards on display, not the favorites.
  const onPress = (restaurant: HomeRestaurantRecord, index: number) => {
    if (!restaurant.restaurant_id) return;
    sendClick(HomeModuleName.FAVORITE_RESTAURANTS, {
      ...attributes,
      ...clickedCard(restaurant, index),
      Brand_Category: brandCategoryOf([restaurant]),
    });
    open(restaurant, place);
  };

  return (
    <View {...testID('favorite_restaurants_on_home_page')}>
      <SectionHeader title="YOUR FAVORITE RESTAURANTS" />
      <SectionRow>
        {restaurants.map((restaurant, index) => (
          <TouchableOpacity
            key={restaurant.restaurant_id || index}
            accessibilityRole="button"
            activeOpacity={0.8}
            style={styles.card}
            onPress={() => onPress(restaurant, index)}
          >
            <View style={[sectionStyles.round, styles.ring]}>
              <PreviewImage
                source={{ uri: restaurant.small_logo_image_url || restaurant.hero_image_url }}
                size="78x78"
                isFixSize
                scaleBase="width"
              />
            </View>
            <Text numberOfLines={2} style={styles.name}>
              {restaurant.restaurant_name_view?.brand_nickname}
            </Text>
          </TouchableOpacity>
        ))}
      </SectionRow>
      <Divider />
      <ModuleViewedEventComponent moduleName={HomeModuleName.FAVORITE_RESTAURANTS} attributes={attributes} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: scale(80), alignItems: 'center', gap: scale(8) },
  ring: { borderWidth: 1, borderColor: Color.Border.Default },
  name: { ...FontStyle.ParagraphXSmallMed, textAlign: 'center' },
});
