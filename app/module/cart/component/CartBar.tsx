/*
 * Draws the bar that opens the cart, with a membership offer above it when the summary has one.
 * The view reads cartInfo from the cart module, and useSlideIn follows the same object to start
 * the entry animation and to keep the show flag in CartClass up to date. A membership event asks
 * for a new summary, which comes back through that state.
 */
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { LoadingMask, testID } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { dispatchSilently, useModuleState } from '@/framework';
import { isIos } from '@/platform/os';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import type { Maybe } from '@/shared/format/Maybe';
import { CartClass } from '../CartClass';
import { cartModule } from '../CartModule';
import { CartPageViewSource } from '../shopCart/type';
import type { CartInfoRecord } from '../type';
import { BAR_BOTTOM_PADDING, BAR_HEIGHT, CartBarContent, VIEW_ORDER } from './CartBarContent';
import { MembershipOffer } from './MembershipOffer';

export interface CartBarProps {
  pageTestID: string;
  formatted_brand_category?: Maybe<string>;
  hidePaddingBottom?: boolean;
  loading?: boolean;
}

const openCart = () => Navigation.switch('ShopCart', { pageSource: CartPageViewSource.RDP_Banner });

/** The bar's vertical offset, and whether it moves: it slides up when the first unit enters the cart. */
function useSlideIn(cartInfo: CartInfoRecord, distance: number) {
  // The initializer function makes one Animated.Value per mount instead of a new one at each
  // render.
  const [offset] = useState(() => new Animated.Value(0));
  const [isSliding, setSliding] = useState(false);
  const lastCount = useRef(0);
  // An effect event reads the latest distance without making it a dependency, so a change of
  // padding alone doesn't run this again.
  const handleSummary = useEffectEvent(({ cart_summary: { item_count } }: CartInfoRecord) => {
    // Going from 0 to 1 slides; 0 to 2, or 2 back to 1, doesn't. The count starts at 0 with each
    // mount, so a bar mounted with one unit already in the cart slides too.
    if (item_count === 1 && lastCount.current === 0) {
      // Puts the bar below its place before the animation brings it back to 0.
      offset.setValue(distance);
      setSliding(true);
      Animated.timing(offset, {
        toValue: 0,
        duration: 200,
        delay: isIos ? 0 : 100,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }).start(() => setSliding(false));
    }
    CartClass.setCartShowFlag(item_count !== 0);
    // Stored last, because the comparison above needs the previous count.
    lastCount.current = item_count;
  });
  // A layout effect runs before the screen is painted, so the bar isn't seen at its final place
  // before it jumps down.
  useLayoutEffect(() => handleSummary(cartInfo), [cartInfo]);
  return { offset, isSliding };
}

function CartBarView({ pageTestID, formatted_brand_category, hidePaddingBottom, loading }: CartBarProps) {
  const { cartInfo } = useModuleState('cart', ['cartInfo']);
  const { cart_id, cart_summary, membership_saving_banner: offer } = cartInfo;
  const paddingBottom = hidePaddingBottom ? 0 : BAR_BOTTOM_PADDING;
  const { offset, isSliding } = useSlideIn(cartInfo, BAR_HEIGHT + paddingBottom);

  useDeviceEvent(EventKeysConfig.REFRESH_MEMBERSHIP_STATUS, () =>
    dispatchSilently(cartModule.getActions().getCartSummary()),
  );

  // Has to stay below the hooks, which React needs in the same order at each render. The count is
  // thus followed even while there is no bar.
  if (!cart_id) {
    return null;
  }
  // A cart that has an id but no items still shows the bar, titled ORDER EMPTY.
  return (
    <Animated.View
      style={[styles.frame, isSliding && styles.overMenu, { transform: [{ translateY: offset }] }]}
    >
      {offer && (
        <MembershipOffer
          offer={{ ...offer, fast_pass: false }}
          brandCategory={formatted_brand_category}
          innerTestID="car_bar"
        />
      )}
      <View>
        <Pressable
          {...testID(`view_order_button_on_${pageTestID}`)}
          role="button"
          style={[styles.bar, { paddingBottom }]}
          onPress={openCart}
        >
          <CartBarContent
            title={cart_summary.item_count === 0 ? 'ORDER EMPTY' : VIEW_ORDER}
            summary={cart_summary}
          />
        </Pressable>
        <LoadingMask loading={loading} indicatorColor="black" maskStyle={styles.mask} />
      </View>
    </Animated.View>
  );
}

/** The bar at the foot of a restaurant page. Mounting it reloads the cart summary. */
export const CartBar = cartModule.attachLifecycle(CartBarView);

const styles = StyleSheet.create({
  frame: { width: '100%', zIndex: 1 },
  // The menu makes room for the bar only once it is there, or a white strip would wait for it.
  overMenu: { position: 'absolute', bottom: 0 },
  bar: {
    height: BAR_HEIGHT,
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: CommonStyles.color.forestGreen,
  },
  mask: { backgroundColor: 'transparent' },
});
