/*
 * Shows meal kit orders to be rated as cards with a strip of dish pictures that scrolls sideways.
 * Pressing a card, on the strip or outside it, dispatches the request for that order's survey
 * items. Paging and dots come from the shared carousel.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { ChevronSmallIcon, PreviewImage, Text } from '@/component';
import { actionsOf, dispatch } from '@/framework';
import { Resources } from '@/resources';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import type { RatingBannerOrderRecord } from '../../type';
import { sectionStyles } from '../Section';
import { RateCarousel } from './RateCarousel';

/**
 * The card and the carousel both take this height. It is fixed, so a card whose order has no items
 * is as tall as the rest.
 */
const CARD_HEIGHT = scale(146);

function YKRateItem({ order }: { order: RatingBannerOrderRecord }) {
  // Shared by the outer card and the touch area inside the strip, so that a tap on the pictures
  // does the same as a tap beside them. The inner area is not accessible on its own, which spares
  // screen readers a second, unlabelled element for the same action.
  const rate = () =>
    dispatch(
      actionsOf('ykOrderSurvey').getYKOrderSurveyItems({ orderId: order.order_id, pageSource: 'Home' }),
    );
  return (
    <Pressable role="button" style={[sectionStyles.card, styles.card]} onPress={rate}>
      <View style={sectionStyles.line}>
        <PreviewImage
          source={{ uri: order.small_logo_image_url }}
          size="40x40"
          showPlaceholderImg
          failedImage={Resources.icons.order.tolvik_tracking_banner}
          style={sectionStyles.round}
        />
        <View style={sectionStyles.grow}>
          <Text numberOfLines={1} style={sectionStyles.name}>{`Rate your ${order.brand_name} order`}</Text>
          <Text numberOfLines={1} style={[sectionStyles.fact, styles.hint]}>
            Help us improve your experience
          </Text>
        </View>
        <ChevronSmallIcon direction="right" />
      </View>
      <ScrollView horizontal nestedScrollEnabled showsHorizontalScrollIndicator={false}>
        {/* A drag that starts on the outer card's own touch area wouldn't scroll the strip. */}
        <Pressable accessible={false} style={styles.dishes} onPress={rate}>
          {order.order_items?.map(({ thumbnail_image_url: uri }, index) => (
            <PreviewImage key={index} source={{ uri }} size="60x60" style={sectionStyles.image} />
          ))}
        </Pressable>
      </ScrollView>
    </Pressable>
  );
}

/**
 * Listens to a different event than the restaurant carousel, so each of the two can be sent back
 * to its first card without moving the other.
 */
export const YKRateBanner = ({ orders }: { orders: readonly RatingBannerOrderRecord[] }) => (
  <RateCarousel
    cardHeight={CARD_HEIGHT}
    returnOn={EventKeysConfig.YK_RATE_BANNER_SCROLL_TO_TOP}
    cards={orders.map((order) => (
      <YKRateItem key={order.order_id} order={order} />
    ))}
  />
);

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT, gap: scale(12) },
  hint: { fontSize: scale(13) },
  dishes: { flexDirection: 'row', gap: scale(8) },
});
