/*
 * Makes a list refresh when it is dragged down, by listening on the element's own parent. A press
 * at the list's top stores the starting height, moves turn the way from there into `distance`, and
 * the release calls `onRefresh` if that has reached `ENOUGH`. The element grows with the distance
 * and so pushes the rows down; while `refreshing` it stays open.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { PullToRefreshProps } from './PullToRefresh';

/** How far the list must be pulled to refresh. */
const ENOUGH = 64;
/** The list follows the finger more slowly the further it comes. */
const resist = (pulled: number) => (pulled <= 0 ? 0 : (2 * ENOUGH * pulled) / (pulled + 2 * ENOUGH));

const heightOf = (event: MouseEvent | TouchEvent) =>
  'touches' in event ? event.touches[0]?.clientY : event.clientY;

/** Browsers don't pull lists: this refreshes the one that it stands in when it is dragged down from its top. */
export function PullToRefresh({ refreshing, onRefresh, coveredHeight = 0, tintColor }: PullToRefreshProps) {
  const place = useRef<HTMLDivElement>(null);
  const start = useRef<number>(undefined);
  const [distance, setDistance] = useState(0);

  const press = useEffectEvent((event: MouseEvent | TouchEvent) => {
    // A press further down the list leaves no start, so `move` ignores the drag and the list just
    // scrolls.
    start.current = place.current?.parentElement?.scrollTop === 0 ? heightOf(event) : undefined;
  });
  const move = useEffectEvent((event: MouseEvent | TouchEvent) => {
    const height = heightOf(event);
    // A pull of 128 gives 2 * 64 * 128 / (128 + 128) = 64, just enough to refresh. The result
    // stays below 128 however long the pull is, and is 0 for a drag upwards.
    if (start.current !== undefined && height !== undefined) setDistance(resist(height - start.current));
  });
  const release = useEffectEvent(() => {
    if (distance >= ENOUGH) onRefresh?.();
    start.current = undefined;
    setDistance(0);
  });

  useEffect(() => {
    const list = place.current?.parentElement;
    const listening = new AbortController();
    // The one signal removes all the listeners together; passive ones don't hold up the browser's
    // scrolling.
    const options = { signal: listening.signal, passive: true };
    for (const name of ['touchstart', 'mousedown'] as const) list?.addEventListener(name, press, options);
    for (const name of ['touchmove', 'mousemove'] as const) list?.addEventListener(name, move, options);
    for (const name of ['touchend', 'touchcancel', 'mouseup', 'mouseleave'] as const) {
      list?.addEventListener(name, release, options);
    }
    return () => listening.abort();
  }, []);

  const room = refreshing ? ENOUGH : distance;
  // During a drag the height has to follow the finger at once; it slides only when the distance is
  // back at 0.
  const slide = distance > 0 ? undefined : 'height 200ms';
  return (
    <div ref={place} style={{ height: room, flexShrink: 0, transition: slide }}>
      {room > 0 && (
        <View style={[styles.indicator, { top: coveredHeight, height: room, opacity: room / ENOUGH }]}>
          <ActivityIndicator
            color={tintColor}
            animating={refreshing || distance >= ENOUGH}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </div>
  );
}

const styles = StyleSheet.create({
  indicator: { position: 'absolute', left: 0, right: 0, justifyContent: 'center' },
});
