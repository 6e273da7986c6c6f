import { StyleSheet, TouchableOpacity, type Insets, type StyleProp, type ViewStyle } from 'react-native';

import { X16 } from '../icon/closeMarks';
import { testID } from '../testID';

export interface CloseButtonProps {
  innerTestID?: string;
  hitSlop?: Insets;
  /** Gives the button its size. */
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}

export const CloseButton = ({ innerTestID = 'close_button', hitSlop, style, onPress }: CloseButtonProps) => (
  <TouchableOpacity
    accessibilityLabel="Close"
    {...testID(innerTestID)}
    role="button"
    hitSlop={hitSlop}
    style={[styles.button, style]}
    onPress={onPress}
  >
    <X16 color="Text.Default" />
  </TouchableOpacity>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
