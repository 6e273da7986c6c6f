import {
  Image,
  StyleSheet,
  TouchableOpacity,
  type Insets,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { Resources } from '../../resources';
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
    <Image source={Resources.icons.close.default} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
