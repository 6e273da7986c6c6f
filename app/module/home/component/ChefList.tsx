/*
 * Lists the chefs held in the home module's state, each row leading to the chef's restaurant.
 * Nothing is loaded here: HomeModule's getChefList fills chefData, and until it has done so the
 * page shows only its title and an empty list.
 */
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { RDPViewed$PageSource } from '@/analytics/PageSources';
import { Chevron16, Screen, Text } from '@/component';
import { useModuleState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { useHomePlace } from '../hooks';
import { openChefRestaurant } from '../navigation';
import { Facts, sectionStyles } from './Section';
import { ChefPortrait } from './sections/ChefPortrait';

export function ChefList() {
  // getChefList doesn't empty the list before it asks again, so chefs from an earlier load stay
  // visible meanwhile, and also when the new request fails.
  const { chefData } = useModuleState('home', ['chefData']);
  const place = useHomePlace();
  // Goes through PreventDoublePress, so that two quick taps don't open the restaurant twice.
  const open = (id: string) =>
    PreventDoublePress.onPress(() =>
      openChefRestaurant(id, place, RDPViewed$PageSource.RESTAURANT_COLLECTION),
    );

  // Rows are keyed by restaurant_id, which therefore has to be unique in the list. The dividing
  // line is a row's top border and begins with the second row, so none appears under the title.
  return (
    <Screen titleConfig={{ title: 'Browse By Chef' }} showLine>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
        {chefData.map((chef, index) => (
          <TouchableOpacity
            key={chef.restaurant_id}
            accessibilityRole="button"
            activeOpacity={0.7}
            style={[sectionStyles.line, styles.row, index > 0 && styles.separated]}
            onPress={() => open(chef.restaurant_id)}
          >
            <ChefPortrait chef={chef} size="small" />
            <View style={styles.texts}>
              <Text style={sectionStyles.name}>{chef.headline}</Text>
              <Text style={FontStyle.ParagraphXSmall}>{chef.description}</Text>
              <Facts first={chef.restaurant_name_view?.brand_nickname}>
                {chef.restaurant_brand_cuisine_name}
              </Facts>
            </View>
            <Chevron16 />
          </TouchableOpacity>
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: CommonStyles.padding, paddingBottom: scale(24) },
  row: { paddingVertical: scale(20) },
  separated: { borderTopWidth: 1, borderColor: CommonStyles.Border.Default },
  texts: { flex: 1, gap: scale(2), marginLeft: scale(14) },
});
