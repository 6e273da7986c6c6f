/*
 * Lays out the product page from the ykIdp state: a skeleton until both the response and the route
 * params exist, then a scroll view with pictures, choices and details between a header and a
 * footer. Scroll offset and measured heights live in useYKIDPHooks and steer the header's look and
 * the carousel's auto-scroll. The chosen variant and servings stay in the module state, so what
 * the selection dispatches reaches the footer through state. In browser mode the selection and
 * footer are left out, and a rating banner may take the footer's place.
 */
import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { IDPFullSkeleton, MealHeader, MEDIA_HEIGHT } from '@/component/ItemPage';
import { dispatch, useStoreState } from '@/framework';
import { PullToRefresh } from '@/platform/view/PullToRefresh';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { YKIDPActions } from '../../common/actions';
import type { YKProductDetailRecord } from '../../common/type';
import type { YKIDPRouteParams, YKIDPState } from '../type';
import { ykIdpModule } from '../YKIDPModule';
import { RateBanner, YKIDPFooter } from './footers';
import { YKIDPBottomInfo } from './YKIDPBottomInfo';
import { YKIDPSelection } from './YKIDPSelection';
import { YKIDPTopInfo } from './YKIDPTopInfo';

/**
 * The caller has already checked response and routeParams, so they come as separate non-null props
 * beside the state, where both may still be null.
 */
interface LoadedPageProps {
  state: YKIDPState;
  response: YKProductDetailRecord;
  routeParams: YKIDPRouteParams;
}

function useYKIDPHooks() {
  const scrollView = useRef<ScrollView>(null);
  const [headerHeight, setHeaderHeight] = useState(CommonStyles.headerHeight);
  const [topInfoHeight, setTopInfoHeight] = useState(0);
  const [isPastImages, setPastImages] = useState(false);
  const [isAutoScroll, setAutoScroll] = useState(true);
  return {
    scrollView,
    isPastImages,
    isAutoScroll,
    setHeaderHeight,
    setTopInfoHeight,
    scrollToTop: () => scrollView.current?.scrollTo({ y: 0 }),
    // Stops short by the header's height so that the header doesn't cover the selection's title:
    // with 900 of top info and a header of 100, it scrolls to 800. Both heights come from layout,
    // so the target follows longer texts or an extra row.
    scrollToSelection: () => scrollView.current?.scrollTo({ y: topInfoHeight - headerHeight }),
    onScroll: ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
      // Turns true once the header's lower edge has passed the bottom of the pictures, not when
      // the pictures have left the screen.
      setPastImages(contentOffset.y + headerHeight > MEDIA_HEIGHT);
      // The carousel moves by itself near the top alone: with a header of 90, it stops from an
      // offset of 60.
      setAutoScroll(contentOffset.y < (headerHeight * 2) / 3);
    },
  };
}

function LoadedPage({ state, response, routeParams }: LoadedPageProps) {
  const { activeItem, servingsSize } = state;
  const { isSS, isBrowser, ratingBannerData } = routeParams;
  const product = response.product_basic;
  const { scrollView, isPastImages, ...scroll } = useYKIDPHooks();
  const [showRequired, setShowRequired] = useState(false);
  // Without a featured image the header is solid from the start, as there is no picture for it to
  // float over.
  const isHeaderSolid = isPastImages || !product.featured_image;
  // The flag stays set afterwards. The warning still disappears once servings are chosen, because
  // the selection also checks that they are missing.
  const askForServings = () => {
    setShowRequired(true);
    scroll.scrollToSelection();
  };

  return (
    <>
      <MealHeader
        showLine
        opacity={isHeaderSolid ? 1 : 0}
        showWhiteBgIcon={!isHeaderSolid}
        barStyle={isPastImages ? 'dark-content' : 'light-content'}
        titleAction={scroll.scrollToTop}
        setHeaderHeight={scroll.setHeaderHeight}
      />
      <ScrollView
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        refreshControl={
          <PullToRefresh
            refreshing={false}
            tintColor={CommonStyles.color.forestGreen}
            onRefresh={() => dispatch(YKIDPActions.refreshData())}
          />
        }
        onScroll={scroll.onScroll}
      >
        <View onLayout={({ nativeEvent }) => scroll.setTopInfoHeight(nativeEvent.layout.height)}>
          <YKIDPTopInfo {...{ product, activeItem, isSS }} isAutoScroll={scroll.isAutoScroll} />
        </View>
        {!isBrowser && <YKIDPSelection {...{ response, activeItem, servingsSize, isSS, showRequired }} />}
        {activeItem && <YKIDPBottomInfo product={product} variant={activeItem} />}
      </ScrollView>
      {!isBrowser && <YKIDPFooter {...{ state, routeParams, askForServings }} />}
      {isBrowser && ratingBannerData && <RateBanner {...ratingBannerData} />}
    </>
  );
}

/**
 * If response or routeParams becomes null again, LoadedPage unmounts, so its scroll values and the
 * servings warning start afresh with the next load.
 */
function YKIDPComponent() {
  const state = useStoreState('ykIdp');
  const { response, routeParams } = state;
  return (
    <View style={styles.page}>
      {response && routeParams ? (
        <LoadedPage {...{ state, response, routeParams }} />
      ) : (
        <>
          <MealHeader showLine opacity={1} barStyle="dark-content" />
          <IDPFullSkeleton />
        </>
      )}
    </View>
  );
}

/** The page of one meal kit, prepared meal or add-on. */
export const YKIDP = ykIdpModule.attachLifecycle(YKIDPComponent, {
  newVisitOn: [
    'id',
    'cycle_id',
    'cartProgram',
    'pageSource',
    'isSS',
    'isBrowser',
    'deliveryDate',
    'cartItem',
    'periodItem',
    'ratingBannerData',
  ],
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Color.Background.Default },
});
