import { Animated } from 'react-native';

type SpinnerProps = { progress: Animated.Value; opacity: Animated.Value };

export function Spinner({ progress, opacity }: SpinnerProps) {
  return (
    <Animated.View
      style={{
        width: 60,
        height: 60,
        opacity,
        backgroundColor: 'red',
        transform: [
          { rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] }) },
        ],
      }}
    />
  );
}
