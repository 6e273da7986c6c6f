/*
 * Shows one full-width image page and keeps count of how long it still has to stay. One effect
 * fills `timeLeft` when the page becomes shown or is restarted; the other hands that time to
 * videoAnimationBar while the page runs and, in its cleanup, subtracts what has passed. The page
 * sets no timer of its own.
 */
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Carousel } from '../Carousel/Carousel';
import { PreviewImage } from '../PreviewImage/PreviewImage';
import { useIsInFront } from '../useIsInFront';
import { ImageAnimationTime } from '../Video/carouselAsset';
import { SlideBar } from '../Video/SlideBar';

export interface CoverImageCardProps {
  imageUrl: string;
  /** The index of this page. */
  index: number;
  currentShowIndex: number;
  /** Changing this number restarts the page. */
  showing: number;
  assetLen: number;
  height: number;
  /** Whether pages advance automatically. */
  isAutoScroll: boolean;
  setPaused: (paused: boolean) => void;
  carouselRef: RefObject<Carousel | null>;
  videoAnimationBar: (seconds: number, index: number) => void;
  onStopAnimation: () => void;
}

/** A page with an image. Its timer runs while it is current, loaded and visible, and pauses while it is pressed. */
export function CoverImageCard({
  imageUrl,
  index,
  currentShowIndex,
  showing,
  assetLen,
  height,
  isAutoScroll,
  setPaused,
  carouselRef,
  videoAnimationBar,
  onStopAnimation,
}: CoverImageCardProps) {
  const isInFront = useIsInFront();
  // Stays true once set, so a page that is returned to runs without waiting for its image.
  const [isLoaded, setLoaded] = useState(false);
  /** In ms. */
  const timeLeft = useRef(0);
  const isShown = currentShowIndex === index && isLoaded;
  const isRunning = isShown && isAutoScroll && isInFront;

  // Effect events read the newest callbacks and index, so a new callback from the parent does not
  // restart the running time.
  const start = useEffectEvent(() => videoAnimationBar(timeLeft.current / 1000, index));
  const stop = useEffectEvent(onStopAnimation);

  // Has to stay above the next effect, which reads the value in the same commit. On a restart
  // React runs the old cleanup first, so its subtraction does not touch the fresh time.
  useEffect(() => {
    if (isShown) timeLeft.current = ImageAnimationTime * 1000;
  }, [isShown, showing]);
  useEffect(() => {
    if (!isRunning || timeLeft.current <= 0) return undefined;
    const startTime = Date.now();
    start();
    return () => {
      // If ImageAnimationTime were 5, a pause after 2 seconds would leave 3000 ms, and the next
      // start would ask for 3 seconds.
      timeLeft.current -= Date.now() - startTime;
      stop();
    };
  }, [isRunning, showing]);

  return (
    <View style={styles.page}>
      <PreviewImage
        isFixSize
        size="414x574"
        source={{ uri: imageUrl }}
        resizeMode="cover"
        style={{ width: CommonStyles.width, height }}
        innerTestID={`${index}_carousel_image_on_restaurant_detail_page`}
        onLoad={() => setLoaded(true)}
      />
      <SlideBar
        carouselRef={carouselRef}
        currentShowIndex={currentShowIndex}
        assetLen={assetLen}
        setPaused={setPaused}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { width: CommonStyles.width } });
