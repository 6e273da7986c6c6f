import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import type { Carousel } from '../Carousel/Carousel';
import { useIsInFront } from '../useIsInFront';
import { ImageAnimationTime, type CarouselAssetRecord } from '../Video/carouselAsset';
import { RDPCarouselEvent, type HeroRestaurant } from './RDPCarouselEvent';
import { useSegmentFill, VIDEO_START } from './useSegmentFill';

interface StageOptions {
  restaurant: Maybe<HeroRestaurant>;
  assets: readonly CarouselAssetRecord[];
  muted: boolean;
  isAutoScroll: boolean;
  /** The route of the screen that shows the carousel. */
  route: string;
}

/** Tracks the carousel's current page, how long it stays, and what comes after it. */
export function useStage({ restaurant, assets, muted, isAutoScroll, route }: StageOptions) {
  const carousel = useRef<Carousel>(null);
  const isNextAutomatic = useRef(false);
  const [shown, setShown] = useState({ page: 0, showing: 0 });
  const lastStarted = useRef<typeof shown>(undefined);
  const [isOver, setOver] = useState(false);
  /** A page that was held runs on when it is released, also where most of the carousel is scrolled away. */
  const [isPaused, setPaused] = useState(!isAutoScroll);
  const [lastAutoScroll, setLastAutoScroll] = useState(isAutoScroll);
  const [lastAssets, setLastAssets] = useState(assets);
  const { fill, run, stop, set } = useSegmentFill();
  const isInFront = useIsInFront();

  const beginPage = (page: number) => {
    const isOnTop = Navigation.currentRoute?.name === route;
    if (restaurant && assets.length > 1 && isOnTop) {
      RDPCarouselEvent.imageScrolled({ restaurant, assets, page, muted }, isNextAutomatic.current);
    }
    isNextAutomatic.current = false;
    set(assets[page]?.isNormalVideo ? VIDEO_START : 0);
  };

  const moveOn = (page: number) => {
    if (page + 1 >= assets.length) {
      setOver(true);
      return;
    }
    isNextAutomatic.current = true;
    carousel.current?.animateToPage(page + 1);
  };

  /** A video advances when its playback ends, which may be a little after its segment is full. */
  const endPage = (page: number) => {
    const isLast = page + 1 >= assets.length;
    if (isLast || !assets[page]?.isNormalVideo) moveOn(page);
  };
  const runPage = (seconds: number, page: number) => {
    lastStarted.current = seconds > 0 ? shown : undefined;
    if (seconds === 0) set(VIDEO_START);
    else run(seconds, () => endPage(page));
  };

  const showPage = (page: number) => {
    beginPage(page);
    setShown({ page, showing: shown.showing + 1 });
    setPaused(!isAutoScroll);
  };
  const replay = () => {
    setOver(false);
    carousel.current?.placeCritical(0);
    showPage(0);
    RDPCarouselEvent.logClickedReplay(restaurant, assets.length);
  };

  if (assets !== lastAssets) {
    setLastAssets(assets);
    setShown({ page: 0, showing: shown.showing + 1 });
  }
  if (isAutoScroll !== lastAutoScroll) {
    setLastAutoScroll(isAutoScroll);
    setPaused(!isAutoScroll);
  }
  const beginList = useEffectEvent(() => {
    isNextAutomatic.current = true;
    carousel.current?.placeCritical(0);
    beginPage(0);
  });
  // Before the pages' own effects: the first of them may start to run at once.
  useLayoutEffect(() => {
    if (assets.length > 0) beginList();
  }, [assets]);

  // Without this, a page that never loads would block the carousel. The time of one that did load ends at nearly the
  // same moment, and the page that follows it must not be skipped.
  const skipUnloadedPage = useEffectEvent((awaited: typeof shown) => {
    if (lastStarted.current !== awaited) moveOn(awaited.page);
  });
  const mayRun = isAutoScroll && isInFront && assets.length > 0;
  useEffect(() => {
    if (!mayRun) return undefined;
    const loading = setTimeout(() => skipUnloadedPage(shown), ImageAnimationTime * 1000);
    return () => clearTimeout(loading);
  }, [mayRun, shown]);

  return {
    carousel,
    ...shown,
    isOver,
    isPaused,
    setPaused,
    fill,
    runPage,
    stopPage: stop,
    replay,
    /** A carousel may report a page again once it has come to rest. */
    onPage: (page: number) => {
      if (page !== shown.page) showPage(page);
    },
    markAutomatic: () => {
      isNextAutomatic.current = true;
    },
  };
}
