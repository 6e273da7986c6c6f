import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Text } from '@/component';
import { useScreenFocus } from '@/component/useScreenFocus';
import { useModuleState } from '@/framework';
import { AnimationPlayer, type AnimationPlayerHandle } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export function EmptyOrders() {
  const { isLogin } = useModuleState('user', ['isLogin']);
  const animation = useRef<AnimationPlayerHandle>(null);
  const isOnTop = useScreenFocus();
  useEffect(() => {
    if (isOnTop) animation.current?.play();
  }, [isOnTop]);

  return (
    <View style={styles.page}>
      <AnimationPlayer ref={animation} document={Resources.animations.order.empty} style={styles.animation} />
      <Text role="heading" style={styles.title}>
        No orders yet
      </Text>
      <Text style={styles.text}>
        {isLogin ? 'Your orders will show up here.' : 'Log in or create an account to see your orders.'}
      </Text>
      {isLogin ? (
        <Button type="primary" onPress={() => Navigation.switchToHomepage({ routeName: TabsType.RLP })}>
          BROWSE RESTAURANTS
        </Button>
      ) : (
        <>
          <Button type="primary" onPress={() => Navigation.switch('Register')}>
            CREATE ACCOUNT
          </Button>
          <Button type="outlined" onPress={() => Navigation.switch('Login')}>
            LOG IN
          </Button>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    gap: scale(12),
    paddingTop: scale(72),
    paddingHorizontal: CommonStyles.padding,
  },
  animation: { width: scale(115), height: scale(127) },
  title: { ...FontStyle.HeadingXSmall, marginTop: scale(12) },
  text: {
    ...FontStyle.ParagraphSmall,
    marginBottom: scale(16),
    color: Color.Text.Subtle,
    textAlign: 'center',
  },
});
