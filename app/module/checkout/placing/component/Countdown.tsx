/*
 * Counts whole seconds down over a shrinking bar and calls onFinish at zero. The end of the time
 * and a press on the main button meet in the same state, a remainder of 0, and one effect answers
 * it. The clock stands still while the screen lacks focus and goes on from the same second
 * afterwards. The bar is an animation of its own that doesn't drive the count.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Button, Text } from '@/component';
import { useScreenFocus } from '@/component/useScreenFocus';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

const BAR_WIDTH = scale(309);

interface CountdownProps {
  /**
   * From 1 to 9, because the label writes it right after "0:0"; 10 would read 0:010.
   */
  seconds: number;
  /** Runs once: when the time is up, or at a press. */
  onFinish: () => void;
  /**
   * With 8 seconds given and 5 left, this gets 3.
   */
  onGoBack: (secondsWaited: number) => void;
}

export function Countdown({ seconds, onFinish, onGoBack }: CountdownProps) {
  const [remaining, setRemaining] = useState(seconds);
  const [barWidth] = useState(() => new Animated.Value(BAR_WIDTH));
  // A page that was left stays mounted while it slides away, and must not place the order meanwhile.
  const isOnTop = useScreenFocus();
  const isFinished = remaining === 0;

  useEffect(() => {
    if (isFinished || !isOnTop) return;
    // Without the floor a late tick could take the count from 0 to -1, and isFinished would turn
    // false again.
    const clock = setInterval(() => setRemaining((left) => Math.max(0, left - 1)), 1000);
    return () => clearInterval(clock);
  }, [isFinished, isOnTop]);

  useEffect(() => {
    // Width is a layout property, which the native driver can't animate.
    const motion = { toValue: 0, duration: seconds * 1000, easing: Easing.linear, useNativeDriver: false };
    const run = Animated.timing(barWidth, motion);
    run.start();
    return () => run.stop();
  }, [barWidth, seconds]);

  // A caller may pass a new function at each render; the effect event sees the latest one without
  // making the effect run again.
  const finish = useEffectEvent(onFinish);
  useEffect(() => {
    if (isFinished) finish();
  }, [isFinished]);

  return (
    <View style={styles.frame}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        disabled={isFinished || !isOnTop}
        style={styles.button}
        onPress={guarded(() => setRemaining(0))}
      >
        {isFinished ? (
          <AnimationPlayer
            document={Resources.animations.spinner.buttonLoading}
            style={styles.spinner}
            autoPlay
            loop
          />
        ) : (
          <>
            <Animated.View style={[styles.bar, { width: barWidth }]} />
            <Text style={styles.label}>Looks good(0:0{remaining})</Text>
          </>
        )}
      </TouchableOpacity>
      {!isFinished && (
        <Button type="plain" txtStyle={styles.label} onPress={guarded(() => onGoBack(seconds - remaining))}>
          Go back
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: scale(134), alignItems: 'center', gap: scale(8) },
  button: {
    width: scale(315),
    height: scale(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(5),
    backgroundColor: Color.Surface.Highlight,
  },
  bar: {
    position: 'absolute',
    top: scale(3),
    bottom: scale(3),
    left: scale(3),
    borderRadius: scale(3),
    backgroundColor: Color.Interactive.Default,
  },
  label: { ...FontStyle.InteractiveSmall, color: Color.Text.OnInteractive },
  spinner: { width: scale(25), height: scale(25) },
});
