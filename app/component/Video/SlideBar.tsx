import { useRef, type RefObject } from 'react';
import { StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import type { Carousel } from '../Carousel/Carousel';

export interface SlideBarProps {
  carouselRef: RefObject<Carousel | null>;
  currentShowIndex: number;
  /** The number of pages. When given, the carousel stops at the last page; otherwise it loops. */
  assetLen?: number;
  /** Pauses the page while it is pressed. */
  setPaused?: (paused: boolean) => void;
}

/** Lies over a page: a tap on its left part goes back, one on the right part goes on. */
export function SlideBar({ carouselRef, currentShowIndex, assetLen, setPaused }: SlideBarProps) {
  const isHeld = useRef(false);
  const hold = () => {
    isHeld.current = true;
    setPaused?.(true);
  };
  const release = () => {
    if (isHeld.current) setPaused?.(false);
    isHeld.current = false;
  };
  const goBack = () => {
    if (currentShowIndex > 0) carouselRef.current?.arrowHandle(true);
  };
  const goOn = () => {
    if (currentShowIndex + 1 !== assetLen) carouselRef.current?.arrowHandle();
  };

  return (
    <View style={styles.bar}>
      <TouchableWithoutFeedback
        accessibilityLabel="Previous"
        onPress={goBack}
        onLongPress={hold}
        onPressOut={release}
      >
        <View style={styles.left} />
      </TouchableWithoutFeedback>
      <TouchableWithoutFeedback
        accessibilityLabel="Next"
        onPress={goOn}
        onLongPress={hold}
        onPressOut={release}
      >
        <View style={styles.right} />
      </TouchableWithoutFeedback>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  left: { width: '30%' },
  right: { width: '70%' },
});
