/*
 * Draws the Home tab: a skeleton first, then the scrolling sections, with the cart bar below in
 * both cases. The switch comes when HomeModule sets allModuleLoaded or when a timer runs out. A
 * pull dispatches getAllData, which answers with a device event that scrolls the page to its top.
 * The module's lifecycle methods are attached to the exported component.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PageSources } from '@/analytics/PageSources';
import { testID } from '@/component';
import { ScreenStatusBar } from '@/component/Screen/ScreenStatusBar';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useScreenFocus } from '@/component/useScreenFocus';
import { useTopInset } from '@/component/useTopInset';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { isAndroid } from '@/platform/os';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { homeModule } from '../HomeModule';
import { CartBarForHomePageSource } from '../type';
import { CartBarForHomePage } from './cartBar/CartBarForHomePage';
import { HomeHeaderBG } from './header/HomeHeaderBG';
import { HomeSkeleton } from './header/HomeSkeleton';
import { HomeSections } from './HomeSections';
import { useScrollReports } from './useScrollReports';

/**
 * In milliseconds, counted from the mount.
 */
const LONGEST_SKELETON = 5_000;

/** The page doesn't wait for ever for a load that never ends. */
function useIsLoaded(): boolean {
  const { allModuleLoaded } = useModuleState('home', ['allModuleLoaded']);
  const [hasWaitedEnough, setWaitedEnough] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setWaitedEnough(true), LONGEST_SKELETON);
    return () => clearTimeout(timer);
  }, []);
  // Either condition is enough. After five seconds the sections appear with whatever has arrived
  // by then, and they stay, since neither value goes back to false while the tab is mounted.
  return allModuleLoaded || hasWaitedEnough;
}

function refresh(): void {
  // isRefresh makes the module emit HOME_LIST_SCROLL_TO_TOP before it asks for the data.
  dispatch(actionsOf('home').getAllData({ isRefresh: true }));
  PageSources.homePageViewedPageSource = null;
}

/** The other tabs and pages color the system's bar by themselves. */
const TopBar = ({ color }: { color: string }) =>
  useScreenFocus() && <ScreenStatusBar backgroundColor={color} />;

function HomeScreen() {
  const { userInfo } = useModuleState('user', ['userInfo']);
  const isLoaded = useIsLoaded();
  const topInset = useTopInset();
  const page = useRef<ScrollView>(null);
  const { onPageLayout, onScrollViewLayout, onScroll } = useScrollReports(isLoaded);
  // The ref is null while the skeleton shows, so an event that arrives then does nothing.
  useDeviceEvent(EventKeysConfig.HOME_LIST_SCROLL_TO_TOP, () => page.current?.scrollTo({ y: 0 }));

  // Without a signed-in customer there is no userInfo, and the page takes the colors for
  // non-members.
  const isMember = !!userInfo?.is_member;
  const topColor = isMember ? '#FFE595' : '#DAEACA';
  // The strip fills the space under the system's bar. Only the skeleton on iOS goes without it and
  // takes the same inset as padding, so the content starts equally far down in both cases.
  const hasStrip = isAndroid || isLoaded;
  const { forestGreen } = CommonStyles.color;

  // The indicator's refreshing stays false, so it isn't tied to the end of the load.
  return (
    <View {...testID('HOME_PAGE')} style={styles.page} onLayout={onPageLayout}>
      <TopBar color={topColor} />
      {hasStrip && <View style={{ height: topInset, backgroundColor: topColor }} />}
      {isLoaded ? (
        <ScrollView
          ref={page}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={8}
          // What a pull uncovers, behind the indicator.
          style={{ backgroundColor: topColor }}
          contentContainerStyle={styles.content}
          refreshControl={
            <PullToRefresh
              refreshing={false}
              tintColor={forestGreen}
              colors={[forestGreen]}
              progressBackgroundColor={topColor}
              onRefresh={refresh}
            />
          }
          onLayout={onScrollViewLayout}
          onScroll={onScroll}
        >
          <HomeHeaderBG isMember={isMember} />
          <HomeSections />
        </ScrollView>
      ) : (
        <View style={[styles.skeleton, !hasStrip && { paddingTop: topInset }]}>
          <HomeHeaderBG isMember={isMember} />
          <HomeSkeleton />
        </View>
      )}
      <CartBarForHomePage
        source={CartBarForHomePageSource.HOME}
        innerTestID="view_order_button_on_home_page"
      />
    </View>
  );
}

/** The Home tab. */
export const Home = homeModule.attachLifecycle(HomeScreen);

/**
 * The content has its own background and grows to the full height, so that topColor, set on the
 * scroll view behind it, doesn't show below a short page. The skeleton can't scroll and cuts off
 * what doesn't fit.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonStyles.Background.Subdued },
  content: { flexGrow: 1, backgroundColor: CommonStyles.Background.Subdued },
  skeleton: { flex: 1, overflow: 'hidden' },
});
