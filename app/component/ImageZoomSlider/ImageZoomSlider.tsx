/*
 * Lays the images out in one wide strip and moves it sideways behind a window one page wide. While
 * a finger drags, `ImageViewer` reports how far it has gone and `drag` shifts the strip; on
 * letting go, `release` picks a page and `turnTo` or `slideTo` animates the strip there. The dots
 * turn pages through the same `turnTo`. Page and zoom are state held here, so the dots, the zoom
 * button and the viewers stay in step.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  I18nManager,
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import iconZoomAdd from '@/resources/icons/icon_zoom_add.png';
import iconZoomMinus from '@/resources/icons/icon_zoom_minus.png';
import { CommonStyles } from '@/shared/CommonStyles';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import type { SizeText } from '../PreviewImage/getBaseSize';
import { PreviewImage } from '../PreviewImage/PreviewImage';
import { ImageViewer } from '../ZoomImage/ImageViewer';
import type { ZoomReports } from '../ZoomImage/zoomSettings';
import { IDPSpotlightTag, type IDPSpotlightTagProps } from './IDPSpotlightTag';
import { PageDots } from './PageDots';

export interface ImageZoomSliderProps {
  imageUrls: readonly { image_url?: Maybe<string> }[];
  /** The page to show. */
  index?: number;
  size: SizeText;
  minScale?: number;
  maxScale?: number;
  /** A drag that goes further turns the page. */
  flipThreshold?: number;
  pageAnimateTime?: number;
  showAddIcon?: boolean;
  spotlight?: Maybe<IDPSpotlightTagProps['spotlight']>;
  style?: StyleProp<ViewStyle>;
  /**
   * Called as the slide to a new page begins, for swipes and dots alike, but not when `index`
   * changes.
   */
  onChange?: (page: number) => void;
  onMove?: ZoomReports['onMove'];
  /**
   * Receives a function that runs `onCancel` when called.
   */
  onDoubleClick?: (cancel: () => void) => void;
  onCancel?: () => void;
  /**
   * Takes effect only where `hasNativeDriver` is true as well.
   */
  useNativeDriver?: boolean;
  innerTestID?: string;
}

const { width } = CommonStyles;
const height = scale(318);
/** In units per millisecond; a quicker flick turns the page however short it is. */
const flickSpeed = 0.7;
const readingDirection = I18nManager.isRTL ? -1 : 1;

/**
 * Where the strip stands when a page is in view. With a width of 400, page 2 rests at -800, or at
 * 800 when reading from right to left.
 */
const restingOffset = (page: number) => -width * page * readingDirection;

/** Images side by side, turned by swiping; all share one zoom. */
export function ImageZoomSlider({
  imageUrls,
  index = 0,
  size,
  minScale = 1,
  maxScale = 1.5,
  flipThreshold = 80,
  pageAnimateTime = 500,
  showAddIcon = false,
  spotlight,
  style,
  onChange,
  onMove,
  onDoubleClick,
  onCancel,
  useNativeDriver = false,
  innerTestID,
}: ImageZoomSliderProps) {
  const [page, setPage] = useState(index);
  // The `index` prop last acted upon, not the page shown: after a swipe `page` differs from it,
  // and comparing `index` with `page` would undo the swipe.
  const [lastIndex, setLastIndex] = useState(index);
  const [zoom, setZoom] = useState(minScale);
  const [offset] = useState(() => new Animated.Value(restingOffset(index)));
  // A ref, since it changes throughout a drag and nothing rendered depends on it.
  const dragged = useRef(0);
  const pageCount = imageUrls.length;

  // Setting state while rendering makes React render again at once, so the old page is never
  // painted with the new index.
  if (index !== lastIndex) {
    setLastIndex(index);
    setPage(index);
  }
  // Jumps without sliding, before the screen is painted, so that strip and dots change together.
  useLayoutEffect(() => offset.setValue(restingOffset(lastIndex)), [offset, lastIndex]);

  const slideTo = (toPage: number, duration: number) => {
    // Otherwise a later release without a drag would still count the old distance and turn the
    // page.
    dragged.current = 0;
    Animated.timing(offset, {
      toValue: restingOffset(toPage),
      duration,
      useNativeDriver: useNativeDriver && hasNativeDriver,
    }).start();
  };

  const turnTo = (toPage: number) => {
    // No page lies there, so the strip springs back and `onChange` stays silent. The dots rely on
    // this check too.
    if (toPage < 0 || toPage >= pageCount) return slideTo(page, 150);
    slideTo(toPage, pageAnimateTime);
    setPage(toPage);
    onChange?.(toPage);
  };

  const drag = (overflow: number) => {
    dragged.current = overflow;
    // The overflow counts from the resting place of the current page, not from the last position,
    // so it must not be added up.
    offset.setValue(restingOffset(page) + overflow);
  };

  const release = (speed: number) => {
    // Multiplying by the reading direction makes a positive value mean the previous page in both
    // directions. From page 1, a distance of -81 read from left to right gives 1 - (-1), page 2.
    const flick = speed * readingDirection;
    const distance = dragged.current * readingDirection;
    if (Math.abs(flick) > flickSpeed) turnTo(page - Math.sign(flick));
    else if (Math.abs(distance) > flipThreshold) turnTo(page - Math.sign(distance));
    else slideTo(page, 150);
  };

  // A zoom between the limits, say 1.2 set by a viewer, counts as enlarged, so the button then
  // returns to `minScale`.
  const isSmallest = zoom === minScale;
  return (
    <View style={[styles.frame, style]}>
      <View style={styles.window}>
        <Animated.View
          style={[styles.strip, { width: width * pageCount, transform: [{ translateX: offset }] }]}
        >
          {imageUrls.map(({ image_url }, position) => (
            <ImageViewer
              key={position}
              innerTestID={innerTestID}
              cropWidth={width}
              cropHeight={height}
              currentScale={zoom}
              minScale={minScale}
              maxScale={maxScale}
              maxOverflow={pageCount > 1 ? 300 : 0}
              changeScale={setZoom}
              horizontalOuterRangeOffset={drag}
              responderRelease={release}
              onMove={onMove}
              onDoubleClick={() => onDoubleClick?.(() => onCancel?.())}
            >
              <PreviewImage
                source={{ uri: image_url }}
                size={size}
                resizeMode="cover"
                style={styles.image}
                innerTestID={`${position}_preview_image`}
              />
            </ImageViewer>
          ))}
        </Animated.View>
        {spotlight && <IDPSpotlightTag spotlight={spotlight} />}
      </View>
      {pageCount > 1 && <PageDots {...{ page, pageCount, turnTo }} />}
      {showAddIcon && (
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={isSmallest ? 'Zoom in' : 'Zoom out'}
          hitSlop={scale(10)}
          style={styles.zoomButton}
          onPress={() => setZoom(isSmallest ? maxScale : minScale)}
        >
          <Image source={isSmallest ? iconZoomAdd : iconZoomMinus} />
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { backgroundColor: CommonStyles.color.brightWhite },
  window: { width, overflow: 'hidden' },
  strip: { flexDirection: 'row', alignItems: 'center' },
  image: { width, height },
  zoomButton: { position: 'absolute', top: scale(14), right: scale(15), width: scale(24), height: scale(24) },
});
