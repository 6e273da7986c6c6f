/*
 * Lays two absolutely placed bars over a restaurant's page: a top bar with the back button, title
 * and search, and a category bar under it. The parent drives both through opacity, where 0 means a
 * see-through top bar and a category bar moved off the screen. Presses go out through callbacks or
 * as store actions, with isMarketPlace picking the store module for the recommendations. The
 * category bar reports its height to the parent even while it is out of sight.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Menu24, ScreenLeftIcon, Text, TouchNav } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useTopInset } from '@/component/useTopInset';
import { actionsOf, dispatch } from '@/framework';
import { useCheckCartHooks } from '@/module/cart';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import type { RestaurantDetailRecord } from '../../type';
import { RDPClosingHours } from './RDPClosingHours';

/** A hidden category bar stays laid out, so that its height is known before it is needed. */
const OUT_OF_SIGHT = 9999;

export interface RDPVariableHeaderProps {
  /** Of the white background; 0 also hides the category bar, and gives the back button its disc over the hero. */
  opacity: number;
  /** Without it there is no search button either. */
  title?: Maybe<string>;
  /** For the closing countdown. */
  restaurantInfo?: RestaurantDetailRecord | null;
  pageTestID: string;
  /**
   * Titles may be missing or repeat; CategoryBar folds them into unique tabs.
   */
  categoriesNav?: readonly { title?: Maybe<string> }[];
  activeNav: Maybe<string>;
  scrollTo: (title: string) => void;
  /**
   * Gets the height of the category bar with the closing countdown in it, and gets it again when
   * that layout changes.
   */
  setTouchNavHeight: (height: number) => void;
  showMenuSearch: () => void;
  /** The page of a partner restaurant. */
  isMarketPlace?: boolean;
}

/** Floats over a restaurant's page: a back button over the hero, a white bar with the categories over the menu. */
export const RDPVariableHeader = memo(function RDPVariableHeader(props: RDPVariableHeaderProps) {
  // Only the background fades; the rest switches as soon as opacity leaves 0. At 0.3 the
  // background is rgba(255, 255, 255, 0.3), yet the status bar content is already dark, the back
  // button has lost its ring and the category bar is in place.
  const { opacity, title, isMarketPlace } = props;
  const topInset = useTopInset();
  const { goBack } = useCheckCartHooks();
  // The two kinds of page load their recommendations through different store modules, so the flag
  // picks the action.
  const showOtherRestaurants = () =>
    dispatch(
      isMarketPlace
        ? actionsOf('mpRestaurantDetail').loadMPRecommendationList()
        : actionsOf('detail').loadRDPRecommendationList(),
    );

  // At opacity 0, box-none lets touches on the empty parts of the bar fall through to the hero,
  // while the buttons inside still take theirs. The category bar starts scale(7) above the lower
  // edge of the top bar and covers that strip, its zIndex of 999 being higher than 3. With an
  // inset of 44, a headerHeight of 60 and a scale that leaves 7 as it is, top is 44 + 60 - 7 = 97.
  return (
    <>
      <View
        pointerEvents={opacity ? 'auto' : 'box-none'}
        style={[styles.bar, { paddingTop: topInset, backgroundColor: `rgba(255, 255, 255, ${opacity})` }]}
      >
        <ScreenStatusBar barStyle={opacity > 0 ? 'dark-content' : 'light-content'} />
        <View pointerEvents="box-none" style={styles.row}>
          <ScreenLeftIcon
            iconType={opacity ? 'normal' : 'ring'}
            iconColorType={opacity ? 'normal' : 'white'}
            pageTestID={props.pageTestID}
            onPress={goBack}
          />
          {!!title && (
            <>
              <TouchableOpacity
                accessibilityRole="button"
                style={styles.pill}
                onPress={guarded(showOtherRestaurants)}
              >
                <Text numberOfLines={1} style={styles.title}>
                  {title}
                </Text>
                <CommonIcon xml={commonSvg.rdpNav} width={10} height={13} />
              </TouchableOpacity>
              <TouchableOpacity
                accessibilityRole="button"
                accessibilityLabel="Search menu"
                style={styles.search}
                onPress={guarded(props.showMenuSearch)}
              >
                <CommonIcon xml={commonSvg.rlp_search} width={23} height={23} />
              </TouchableOpacity>
            </>
          )}
        </View>
      </View>
      <CategoryBar
        {...props}
        top={opacity ? topInset + CommonStyles.headerHeight - scale(7) : OUT_OF_SIGHT}
      />
    </>
  );
});

/**
 * Stays mounted at every opacity, so the tabs and the measured height are ready when the bar comes
 * into view.
 */
function CategoryBar({
  categoriesNav,
  restaurantInfo,
  isMarketPlace,
  top,
  ...props
}: RDPVariableHeaderProps & { top: number }) {
  const tabs = useMemo(() => {
    // The Set keeps the first place of each title, so Soups, Salads, Soups gives the two tabs
    // Soups and Salads. Missing titles all become one tab with an empty title, and an undefined
    // categoriesNav gives no tabs.
    const titles = new Set(categoriesNav?.map(({ title }) => title ?? ''));
    // A title can serve as the key because the Set has made it unique.
    return [...titles].map((title) => ({ title, key: title }));
  }, [categoriesNav]);

  // With collapsable set to false, Android keeps this view as a native one and does not flatten it
  // away. The menu button brings its own left padding, so the strip starts at 0 on a partner page
  // and at scale(16) elsewhere.
  return (
    <View
      collapsable={false}
      style={[styles.categories, { top }]}
      onLayout={({ nativeEvent }) => props.setTouchNavHeight(nativeEvent.layout.height)}
    >
      {restaurantInfo && <RDPClosingHours restaurantInfo={restaurantInfo} style={styles.closing} />}
      <View style={styles.tabRow}>
        {isMarketPlace && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="Menu categories"
            style={styles.menuButton}
            onPress={guarded(() => dispatch(actionsOf('mpRestaurantDetail').openMPDMenuModal()))}
          >
            <Menu24 width={16} height={16} />
          </TouchableOpacity>
        )}
        <TouchNav
          list={tabs}
          navActive={props.activeNav}
          scrollTo={props.scrollTo}
          renderTab={({ title }) => title}
          isMarketPlace={isMarketPlace}
          style={styles.strip}
          navContainerStyle={{ paddingLeft: isMarketPlace ? 0 : scale(16), paddingRight: 0 }}
          touchAreaStyle={styles.touchArea}
          tabStyle={styles.tab}
          activeTextStyle={styles.activeLabel}
          activeStyle={styles.underline}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, right: 0, left: 0, zIndex: 3 },
  row: {
    height: CommonStyles.headerHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: scale(CommonStyles.IS_BANGSSCREEN ? 6 : 22),
    paddingBottom: scale(22),
    paddingHorizontal: scale(20),
  },
  pill: {
    height: scale(36),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scale(16),
    borderWidth: scale(1),
    borderRadius: scale(18),
    borderColor: Color.Border.Default,
  },
  title: {
    ...FontStyle.ParagraphSmallMed,
    minWidth: scale(87),
    maxWidth: scale(150),
    marginRight: scale(8),
    textAlign: 'center',
    color: Color.Text.Interactive,
  },
  search: { padding: scale(8) },
  categories: {
    position: 'absolute',
    right: 0,
    left: 0,
    zIndex: 999,
    borderBottomWidth: scale(1),
    borderBottomColor: CommonStyles.color.black10,
    backgroundColor: Color.Background.Default,
  },
  closing: { marginVertical: scale(10) },
  tabRow: { flexDirection: 'row' },
  menuButton: { paddingTop: scale(7), paddingRight: scale(14), paddingLeft: scale(16) },
  strip: { flexGrow: 1, height: scale(34), paddingTop: 0 },
  touchArea: { height: scale(34), justifyContent: 'flex-end' },
  tab: { marginRight: scale(15), paddingBottom: scale(5) },
  activeLabel: { ...FontStyle.ParagraphXSmallMed, color: Color.Text.Decorative },
  underline: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    height: scale(2),
    backgroundColor: CommonStyles.color.darkForestGreen,
  },
});
