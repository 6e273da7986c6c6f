/*
 * Shows restaurant orders as cards in a carousel and starts the rating of the one that is pressed.
 * A press first sends a click event, built from the attributes of the whole list and then narrowed
 * to the pressed order, and after that dispatches the action that opens the rating. The attribute
 * builder is exported because the parent banner reports its view with the same shape.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { dispatch } from '@/framework';
import { orderRateActions, OrderReview$PageSource, OrderReviewSource } from '@/module/order';
import { RestaurantUtil, RLPUtil } from '@/module/restaurantList';
import { Resources } from '@/resources';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { useCartId } from '../../hooks';
import { clickedRestaurants, listedRestaurants, sendClick } from '../../sectionEvents';
import { HomeModuleName, type RatingBannerOrderRecord } from '../../type';
import { sectionStyles } from '../Section';
import { RateCarousel } from './RateCarousel';

/**
 * Used twice: as the height of the card itself and as the height the carousel reserves for it. The
 * two have to stay equal, or cards are clipped or leave a gap.
 */
const CARD_HEIGHT = scale(74);

type Orders = readonly RatingBannerOrderRecord[];

/**
 * An order without restaurants adds nothing to the restaurant attributes but still counts in
 * Module_Asset_Count and in the transaction IDs. Orders 7 and 9 give a count of 2 and "7,9". The
 * spread comes first, so the keys written out below it win over equal ones from listedRestaurants.
 */
export const ratingAttributes = (orders: Orders, cartId: string) => ({
  ...listedRestaurants(orders.flatMap(({ restaurants }) => restaurants ?? [])),
  Module_Item_IDs: '',
  Module_Item_Names: '',
  Module_Asset_Count: orders.length,
  Brand_Category: RLPUtil.getRateOrdersBrandCategory(orders),
  Module_Transaction_IDs: orders.map(({ order_id }) => order_id).join(),
  Transaction_ID: cartId,
});

/** An order that has its overall score goes straight to the further questions. */
function rate(order: RatingBannerOrderRecord): void {
  // Only the first restaurant is passed on, even for an order from several; restaurantId is
  // undefined when the order lists none.
  const params = {
    orderId: order.order_id,
    restaurantId: order.restaurants?.[0]?.restaurant_id,
    source: OrderReviewSource.RLP_Banner,
    pageSource: OrderReview$PageSource.HOME_PAGE,
  };
  const finishRatingParams = {
    tolvikRestaurantBrandCategory: GlobalUtil.formatBandCategory(order.brand_category),
  };
  dispatch(
    order.has_rated
      ? orderRateActions.getReviewDetailData({ params, finishRatingParams })
      : orderRateActions.getOrderRating(params),
  );
}

function RateItem({ order, onPress }: { order: RatingBannerOrderRecord; onPress: () => void }) {
  // Without a credit, or with an empty one, the title is the plain "Rate your order".
  const credit = order.formatted_additional_credit;
  // For an order from several restaurants no brand name is shown, so the time stands alone;
  // otherwise it follows the name and needs the leading comma, as in "Name, time".
  const time = RestaurantUtil.getRateOrderTime(order.order_date);
  return (
    <Pressable
      role="button"
      style={[sectionStyles.card, sectionStyles.line, styles.card]}
      onPress={guarded(onPress)}
    >
      <View style={sectionStyles.grow}>
        <Text numberOfLines={1} style={sectionStyles.name}>
          {credit ? `Rate your order, get ${credit}` : 'Rate your order'}
        </Text>
        <View style={styles.order}>
          {!order.is_multiple_restaurants && (
            <Text numberOfLines={1} style={sectionStyles.fact}>
              {order.brand_name}
            </Text>
          )}
          <Text style={[sectionStyles.fact, styles.time]}>
            {order.is_multiple_restaurants ? time : `, ${time}`}
          </Text>
        </View>
      </View>
      <Image source={Resources.icons.arrow.arrowRightGreen} resizeMode="contain" style={styles.arrow} />
    </Pressable>
  );
}

export function RateBanner({ orders }: { orders: Orders }) {
  const cartId = useCartId();
  // Later keys replace earlier ones: the list's "7,9" in Module_Transaction_IDs becomes "9" when
  // order 9 is pressed, and Brand_Category becomes that of this order alone. The rank counts from
  // 1, so the card at index 0 is reported as 1.
  const onPress = (order: RatingBannerOrderRecord, index: number) => {
    sendClick(HomeModuleName.RATE_ORDER, {
      ...ratingAttributes(orders, cartId),
      ...(order.restaurants && clickedRestaurants(order.restaurants)),
      Module_Transaction_IDs: order.order_id,
      Brand_Category: GlobalUtil.formatBandCategory(order.brand_category),
      Restaurant_Status: '',
      Clicked_Asset_Rank: index + 1,
    });
    rate(order);
  };
  return (
    <RateCarousel
      cardHeight={CARD_HEIGHT}
      returnOn={EventKeysConfig.RATE_BANNER_SCROLL_TO_TOP}
      cards={orders.map((order, index) => (
        <RateItem key={order.order_id} order={order} onPress={() => onPress(order, index)} />
      ))}
    />
  );
}

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT, paddingVertical: 0 },
  order: { flexDirection: 'row' },
  // A long name is cut off, the time never.
  time: { flexShrink: 0 },
  arrow: { width: scale(16), height: scale(16) },
});
