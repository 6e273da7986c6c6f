/*
 * Draws the placeholder for a loading page: a moving sheen as tall as the real hero, then grey
 * bars that pulse together.
 */
import { use } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SkeletonScreen } from '@/component';
import { Sheen } from '@/component/Skeleton/Sheen';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { HERO_HEIGHT } from '../rowHeights';

/**
 * Sizes are unscaled; Bars applies scale to each.
 */
type Bar = readonly [width: number, height: number, gapAbove: number];

const DISH: Bar[] = [
  [318, 26, 30],
  [60, 26, 7],
];
/**
 * The first gap of 36 equals the top padding of the real header's info block.
 */
const BARS: Bar[] = [
  [318, 26, 36],
  [151, 31, 10],
  [78, 17, 16],
  [274, 28, 33],
  [116, 23, 78],
  [171, 29, 13],
  ...DISH,
  ...DISH,
  ...DISH,
];

function Bars() {
  const { animation } = use(SkeletonScreen.context);
  // Fades from 1 to 0.5 as the animation runs from 0 to 1, so 0.75 halfway. Without an animation
  // the opacity stays undefined and the bars are opaque.
  const opacity = animation?.interpolate({ inputRange: [0, 1], outputRange: [1, 0.5] });
  return (
    <Animated.View style={[styles.bars, { opacity }]}>
      {BARS.map(([width, height, gap], index) => (
        <View
          key={index}
          style={[styles.bar, { width: scale(width), height: scale(height), marginTop: scale(gap) }]}
        />
      ))}
    </Animated.View>
  );
}

export const MPDSkeleton = () => (
  <View style={styles.page}>
    <Sheen width={CommonStyles.width} height={HERO_HEIGHT} duration={1000} rest={2000} />
    <SkeletonScreen>
      <Bars />
    </SkeletonScreen>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  bars: { paddingHorizontal: scale(23) },
  bar: { backgroundColor: '#F2f2f2' },
});
