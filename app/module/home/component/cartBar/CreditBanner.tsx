/*
 * Draws a strip with the user's credit along the bottom edge, or nothing if the credit is below 1.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { useModuleState } from '@/framework';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { FontType } from '@/shared/FontType';
import { scale } from '@/shared/scale';

export function CreditBanner() {
  const { totalCredit, formattedTotalCredit } = useModuleState('credit', [
    'totalCredit',
    'formattedTotalCredit',
  ]);
  // A missing total counts as 0. The number decides and the formatted text is only shown, so 0.75
  // gives no strip.
  return (totalCredit ?? 0) >= 1 ? (
    <View style={styles.strip}>
      <Text style={FontStyle.ParagraphXSmall}>
        You have <Text style={styles.amount}>{formattedTotalCredit}</Text> credits for your next order
      </Text>
    </View>
  ) : null;
}

/**
 * EndSpace in HomeSections reserves this same height of 40; change both together.
 */
const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: scale(40),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Color.Surface.Banner,
    boxShadow: '0 -4px 12px rgba(35, 31, 32, 0.1)',
  },
  amount: { ...FontStyle.ParagraphXSmall, fontFamily: FontType.volteSemibold },
});
