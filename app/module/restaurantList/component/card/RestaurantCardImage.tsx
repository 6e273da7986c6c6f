/*
 * Renders one pressable image of a restaurant, sized by whether the restaurant is local, and
 * darkens it if a dimming is given. Height, requested image size and overlay are all derived from
 * the props, and the component holds no state.
 */
import { memo, useMemo } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { LinearGradientOverlay, PreviewImage, testID } from '@/component';
import { isAndroid } from '@/platform/os';
import { Resources } from '@/resources';
import { emptyLongPressFn } from '@/shared/emptyLongPressFn';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { CARD_WIDTH, cardStyles } from './cardStyles';

/**
 * Unscaled, as the badge in RestaurantCard also needs it; the image applies scale itself.
 */
export const imageHeight = (isLocalRestaurant: boolean) => (isLocalRestaurant ? 165 : 218);

export type Dimming = 'closed' | 'paused';

/**
 * The opacity serves the gradient, the overlay picture serves Android. The overlays are functions,
 * so a picture is looked up when it is drawn and not when this module loads.
 */
const dimmings = {
  closed: { opacity: 0.4, overlay: () => Resources.overlay.restaurantCard.closeForTonight },
  paused: { opacity: 0.6, overlay: () => Resources.overlay.restaurantCard.dinnerRush },
};

const BLACK = 'rgb(35, 31, 32)';

interface RestaurantCardImageProps {
  url: Maybe<string>;
  /** Its page in the carousel, whose first lies over the same image; absent for the image beneath. */
  index?: number;
  dimming?: Dimming;
  isLocalRestaurant: boolean;
  onPress: () => void;
  innerTestID?: string;
}

/** One image of a restaurant. */
export const RestaurantCardImage = memo(function RestaurantCardImage({
  url,
  index,
  dimming,
  isLocalRestaurant,
  onPress,
  innerTestID,
}: RestaurantCardImageProps) {
  const height = scale(imageHeight(isLocalRestaurant));
  // Memoised so that a new render hands PreviewImage the same style and source objects while
  // height and url are unchanged.
  const style = useMemo(() => ({ width: CARD_WIDTH, height }), [height]);
  const source = useMemo(() => ({ uri: url }), [url]);
  // Both 0 and an absent index are falsy, so the carousel's first page and the image beneath it
  // ask for the same 315x218 picture; pages from 1 on ask for 315x267. Local restaurants use
  // 315x165 for each page.
  const ownSize = index ? '315x267' : '315x218';
  return (
    <Pressable
      {...(innerTestID && testID(innerTestID))}
      // The text below is the same button, and has a name.
      tabIndex={-1}
      onPress={onPress}
      onLongPress={emptyLongPressFn}
      style={style}
    >
      <PreviewImage
        source={source}
        size={isLocalRestaurant ? '315x165' : ownSize}
        scaleBase="width"
        resizeMode="cover"
        showPlaceholderImg
        // The carousel's first page fades in over the same image.
        style={[style, index !== 0 && cardStyles.image]}
      />
      {dimming && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          {isAndroid ? (
            <Image source={dimmings[dimming].overlay()} resizeMode="stretch" style={style} />
          ) : (
            <LinearGradientOverlay startColor={BLACK} stopOpacity={dimmings[dimming].opacity} />
          )}
        </View>
      )}
    </Pressable>
  );
});
