import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { Lines, type LinesProps } from './Lines';

interface ImageContentProps extends LinesProps {
  /** Gives the image its height. */
  imageStyle?: StyleProp<ViewStyle>;
}

/** A wide image above lines of text. */
export const ImageContent = ({ line, lineStyle, imageStyle, style }: ImageContentProps) => (
  <View style={style}>
    <View style={[styles.image, imageStyle]} />
    <Lines line={line} lineStyle={lineStyle} />
  </View>
);

const styles = StyleSheet.create({
  image: { width: '100%', backgroundColor: CommonStyles.color.boneColor },
});
