/*
 * Joins the list's content with its behaviour on scrolling. The shown sections become rows, and
 * the same rows serve the card distances, the view reports and the coming-soon scroll, whose
 * indexes must match what the list renders. Each scroll event then updates the look, is broadcast,
 * and may report a card and start the banner's timer.
 */
import { useEffect, useMemo, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { dispatch, getRootState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { rlpActions } from '../../index';
import type { ListHandle } from './ListHandle';
import { rowsOf } from './rowsOf';
import { useCardDistance } from './useCardDistance';
import { useCardViews } from './useCardViews';
import { useComingSoonScroll, useScrollCommands } from './useScrollCommands';
import { useScrollLook } from './useScrollLook';
import { useShownList } from './useShownList';

const BANNER_TIME = 5_000;

/** The schedule banner goes a while after the first scroll: once in the life of the list. */
function useBannerTimer() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return () => {
    // Without a banner no timer starts, so the five seconds count from the first scroll with the
    // banner on.
    if (getRootState().app.rlp?.rlpScheduleBannerToggle) {
      const hide = () => dispatch(rlpActions.setRlpScheduleBannerToggle(false));
      // The ref keeps its value after the timer has fired, so `??=` never starts a second one.
      timer.current ??= setTimeout(hide, BANNER_TIME);
    }
  };
}

/** What the list shows, and what happens as it scrolls. */
export function useRLPListData(list: ListHandle) {
  const shown = useShownList();
  const { sections, showCuisine, showCuisineSkeleton } = shown;
  // Rows keep their identity while scrolling; otherwise the effects that depend on them would run
  // after every render.
  const rows = useMemo(
    () => rowsOf(sections, { showCuisine, showCuisineSkeleton }),
    [sections, showCuisine, showCuisineSkeleton],
  );
  const { followScroll, ...look } = useScrollLook(shown.isWaitList);
  const reportViewedCard = useCardViews(list, rows, shown.diningOption);
  const startBannerTimer = useBannerTimer();

  useScrollCommands(list, shown);
  useComingSoonScroll(list, rows);

  return {
    ...shown,
    ...look,
    rows,
    cardDistance: useCardDistance(list, rows),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const offset = Math.ceil(nativeEvent.contentOffset.y);
      followScroll(offset);
      // Goes before `reportViewedCard`, which works with the offset that `useCardViews` takes from
      // this event.
      DeviceEvents.emit(EventKeysConfig.RLP_SCROLL, offset);
      if (!showCuisine) {
        reportViewedCard();
        startBannerTimer();
      }
    },
  };
}
