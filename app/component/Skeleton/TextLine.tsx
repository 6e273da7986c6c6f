import { use } from 'react';
import {
  Animated,
  StyleSheet,
  View,
  type DimensionValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { SkeletonScreen } from './SkeletonScreen';

interface TextLineProps {
  width?: DimensionValue;
  style?: StyleProp<ViewStyle>;
}

/** One placeholder bar, animated by the pulse of the enclosing `SkeletonScreen`. */
export function TextLine({ width = '100%', style }: TextLineProps) {
  const { animation } = use(SkeletonScreen.context);
  const rotateY = animation?.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '20deg'] });
  return (
    <View style={[styles.bar, { width }, style]}>
      <Animated.View style={[styles.sheet, rotateY && { transform: [{ rotateY }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: scale(18), overflow: 'hidden', backgroundColor: CommonStyles.color.boneColor },
  sheet: { width: '100%', height: '100%', left: '-100%', backgroundColor: '#EAEAEA' },
});
