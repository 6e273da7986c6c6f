import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

export interface LinesProps {
  line?: number;
  /** One style for each line. */
  lineStyle?: readonly StyleProp<ViewStyle>[];
  style?: StyleProp<ViewStyle>;
}

/** Bars in the place of lines of text. */
export const Lines = ({ line = 3, lineStyle = [], style }: LinesProps) => (
  <View style={[styles.lines, style]}>
    {Array.from({ length: line }, (_, at) => (
      <View key={at} style={[styles.line, lineStyle[at]]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  lines: { gap: scale(6) },
  line: { height: scale(18), backgroundColor: CommonStyles.color.boneColor },
});
