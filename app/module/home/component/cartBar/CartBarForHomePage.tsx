/*
 * Chooses what floats at the bottom of the home page, the restaurant list or a collection. The
 * choice runs from the most specific case down: hidden, meal kit cart, restaurant cart, then a
 * notice that depends on the page. Cart contents come from the `cart` module, while the visibility
 * flag is local and driven by a device event.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CommonCartBanner } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useModuleState } from '@/framework';
import { CartPageViewSource } from '@/module/cart';
import { YKCartBanner, YKCartPageViewSource } from '@/module/mealKit';
import { useShowsScheduleBanner } from '@/module/restaurantList';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import { useShowHomeCartBanner } from '../../hooks';
import { CartBarForHomePageSource, HomeCartBannerType } from '../../type';
import { CreditBanner } from './CreditBanner';
import { ScheduleRLPBanner } from './ScheduleRLPBanner';

/**
 * `innerTestID` reaches the restaurant cart bar only; the other banners ignore it.
 */
export interface CartBarForHomePageProps {
  source: CartBarForHomePageSource;
  innerTestID?: string;
}

const { COLLECTIONS, HOME, RLP } = CartBarForHomePageSource;

/**
 * Indexed with `source` itself, so the keys must equal the values of CartBarForHomePageSource, and
 * a new source needs an entry here.
 */
const pageSources = {
  HOME: CartPageViewSource.Home_Page_Banner,
  RLP: CartPageViewSource.RLP_Banner,
  COLLECTIONS: CartPageViewSource.Collection_Page,
};

function RestaurantCartBar({ source, innerTestID }: CartBarForHomePageProps) {
  const { cartInfo } = useModuleState('cart', ['cartInfo']);
  const { item_count, formatted_subtotal, cart_restaurants } = cartInfo.cart_summary;
  // Two names are enough to decide the subtitle: a second restaurant gives the general text, a
  // single one its brand name, and none an empty string.
  const [first, second] = cart_restaurants;
  return (
    <CommonCartBanner
      title="VIEW ORDER"
      subtitle={second ? 'Multiple Restaurants' : (first?.restaurant_brand_name ?? '')}
      itemCount={item_count}
      formattedSubtotal={item_count === 0 ? '$0.00' : formatted_subtotal}
      style={source === COLLECTIONS && styles.raised}
      innerTestID={innerTestID}
      onPress={() => Navigation.switch('ShopCart', { pageSource: pageSources[source] })}
    />
  );
}

/**
 * A component of its own, so that the schedule hook runs only where this notice is drawn.
 */
const ListNotice = () => (useShowsScheduleBanner() ? <ScheduleRLPBanner /> : <CreditBanner />);

/** Floats over the bottom of a page: the cart, or without one a smaller notice. */
export function CartBarForHomePage(props: CartBarForHomePageProps) {
  const { source } = props;
  const { cartInfo } = useModuleState('cart', ['cartInfo']);
  const bannerType = useShowHomeCartBanner();
  // It gives way while a restaurant page's bar shrinks into its place.
  const [isVisible, setVisible] = useState(true);
  // The payload becomes the state as it stands: after a `false` the bar stays away until a `true`
  // arrives.
  useDeviceEvent(EventKeysConfig.GLOBAL_CART_EMIT, setVisible);

  // Has to come after all the hooks, which React needs in the same order on every render.
  if (!isVisible) return null;
  // Tested before `cart_id`, so on the home page the meal kit cart wins even if a restaurant cart
  // exists too.
  if (source === HOME && bannerType === HomeCartBannerType.YK) {
    return <YKCartBanner pageSource={YKCartPageViewSource.Home_Page_Banner} />;
  }
  if (cartInfo.cart_id) return <RestaurantCartBar {...props} />;
  if (source === COLLECTIONS) return null;
  return source === RLP ? <ListNotice /> : <CreditBanner />;
}

const styles = StyleSheet.create({ raised: { bottom: scale(30) } });
