import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';

type SpinnerProps = { progress: Animated.Value; opacity: Animated.Value };

/** Most waits are over by then: a spinner that comes and goes with each press would flicker. */
const APPEARS_AFTER = 400;

/** Turns once per cycle. It looks the same after half a turn, so the mask may stop it there. */
export function Spinner({ progress, opacity }: SpinnerProps) {
  const [appearance] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const appearing = Animated.timing(appearance, {
      toValue: 1,
      delay: APPEARS_AFTER,
      duration: 200,
      useNativeDriver: false,
    });
    appearing.start();
    return () => appearing.stop();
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
