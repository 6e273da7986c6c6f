import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useMenuSections } from '@/component/MenuSections/useMenuSections';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useTopInset } from '@/component/useTopInset';
import { getRootState } from '@/framework';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { sectionTitleOf } from '../../menuRows';
import { RestaurantDetailEvent } from '../../RestaurantDetailEvent';
import { INIT_RDP_STATE, RDP_SCROLL_TO_TOP, type RDPListRow } from '../../type';
import { HERO_HEIGHT } from '../header/BigCard';

/** Further down too little of the hero is in view for it to go on playing. */
const HERO_PLAYS_UNTIL = scale(347);

/** How the floating header and the hero look at the top of the page. */
const AT_TOP = { showHeader: false, isAutoScroll: true, activeNav: null as string | null };

/** A function that keeps its identity and always runs the newest `callback`, so that the list need not render again. */
function useStableCallback<Args extends unknown[]>(callback: (...args: Args) => void) {
  const newest = useRef(callback);
  useLayoutEffect(() => {
    newest.current = callback;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
}

/** A page that is hidden behind another may report a height of 0. */
function useHeight(): [number, (height: number) => void] {
  const [height, setHeight] = useState(0);
  return [height, useCallback((next: number) => setHeight((last) => next || last), [])];
}

/** Keeps the floating header and its active category in step with the list, and jumps to sections. */
export function useMenuScroll(rows: readonly RDPListRow[], restaurantId: string | undefined) {
  const list = useRef<FlatList<RDPListRow>>(null);
  const [look, setLook] = useState(AT_TOP);
  const [navHeight, setTouchNavHeight] = useHeight();
  const [infoHeight, setRestaurantInfoHeight] = useHeight();
  const [headerHeight, setRestaurantHeaderHeight] = useHeight();
  const [footerHeight, setFooterHeight] = useHeight();
  const [listHeight, setListHeight] = useHeight();
  const hasSeenRecommendations = useRef(false);
  const barHeight = useTopInset() + CommonStyles.headerHeight;
  const coveredHeight = barHeight + navHeight;
  const sections = useMenuSections({ list, rows, sectionKeyOf: sectionTitleOf, headerHeight, coveredHeight });

  // Another restaurant's list starts at its top.
  const [shownId, setShownId] = useState(restaurantId);
  if (shownId !== restaurantId) {
    setShownId(restaurantId);
    setLook(AT_TOP);
  }
  useDeviceEvent(INIT_RDP_STATE, () => {
    hasSeenRecommendations.current = false;
    setLook(AT_TOP);
  });
  useDeviceEvent(RDP_SCROLL_TO_TOP, () => list.current?.scrollToOffset({ offset: 0, animated: true }));

  const reportRecommendations = () => {
    const { restaurantInfo, rdpRecommendationInfo: response } = getRootState().app.detail;
    if (hasSeenRecommendations.current || !restaurantInfo || !response?.restaurants?.[1]) return;
    hasSeenRecommendations.current = true;
    RestaurantDetailEvent.restaurantCrossSellModuleViewed(restaurantInfo, response);
  };

  const onScroll = useStableCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    sections.noteScroll(y);
    const threshold = HERO_HEIGHT + infoHeight - coveredHeight;
    const isInMenu = y > threshold;
    const next = {
      showHeader: y >= 0.995 * threshold,
      isAutoScroll: y <= HERO_PLAYS_UNTIL,
      activeNav: (isInMenu && sections.sectionAt(y)) || look.activeNav,
    };
    if (!shallowEqual(look, next)) setLook(next);
    if (isInMenu && y + headerHeight + navHeight >= nativeEvent.contentSize.height - footerHeight) {
      reportRecommendations();
    }
  });

  return {
    ...look,
    jumpTo: useStableCallback(sections.jumpTo),
    setTouchNavHeight,
    listProps: {
      ref: list,
      getItemLayout: sections.getItemLayout,
      leastFooterHeight: Math.max(0, listHeight - barHeight - sections.lastSectionHeight),
      onLayout: useStableCallback(({ nativeEvent }: LayoutChangeEvent) => {
        setListHeight(nativeEvent.layout.height);
        sections.repeatJump();
      }),
      onScroll,
      setFooterHeight,
      setRestaurantHeaderHeight,
      setRestaurantInfoHeight,
    },
  };
}
