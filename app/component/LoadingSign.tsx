import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AnimationPlayer } from '@/platform/view/AnimationPlayer';
import { Resources } from '@/resources';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { Text } from './Text/Text';

interface LoadingSignProps {
  color: string;
  /** Of the layer in whose middle the sign stands. */
  style: StyleProp<ViewStyle>;
}

export const LoadingSign = ({ color, style }: LoadingSignProps) => (
  <View style={[styles.layer, style]}>
    <AnimationPlayer
      autoPlay
      loop
      document={Resources.animations.map.tolvikLoading}
      style={styles.animation}
    />
    <Text style={[styles.text, { color }]}>Loading</Text>
  </View>
);

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  animation: { width: scale(30), height: scale(30) },
  text: { ...CommonStyles.body2, marginTop: scale(12), lineHeight: scale(14) },
});
