/*
 * Draws a tab's name in the colour that the navigator hands over; the negative top margin pulls
 * the text closer to the icon above it.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/component';
import { FontType } from '@/shared/FontType';
import { StyleUtil } from '@/shared/StyleUtil';

export const TabBarLabel = ({ color, label }: { color: string; label: string }) => (
  <Text style={[styles.label, { color }]}>{label}</Text>
);

const styles = StyleSheet.create({
  label: {
    fontFamily: FontType.volteMedium,
    fontSize: StyleUtil.scale(11),
    letterSpacing: StyleUtil.scale(0.2),
    marginTop: StyleUtil.scale(-6),
  },
});
