import { StyleSheet } from 'react-native';
import { Button, Screen } from '@/component';
import type { ButtonProps } from '@/component/Button/Button';
import type { ScreenProps } from '@/component/Screen/Screen';
import { HeaderType$Screen, IconColorType$Screen, IconType$Screen } from '@/component/Screen/screenLook';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

interface SubscriptionScreenProps extends ScreenProps {
  title?: string;
  /** Puts a close icon in the place of the back arrow. */
  onClose?: () => void;
}

/** The frame of the subscription's pages. */
export const SubscriptionScreen = ({ title = ' ', onClose, ...props }: SubscriptionScreenProps) => (
  <Screen
    headerType={HeaderType$Screen.YARROWBY}
    titleConfig={{ title }}
    {...props}
    leftIconConfig={{
      iconColorType: IconColorType$Screen.GREEN,
      ...(onClose && { iconType: IconType$Screen.CLOSE, onPress: onClose }),
      ...props.leftIconConfig,
    }}
  />
);

/** The main button at the foot of such a page. */
export const PageButton = ({ onPress, style, ...props }: ButtonProps & { onPress: () => void }) => (
  <Button type="primary" {...props} style={[styles.button, style]} onPress={guarded(onPress)} />
);

const styles = StyleSheet.create({
  button: { marginTop: scale(20), marginHorizontal: scale(30), marginBottom: scale(32) },
});
