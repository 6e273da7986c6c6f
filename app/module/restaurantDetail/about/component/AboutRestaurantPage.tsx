/*
 * Chooses what the about page shows from the module's state: a blank page while loading, the web
 * document if there is a text, or a native substitute. A coming-soon restaurant with a loaded
 * response also gets a bar at the bottom that offers a notification. Pressing its button
 * dispatches to the module, and the bar changes through the state once the enrolment has
 * succeeded. The page keeps no state of its own.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Button, testID, Text } from '@/component';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useTopInset } from '@/component/useTopInset';
import { actionsOf, dispatch, useLoadingStatus, useStoreState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { Resources } from '@/resources';
import notifySuccess from '@/resources/icons/ic_about_restaurant_notify_success.png';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { aboutRestaurantModule, GET_ABOUTRESTAURANT_DATA } from '../AboutRestaurantModule';
import type { AboutRestaurantRouteParams } from '../type';
import { AboutDocument } from './AboutDocument';
import { HoursAndRatings } from './HoursAndRatings';
import { VariableHeader } from './VariableHeader';

const offer = { title: 'Coming soon', text: 'Get a notification when this restaurant opens in your area' };
const confirmation = {
  title: 'You’re all set',
  text: 'We’ll send a notification when this restaurant opens',
};

/**
 * Created once outside the components, so each render gives the button the same function. It
 * returns nothing to the bar, which learns of success through hasSendNotifyMe.
 */
const notifyMe = guarded(() => dispatch(actionsOf('aboutRestaurant').notifyMe()));

/**
 * Leaves for the restaurant list tab and asks that list to start at its top.
 */
function browseRestaurants(): void {
  DeviceEvents.emit(EventKeysConfig.RLP_SCROLL_TO_TOP);
  Navigation.switchToHomepage({ routeName: TabsType.RLP });
}

function AboutPage() {
  const {
    aboutRestaurant: html,
    routeParams,
    comingSoonResponse,
    hasSendNotifyMe,
  } = useStoreState('aboutRestaurant');
  const isLoading = useLoadingStatus(GET_ABOUTRESTAURANT_DATA);
  // This check has to come before the next one: loading clears the text first, so the empty page
  // would otherwise flash up before each coming-soon text arrives. The route params are null
  // before entry and after the page is gone.
  if (isLoading || !routeParams) return <View style={styles.page} />;
  // Reached for a missing or empty text, and also when the coming-soon request brought no
  // response.
  if (!html) return <EmptyAboutRestaurant {...routeParams} />;

  const { restaurant } = routeParams;
  // The key remounts the document for another restaurant, so its scroll state, video place and
  // loaded flag start afresh. Hours and rating are left out for a coming-soon restaurant. The bar
  // depends on the response and not on the restaurant's flag, because the response tells whether
  // the customer is enrolled already; the local flag covers an enrolment made since.
  return (
    <View {...testID('ABOUT_RESTAURANT_PAGE')} style={styles.page}>
      <AboutDocument key={restaurant.id} html={html} restaurant={restaurant}>
        {!restaurant.isComingSoon && <HoursAndRatings {...routeParams} />}
      </AboutDocument>
      {comingSoonResponse && (
        <ComingSoonBar isEnrolled={comingSoonResponse.has_restaurant_active_enrollment || hasSendNotifyMe} />
      )}
    </View>
  );
}

function ComingSoonBar({ isEnrolled }: { isEnrolled: boolean }) {
  // One flag picks both texts here and the button or success image below, so they can't disagree.
  const { title, text } = isEnrolled ? confirmation : offer;
  return (
    <View>
      <Image source={Resources.imgs.tolvik.shadow} resizeMode="stretch" style={styles.shadow} />
      <View style={styles.bar}>
        <View style={styles.barTexts}>
          <Text style={FontStyle.ParagraphSmallMed}>{title}</Text>
          <Text style={styles.barText}>{text}</Text>
        </View>
        {isEnrolled ? (
          <Image source={notifySuccess} style={styles.success} />
        ) : (
          <Button
            type="primary"
            size="small"
            innerTestID="notify_me_on_about_restaurant_page"
            style={styles.notify}
            onPress={notifyMe}
          >
            Notify
          </Button>
        )}
      </View>
    </View>
  );
}

/** For a restaurant without an about text. */
function EmptyAboutRestaurant({ restaurant, hdrInfo, restaurantRating }: AboutRestaurantRouteParams) {
  // This page has no hero image to run under the header, so its content starts below the header
  // and status bar.
  const paddingTop = useTopInset() + CommonStyles.headerHeight;
  // A coming-soon restaurant gets a teaser that leads to other restaurants. An open one shows just
  // its hours and rating, which render nothing if both are missing, so then only the header
  // remains.
  return (
    <View {...testID('EMPTY_ABOUT_RESTAURANT_PAGE')} style={[styles.page, { paddingTop }]}>
      <ScreenStatusBar />
      {restaurant.isComingSoon ? (
        <>
          <VariableHeader opacity={1} iconType="ring" iconColorType="white" />
          <View style={styles.teaser}>
            <Text style={styles.teaserTitle}>We’re working on something special</Text>
            <Text style={styles.teaserText}>{'In the meantime, browse other\nrestaurants on Tolvik.'}</Text>
            <Image source={Resources.icons.preloadedImage.preloadedIcon} style={styles.teaserImage} />
            <Button
              type="primary"
              innerTestID="browser_restaurant_button"
              style={styles.browse}
              onPress={browseRestaurants}
            >
              BROWSE RESTAURANTS
            </Button>
          </View>
        </>
      ) : (
        <>
          <VariableHeader opacity={0} iconType="close" iconColorType="green" />
          <ScrollView>
            <HoursAndRatings hdrInfo={hdrInfo} restaurantRating={restaurantRating} style={styles.alone} />
          </ScrollView>
        </>
      )}
    </View>
  );
}

/**
 * Connects the page to the module's entry and exit. Naming the restaurant param makes a change of
 * restaurant on the same page count as a new visit, which the module needs in order to load again.
 */
export const AboutRestaurantPage = aboutRestaurantModule.attachLifecycle(AboutPage, {
  newVisitOn: ['restaurant'],
});

/**
 * The shadow is placed absolutely and takes no room: 120 high and raised by 20, it ends level with
 * the bar's height of 100. The bar is drawn later and covers it, so the strip above the bar stays
 * visible.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
  shadow: { position: 'absolute', top: -scale(20), width: '100%', height: scale(120) },
  bar: {
    height: scale(100),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: Color.Surface.Default,
  },
  barTexts: { flex: 1, marginRight: scale(16) },
  barText: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
  success: { width: scale(32), height: scale(32) },
  notify: { width: scale(82) },
  teaser: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: CommonStyles.padding },
  teaserTitle: { ...FontStyle.HeadingSmall, textAlign: 'center' },
  teaserText: {
    ...FontStyle.ParagraphSmall,
    marginTop: scale(12),
    textAlign: 'center',
    color: Color.Text.Subdued,
  },
  teaserImage: { width: scale(171), height: scale(150), marginVertical: scale(40) },
  browse: { width: '100%' },
  alone: { marginTop: scale(32) },
});
