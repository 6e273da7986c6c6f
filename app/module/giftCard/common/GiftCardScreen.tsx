import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Screen } from '@/component';
import type { ScreenProps } from '@/component/Screen/Screen';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { scale } from '@/shared/scale';

interface GiftCardScreenProps extends Pick<ScreenProps, 'pageTestID' | 'showLine' | 'children'> {
  title: string;
  iconType?: 'close';
  /** Stays below the scrolling content. */
  footer?: ReactNode;
}

function goBack(): void {
  dismissKeyboard();
  Navigation.goBack();
}

export function GiftCardScreen(props: GiftCardScreenProps) {
  const { title, iconType, footer, children, ...frame } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <Screen
      {...frame}
      headerType="LIGHT"
      titleConfig={{ title }}
      leftIconConfig={{ iconColorType: iconType ? 'normal' : 'black', iconType, onPress: goBack }}
    >
      {children}
      {!!footer && <View style={[styles.footer, { paddingBottom: bottom || scale(20) }]}>{footer}</View>}
    </Screen>
  );
}

const styles = StyleSheet.create({
  footer: { alignItems: 'center', gap: scale(12), paddingTop: scale(16) },
});
