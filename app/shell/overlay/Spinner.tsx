import { Animated, StyleSheet } from 'react-native';

import { CommonStyles } from '../../shared/CommonStyles';

type SpinnerProps = { progress: Animated.Value; opacity: Animated.Value };

/** Turns once in a run. It looks the same after half a turn, where the mask may end it. */
export function Spinner({ progress, opacity }: SpinnerProps) {
  const rotate = progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[styles.ring, { opacity, transform: [{ rotate }] }]} />;
}

const styles = StyleSheet.create({
  ring: {
    width: 60,
    height: 60,
    borderRadius: 30,
    borderWidth: 4,
    borderColor: CommonStyles.color.warmWhite70,
    borderTopColor: CommonStyles.color.forestGreen,
    borderBottomColor: CommonStyles.color.forestGreen,
  },
});
