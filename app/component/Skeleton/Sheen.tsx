import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { CommonStyles } from '@/shared/CommonStyles';
import { SvgMarkup } from '../icon/SvgMarkup';
import { testID } from '../testID';

const BAND_HEIGHT = 160;

const band = `<svg viewBox="0 0 1 1" preserveAspectRatio="none" xmlns="http://www.w3.org/2000/svg">
  <rect width="1" height="1" fill="url(#sheen)"/>
  <defs>
    <linearGradient id="sheen" x1="0" y1="0" x2="0" y2="1">
      <stop offset="0" stop-color="white" stop-opacity="0"/>
      <stop offset="0.5" stop-color="white" stop-opacity="0.8"/>
      <stop offset="1" stop-color="white" stop-opacity="0"/>
    </linearGradient>
  </defs>
</svg>`;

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
      <Animated.View style={[styles.band, { transform: [{ translateY }] }]}>
        <SvgMarkup xml={band} width="100%" height="100%" />
      </Animated.View>
      <View style={StyleSheet.absoluteFill}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: CommonStyles.Interactive.Disabled },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: BAND_HEIGHT },
});
