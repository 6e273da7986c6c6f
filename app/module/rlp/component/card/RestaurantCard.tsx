/*
 * Draws a restaurant's card: its pictures at the top, then the ribbon, paused corner, details and
 * brand mark that its state calls for. Facts about the restaurant come from the record, while the
 * context tells whether the card is for a local restaurant and whether brand marks are wanted.
 * Pictures turns the record into a dimming and shares it among all pictures, and a press on a
 * picture or on the details leads to the same handler.
 */
import { memo, use, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

import { Carousel, testID } from '../../../../component';
import type { Maybe } from '../../../../shared/format/Maybe';
import { scale } from '../../../../shared/scale';
import { RestaurantCardContext } from '../../../restaurant';
import type { RestaurantCardRecord } from '../../../restaurant/type';
import { LocalLogo, SignatureBadge } from './BrandMarks';
import { CARD_WIDTH, cardStyles } from './cardStyles';
import { PausedCorner } from './PausedCorner';
import { type Dimming, pictureHeight, RestaurantCardImage } from './RestaurantCardImage';
import { RestaurantCardInfo } from './RestaurantCardInfo';
import { Ribbon } from './Ribbon';

interface RestaurantCardProps {
  restaurant: RestaurantCardRecord;
  showArrow: boolean;
  onSwipe: (page: number) => void;
  onPress: () => void;
  /** When the list was loaded: the pictures then start from the first. */
  timeStamp: Maybe<number>;
}

/**
 * Closed is tested first and wins: a restaurant that is paused for orders while its kitchen is
 * paused is dimmed as 'closed', not as 'paused'.
 */
function dimmingOf(card: RestaurantCardRecord): Dimming | undefined {
  if (card.isClosed || card.isHDRClosed || card.isHDRPaused) return 'closed';
  return card.isPausedForOrders ? 'paused' : undefined;
}

/** The restaurant's pictures, to swipe through when there are several. */
function Pictures({ restaurant, showArrow, onSwipe, onPress, timeStamp }: RestaurantCardProps) {
  const { isLocalRestaurant = false } = use(RestaurantCardContext);
  const { id, restaurant_name_view: names, carousel_images: pictures } = restaurant;
  const look = { dimming: dimmingOf(restaurant), isLocalRestaurant, onPress };

  const carousel = useRef<Carousel>(null);
  // Runs before the screen is painted, so a card that gets another restaurant or a reloaded list
  // does not first show the old page. With a single picture there is no carousel, and the optional
  // call does nothing.
  useLayoutEffect(() => carousel.current?.placeCritical(0), [id, timeStamp]);

  // One picture or none gives a plain image, whose url is undefined when there is none. In the
  // carousel the page is part of the key, so the same address may occur twice.
  return pictures.length > 1 ? (
    <Carousel
      ref={carousel}
      style={{ width: CARD_WIDTH, height: scale(pictureHeight(isLocalRestaurant)) }}
      showArrow={showArrow && !restaurant.isPausedForOrders}
      onScrollEnd={onSwipe}
      innerTestID={`${names.brand_name}_carousel_image_on_rlp`}
    >
      {pictures.map(({ image_url }, page) => (
        <RestaurantCardImage key={`${page} ${image_url}`} {...look} url={image_url} index={page} />
      ))}
    </Carousel>
  ) : (
    <RestaurantCardImage
      {...look}
      url={pictures[0]?.image_url}
      innerTestID={`${names.brand_name}_large_hero_image_on_rlp`}
    />
  );
}

/** A restaurant at a glance. */
export const RestaurantCard = memo(function RestaurantCard(props: RestaurantCardProps) {
  const { restaurant, onPress } = props;
  const { isLocalRestaurant = false, rlpShowBrandCategoryToggle } = use(RestaurantCardContext);
  // Coming soon takes precedence over the restaurant's own flag; the colour is still that of the
  // flag.
  const ribbon = restaurant.isComingSoon ? 'preview' : restaurant.RLP_flag;

  // The double negations keep an empty string from becoming a child of the View, where React
  // Native does not accept bare text. The signature badge and the local logo exclude each other
  // through isLocalRestaurant.
  return (
    <View {...testID(`${restaurant.restaurant_name_view.brand_name} restaurant`)} style={cardStyles.card}>
      <Pictures {...props} />
      {!!ribbon && <Ribbon text={ribbon} color={restaurant.RLP_flag_background_color} />}
      {(restaurant.isPausedForOrders || restaurant.isHDRPaused) && <PausedCorner />}
      <RestaurantCardInfo restaurant={restaurant} linkTo={onPress} />
      {rlpShowBrandCategoryToggle && !isLocalRestaurant && (
        <SignatureBadge pictureHeight={pictureHeight(isLocalRestaurant)} />
      )}
      {isLocalRestaurant && !!restaurant.small_logo_image_url && (
        <LocalLogo address={restaurant.small_logo_image_url} top={87} />
      )}
    </View>
  );
});
