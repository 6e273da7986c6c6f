/*
 * Offers round tiles that start an order by delivery or pickup, and a further one for meal kits
 * when the account has them. Either way out first resets the restaurant list's toggle to all
 * brands. The delivery and pickup tiles then record where the visit came from in the shared
 * PageSources object and switch route, while the meal kit tile goes to its own tab.
 */
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { PageSources, RestaurantListingViewed$PageSource } from '@/analytics/PageSources';
import { Text } from '@/component';
import { dispatch } from '@/framework';
import { useHasMealKits } from '@/module/account';
import { rlpActions, RLPUtil, ToggleType } from '@/module/restaurantList';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { sendClick, SINGLE_ASSET } from '../../sectionEvents';
import { HomeModuleName } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';

const { DELIVERY, PICKUP } = TolvikDiningOptionView;
const { HOME_PAGE_DELIVERY_SHORTCUT, HOME_PAGE_PICKUP_SHORTCUT } = RestaurantListingViewed$PageSource;

/**
 * The toggle lives in the store and outlasts this screen, so a narrower type chosen earlier would
 * otherwise still apply when the user arrives from a tile.
 */
const showAllBrands = () =>
  dispatch(rlpActions.setToggleType({ toggleType: ToggleType.ALL, noSendEvent: true }));

/**
 * The route switch comes last on purpose: the toggle and the page source are already in place when
 * the list opens and can read them.
 */
function startOrder(diningOption: TolvikDiningOptionView): void {
  sendClick(HomeModuleName.START_ORDER_MODULE, SINGLE_ASSET);
  showAllBrands();
  // Anything but PICKUP counts as delivery here. The tiles below pass just these two options, so a
  // new dining option would need its own page source.
  PageSources.rlpViewedPageSource =
    diningOption === PICKUP ? HOME_PAGE_PICKUP_SHORTCUT : HOME_PAGE_DELIVERY_SHORTCUT;
  RLPUtil.switchRouteAndSetDiningOption({ diningOption });
}

/**
 * Here the page source travels as a route parameter, and PageSources is left as it was.
 */
function openMealKits(): void {
  showAllBrands();
  Navigation.switchToHomepage({ routeName: TabsType.Yarrowby, params: { pageSource: 'Home Icon' } });
}

interface TileProps {
  label: string;
  image: ImageSourcePropType;
  onPress: () => void;
}

/**
 * Tiles share the row's width equally through flex: 1, so two take a half each and three take a
 * third. The round well keeps its fixed size in the centre.
 */
const Tile = ({ label, image, onPress }: TileProps) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} style={styles.tile} onPress={onPress}>
    <View style={styles.well}>
      <Image source={image} resizeMode="contain" style={styles.image} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </TouchableOpacity>
);

export function StartOrderModule() {
  const hasMealKits = useHasMealKits();
  const { welcome } = Resources.imgs;
  return (
    <View style={styles.frame}>
      <View style={styles.row}>
        <Tile label="DELIVERY" image={welcome.orderByDeliveryCourier} onPress={() => startOrder(DELIVERY)} />
        <Tile label="PICKUP" image={welcome.orderByPickup} onPress={() => startOrder(PICKUP)} />
        {hasMealKits && <Tile label="YARROWBY" image={welcome.orderByYarrowby} onPress={openMealKits} />}
      </View>
      <ModuleViewedEventComponent moduleName={HomeModuleName.START_ORDER_MODULE} attributes={SINGLE_ASSET} />
    </View>
  );
}

/**
 * The well's radius of scale(40) is half its side of scale(80), which makes it a circle; change
 * the two together.
 */
const styles = StyleSheet.create({
  frame: { paddingTop: scale(20), paddingBottom: scale(4), paddingHorizontal: CommonStyles.padding },
  row: { flexDirection: 'row' },
  tile: { flex: 1, alignItems: 'center', gap: scale(8) },
  well: {
    width: scale(80),
    height: scale(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(40),
    backgroundColor: Color.Surface.Default,
  },
  image: { width: scale(60), height: scale(60) },
  label: { ...FontStyle.EyebrowMediumAlt, fontFamily: FontType.fabrikatBlack, color: Color.Text.Decorative },
});
