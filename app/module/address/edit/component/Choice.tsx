/*
 * Draws one option as a radio button that keeps no state: the parent decides whether it is chosen.
 */
import { TouchableOpacity } from 'react-native';
import { testID, Text } from '@/component';
import { fieldStyles } from './fieldStyles';

interface ChoiceProps {
  children: string;
  isChosen: boolean;
  /**
   * Stops presses, dims the option and tells screen readers that it can't be chosen.
   */
  disabled?: boolean;
  innerTestID: string;
  onPress: () => void;
}

/** One option in a row of options. */
export const Choice = ({ children, isChosen, disabled = false, innerTestID, onPress }: ChoiceProps) => (
  <TouchableOpacity
    {...testID(innerTestID)}
    accessibilityRole="radio"
    aria-checked={isChosen}
    aria-disabled={disabled}
    activeOpacity={0.7}
    disabled={disabled}
    style={[fieldStyles.choice, isChosen && fieldStyles.chosen, disabled && fieldStyles.disabled]}
    onPress={onPress}
  >
    <Text style={isChosen ? fieldStyles.chosenText : fieldStyles.choiceText}>{children}</Text>
  </TouchableOpacity>
);
