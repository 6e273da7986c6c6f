/*
 * Derives the start of a drag and the strip's rest from touches and scroll events. The first
 * scroll under a finger starts a drag; `onSettle` gets the last offset when `restingTime` has
 * passed without a scroll, a finger or a held mouse button.
 */
import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import { isMouseDown } from '../browser/mouseDrag.web';
import type { PagingScrollViewProps } from './PagingScrollView';

const restingTime = 120;

/** Browsers send no event for the start of a drag, and not all send one for the end of a scroll. */
export function PagingScrollView({ onDragStart, onOffset, onSettle, ...rest }: PagingScrollViewProps) {
  const touch = useRef({ isDown: false, drags: false });
  const offset = useRef(0);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Under a finger this only stops the old timer, and `lift` starts the next one. While a mouse
  // button is held, the timer starts itself again.
  const settleSoon = () => {
    clearTimeout(settling.current);
    if (touch.current.isDown) return;
    settling.current = setTimeout(
      () => (isMouseDown() ? settleSoon() : onSettle(offset.current)),
      restingTime,
    );
  };
  const lift = () => {
    const { drags } = touch.current;
    // The reset comes first, because `settleSoon` starts no timer while `isDown` is true.
    touch.current = { isDown: false, drags: false };
    if (drags) settleSoon();
  };

  useEffect(() => () => clearTimeout(settling.current), []);

  return (
    <ScrollView
      {...rest}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onTouchStart={() => {
        touch.current.isDown = true;
      }}
      onTouchEnd={lift}
      onTouchCancel={lift}
      onScroll={({ nativeEvent }) => {
        if (touch.current.isDown && !touch.current.drags) {
          touch.current.drags = true;
          onDragStart();
        }
        offset.current = nativeEvent.contentOffset.x;
        onOffset(offset.current);
        settleSoon();
      }}
    />
  );
}
