import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

interface DetailProps {
  title: string;
  description: string;
  style?: StyleProp<ViewStyle>;
}

export const Detail = ({ title, description, style }: DetailProps) => (
  <View style={[styles.detail, style]}>
    <Text style={[FontStyle.EyebrowSmall, title !== title.toUpperCase() && styles.mixedCase]}>{title}</Text>
    <Text style={FontStyle.ParagraphSmall}>{description}</Text>
  </View>
);

const styles = StyleSheet.create({
  detail: { gap: scale(8) },
  // The eyebrow's wide spacing is made for capitals.
  mixedCase: { letterSpacing: 0 },
});
