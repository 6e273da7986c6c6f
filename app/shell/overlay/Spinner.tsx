import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';

type SpinnerProps = { progress: Animated.Value; opacity: Animated.Value };

/** Most waits are over by then: a spinner that comes and goes with each press would flicker. */
const APPEARS_AFTER = 400;

/** Requests often follow one another, each with a mask of its own. For the customer that is one wait. */
const LONGEST_GAP = 300;
const wait = { start: 0, end: 0 };

/** Turns once per cycle. It looks the same after half a turn, so the mask may stop it there. */
export function Spinner({ progress, opacity }: SpinnerProps) {
  const [appearance] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const now = Date.now();
    if (now - wait.end > LONGEST_GAP) wait.start = now;
    const delay = Math.max(0, wait.start + APPEARS_AFTER - now);
    const duration = delay && 200;
    const appearing = Animated.timing(appearance, { toValue: 1, delay, duration, useNativeDriver: false });
    appearing.start();
    return () => {
      appearing.stop();
      wait.end = Date.now();
    };
  }, [appearance]);

  return (
    <Animated.View style={{ opacity: Animated.multiply(opacity, appearance) }}>
      <AnimationPlayer
        document={Resources.animations.spinner.spinner2}
        progress={progress}
        style={styles.spinner}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ spinner: { width: 60, height: 60 } });
