import { useEffect, useId, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { hasNativeDriver } from '@/platform/view/nativeDriver';

interface SweepProps {
  width: number;
  /** The gradient's line at the start. */
  line: { x1: number; y1: number; x2: number; y2: number };
  /** How far the line moves down. */
  distance: number;
  baseColor: string;
  highlightColor: string;
  /** The pause after each sweep, in ms. */
  rest?: number;
}

/** Fills its parent with a slanted band that sweeps down again and again. The band is moved whole, off the script thread. */
export function Sweep({ width, line, distance, baseColor, highlightColor, rest = 0 }: SweepProps) {
  const id = `sweep${useId().replace(/\W/g, '')}`;
  const [translateY] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const move = (toValue: number, duration: number) =>
      Animated.timing(translateY, {
        toValue,
        duration,
        easing: Easing.ease,
        isInteraction: false,
        useNativeDriver: hasNativeDriver,
      });
    const loop = Animated.loop(Animated.sequence([move(distance, 1000), move(0, 0), move(0, rest)]));
    loop.start();
    return () => loop.stop();
  }, [translateY, distance, rest]);

  // The band stands at right angles to the line: it is highest at the right edge and lowest at the left one.
  const { x1, y1, x2, y2 } = line;
  const slope = (x2 - x1) / (y2 - y1);
  const top = y1 - slope * (width - x1);
  const height = y2 + slope * x2 - top;

  return (
    <View style={[StyleSheet.absoluteFill, styles.clip, { backgroundColor: baseColor }]}>
      <Animated.View style={[styles.band, { top, transform: [{ translateY }] }]}>
        <Svg width={width} height={height}>
          <Defs>
            <LinearGradient
              id={id}
              gradientUnits="userSpaceOnUse"
              x1={x1}
              y1={y1 - top}
              x2={x2}
              y2={y2 - top}
            >
              <Stop offset={0} stopColor={baseColor} />
              <Stop offset={0.505208} stopColor={highlightColor} />
              <Stop offset={1} stopColor={baseColor} />
            </LinearGradient>
          </Defs>
          <Rect width={width} height={height} fill={`url(#${id})`} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ clip: { overflow: 'hidden' }, band: { position: 'absolute' } });
