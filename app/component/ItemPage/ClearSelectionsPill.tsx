/*
 * Shows a floating button that fades in and springs up shortly after it mounts. Two animated
 * values, kept for the life of the component, drive the opacity and the upward shift. The press is
 * passed straight to the parent, which does the clearing.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, TouchableOpacity } from 'react-native';
import { hasNativeDriver } from '@/platform/view/nativeDriver';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';

/** How far the pill rises, and the space that the content leaves for it. */
export const PILL_SPACE = scale(52);
/**
 * In milliseconds, counted from the mount.
 */
const ENTRY_DELAY = 1500;

interface ClearSelectionsPillProps {
  /** The dish has defaults to return to. */
  isPreset?: boolean;
  onPress: () => void;
}

/** Rises from behind the footer. Place it just before the footer, in the same parent. */
export function ClearSelectionsPill({ isPreset, onPress }: ClearSelectionsPillProps) {
  // The initializer function makes the value once; later renders get the same one, so the effect
  // below doesn't restart.
  const [opacity] = useState(() => new Animated.Value(0));
  const [translateY] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const driver = { useNativeDriver: hasNativeDriver };
    const entry = Animated.parallel([
      Animated.timing(opacity, { ...driver, toValue: 1, duration: 200 }),
      Animated.spring(translateY, { ...driver, toValue: -PILL_SPACE }),
    ]);
    const timer = setTimeout(() => entry.start(), ENTRY_DELAY);
    // Covers both moments of unmounting: the timer is cleared if the entry hasn't begun, and the
    // animation is stopped if it has.
    return () => {
      clearTimeout(timer);
      entry.stop();
    };
  }, [opacity, translateY]);

  return (
    <Animated.View style={[styles.place, { opacity, transform: [{ translateY }] }]}>
      <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} style={styles.pill} onPress={onPress}>
        <Text style={FontStyle.InteractiveXSmall}>{isPreset ? 'Reset to default' : 'Clear selections'}</Text>
      </TouchableOpacity>
    </Animated.View>
  );
}

/**
 * The pill starts at the parent's top edge and rises by 52. Its height is 36, so a gap of 16
 * remains below it, before scaling.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, alignSelf: 'center' },
  pill: {
    width: scale(155),
    height: scale(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(18),
    backgroundColor: Color.Surface.Default,
    boxShadow: '0 2px 10px rgba(35, 31, 32, 0.2)',
  },
});
