import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { StyleUtil } from '../../app/shared/StyleUtil';

const { Color, FontStyle, scale } = StyleUtil;

interface SampleProps {
  name: string;
  children: ReactNode;
}

/** A component in one state, on a white card with that state's name. */
export const Sample = ({ name, children }: SampleProps) => (
  <View style={styles.sample}>
    <Text style={[FontStyle.ParagraphXXSmall, styles.name]}>{name}</Text>
    <View style={styles.card}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  sample: { marginBottom: scale(16) },
  name: { color: Color.Text.Subtle, marginBottom: scale(4) },
  card: { padding: scale(16), borderRadius: scale(12), backgroundColor: Color.Surface.Default },
});
