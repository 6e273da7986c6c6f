/*
 * Draws a restaurant's pictures in two layers: a still first image that is there from the start,
 * and a carousel mounted over it when the card is at rest and has at least two images. Both layers
 * take their dimming, local flag and press handler from useLook, so they agree. The still image
 * stays mounted below, so something is visible while the carousel loads its own.
 */
import { use, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Carousel } from '@/component';
import type { Maybe } from '@/shared/format/Maybe';
import { scale } from '@/shared/scale';
import { RestaurantCardContext } from '../../delivery/RestaurantCardContext';
import { RestaurantListEvent } from '../../delivery/RestaurantListEvent';
import type { RestaurantCardRecord } from '../../delivery/type';
import { CARD_WIDTH } from './cardStyles';
import { type Dimming, imageHeight, RestaurantCardImage } from './RestaurantCardImage';
import { useArrowWindow } from './useArrowWindow';
import { useIsAtRest } from './useIsAtRest';

interface CardImagesProps {
  restaurant: RestaurantCardRecord;
  isFirstInList: boolean;
  /** When the list was loaded: the images then start from the first. */
  timeStamp: Maybe<number>;
  onPress: () => void;
}

function dimmingOf(card: RestaurantCardRecord): Dimming | undefined {
  // The order sets the precedence: a restaurant that is both closed and paused is dimmed as
  // closed.
  if (card.isClosed || card.isHDRClosed || card.isHDRPaused) return 'closed';
  return card.isPausedForOrders ? 'paused' : undefined;
}

function useLook({ restaurant, onPress }: CardImagesProps) {
  const { isLocalRestaurant = false } = use(RestaurantCardContext);
  return { dimming: dimmingOf(restaurant), isLocalRestaurant, onPress };
}

function ImageCarousel(props: CardImagesProps) {
  const { restaurant, isFirstInList, timeStamp } = props;
  const look = useLook(props);
  const showArrow = useArrowWindow(restaurant.id, isFirstInList);
  const carousel = useRef<Carousel>(null);
  // Keeps the time stamp from the mount, since the initial state ignores later values. The effect
  // below therefore does nothing on mount, and a reload with a new stamp moves the carousel back
  // to page 0.
  const [firstTimeStamp] = useState(timeStamp);
  useEffect(() => {
    if (timeStamp !== firstTimeStamp) {
      carousel.current?.placeCritical(0);
    }
  }, [timeStamp, firstTimeStamp]);

  // The page number is part of each key, so an image that is listed twice still gets distinct
  // keys. The arrow also stays hidden while the restaurant is paused for orders.
  return (
    <Carousel
      ref={carousel}
      style={StyleSheet.absoluteFill}
      showArrow={showArrow && !restaurant.isPausedForOrders}
      onScrollEnd={(page) => RestaurantListEvent.imageCarouselViewed(restaurant, page)}
      innerTestID={`${restaurant.restaurant_name_view.brand_name}_carousel_image_on_rlp`}
    >
      {restaurant.carousel_images.map(({ image_url }, page) => (
        <RestaurantCardImage key={`${page} ${image_url}`} {...look} url={image_url} index={page} />
      ))}
    </Carousel>
  );
}

/** The restaurant's first image, and over it all of them to swipe through once the list is at rest. */
export function CardImages(props: CardImagesProps) {
  const { id, carousel_images: images, restaurant_name_view: names } = props.restaurant;
  const look = useLook(props);
  const isAtRest = useIsAtRest(id);
  // Also true for an empty list; the still image then gets an undefined url.
  const isOnly = images.length < 2;
  const hasCarousel = !isOnly && isAtRest;
  // While the carousel covers it, the still image drops its dimming, because the carousel's images
  // carry it themselves. The large-image test id is set only when no carousel can follow.
  return (
    <View style={{ width: CARD_WIDTH, height: scale(imageHeight(look.isLocalRestaurant)) }}>
      <RestaurantCardImage
        {...look}
        dimming={hasCarousel ? undefined : look.dimming}
        url={images[0]?.image_url}
        innerTestID={isOnly ? `${names.brand_name}_large_hero_image_on_rlp` : undefined}
      />
      {hasCarousel && <ImageCarousel {...props} />}
    </View>
  );
}
