/*
 * Renders the part of a restaurant's page that scrolls away above its menu rows: pictures, facts,
 * dining option, menu tabs and a bar that opens the categories or the search. What it shows comes
 * from the mpRestaurantDetail state, and most taps go back there as dispatched actions, so a new
 * dining option or menu appears here only once the state has changed. The outer view reports its
 * laid-out height to the page, which needs it to work out where the rows below begin.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Menu24, PreviewImage, SearchIcon, StorefrontSmall, Text, TooltipIcon } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { RDPFulfillmentBanner } from '@/module/restaurantDetail';
import type { RestaurantDetailRecord } from '@/module/restaurantDetail/type';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { mpRestaurantDetailActions as actions } from '../../index';
import { HERO_HEIGHT, MPDPadding } from '../rowHeights';
import { showLocalInfoSheet } from '../sheets';
import { getStatusLine } from '../statusLine';

/**
 * Takes the restaurant as a prop, since MPDHeader has already ruled out a missing one. Status and
 * distance are each left out when there is nothing to show, while the "More info" link and the
 * notice stay.
 */
function MDPHeaderInfo({ restaurant }: { restaurant: RestaurantDetailRecord }) {
  // A pair of texts, or something falsy when there is no line to show. The first part is set in
  // the medium font and the second follows it inside the same outer Text, so both wrap as one line
  // of text.
  const status = getStatusLine(restaurant);
  const distance = restaurant.formatted_straight_distance_in_mile;
  return (
    <View style={styles.info}>
      <Text accessibilityRole="header" style={FontStyle.HeadingSmall}>
        {restaurant.restaurant_name_view?.name}
      </Text>
      <View style={styles.facts}>
        {status && (
          <Text style={FontStyle.ParagraphXSmall}>
            <Text style={FontStyle.ParagraphXSmallMed}>{status[0]}</Text>
            {status[1]}
          </Text>
        )}
        {!!distance && (
          <>
            <View style={styles.dot} />
            <Text style={FontStyle.ParagraphXSmall}>{distance}</Text>
          </>
        )}
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={CommonStyles.hitSlop12}
          onPress={() => dispatch(actions.openMoreInfo())}
        >
          <Text style={styles.link}>More info</Text>
        </TouchableOpacity>
      </View>
      <View style={styles.notice}>
        <StorefrontSmall />
        <View style={styles.noticeTexts}>
          <Text style={FontStyle.EyebrowSmallAlt}>LOCAL RESTAURANT</Text>
          <Text style={styles.subdued}>Not eligible for multi-restaurant orders</Text>
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="About Local restaurants"
          hitSlop={CommonStyles.hitSlop12}
          onPress={guarded(showLocalInfoSheet)}
        >
          <TooltipIcon />
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * Lets the user switch between the restaurant's menus. The chosen menu is held by name rather than
 * id: the tabs, the hours and the changeMenuHours action all go by that name, and the id serves
 * only as the React key.
 */
function MPDMenuHoursBanner() {
  const { menuHoursList: menus, currentMenuHours } = useModuleState('mpRestaurantDetail', [
    'menuHoursList',
    'currentMenuHours',
  ]);
  // With one menu or none there is nothing to switch, so the tabs, the divider and the hours all
  // disappear together.
  if (menus.length < 2) return null;
  // Undefined when no menu bears the current name or when it has no hours text; the hours line is
  // then left out and the tabs remain.
  const hours = menus.find(({ name }) => name === currentMenuHours)?.formatOperatingHours;
  return (
    <View style={styles.menus}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
        {menus.map(({ id, name }) => (
          <TouchableOpacity
            key={id}
            accessibilityRole="tab"
            aria-selected={name === currentMenuHours}
            style={[styles.tab, name === currentMenuHours && styles.activeTab]}
            onPress={() => dispatch(actions.changeMenuHours(name))}
          >
            <Text style={FontStyle.ParagraphSmallMed}>{name}</Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
      <View style={CommonStyles.dividerStyle} />
      {!!hours && <Text style={[styles.subdued, styles.hours]}>{`Menu hours: ${hours}`}</Text>}
    </View>
  );
}

/**
 * The categories button goes through guarded because it opens a sheet, where a quick second press
 * would ask for it twice. The search button dispatches directly.
 */
const MPDMenuCategories = () => (
  <View style={styles.bar}>
    <TouchableOpacity
      accessibilityRole="button"
      style={styles.categories}
      onPress={guarded(() => dispatch(actions.openMPDMenuModal()))}
    >
      <Menu24 />
      <Text style={FontStyle.ParagraphSmallMed}>Menu categories</Text>
    </TouchableOpacity>
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel="Search menu"
      hitSlop={CommonStyles.hitSlop12}
      onPress={() => dispatch(actions.openMPMenuSearch())}
    >
      <SearchIcon />
    </TouchableOpacity>
  </View>
);

interface MPDHeaderProps {
  /**
   * Called on every layout of the header, so again whenever its content grows or shrinks, for
   * example when the menu hours line appears. The height is in layout units, already scaled.
   */
  setRestaurantHeaderHeight: (height: number) => void;
}

/** Everything above the menu's rows. */
export const MPDHeader = memo(function MPDHeader({ setRestaurantHeaderHeight }: MPDHeaderProps) {
  const { restaurantInfo: restaurant, activeDiningOption } = useModuleState('mpRestaurantDetail', [
    'restaurantInfo',
    'activeDiningOption',
  ]);
  // Without a restaurant no view is laid out, so no height is reported until the data is there.
  if (!restaurant) return null;
  // The onLayout handler must stay on the outermost view: a height taken further inside would miss
  // some of the blocks and shift the positions computed for the rows.
  return (
    <View onLayout={({ nativeEvent }) => setRestaurantHeaderHeight(nativeEvent.layout.height)}>
      <View style={styles.hero}>
        <PreviewImage source={{ uri: restaurant.featured_logo_image_url }} size="375x215" scaleBase="width" />
      </View>
      {!!restaurant.small_logo_image_url && (
        <View style={styles.logo}>
          <PreviewImage source={{ uri: restaurant.small_logo_image_url }} size="77x77" />
        </View>
      )}
      <MDPHeaderInfo restaurant={restaurant} />
      <RDPFulfillmentBanner
        restaurantInfo={restaurant}
        activeDiningOption={activeDiningOption}
        handleOnPress={(diningOption) => dispatch(actions.setActiveDiningOption({ diningOption }))}
        style={styles.fulfillment}
      />
      <MPDMenuHoursBanner />
      <MPDMenuCategories />
    </View>
  );
});

/**
 * The logo is placed absolutely and hangs over the hero's lower edge. Before scaling it spans 170
 * to 247 while the hero ends at 215, so 32 stick out below; the info block's top padding of 36
 * leaves 4 between the logo and the name. Change these numbers together. Each tab has a
 * transparent bottom border of the same width as the active one, so selecting a tab changes a
 * colour and moves nothing.
 */
const styles = StyleSheet.create({
  hero: { height: HERO_HEIGHT, overflow: 'hidden', backgroundColor: Color.Surface.Subdued },
  logo: {
    position: 'absolute',
    top: scale(170),
    right: MPDPadding,
    width: scale(77),
    height: scale(77),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: scale(39),
    borderColor: Color.Border.Default,
    backgroundColor: Color.Surface.Default,
  },
  info: { paddingTop: scale(36), paddingHorizontal: MPDPadding },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: scale(8),
    marginTop: scale(6),
  },
  dot: { width: scale(3), height: scale(3), borderRadius: scale(2), backgroundColor: Color.Text.Subtle },
  link: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Interactive, textDecorationLine: 'underline' },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    marginTop: scale(16),
    paddingTop: scale(16),
    borderTopWidth: 1,
    borderTopColor: Color.Border.Default,
  },
  noticeTexts: { flex: 1 },
  subdued: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  fulfillment: { marginTop: scale(16), marginHorizontal: MPDPadding },
  menus: { marginTop: scale(12) },
  tabs: { gap: scale(24), paddingHorizontal: MPDPadding },
  tab: { paddingVertical: scale(10), borderBottomWidth: scale(3), borderBottomColor: 'transparent' },
  activeTab: { borderBottomColor: Color.Interactive.DinnerRush },
  hours: { marginTop: scale(12), paddingHorizontal: MPDPadding },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: scale(8),
    paddingHorizontal: MPDPadding,
  },
  categories: { flexDirection: 'row', alignItems: 'center', gap: scale(10), paddingVertical: scale(11) },
});
