/*
 * Draws a number inside a circle and leaves size, colours and motion open to the caller. Later
 * styles win: `style` overrides the circle's defaults, and `animationStyle` overrides both, which
 * is how AnimationCount can change the diameter.
 */
import { Animated, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isIos } from '@/platform/os';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../testID';
import { Text } from '../Text/Text';

export interface CircleCountProps {
  num?: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Overrides the number's defaults, but not the rule for long numbers: 99 keeps its letter
   * spacing, while 100 loses it together with the left margin.
   */
  textStyle?: StyleProp<TextStyle>;
  animationStyle?: Animated.WithAnimatedValue<ViewStyle>;
  /**
   * Gets `_count` appended before it goes to `testID`.
   */
  innerTestID?: string;
}

/** A number in a circle. */
export const CircleCount = ({
  num = 0,
  style,
  textStyle,
  animationStyle,
  innerTestID = '',
}: CircleCountProps) => (
  <Animated.View style={[styles.circle, style, animationStyle]}>
    <Text
      {...testID(`${innerTestID}_count`)}
      numberOfLines={1}
      style={[styles.number, textStyle, num > 99 && styles.longNumber]}
    >
      {num}
    </Text>
  </Animated.View>
);

const styles = StyleSheet.create({
  circle: {
    width: scale(24),
    height: scale(24),
    borderRadius: scale(12),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Subtle,
  },
  number: {
    ...CommonStyles.ctasPrimarySecondary,
    marginTop: scale(1),
    // iPhones also put the letter spacing behind the last digit.
    marginLeft: isIos ? scale(2) : 0,
    color: CommonStyles.color.darkForestGreen,
  },
  longNumber: { marginLeft: 0, letterSpacing: 0 },
});
