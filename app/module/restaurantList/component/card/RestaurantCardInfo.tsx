/*
 * Renders the text half of a card as one button: name, a row of facts, and a description unless
 * the restaurant is local. Flags from the record and from RestaurantCardContext decide which facts
 * appear. The last fact is either an arrival estimate or the reason why ordering is impossible,
 * never both.
 */
import { memo, use } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { RatingScore, testID, Text } from '@/component';
import { useToday } from '@/component/useToday';
import { CommonStyles } from '@/shared/CommonStyles';
import { emptyLongPressFn } from '@/shared/emptyLongPressFn';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { RestaurantCardContext } from '../../delivery/RestaurantCardContext';
import type { RestaurantCardRecord } from '../../delivery/type';
import { cardStyles, smallStar } from './cardStyles';
import { ETA } from './ETA';
import { Facts } from './Facts';
import { cardStatusText } from './statusText';

interface RestaurantCardInfoProps {
  restaurant: RestaurantCardRecord;
  /**
   * The card passes the same handler here as to its images, so a tap on either does the same.
   */
  linkTo: () => void;
}

interface EstimateTimeProps {
  restaurant: RestaurantCardRecord;
}

/** Why a restaurant can't be ordered from now. */
function EstimateTime({ restaurant }: EstimateTimeProps) {
  // The status may be worded relative to the current day, as in "Open tomorrow", so it can go out
  // of date while the restaurant's record stays the same.
  useToday();
  return (
    <View style={restaurant.cardFeature && styles.pill}>
      <Text
        {...testID(`${restaurant.restaurant_name_view.brand_name}_restaurant_status_text_on_rlp`)}
        style={[cardStyles.status, restaurant.cardFeature && styles.pillText]}
      >
        {cardStatusText(restaurant)}
      </Text>
    </View>
  );
}

/** The card's text, under the images. */
export const RestaurantCardInfo = memo(function RestaurantCardInfo({
  restaurant,
  linkTo,
}: RestaurantCardInfoProps) {
  const { exactETA, isLocalRestaurant, isTolvikSpot, rlpShowBrandCategoryToggle } =
    use(RestaurantCardContext);
  const { restaurant_name_view: names, taste_rating, cuisine_name, price_rating, isComingSoon } = restaurant;
  // Either flag is enough, and absent flags count as not available.
  const isAvailable = !!(restaurant.isAvailable || restaurant.isHDRAvailable);
  // With this false, neither the estimate nor the status is shown, whatever the availability.
  const showsTime = !isComingSoon && !isTolvikSpot;
  // For example, mark('price_rate') yields the test ID "<brand name>_price_rate_on_rlp".
  const mark = (part: string) => testID(`${names.brand_name}_${part}_on_rlp`);

  // The closed style fades just the name and the facts; divider and description lie outside that
  // view. The extra top padding depends on the same condition as the SignatureBadge in
  // RestaurantCard, so the two must change together. In the facts, `!!` keeps a rating of 0 or an
  // empty string from becoming a child itself. An available restaurant without a time range shows
  // no time at all, and an empty status text draws no empty pill.
  return (
    <Pressable
      role="button"
      onPress={linkTo}
      onLongPress={emptyLongPressFn}
      style={[cardStyles.info, rlpShowBrandCategoryToggle && !isLocalRestaurant && cardStyles.infoUnderBadge]}
    >
      <View style={(restaurant.isClosed || restaurant.isHDRClosed) && cardStyles.closed}>
        <Text {...mark('brand_name')} numberOfLines={2} style={cardStyles.name}>
          {names.brand_name}
        </Text>
        <Facts>
          {!isComingSoon && !isLocalRestaurant && !!taste_rating && (
            <RatingScore
              rating={taste_rating}
              ratingStyle={smallStar}
              innerTestID={`${names.brand_name}_rating_score_on_rlp`}
            />
          )}
          {!!cuisine_name && (
            <Text
              {...mark('dietary')}
              numberOfLines={1}
              style={[cardStyles.fact, cardStyles.cuisine, isLocalRestaurant && cardStyles.localFact]}
            >
              {cuisine_name}
            </Text>
          )}
          {!!price_rating && (
            <Text {...mark('price_rate')} numberOfLines={1} style={cardStyles.fact}>
              {FormatUtil.formatPriceRating(price_rating)}
            </Text>
          )}
          {showsTime && isAvailable && !!restaurant.eta_time_range && (
            <ETA
              timeRange={restaurant.eta_time_range}
              fasPassTimeRange={isLocalRestaurant ? null : restaurant.fast_pass_eta_time_range}
              exactETA={exactETA}
              isLocalRestaurant={isLocalRestaurant}
              innerTestID={`${names.brand_name}_estimate_time`}
            />
          )}
          {showsTime && !isAvailable && !!cardStatusText(restaurant) && (
            <EstimateTime restaurant={restaurant} />
          )}
        </Facts>
      </View>
      {!isLocalRestaurant && (
        <>
          <View style={cardStyles.divider} />
          <Text {...mark('short_description')} numberOfLines={2} style={cardStyles.description}>
            {restaurant.short_description}
          </Text>
        </>
      )}
    </Pressable>
  );
});

/**
 * Applied just to cards with a cardFeature; other cards show the status as plain text.
 */
const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: scale(8),
    borderRadius: scale(10),
    backgroundColor: CommonStyles.color.lightForestGreen,
  },
  pillText: { color: CommonStyles.Text.OnInteractive },
});
