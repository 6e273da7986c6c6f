/*
 * Draws the bar at the top of the home page: a logo, a greeting by first name and a search button.
 * The `user` module decides the logo, the member line and the name; the button reads the `home`
 * and `rlp` modules by itself, so their changes needn't redraw the whole bar. The bar's style is
 * exported for the skeleton.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { MemberSmallLogo, SearchIcon, testID, Text, TolvikSmallLogo } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { SearchSourceType } from '@/shared/vocabulary';

/** With one of these in the record, even an empty one, there is something to search here. */
const SECTION_LISTS = [
  'new_restaurants',
  'favorite_restaurants',
  'go_tos_items',
  'explore_local_restaurants',
  'completed_orders',
  'recommended_items',
  'recommended_restaurants',
] as const;

function SearchButton() {
  const { home, rlp } = useModuleState({ home: ['data'], rlp: ['diningOption'] });
  const { data } = home;
  // Built on each render, so a press passes on the dining option and the `hdr_info` last rendered.
  // Without that info the ID and name are undefined.
  const openSearch = () =>
    Navigation.switch('RestaurantSearch', {
      source: SearchSourceType.HOME_PAGE,
      diningOption: rlp.diningOption,
      hdrId: data?.hdr_info?.hdr_id,
      hdrName: data?.hdr_info?.hdr_name,
    });
  // One list is enough. Chefs and the featured collection aren't among those looked at, so a
  // record with nothing but these shows no button.
  return SECTION_LISTS.some((list) => data?.[list]) ? (
    <TouchableOpacity
      accessibilityLabel="Search"
      {...testID('search_on_home_page')}
      accessibilityRole="button"
      hitSlop={CommonStyles.hitSlop12}
      onPress={openSearch}
    >
      <SearchIcon />
    </TouchableOpacity>
  ) : null;
}

export function PersonalizedGreeting() {
  const { userInfo } = useModuleState('user', ['userInfo']);
  // Both sides keep a width of 34 even if the search button is absent, which holds the text in the
  // middle. The name is put in as stored and the style raises it: "Ada" reads "HI, ADA". An empty
  // or missing name gives the welcome text.
  return (
    <View style={greetingBar}>
      <View style={styles.side}>{userInfo?.is_member ? <MemberSmallLogo /> : <TolvikSmallLogo />}</View>
      <View style={styles.texts}>
        {userInfo?.is_member && <Text style={styles.member}>Tolvik+ Member</Text>}
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {userInfo?.first_name ? `HI, ${userInfo.first_name}` : 'WELCOME TO TOLVIK'}
        </Text>
      </View>
      <View style={[styles.side, styles.right]}>
        <SearchButton />
      </View>
    </View>
  );
}

/**
 * Declared below the components that use it, which works because they read it on render, after the
 * module has loaded.
 */
const styles = StyleSheet.create({
  bar: {
    height: scale(53),
    marginTop: scale(15),
    marginHorizontal: CommonStyles.padding,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Color.Border.Decorative,
  },
  side: { width: scale(34) },
  right: { alignItems: 'flex-end' },
  texts: { flex: 1, alignItems: 'center', paddingHorizontal: scale(8) },
  member: { ...FontStyle.EyebrowXSmallAlt, color: Color.Text.Subdued, textTransform: 'uppercase' },
  title: { ...FontStyle.EyebrowLargeAlt, color: Color.Text.Decorative, textTransform: 'uppercase' },
});

/** The skeleton shows the same two rules. */
export const greetingBar = styles.bar;
