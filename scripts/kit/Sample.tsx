import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { StyleUtil } from '@/shared/StyleUtil';

const { Color, FontStyle, scale } = StyleUtil;

interface SampleProps {
  name: string;
  /** For what is made to fill the window from side to side. */
  isWide?: boolean;
  children: ReactNode;
}

/** A component in one state, on a white card with that state's name. */
export const Sample = ({ name, isWide = false, children }: SampleProps) => (
  <View style={styles.sample}>
    <Text style={[FontStyle.ParagraphXXSmall, styles.name]}>{name}</Text>
    <View style={isWide ? styles.band : styles.card}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  sample: { marginBottom: scale(16) },
  name: { color: Color.Text.Subtle, marginBottom: scale(4) },
  band: { width: CommonStyles.width, marginLeft: scale(-24), backgroundColor: Color.Surface.Default },
  card: { padding: scale(16), borderRadius: scale(12), backgroundColor: Color.Surface.Default },
});
