/*
 * Draws one card per text style, and switches to a dark card with light captions when the style's
 * own colour is light, so that the words stay readable.
 */
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { StyleUtil } from '@/shared/StyleUtil';

const { Color, FontStyle, scale } = StyleUtil;

interface TextSampleProps {
  name: string;
  words: string;
  style: TextStyle;
}

/**
 * Rounds to one decimal, so 13.333 becomes 13.3. A style without a size or line height shows 0.
 */
const rounded = (size = 0) => Math.round(size * 10) / 10;

/** Words in their style, and under them the style's name, face, size and line height. */
export function TextSample({ name, words, style }: TextSampleProps) {
  // Looks at the start of the colour text: "#ffffff" and "rgba(255, 255, 255, 0.8)" match. A
  // missing colour turns into the word "undefined", which does not.
  const onDark = /^(#fff|rgba\(255)/.test(String(style.color));
  return (
    <View style={[styles.card, onDark && styles.dark]}>
      <Text style={style}>{words}</Text>
      <View style={styles.caption}>
        <Text style={[FontStyle.ParagraphXXSmallMed, onDark && styles.light]}>{name}</Text>
        <Text style={[FontStyle.ParagraphXXSmall, styles.values, onDark && styles.light]}>
          {style.fontFamily} {rounded(style.fontSize)} / {rounded(style.lineHeight)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: Color.Surface.Default,
    borderRadius: scale(12),
    padding: scale(16),
    marginBottom: scale(8),
  },
  dark: { backgroundColor: Color.Interactive.Default },
  caption: { flexDirection: 'row', justifyContent: 'space-between', marginTop: scale(10) },
  values: { color: Color.Text.Subtle },
  light: { color: Color.Text.OnInteractive, opacity: 0.8 },
});
