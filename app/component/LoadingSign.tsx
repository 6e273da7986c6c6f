/*
 * Shows a looping animation above the word "Loading" and fades both in together, once, after an
 * optional delay. The effect drives a single opacity value that the wrapper of both reads.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Text } from './Text/Text';

interface LoadingSignProps {
  /**
   * Reaches the word alone; the animation isn't given it.
   */
  color: string;
  /** Of the layer in whose middle the sign stands. */
  style: StyleProp<ViewStyle>;
  /** In ms. A sign that comes and goes within a moment would flicker. */
  delay?: number;
}

export function LoadingSign({ color, style, delay = 0 }: LoadingSignProps) {
  // The lazy initializer makes one value for the component's whole life, so a new render doesn't
  // put the opacity back to 0.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // With a `delay` of 500 the sign is invisible for 500 ms and fully opaque at 700 ms.
    const appearance = Animated.timing(opacity, {
      toValue: 1,
      delay,
      duration: 200,
      useNativeDriver: hasNativeDriver,
    });
    appearance.start();
    // Ends a waiting or running fade on unmount, and before a changed `delay` starts another.
    return () => appearance.stop();
  }, [opacity, delay]);

  return (
    <View style={[styles.layer, style]}>
      <Animated.View style={[styles.sign, { opacity }]}>
        <AnimationPlayer
          autoPlay
          loop
          document={Resources.animations.map.tolvikLoading}
          style={styles.animation}
        />
        <Text style={[styles.text, { color }]}>Loading</Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  sign: { alignItems: 'center' },
  animation: { width: scale(30), height: scale(30) },
  text: { ...CommonStyles.body2, marginTop: scale(12), lineHeight: scale(14) },
});
