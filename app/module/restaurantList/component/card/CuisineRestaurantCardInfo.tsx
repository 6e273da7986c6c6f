/*
 * Writes the text half of a cuisine card: name, a row of facts, a divider, and then either the
 * matching dishes or a description. Local restaurants get an eyebrow line and no rating or
 * fast-pass mark. Opening status decides the last fact, an arrival estimate or a status text. The
 * parent supplies the local flag, so image and text follow the same decision.
 */
import { StyleSheet, View } from 'react-native';
import { RatingScore, Text } from '@/component';
import { useToday } from '@/component/useToday';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { TolvikRestaurantStatusView } from '@/shared/vocabulary';
import { cardStyles, smallStar } from './cardStyles';
import { CuisineDishItems } from './CuisineDishItems';
import { ETA } from './ETA';
import { Facts } from './Facts';
import type { CuisineResult } from './openCuisineResult';
import { foundStatusText } from './statusText';

interface CuisineRestaurantCardInfoProps extends CuisineResult {
  exactETA: boolean;
  isLocalRestaurant: boolean;
  rlpShowBrandCategoryToggle: boolean;
}

/** The text of a cuisine result's card, with the matching dishes. */
export function CuisineRestaurantCardInfo({
  exactETA,
  isLocalRestaurant,
  rlpShowBrandCategoryToggle,
  ...found
}: CuisineRestaurantCardInfoProps) {
  // The return value is not used; the hook is called for its effect on this component alone.
  useToday();
  const { restaurant } = found;
  const { status, eta_time_range, price_rating, taste_rating } = restaurant;
  const names = restaurant.restaurant_name_view;
  // When this holds, the same time range is passed to ETA twice, as the normal and as the
  // fast-pass estimate. Otherwise the fast-pass range is null and ETA leaves out its lightning
  // mark.
  const hasFastPass = !isLocalRestaurant && restaurant.enable_priority_eta;

  // The extra room under the image uses the same condition as the badge in the card, so the two
  // must change together. The conditions inside Facts are turned into booleans on purpose: a
  // rating of 0 becomes false and is skipped along with its dot, whereas a bare 0 would be handed
  // on as a child outside any text. A status other than OPEN shows the status text, but only
  // CLOSED applies the closed style, and that style ends above the divider, so dishes keep their
  // normal look.
  return (
    <View
      style={[cardStyles.info, rlpShowBrandCategoryToggle && !isLocalRestaurant && cardStyles.infoUnderBadge]}
    >
      <View style={status === TolvikRestaurantStatusView.CLOSED && cardStyles.closed}>
        {isLocalRestaurant && <Text style={styles.eyebrow}>LOCAL RESTAURANT</Text>}
        <Text numberOfLines={2} style={cardStyles.name}>
          {names?.brand_name}
        </Text>
        <Facts>
          {!isLocalRestaurant && !!taste_rating && (
            <RatingScore rating={taste_rating} ratingStyle={smallStar} />
          )}
          {!!restaurant.primary_cuisine && (
            <Text
              numberOfLines={1}
              style={[cardStyles.fact, cardStyles.cuisine, isLocalRestaurant && cardStyles.localFact]}
            >
              {restaurant.primary_cuisine}
            </Text>
          )}
          {!!price_rating && (
            <Text style={cardStyles.fact}>{FormatUtil.formatPriceRating(price_rating)}</Text>
          )}
          {status === TolvikRestaurantStatusView.OPEN ? (
            <ETA
              timeRange={eta_time_range}
              fasPassTimeRange={hasFastPass ? eta_time_range : null}
              exactETA={exactETA}
              isLocalRestaurant={isLocalRestaurant}
              innerTestID={`${names?.brand_name}_estimate_time`}
            />
          ) : (
            <Text style={cardStyles.status}>{foundStatusText(restaurant)}</Text>
          )}
        </Facts>
      </View>
      <View style={cardStyles.divider} />
      {restaurant.from_you_search_item_list?.length ? (
        <CuisineDishItems {...found} />
      ) : (
        <Text numberOfLines={2} style={cardStyles.description}>
          {restaurant.short_description}
        </Text>
      )}
    </View>
  );
}

/**
 * Only the local eyebrow needs a style of its own; the other text styles come from cardStyles.
 */
const styles = StyleSheet.create({
  eyebrow: { ...FontStyle.EyebrowXSmallAlt, marginBottom: scale(4), color: CommonStyles.Text.Subtle },
});
