/*
 * Shows local restaurants as a row of cards under a header, and reports views and clicks. Both
 * kinds of event share one module name and one builder of attributes, so they can be matched with
 * each other. A press reports first and then opens the restaurant, while "See all" switches the
 * restaurant list to its local side.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { RDPViewed$PageSource } from '@/analytics/PageSources';
import { PreviewImage, testID, Text } from '@/component';
import { dispatch } from '@/framework';
import { rlpActions, ToggleType } from '@/module/restaurantList';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { BrandCategoryType } from '@/shared/vocabulary';
import { openLocalRestaurant } from '../../navigation';
import { clickedCard, listedRestaurants, sendClick } from '../../sectionEvents';
import { HomeModuleName, type HomePlace, type HomeRestaurantRecord } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { Facts, SectionHeader, SectionRow, sectionStyles } from '../Section';

type Restaurants = readonly HomeRestaurantRecord[];

const moduleName = HomeModuleName.EXPLORE_LOCAL_RESTAURANTS;

/**
 * Takes a list in both cases: all the restaurants for a view, a list of one for a click.
 */
const attributesOf = (restaurants: Restaurants) => ({
  ...listedRestaurants(restaurants),
  Brand_Category: BrandCategoryType.TOLVIK_LOCAL,
});

export function ExploreLocalRestaurants({
  restaurants,
  place,
}: {
  restaurants: Restaurants;
  place: HomePlace;
}) {
  // The card's own fields are spread last, so they win if a key occurs in both. `index` is the
  // position in the row, counted from 0.
  const onPress = (restaurant: HomeRestaurantRecord, index: number) => {
    sendClick(moduleName, { ...attributesOf([restaurant]), ...clickedCard(restaurant, index) });
    openLocalRestaurant(restaurant.restaurant_id, place, RDPViewed$PageSource.HOME_PAGE);
  };

  // The key falls back to the index if the ID is empty or missing. A missing price rating is
  // formatted as 0. The marker stands after the row, so the view is reported when the section's
  // end comes into the window, and the fresh attributes object made on each render doesn't restart
  // it.
  return (
    <View {...testID('explore_local_restaurants_on_home_page')}>
      <SectionHeader
        title="EXPLORE LOCAL RESTAURANTS"
        description="Order from a curated list of your neighborhood favorites"
        onSeeAll={() => dispatch(rlpActions.switchToSignatureOrLocalRestaurants(ToggleType.LOCAL))}
      />
      <SectionRow>
        {restaurants.map((restaurant, index) => (
          <TouchableOpacity
            key={restaurant.restaurant_id || index}
            accessibilityRole="button"
            activeOpacity={0.8}
            style={styles.card}
            onPress={() => onPress(restaurant, index)}
          >
            <PreviewImage
              source={{ uri: restaurant.hero_image_url }}
              size="180x104"
              scaleBase="width"
              style={sectionStyles.image}
            />
            <Text numberOfLines={2} style={[sectionStyles.name, styles.name]}>
              {restaurant.restaurant_name_view?.name}
            </Text>
            <Facts first={restaurant.cuisine_name}>
              {FormatUtil.formatPriceRating(restaurant.price_rating ?? 0)}
            </Facts>
          </TouchableOpacity>
        ))}
      </SectionRow>
      <ModuleViewedEventComponent moduleName={moduleName} attributes={attributesOf(restaurants)} />
    </View>
  );
}

/**
 * The card is as wide as its image, 180, so a long name wraps under the picture, to two lines at
 * most.
 */
const styles = StyleSheet.create({ card: { width: scale(180) }, name: { marginTop: scale(8) } });
