/*
 * Stacks the parts of one card: images, an optional ribbon, the paused corner, the text and one of
 * two brand marks. What differs per restaurant comes in as props, what its list cell settles comes
 * from RestaurantCardContext. Being memoised, the card renders again just when a prop or that
 * context changes.
 */
import { memo, use } from 'react';
import { View } from 'react-native';
import { testID } from '@/component';
import type { Maybe } from '@/shared/format/Maybe';
import { RestaurantCardContext } from '../../delivery/RestaurantCardContext';
import type { RestaurantCardRecord } from '../../delivery/type';
import { LocalLogo, SignatureBadge } from './BrandMarks';
import { CardImages } from './CardImages';
import { cardStyles } from './cardStyles';
import { PausedCorner } from './PausedCorner';
import { imageHeight } from './RestaurantCardImage';
import { RestaurantCardInfo } from './RestaurantCardInfo';
import { Ribbon } from './Ribbon';

interface RestaurantCardProps {
  restaurant: RestaurantCardRecord;
  isFirstInList: boolean;
  /** When the list was loaded. */
  timeStamp: Maybe<number>;
  onPress: () => void;
}

/** A restaurant's images and text. */
export const RestaurantCard = memo(function RestaurantCard(props: RestaurantCardProps) {
  // CardImages receives the props whole; the card itself reads just these two.
  const { restaurant, onPress } = props;
  const { isLocalRestaurant = false, rlpShowBrandCategoryToggle } = use(RestaurantCardContext);
  // Coming soon wins over the record's own flag. The colour still comes from the record, and
  // Ribbon has a fallback if there is none.
  const ribbon = restaurant.isComingSoon ? 'preview' : restaurant.RLP_flag;

  // Later siblings are painted over earlier ones, so the ribbon and the corner must follow the
  // images.
  return (
    <View {...testID(`${restaurant.restaurant_name_view.brand_name} restaurant`)} style={cardStyles.card}>
      <CardImages {...props} />
      {!!ribbon && <Ribbon text={ribbon} color={restaurant.RLP_flag_background_color} />}
      {(restaurant.isPausedForOrders || restaurant.isHDRPaused) && <PausedCorner />}
      <RestaurantCardInfo restaurant={restaurant} linkTo={onPress} />
      {rlpShowBrandCategoryToggle && !isLocalRestaurant && (
        <SignatureBadge imageHeight={imageHeight(isLocalRestaurant)} />
      )}
      {isLocalRestaurant && !!restaurant.small_logo_image_url && (
        <LocalLogo address={restaurant.small_logo_image_url} top={87} />
      )}
    </View>
  );
});
