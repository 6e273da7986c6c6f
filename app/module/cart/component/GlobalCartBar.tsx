import { use, useEffect, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { testID } from '@/component';
import { useModuleState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import { CartClass } from '../CartClass';
import { BAR_BOTTOM_PADDING, BAR_HEIGHT, CartBarContent, VIEW_ORDER } from './CartBarContent';

function ShrinkingBar({ progress }: { progress: Animated.Value }) {
  const { cartInfo } = useModuleState('cart', ['cartInfo']);
  const hasBottomInset = isIos && Boolean(use(SafeAreaInsetsContext)?.bottom);
  if (!cartInfo.cart_id) {
    return null;
  }
  const between = (full: number, floating: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [full, floating] });
  const frame = {
    width: between(CommonStyles.width, CommonStyles.width - scale(50)),
    left: between(0, scale(25)),
    height: between(BAR_HEIGHT, scale(50)),
    bottom: between(0, scale(hasBottomInset ? 100 : 85)),
    borderRadius: between(0, scale(4)),
    paddingBottom: between(BAR_BOTTOM_PADDING, 0),
    paddingHorizontal: between(CommonStyles.padding, scale(12)),
  };
  return (
    <Animated.View style={[styles.bar, frame]}>
      <Pressable
        {...testID('view_order_button')}
        role="button"
        style={styles.button}
        onPress={() => Navigation.switch('ShopCart')}
      >
        <CartBarContent title={VIEW_ORDER} summary={cartInfo.cart_summary} marginTop={between(scale(6), 0)} />
      </Pressable>
    </Animated.View>
  );
}

/** Lies above every screen, and shows only while a restaurant page's bar shrinks to the floating bar of a tab. */
export function GlobalCartBar() {
  const [isVisible, setVisible] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const subscription = DeviceEvents.addListener(EventKeysConfig.START_CART_ANIMATION, () => {
      CartClass.setAnimationTime();
      CartClass.setCartShowFlag(false);
      // This ends an animation that is still running, whose end must not hide the new one.
      progress.setValue(0);
      DeviceEvents.emit(EventKeysConfig.GLOBAL_CART_EMIT, false);
      setVisible(true);
      Animated.timing(progress, {
        toValue: 1,
        duration: 300,
        easing: Easing.ease,
        useNativeDriver: false,
      }).start(() => {
        DeviceEvents.emit(EventKeysConfig.GLOBAL_CART_EMIT, true);
        setVisible(false);
      });
    });
    return () => subscription.remove();
  }, [progress]);

  return isVisible ? <ShrinkingBar progress={progress} /> : null;
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', backgroundColor: CommonStyles.color.forestGreen },
  button: { flex: 1 },
});
