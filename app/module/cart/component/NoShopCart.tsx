import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Screen, Text } from '@/component';
import { useScreenFocus } from '@/component/useScreenFocus';
import { AnimationPlayer, type AnimationPlayerHandle } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

interface CartScreenProps {
  pageTestID: string;
  showLine?: boolean;
  goToSupport: () => void;
  children: ReactNode;
}

/** The frame of a cart page. */
export const CartScreen = ({ goToSupport, ...screen }: CartScreenProps) => (
  <Screen
    {...screen}
    titleConfig={{ title: 'ORDER' }}
    leftIconConfig={{ iconType: 'close' }}
    rightIconConfig={{ rightIconUrl: Resources.icons.help.default, label: 'Help', onPress: goToSupport }}
  />
);

/** The empty page of the restaurant cart and of the meal-kit cart. */
export function NoShopCart({ addItem, goToSupport }: { addItem: () => void; goToSupport: () => void }) {
  const animation = useRef<AnimationPlayerHandle>(null);
  const isFocused = useScreenFocus();
  useEffect(() => {
    if (isFocused) animation.current?.play();
  }, [isFocused]);

  return (
    <CartScreen pageTestID="EMPTY_SHOP_CART_PAGE" goToSupport={goToSupport}>
      <View style={styles.content}>
        <AnimationPlayer
          ref={animation}
          autoPlay
          document={Resources.animations.order.empty}
          style={styles.animation}
        />
        <Text role="heading" style={CommonStyles.heading3}>
          Your cart is empty
        </Text>
      </View>
      <View style={styles.footer}>
        <Button type="primary" innerTestID="add items button" style={styles.button} onPress={() => addItem()}>
          ADD ITEMS
        </Button>
      </View>
    </CartScreen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scale(16) },
  animation: { width: CommonStyles.width, height: scale(136) },
  footer: { paddingHorizontal: CommonStyles.padding24, paddingBottom: scale(34) },
  button: { width: '100%' },
});
