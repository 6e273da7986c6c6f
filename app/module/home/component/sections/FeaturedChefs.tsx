/*
 * Shows the featured chefs as a carousel and leads to a chef's restaurant or to the full chef
 * list. Both ways out are wrapped in guarded. The attributes built on each render describe the
 * whole list; the viewed event sends them as they are, and a tap adds the brand of the chosen
 * chef.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { RDPViewed$PageSource } from '@/analytics/PageSources';
import { testID, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { openChefRestaurant } from '../../navigation';
import { listedRestaurants, sendClick } from '../../sectionEvents';
import { type FeaturedChefRecord, HomeModuleName, type HomePlace } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { SectionHeader, SectionRow } from '../Section';
import { ChefPortrait } from './ChefPortrait';

/**
 * The screen is switched first and the list is requested right after, so ChefList can be showing
 * before the chefs have arrived.
 */
function openChefList(): void {
  Navigation.switch('ChefList');
  dispatch(actionsOf('home').getChefList());
}

/**
 * Each card is keyed by restaurant_id, so the chefs passed in need distinct restaurants for React
 * to tell the cards apart.
 */
export function FeaturedChefs({ chefs, place }: { chefs: readonly FeaturedChefRecord[]; place: HomePlace }) {
  const attributes = {
    ...listedRestaurants(chefs),
    Module_Type: 'Restaurants',
    Module_Asset_Count: chefs.length,
    Module_Asset_Style: 'Carousel',
  };

  // Navigation comes before the click event here. A chef without brand names still gets reported,
  // with empty strings for the brand name and id.
  const open = ({ restaurant_id, restaurant_name_view: names }: FeaturedChefRecord) => {
    openChefRestaurant(restaurant_id, place, RDPViewed$PageSource.HOME_PAGE_CHEF_FEATURE);
    sendClick(HomeModuleName.CHEF_FEATURE, {
      ...attributes,
      Restaurant_Brand_Name: names?.brand_name ?? '',
      Restaurant_Brand_ID: names?.brand_id ?? '',
    });
  };

  return (
    <View {...testID('feature_chefs_on_home_page')}>
      <SectionHeader
        title="FEATURED CHEFS"
        description="Browse restaurants from our acclaimed chefs"
        onSeeAll={guarded(openChefList)}
      />
      <SectionRow contentContainerStyle={styles.row}>
        {chefs.map((chef) => (
          <TouchableOpacity
            key={chef.restaurant_id}
            accessibilityRole="button"
            activeOpacity={0.8}
            style={styles.card}
            onPress={guarded(() => open(chef))}
          >
            <ChefPortrait chef={chef} size="large" />
            <Text style={styles.name}>{chef.name}</Text>
          </TouchableOpacity>
        ))}
      </SectionRow>
      <ModuleViewedEventComponent moduleName={HomeModuleName.CHEF_FEATURE} attributes={attributes} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: scale(28) },
  card: { width: scale(100), gap: scale(12) },
  name: { ...FontStyle.ParagraphXSmallMed, textAlign: 'center' },
});
