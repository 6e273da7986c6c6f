/*
 * Shows popular restaurants as a row of tiles with picture, rating, name and facts. A tap sends
 * the click, marks the visit and opens the restaurant, in that order, while the header leads to
 * the full listing. The list attributes are shared by the viewed event and the clicks, and the
 * page sources are set before each navigation so that they are in place for the screen that
 * follows.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import {
  PageSources,
  RDPViewed$PageSource,
  RestaurantListingViewed$PageSource,
} from '@/analytics/PageSources';
import { PreviewImage, RatingScore, testID, Text } from '@/component';
import { RestaurantDetailViewed$ClickSource } from '@/module/restaurantDetail';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { markRestaurantVisit, openRestaurant } from '../../navigation';
import { clickedCard, listedRestaurants, sendClick } from '../../sectionEvents';
import { HomeModuleName, type HomePlace, type HomeRestaurantRecord } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { Divider, Facts, SectionHeader, SectionRow, sectionStyles } from '../Section';

interface RestaurantRecommendationsProps {
  restaurants: readonly HomeRestaurantRecord[];
  place: HomePlace;
}

/**
 * The order matters. The page source is stored before the tab changes, so the listing can report
 * where it was entered from, and the scroll event goes out after the switch, to bring a listing
 * that is already scrolled down back to its top.
 */
function openAll(): void {
  PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.HOME_PAGE_POPULAR_ALL;
  Navigation.switchToHomepage({ routeName: TabsType.RLP });
  DeviceEvents.emit(EventKeysConfig.RLP_SCROLL_TO_TOP);
}

/**
 * Holds no logic for taps and leaves them to the parent, which knows the index. A missing price
 * rating is formatted as 0, and a missing cuisine becomes an empty text.
 */
const RestaurantRecommendationItem = ({
  restaurant,
  onPress,
}: {
  restaurant: HomeRestaurantRecord;
  onPress: () => void;
}) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} style={styles.tile} onPress={onPress}>
    <PreviewImage
      source={{ uri: restaurant.hero_image_url }}
      size="315x267"
      isFixSize
      resizeMode="contain"
      style={[sectionStyles.image, styles.image]}
    />
    <RatingScore rating={restaurant.taste_rating} containerStyle={styles.rating} />
    <Text style={[sectionStyles.name, styles.name]}>{restaurant.restaurant_name_view?.brand_name}</Text>
    <Facts first={restaurant.cuisine_name ?? ''}>
      {FormatUtil.formatPriceRating(restaurant.price_rating ?? 0)}
    </Facts>
  </TouchableOpacity>
);

export function RestaurantRecommendations({ restaurants, place }: RestaurantRecommendationsProps) {
  const attributes = { ...listedRestaurants(restaurants), Module_Asset_Count: restaurants.length };

  // A restaurant without an id is shown but doesn't react to taps. The list attributes come last
  // in the click, so they would replace a value of the same name from the tapped card. The visit
  // mark carries the page source, while openRestaurant takes the click source.
  const onPress = (restaurant: HomeRestaurantRecord, index: number) => {
    if (!restaurant.restaurant_id) return;
    sendClick(HomeModuleName.POPULAR_RESTAURANTS, { ...clickedCard(restaurant, index), ...attributes });
    markRestaurantVisit(RDPViewed$PageSource.HOME_PAGE_POPULAR_RESTAURANTS);
    openRestaurant(restaurant.restaurant_id, place, RestaurantDetailViewed$ClickSource.POPULAR);
  };

  return (
    <View {...testID('popular_restaurants_on_home_page')}>
      <SectionHeader title="POPULAR RESTAURANTS" onSeeAll={openAll} />
      <SectionRow bounces={false} decelerationRate="fast">
        {restaurants.map((restaurant, index) => (
          <RestaurantRecommendationItem
            key={restaurant.restaurant_id || index}
            restaurant={restaurant}
            onPress={() => onPress(restaurant, index)}
          />
        ))}
      </SectionRow>
      <Divider />
      <ModuleViewedEventComponent moduleName={HomeModuleName.POPULAR_RESTAURANTS} attributes={attributes} />
    </View>
  );
}

/**
 * The rating is placed from the top of the tile: it starts at 150 and the picture ends at 160, so
 * it overlaps the lower edge by 10. Changing the picture's height means moving the rating too. The
 * name's margin of 14 leaves room for the part that hangs below.
 */
const styles = StyleSheet.create({
  tile: { width: scale(180) },
  image: { width: scale(180), height: scale(160) },
  rating: {
    position: 'absolute',
    top: scale(150),
    right: scale(8),
    paddingHorizontal: scale(8),
    borderWidth: 1,
    borderRadius: scale(12),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  name: { marginTop: scale(14) },
});
