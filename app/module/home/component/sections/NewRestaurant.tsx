/*
 * Presents new restaurants, as one large card or as a snapping carousel of smaller ones, each with
 * a badge that rises above its picture. The number of restaurants sets the title, the sizes and
 * the asset style sent to analytics. A tap sends a click that merges the list's attributes with
 * those of the chosen restaurant, and then opens the screen that fits its brand category.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { RDPViewed$PageSource } from '@/analytics/PageSources';
import { PreviewImage, testID, Text } from '@/component';
import { RestaurantDetailViewed$ClickSource } from '@/module/restaurantDetail';
import { Resources } from '@/resources';
import { FormatUtil } from '@/shared/FormatUtil';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { BrandCategoryType } from '@/shared/vocabulary';
import { markRestaurantVisit, openLocalRestaurant, openRestaurant } from '../../navigation';
import { brandCategoryOf, clickedCard, listedRestaurants, sendClick } from '../../sectionEvents';
import { HomeModuleName, type HomePlace, type HomeRestaurantRecord } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { Divider, Facts, SectionHeader, SectionRow, sectionStyles } from '../Section';

type Restaurants = readonly HomeRestaurantRecord[];

/**
 * Used for the whole list and, on a tap, for a list of one. A mixed list keeps the mixed category
 * as it is; otherwise the first restaurant speaks for all, and an empty list passes undefined to
 * the formatter.
 */
const attributesOf = (restaurants: Restaurants) => ({
  ...listedRestaurants(restaurants),
  Brand_Category:
    brandCategoryOf(restaurants) === BrandCategoryType.TOLVIK_MIXED
      ? BrandCategoryType.TOLVIK_MIXED
      : FormatUtil.getBrandCategoryTxt(restaurants[0]?.brand_category),
});

/**
 * The visit is marked with the page source before the category is checked, whichever screen
 * follows. A category that passes neither check opens no screen.
 */
function open({ restaurant_id: id, brand_category }: HomeRestaurantRecord, place: HomePlace): void {
  const pageSource = RDPViewed$PageSource.HOME_PAGE_NEW_RESTAURANT;
  markRestaurantVisit(pageSource);
  if (GlobalUtil.checkIsTolvikHDR(brand_category)) {
    openRestaurant(id, place, RestaurantDetailViewed$ClickSource.NEW_RESTAURANT);
  } else if (GlobalUtil.checkIsMP(brand_category)) {
    openLocalRestaurant(id, place, pageSource);
  }
}

export function NewRestaurant({ restaurants, place }: { restaurants: Restaurants; place: HomePlace }) {
  const isOnly = restaurants.length === 1;
  // Both looks are constants declared further down. That works because they are read at render
  // time, after the module has finished loading; reading them at the top level here would throw.
  const look = isOnly ? single : oneOfSeveral;
  const attributes = { ...attributesOf(restaurants), Module_Asset_Style: isOnly ? 'Card' : 'Carousel' };

  // Without an id the tap does nothing. The order of the spreads matters: the restaurant's own
  // values replace those of the list, while Module_Asset_Style still tells how the whole section
  // looked.
  const onPress = (restaurant: HomeRestaurantRecord, index: number) => {
    if (!restaurant.restaurant_id) return;
    sendClick(HomeModuleName.NEW_RESTAURANT, {
      ...attributes,
      ...attributesOf([restaurant]),
      ...clickedCard(restaurant, index),
    });
    open(restaurant, place);
  };

  return (
    <View {...testID('new_restaurant_on_home_page')}>
      <SectionHeader title={isOnly ? 'NEW RESTAURANT' : 'NEW RESTAURANTS'} />
      <SectionRow
        bounces={false}
        snapToInterval={scale(306)}
        decelerationRate="fast"
        style={styles.row}
        contentContainerStyle={styles.cards}
      >
        {restaurants.map((restaurant, index) => (
          <View key={restaurant.restaurant_id || index} style={{ width: look.image.width }}>
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={restaurant.restaurant_name_view?.brand_name}
              activeOpacity={0.8}
              onPress={() => onPress(restaurant, index)}
            >
              <PreviewImage
                source={{ uri: restaurant.hero_image_url }}
                size="315x267"
                showPlaceholderImg
                style={[sectionStyles.image, look.image]}
              />
              <Image source={Resources.icons.home.newRestaurantBadge} style={[styles.badge, look.badge]} />
            </TouchableOpacity>
            <Text style={[sectionStyles.name, styles.name]}>
              {restaurant.restaurant_name_view?.brand_name}
            </Text>
            <Facts first={restaurant.cuisine_name || null}>
              {FormatUtil.formatPriceRating(restaurant.price_rating ?? 0)}
            </Facts>
          </View>
        ))}
      </SectionRow>
      <Divider />
      <ModuleViewedEventComponent moduleName={HomeModuleName.NEW_RESTAURANT} attributes={attributes} />
    </View>
  );
}

/**
 * The badge sticks out to the right of the picture: 256 plus 84 is 340, which is 25 past the width
 * of 315.
 */
const single = {
  image: { width: scale(315), height: scale(210) },
  badge: { left: scale(256), width: scale(84), height: scale(84) },
};

/**
 * The row snaps every 306, which is this width of 294 plus 12, so the two have to change together.
 * The badge ends at 224 plus 78, or 302, and so reaches 8 past the picture.
 */
const oneOfSeveral = {
  image: { width: scale(294), height: scale(196) },
  badge: { left: scale(224), width: scale(78), height: scale(78) },
};

/**
 * The negative margin and the padding are both 36 and cancel out, so the pictures stay where they
 * would be without them. The badge rises 24 above its picture, which fits within that padding; a
 * higher badge needs both values raised.
 */
const styles = StyleSheet.create({
  // The room for the badges reaches up beside the title.
  row: { marginTop: -scale(36) },
  cards: { paddingTop: scale(36) },
  badge: { position: 'absolute', top: -scale(24) },
  name: { marginTop: scale(12) },
});
