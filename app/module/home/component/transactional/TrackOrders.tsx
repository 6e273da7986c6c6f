/*
 * Lists the first few orders under way, with a link to the full order list when there are more.
 * The attributes for the viewed event are built once per render and reused as the base of the
 * click event, which overrides them with details of the pressed row. Opening an order sets the
 * shared page source and then goes to one of two status screens, depending on whether the order is
 * a meal kit.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { HomePageViewed$PageSource, PageSources } from '@/analytics/PageSources';
import { testID, Text } from '@/component';
import { YKOrderConfirmEvent } from '@/module/mealKit';
import { OrderStatusSource } from '@/module/order';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { useCartId } from '../../hooks';
import { brandCategoryOf, clickedRestaurants, listedRestaurants, sendClick } from '../../sectionEvents';
import { HomeModuleName, type TrackingBannerOrderRecord } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { sectionStyles } from '../Section';
import { TrackOrdersItem } from './TrackOrdersItem';

/**
 * Limits the rows, not the reported count. Five orders give three rows and "2 Additional orders";
 * four give three rows and "1 Additional order".
 */
const SHOWN_ORDERS = 3;

type Orders = readonly TrackingBannerOrderRecord[];

/**
 * Meal kit orders yield an empty list even if they carry restaurants, so they stay out of the
 * restaurant attributes, and a click on one is reported by brand name instead.
 */
const restaurantsOf = ({ brand_category, restaurants }: TrackingBannerOrderRecord) =>
  GlobalUtil.checkIsYK(brand_category) ? [] : (restaurants ?? []);

/**
 * The replacement title appears only when the remake is the sole order; next to a second one it
 * gets the general plural title.
 */
function titleOf([first, second]: Orders): string {
  if (second) return 'TRACK YOUR ORDERS';
  return first?.is_remake ? 'track replacement order' : 'TRACK YOUR ORDER';
}

/**
 * The restaurants come from the shown orders, but count is the full number: with five orders,
 * Module_Asset_Count is 5 while the names cover three. Module_Restaurant_Names follows the spread
 * so that it replaces any value from there. A restaurant with neither name leaves an empty place
 * between the commas, because join writes undefined as nothing.
 */
function attributesOf(shown: Orders, count: number, cartId: string) {
  const restaurants = shown.flatMap(restaurantsOf);
  return {
    ...listedRestaurants(restaurants),
    Module_Restaurant_Names: restaurants
      .map(({ restaurant_name_view: names }) => names?.brand_name || names?.name)
      .join(),
    Module_Item_IDs: '',
    Module_Item_Names: '',
    Brand_Category: brandCategoryOf(shown),
    Module_Asset_Count: count,
    Module_Transaction_IDs: '',
    Transaction_ID: cartId,
  };
}

/**
 * Meal kits, and orders without restaurants, fall back to the order's brand name for both name
 * attributes. The rank counts from 1.
 */
function clickedOrder(order: TrackingBannerOrderRecord, index: number) {
  const restaurants = restaurantsOf(order);
  return {
    ...(restaurants.length > 0
      ? clickedRestaurants(restaurants)
      : { Restaurant_Brand_Name: order.brand_name, Restaurant_Name: order.brand_name }),
    Restaurant_Status: '',
    Brand_Category: brandCategoryOf([order]),
    Clicked_Asset_Rank: index + 1,
  };
}

/**
 * The page source is set before either switch, so the next home page view can already read it. A
 * meal kit also logs an event of its own, which gets an empty list when the order has no
 * restaurants.
 */
function openOrder(order: TrackingBannerOrderRecord): void {
  const params = { orderId: order.order_id, source: OrderStatusSource.HOME_TRACK_BANNER };
  PageSources.homePageViewedPageSource = HomePageViewed$PageSource.POST_PURCHASE_TRACKING;
  if (GlobalUtil.checkIsYK(order.brand_category)) {
    const restaurants = order.restaurants ?? [];
    YKOrderConfirmEvent.logTrackOrderBannerClicked({ ...order, restaurants, pageSource: 'Homepage' });
    Navigation.switch('YKOrderConfirm', { ...params, checkShowCanceledModal: true });
  } else {
    Navigation.switch('OrderStatus', params);
  }
}

function openAllOrders(): void {
  PageSources.homePageViewedPageSource = HomePageViewed$PageSource.POST_PURCHASE_TRACKING;
  Navigation.switch('Orders');
}

export function TrackOrders({ orders }: { orders: Orders }) {
  const shown = orders.slice(0, SHOWN_ORDERS);
  const more = orders.length - shown.length;
  const attributes = attributesOf(shown, orders.length, useCartId());

  // The order of the spreads matters: the pressed order's values must come after those of the
  // list. The transaction IDs, blank in the viewed event, are filled in here with those of all the
  // shown orders, not just the pressed one.
  const onPress = (order: TrackingBannerOrderRecord, index: number) => {
    sendClick(HomeModuleName.TRACK_ORDER, {
      ...attributes,
      ...clickedOrder(order, index),
      Module_Transaction_IDs: shown.map(({ order_id }) => order_id).join(),
    });
    openOrder(order);
  };

  return (
    <View
      {...testID('track_orders_on_home_page')}
      style={[sectionStyles.card, sectionStyles.inset, styles.card]}
    >
      <ModuleViewedEventComponent moduleName={HomeModuleName.TRACK_ORDER} attributes={attributes} />
      <Text style={sectionStyles.eyebrow}>{titleOf(shown)}</Text>
      {shown.map((order, index) => (
        <View key={index} style={index > 0 && styles.separated}>
          <TrackOrdersItem order={order} onPress={() => onPress(order, index)} />
        </View>
      ))}
      {more > 0 && (
        <TouchableOpacity
          accessibilityRole="link"
          style={[styles.separated, styles.more]}
          onPress={openAllOrders}
        >
          <Text style={FontStyle.InteractiveXSmall}>{`${more} Additional order${more > 1 ? 's' : ''}`}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: scale(16), paddingBottom: scale(4) },
  separated: { borderTopWidth: 1, borderColor: CommonStyles.Border.Default },
  more: { alignItems: 'center', paddingTop: scale(16), paddingBottom: scale(12) },
});
