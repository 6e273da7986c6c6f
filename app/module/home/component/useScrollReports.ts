/*
 * Keeps the page's scroll offset and two measured heights in a ref and emits them as
 * HOME_LIST_SCROLL events. The returned layout and scroll handlers fill the ref, and two timers
 * report it again after a fetch and after loading. Because the position lives in a ref, scrolling
 * causes no re-render.
 */
import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';

interface Position {
  offsetY: number;
  screenHeight: number;
  scrollViewHeight: number;
}

/**
 * The spread emits a copy, so later changes to the ref don't alter a position that a listener has
 * kept.
 */
const report = (position: Position) => DeviceEvents.emit(EventKeysConfig.HOME_LIST_SCROLL, { ...position });

/** Publishes the page's scroll position whenever it moves, and once new content has been laid out. */
export function useScrollReports(isLoaded: boolean) {
  const position = useRef<Position>({ offsetY: 0, screenHeight: 0, scrollViewHeight: 0 });
  const afterFetch = useRef<ReturnType<typeof setTimeout>>(undefined);

  useDeviceEvent(EventKeysConfig.HOME_LIST_FETCHED, () => {
    // A second fetch within 10 ms replaces the pending report, so a burst of fetches ends in one.
    clearTimeout(afterFetch.current);
    afterFetch.current = setTimeout(() => report(position.current), 10);
  });
  useEffect(() => () => clearTimeout(afterFetch.current), []);
  useEffect(() => {
    const timer = isLoaded ? setTimeout(() => report(position.current), 100) : undefined;
    return () => clearTimeout(timer);
  }, [isLoaded]);

  return {
    onPageLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      position.current.screenHeight = nativeEvent.layout.height;
    },
    onScrollViewLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      position.current.scrollViewHeight = nativeEvent.layout.height;
      // Reports the top of the list, but leaves the last scrolled offset in the ref for the
      // timers.
      report({ ...position.current, offsetY: 0 });
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      position.current.offsetY = Math.ceil(nativeEvent.contentOffset.y);
      report(position.current);
    },
  };
}
