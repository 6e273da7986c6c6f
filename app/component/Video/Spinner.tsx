import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';

interface SpinnerProps {
  isWaiting: boolean;
  /** The delay before the spinner appears, in ms. */
  delay: number;
}

export function Spinner({ isWaiting, delay }: SpinnerProps) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const waiting = setTimeout(() => setShown(true), delay);
    return () => {
      clearTimeout(waiting);
      setShown(false);
    };
  }, [isWaiting, delay]);

  return isShown ? (
    <View style={styles.layer}>
      <AnimationPlayer
        autoPlay
        loop
        document={Resources.animations.map.tolvikLoading}
        style={styles.animation}
      />
      <Text style={styles.text}>Loading</Text>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  animation: { width: scale(30), height: scale(30) },
  text: {
    ...CommonStyles.body2,
    marginTop: scale(12),
    lineHeight: scale(14),
    color: Color.Text.OnInteractive,
  },
});
