/*
 * Pairs one Animated.Value with a scroll view renderer that writes the vertical offset into it,
 * while the caller's own onScroll still runs as the event's listener.
 */
import { type Ref, useState } from 'react';
import { Animated, type ScrollView, type ScrollViewProps } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';

type ScrollerProps = ScrollViewProps & { ref?: Ref<ScrollView> };

/** An animated value that follows the scrolling on the native driver. */
export function useScrollOffset() {
  // The initializer runs once, so the value and the renderer stay the same objects and a render
  // can't put the offset back to 0.
  const [followed] = useState(() => {
    const offset = new Animated.Value(0);
    const renderScrollComponent = ({ onScroll, ...props }: ScrollerProps) => (
      <Animated.ScrollView
        {...props}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasNativeDriver,
          listener: onScroll,
        })}
      />
    );
    return { offset, renderScrollComponent };
  });
  return followed;
}
