/*
 * Turns a restaurant's opening state into a card with up to three lines of text, or hands back the
 * page's own bar when there is nothing to report. The wording is decided in statusCard; this
 * component only lays it out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';
import { bannerStyles } from './bannerStyles';
import { statusCard, type RestaurantOpening } from './statusCard';

export interface RestaurantStatusBannerProps extends RestaurantOpening {
  /** The page's own bar, for a restaurant that takes orders. */
  renderOtherBanner?: ReactNode;
  innerTestID?: string;
}

/** Replaces a page's bottom bar while the restaurant can't take an order. */
export function RestaurantStatusBanner({
  renderOtherBanner,
  innerTestID = '',
  ...opening
}: RestaurantStatusBannerProps) {
  const { title, secondLine, subline } = statusCard(opening);
  // The title alone decides: without one no card is shown, and if renderOtherBanner is missing
  // too, nothing appears.
  if (!title) {
    return renderOtherBanner;
  }
  // The !! checks keep an empty string, such as the subline of a paused marketplace restaurant,
  // from becoming bare text inside a View, which React Native doesn't allow.
  return (
    <View {...testID(innerTestID)} style={[bannerStyles.card, styles.raised]}>
      <Text {...testID('restaurant_status_title')} style={FontStyle.ParagraphMediumMed}>
        {title}
      </Text>
      {!!secondLine && <Text style={FontStyle.ParagraphSmall}>{secondLine}</Text>}
      {!!subline && (
        <Text {...testID('restaurant_status_desc')} style={styles.subline}>
          {subline}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  raised: CommonStyles.shadowBlack20,
  subline: { ...FontStyle.ParagraphXSmall, marginTop: scale(2) },
});
