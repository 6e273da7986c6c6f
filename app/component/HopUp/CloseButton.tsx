/*
 * Draws a pressable icon for closing a hop-up; what a press does, and how double taps are handled,
 * is left to `onPress`.
 */
import type { ReactElement } from 'react';
import {
  Image,
  StyleSheet,
  TouchableOpacity,
  type Insets,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Resources } from '@/resources';
import { testID } from '../testID';

export interface CloseButtonProps {
  icon?: ReactElement;
  innerTestID?: string;
  hitSlop?: Insets;
  /** Gives the button its size. */
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}

/**
 * The defaults apply to undefined, which lets HopUpBar pass on an unset icon or test ID and still
 * get the standard ones.
 */
export const CloseButton = ({
  icon = <Image source={Resources.icons.close.default} />,
  innerTestID = 'close_button',
  hitSlop,
  style,
  onPress,
}: CloseButtonProps) => (
  <TouchableOpacity
    accessibilityLabel="Close"
    {...testID(innerTestID)}
    accessibilityRole="button"
    hitSlop={hitSlop}
    style={[styles.button, style]}
    onPress={onPress}
  >
    {icon}
  </TouchableOpacity>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
