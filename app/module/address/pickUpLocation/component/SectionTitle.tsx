/*
 * Heads one section of the location list with its title. A coming-soon section also gets a sign-up
 * hint and a divider below.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import type { LocationSection } from '../listedLocations';

export const SectionTitle = ({ section: { isComingSoon, title } }: { section: LocationSection }) => (
  <View style={[styles.block, isComingSoon && styles.line]}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {isComingSoon && <Text style={styles.hint}>Sign up to be notified when a location launches</Text>}
  </View>
);

/**
 * Only the coming-soon heading has padding at the bottom, to keep its text off the divider; an
 * active one ends flush with its title.
 */
const styles = StyleSheet.create({
  block: { marginHorizontal: scale(30), paddingTop: scale(20) },
  line: { paddingBottom: scale(16), borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  title: FontStyle.EyebrowMediumNew,
  hint: { ...FontStyle.ParagraphXSmall, marginTop: scale(4), color: Color.Text.Subtle },
});
