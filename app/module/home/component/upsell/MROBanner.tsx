/*
 * Advertises ordering from several restaurants at once, with a button that leads to the restaurant
 * list. The press reports the click, notes in the shared PageSources object that the visit starts
 * from this card, switches tab and logs a second event specific to the card. The viewed event uses
 * the same module name and attributes as the click, so the two can be matched.
 */
import { Image, StyleSheet, View } from 'react-native';
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { Button, testID, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { Resources } from '@/resources';
import { homeSvg } from '@/resources/icons/homeSvg';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { HomeEvent } from '../../HomeEvent';
import { sendClick, SINGLE_ASSET } from '../../sectionEvents';
import { HomeModuleName } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { sectionStyles } from '../Section';

/**
 * The page source has to be set before the switch, because the list's own viewed event may read it
 * as soon as the tab opens.
 */
function orderNow(): void {
  sendClick(HomeModuleName.MRO, SINGLE_ASSET);
  PageSources.rlpViewedPageSource = RestaurantListingViewed$PageSource.HOME_PAGE_MRO_CARD;
  Navigation.switchToHomepage({ routeName: TabsType.RLP });
  HomeEvent.logMROCardClicked();
}

/** Advertises one order from several restaurants. */
export const MROBanner = () => (
  <View {...testID('MRO_banner_on_home_page')} style={[sectionStyles.card, sectionStyles.inset, styles.card]}>
    <Image source={Resources.imgs.home.programUpsell.mro} style={styles.image} />
    <Text style={styles.title}>Multiple Restaurants</Text>
    <View style={styles.line}>
      <Text style={sectionStyles.eyebrow}>one order</Text>
      <CommonIcon xml={homeSvg.mroProgramDotIcon6} width={9} height={9} />
      <Text style={sectionStyles.eyebrow}>one delivery</Text>
    </View>
    <Text style={[sectionStyles.fact, styles.text]}>
      {'Order from multiple\n restaurants in a single delivery.'}
    </Text>
    <Button type="primary" style={styles.button} onPress={orderNow}>
      ORDER NOW
    </Button>
    <ModuleViewedEventComponent moduleName={HomeModuleName.MRO} attributes={SINGLE_ASSET} />
  </View>
);

/**
 * The picture sticks out of the card's top: of its height of 84, 49 lie above the edge and 35
 * inside. The card's top margin of 73 leaves room for that, and the remaining 24 equals the bottom
 * margin. The top padding is 0 so that the picture's offset counts from the edge itself. Change
 * these values together.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    marginTop: scale(73),
    marginBottom: scale(24),
    padding: scale(20),
    paddingTop: 0,
  },
  image: { width: scale(64), height: scale(84), marginTop: -scale(49) },
  title: { ...FontStyle.HeadingXSmall, marginVertical: scale(10) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(8) },
  text: { marginTop: scale(12), marginBottom: scale(20), textAlign: 'center' },
  button: { width: scale(275) },
});
