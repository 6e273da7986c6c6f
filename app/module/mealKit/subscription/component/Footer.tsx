/*
 * Draws the bar at the foot of a flow of several steps, with a progress line along its top edge.
 * It keeps no step of its own: the caller passes the current step and the total, and moves on in
 * the press callbacks. Both buttons share one guarded component, and the label on the right
 * changes on the last step.
 */
import { Pressable, StyleSheet, type TextStyle, View } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

interface FooterProps {
  /** The step that is shown, counted from 1. */
  currentValue?: number;
  /**
   * Divides the progress width, so it must be above zero. The step equal to it shows finallyText.
   */
  totalValue: number;
  /** Enables the right-hand button. */
  nextTextHighLight: boolean;
  nextStepText?: string;
  finallyText?: string;
  /**
   * Not called on the first step, where the button is disabled.
   */
  onBackPress: () => void;
  onNextPress: () => void;
}

interface StepButtonProps {
  label: string;
  isEnabled: boolean;
  textAlign: TextStyle['textAlign'];
  onPress: () => void;
}

/** Guarded, since a double tap on "Next" would also press what takes its place. */
const StepButton = ({ label, isEnabled, textAlign, onPress }: StepButtonProps) => (
  <Pressable role="button" disabled={!isEnabled} hitSlop={CommonStyles.hitSlop20} onPress={guarded(onPress)}>
    <Text style={[styles.label, { textAlign }, !isEnabled && styles.disabled]}>{label}</Text>
  </Pressable>
);

/** "Back" and "Next" under a progress line. */
export function Footer({
  currentValue = 1,
  totalValue,
  nextStepText = 'Next',
  finallyText = 'Save',
  ...props
}: FooterProps) {
  return (
    <View style={styles.bar}>
      <View style={[styles.progress, { width: `${(100 * currentValue) / totalValue}%` }]} />
      <StepButton label="Back" isEnabled={currentValue > 1} textAlign="left" onPress={props.onBackPress} />
      <StepButton
        label={currentValue === totalValue ? finallyText : nextStepText}
        isEnabled={props.nextTextHighLight}
        textAlign="right"
        onPress={props.onNextPress}
      />
    </View>
  );
}

/**
 * The progress line is positioned absolutely, so it takes no part in spacing the two buttons.
 */
const styles = StyleSheet.create({
  bar: {
    height: scale(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scale(24),
    backgroundColor: Color.Surface.Yarrowby,
  },
  progress: { position: 'absolute', top: 0, left: 0, height: scale(2), backgroundColor: '#0F346C' },
  label: { ...FontStyle.ParagraphMediumMed, minWidth: scale(75), color: Color.Text.Interactive },
  disabled: { color: Color.Text.Disabled },
});
