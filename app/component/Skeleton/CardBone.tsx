import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { Lines, type LinesProps } from './Lines';

interface CardBoneProps extends LinesProps {
  /** The side on which the image is; no image when omitted. */
  imagePosition?: 'left' | 'right';
  imageStyle?: StyleProp<ViewStyle>;
  lineContainer?: StyleProp<ViewStyle>;
}

/** An image beside lines of text. */
export const CardBone = ({
  line,
  lineStyle,
  imagePosition,
  imageStyle,
  lineContainer,
  style,
}: CardBoneProps) => (
  <View style={[styles.card, style]}>
    {imagePosition === 'left' && <View style={[styles.image, imageStyle]} />}
    <Lines line={line} lineStyle={lineStyle} style={[styles.lines, lineContainer]} />
    {imagePosition === 'right' && <View style={[styles.image, imageStyle]} />}
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row' },
  image: { backgroundColor: CommonStyles.color.boneColor },
  lines: { flex: 1 },
});
