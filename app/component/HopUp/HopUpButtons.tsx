/*
 * Renders the primary and secondary buttons for ActionSheet and CenterModal. Presses go to
 * `pressHopUpButton`, which takes the hop-up off the screen and runs the callback 200 ms later, so
 * a callback must not count on the hop-up still being there.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '../Button/Button';
import { pressHopUpButton } from './closing';

export interface HopUpButtonsProps {
  primaryText?: string;
  secondaryText?: string;
  onPrimaryPress?: () => void;
  onSecondaryPress?: () => void;
  primaryDisabled?: boolean;
  secondaryDisabled?: boolean;
  textTransform?: ButtonProps['textTransform'];
}

interface LayoutProps {
  /** Sets the space above the buttons and, with `gap`, between them. */
  style: StyleProp<ViewStyle>;
}

/** The buttons at the end of a notice; one without a text is left out. */
export function HopUpButtons({
  primaryText,
  secondaryText,
  onPrimaryPress,
  onSecondaryPress,
  primaryDisabled,
  secondaryDisabled,
  textTransform,
  style,
}: HopUpButtonsProps & LayoutProps) {
  // Returning null rather than an empty view also drops the top margin that `style` carries.
  if (!primaryText && !secondaryText) {
    return null;
  }
  // The test IDs follow the role and not the position: a secondary button standing alone is still
  // `second button`.
  return (
    <View style={style}>
      {!!primaryText && (
        <Button
          type="primary"
          textTransform={textTransform}
          innerTestID="first button"
          disabled={primaryDisabled}
          style={styles.button}
          onPress={() => pressHopUpButton(onPrimaryPress)}
        >
          {primaryText}
        </Button>
      )}
      {!!secondaryText && (
        <Button
          type="plain"
          textTransform={textTransform}
          innerTestID="second button"
          disabled={secondaryDisabled}
          style={styles.button}
          onPress={() => pressHopUpButton(onSecondaryPress)}
        >
          {secondaryText}
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ button: { width: '100%' } });
