/*
 * Draws the progress of an order as an animation moved to a fixed point per step, with the
 * captions beneath it. The step selects the target, the effect runs the shared `progress` value
 * towards it, and the player follows that value. Assistive technology gets the same state as a
 * progress bar.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

/** Each step's caption, and the animation's progress at which the step shows as reached. */
const deliverySteps = [
  ['Received', 0.2],
  ['Preparing', 0.4],
  ['On the way', 0.6],
  ['Delivered', 0.83],
] as const;

const pickupSteps = [
  ['Received', 0.18],
  ['Preparing', 0.4],
  ['Ready', 0.56],
] as const;

export function Timeline({ step, isPickup }: { step: number; isPickup: boolean }) {
  const steps = isPickup ? pickupSteps : deliverySteps;
  // Steps count from 1: step 2 reads index 1 and aims at 0.4. A step outside the list, such as 0,
  // aims at 0.
  const toValue = steps[step - 1]?.[1] ?? 0;
  // Kept across renders, so a delivery going from step 2 to step 3 moves on from 0.4 to 0.6 and
  // doesn't begin again at 0.
  const [progress] = useState(() => new Animated.Value(0));
  const { timeline, short_timeline } = Resources.animations.order;

  // Runs again only when the target changes. Rendering with the same step leaves a running
  // animation alone, and a new target stops the old one first.
  useEffect(() => {
    const advance = Animated.timing(progress, {
      toValue,
      duration: 1400,
      easing: Easing.out(Easing.quad),
      useNativeDriver: false,
    });
    advance.start();
    return () => advance.stop();
  }, [progress, toValue]);

  // `accessible` makes the bar one element, read with the caption of the current step. At step 2
  // the first two captions, with indexes 0 and 1, are coloured as reached.
  return (
    <View
      accessible
      role="progressbar"
      aria-label={steps[step - 1]?.[0]}
      aria-valuemin={0}
      aria-valuemax={steps.length}
      aria-valuenow={step}
      style={styles.bar}
    >
      <AnimationPlayer
        document={isPickup ? short_timeline : timeline}
        progress={progress}
        resizeMode="cover"
        style={styles.animation}
      />
      <View style={styles.captions}>
        {steps.map(([caption], index) => (
          <Text key={caption} style={[styles.caption, index < step && styles.reached]}>
            {caption}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { paddingVertical: scale(16) },
  animation: { width: CommonStyles.width, height: scale(50) },
  captions: { flexDirection: 'row' },
  caption: { ...FontStyle.ParagraphXXSmallMed, flex: 1, textAlign: 'center', color: Color.Text.Subtle },
  reached: { color: Color.Text.Interactive },
});
