/*
 * Shows a fixed, centered message to a customer who has no order yet; it takes no props and reads
 * no state, and the flex of 1 lets the content fill the screen so that the text can sit in its
 * middle.
 */
import { StyleSheet, View } from 'react-native';
import { Screen, Text } from '@/component';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';

export const SupportEmptyState = () => (
  <Screen pageTestID="SUPPORT_EMPTY_PAGE" headerType="LIGHT">
    <View style={styles.content}>
      <Text role="heading" style={FontStyle.HeadingSmall}>
        No orders yet
      </Text>
      <Text style={styles.text}>You can get help with your orders here after your first order</Text>
    </View>
  </Screen>
);

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scale(12) },
  text: { ...FontStyle.ParagraphSmall, width: scale(271), textAlign: 'center' },
});
