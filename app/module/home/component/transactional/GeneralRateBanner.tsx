/*
 * Splits the orders waiting for a rating into meal kits and the rest, and gives each non-empty
 * group its own carousel. One viewed event stands for both groups, so its attributes are computed
 * from the whole list before the split. The carousels deal with their own presses.
 */
import { StyleSheet, View } from 'react-native';
import { GlobalUtil } from '@/shared/GlobalUtil';
import { scale } from '@/shared/scale';
import { useCartId } from '../../hooks';
import { HomeModuleName, type RatingBannerOrderRecord } from '../../type';
import { ModuleViewedEventComponent } from '../ModuleViewedEventComponent';
import { RateBanner, ratingAttributes } from './RateBanner';
import { YKRateBanner } from './YKRateBanner';

const isMealKit = ({ brand_category }: RatingBannerOrderRecord) => GlobalUtil.checkIsYK(brand_category);

/** Asks for ratings: of meal kits first, then of restaurant orders. */
export function GeneralRateBanner({ rateOrders }: { rateOrders: readonly RatingBannerOrderRecord[] }) {
  const attributes = ratingAttributes(rateOrders, useCartId());
  // Both filters use the same test, so an order lands in exactly one group and keeps its place
  // relative to the others in it.
  const mealKitOrders = rateOrders.filter(isMealKit);
  const restaurantOrders = rateOrders.filter((order) => !isMealKit(order));
  return (
    <View style={styles.banners}>
      {mealKitOrders.length > 0 && <YKRateBanner orders={mealKitOrders} />}
      {restaurantOrders.length > 0 && <RateBanner orders={restaurantOrders} />}
      <ModuleViewedEventComponent moduleName={HomeModuleName.RATE_ORDER} attributes={attributes} />
    </View>
  );
}

const styles = StyleSheet.create({ banners: { marginTop: scale(8), marginBottom: -scale(8) } });
