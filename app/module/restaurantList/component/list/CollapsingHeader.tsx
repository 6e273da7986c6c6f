import { type ReactNode, useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface CollapsingHeaderProps {
  /** How far the list is scrolled. */
  offset: Animated.Value;
  /** How far the header may slide away. */
  range: number;
  children: ReactNode;
}

/** Slides away with the list as it scrolls down, and comes back with the first scroll up. */
export function CollapsingHeader({ offset, range, children }: CollapsingHeaderProps) {
  const translateY = useMemo(() => {
    const scrolled = offset.interpolate({
      inputRange: [0, 1],
      outputRange: [0, 1],
      extrapolateLeft: 'clamp',
    });
    return Animated.multiply(Animated.diffClamp(scrolled, 0, Math.max(range, 1)), -1);
  }, [offset, range]);
  return <Animated.View style={[styles.header, { transform: [{ translateY }] }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0, right: 0 } });
