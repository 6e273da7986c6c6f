import { TouchableOpacity, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { CheckboxIcon } from '../icon/checkBoxes';
import { testID } from '../testID';

export interface CheckBoxProps {
  selected?: boolean;
  /** Fills the selected box with `fillColor`. */
  isFill?: boolean;
  fillColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Called with the requested state; the box only changes when `selected` does. */
  onPress?: (selected: boolean) => void;
  disabled?: boolean;
  /** The name of what is chosen. */
  innerTestID?: string;
}

export const CheckBox = ({
  selected = false,
  isFill,
  fillColor,
  style,
  onPress,
  disabled,
  innerTestID = '',
}: CheckBoxProps) => (
  <TouchableOpacity
    accessibilityLabel={innerTestID || undefined}
    {...testID(`${innerTestID}${selected ? '_selected' : '_unselected'}`)}
    accessibilityRole="checkbox"
    aria-checked={selected}
    hitSlop={CommonStyles.hitSlop12}
    disabled={disabled}
    style={style}
    onPress={() => onPress?.(!selected)}
  >
    <CheckboxIcon selected={selected} isFill={isFill} fillColor={fillColor} />
  </TouchableOpacity>
);
