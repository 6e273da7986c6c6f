import { Animated, StyleSheet } from 'react-native';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';

type SpinnerProps = { progress: Animated.Value; opacity: Animated.Value };

/** Turns once per cycle. It looks the same after half a turn, so the mask may stop it there. */
export const Spinner = ({ progress, opacity }: SpinnerProps) => (
  <Animated.View style={{ opacity }}>
    <AnimationPlayer
      document={Resources.animations.spinner.spinner2}
      progress={progress}
      style={styles.spinner}
    />
  </Animated.View>
);

const styles = StyleSheet.create({ spinner: { width: 60, height: 60 } });
