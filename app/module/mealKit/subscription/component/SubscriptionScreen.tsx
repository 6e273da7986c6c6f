import { StyleSheet, TouchableOpacity } from 'react-native';
import { Button, Screen, SupportIcon, testID } from '@/component';
import type { ButtonProps } from '@/component/Button/Button';
import type { ScreenProps } from '@/component/Screen/Screen';
import { HeaderType$Screen, IconColorType$Screen, IconType$Screen } from '@/component/Screen/screenLook';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

interface SubscriptionScreenProps extends ScreenProps {
  title?: string;
  /** Puts a close icon in the place of the back arrow. */
  onClose?: () => void;
  /** Puts the way to support at the header's right end, under this test id. */
  supportTestID?: string;
}

const SupportButton = ({ id }: { id: string }) => (
  <TouchableOpacity
    aria-label="Support"
    {...testID(id)}
    accessibilityRole="button"
    hitSlop={CommonStyles.hitSlop20}
    onPress={() => Navigation.switch('Support')}
  >
    <SupportIcon />
  </TouchableOpacity>
);

/** The frame of the subscription's pages. */
export const SubscriptionScreen = ({
  title = ' ',
  onClose,
  supportTestID,
  ...props
}: SubscriptionScreenProps) => (
  <Screen
    headerType={HeaderType$Screen.YARROWBY}
    titleConfig={{ title }}
    rightIconConfig={supportTestID ? { rightIcon: <SupportButton id={supportTestID} /> } : undefined}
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
