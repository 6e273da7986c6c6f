/*
 * Shows a fixed notice on the shared banner card: a title saying that orders are paused and, below
 * it, the high-demand text from PromptConfig. It reads no restaurant state, so the parent decides
 * when to render it.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PromptConfig } from '@/shared/PromptConfig';
import { Text } from '../Text/Text';
import { bannerStyles } from './bannerStyles';

export interface PausedForOrdersBannerProps {
  style?: StyleProp<ViewStyle>;
}

export const PausedForOrdersBanner = ({ style }: PausedForOrdersBannerProps) => (
  <View style={[bannerStyles.card, style]}>
    <Text style={styles.title}>Paused For Orders</Text>
    <Text style={styles.reason}>{PromptConfig.RESTAURANT_IN_HIGH_DEMAND}</Text>
  </View>
);

const styles = StyleSheet.create({
  title: { ...FontStyle.ParagraphMediumMed, color: Color.Text.Default },
  reason: { ...FontStyle.ParagraphXSmall, color: Color.Text.Default },
});
