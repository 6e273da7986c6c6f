import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { verticalGradient } from '@/platform/view/verticalGradient';
import { CommonStyles } from '@/shared/CommonStyles';
import { testID } from '../testID';

const BAND_HEIGHT = 160;

interface SheenProps {
  width: number;
  height: number;
  /** How long the sheen takes to pass, in ms. */
  duration: number;
  /** How long it then rests. */
  rest?: number;
  /** A mask over the grey background, with openings where the shimmer shows. */
  children?: ReactNode;
  innerTestID?: string;
}

/** A skeleton's background, with a repeating shimmer from top to bottom. */
export function Sheen({
  width,
  height,
  duration,
  rest = 0,
  children,
  innerTestID = 'loading symbol',
}: SheenProps) {
  const [pass] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const loop = Animated.loop(
      Animated.sequence([
        Animated.timing(pass, {
          toValue: 1,
          duration,
          easing: Easing.ease,
          useNativeDriver: hasNativeDriver,
        }),
        Animated.delay(rest),
      ]),
    );
    loop.start();
    return () => loop.stop();
  }, [pass, duration, rest]);
  const translateY = pass.interpolate({ inputRange: [0, 1], outputRange: [-BAND_HEIGHT, height] });

  return (
    <View {...testID(innerTestID)} style={[styles.ground, { width, height }]}>
      <Animated.View style={[styles.band, { transform: [{ translateY }] }]} />
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: CommonStyles.Interactive.Disabled },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BAND_HEIGHT,
    ...verticalGradient('rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.8)', 'rgba(255, 255, 255, 0)'),
  },
});
