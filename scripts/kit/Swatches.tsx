/*
 * Draws a two-column grid of colour cards from a table of names and colour texts, with the name
 * and the raw text under each colour.
 */
import { StyleSheet, Text, View } from 'react-native';
import { StyleUtil } from '@/shared/StyleUtil';

const { Color, FontStyle, scale, roundToNearestPixel } = StyleUtil;

interface SwatchesProps {
  /** Colour texts by name. */
  colors: Record<string, string>;
}

/**
 * The colour text is used unchanged as the background and as the caption, so it must be one that
 * React Native can parse.
 */
export const Swatches = ({ colors }: SwatchesProps) => (
  <View style={styles.grid}>
    {Object.entries(colors).map(([name, color]) => (
      <View key={name} style={styles.swatch}>
        <View style={[styles.color, { backgroundColor: color }]} />
        <View style={styles.caption}>
          <Text style={FontStyle.ParagraphXXSmallMed}>{name}</Text>
          <Text style={[FontStyle.ParagraphXXSmall, styles.value]}>{color}</Text>
        </View>
      </View>
    ))}
  </View>
);

/**
 * Two cards take 97% of the width and space-between leaves 3% as the gutter. The hidden overflow
 * clips the colour block to the rounded corners.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: scale(10) },
  swatch: {
    width: '48.5%',
    backgroundColor: Color.Surface.Default,
    borderRadius: scale(12),
    borderWidth: roundToNearestPixel(1),
    borderColor: Color.Border.Default,
    overflow: 'hidden',
  },
  color: { height: scale(56) },
  caption: {
    padding: scale(10),
    borderTopWidth: roundToNearestPixel(1),
    borderTopColor: Color.Border.Default,
  },
  value: { color: Color.Text.Subtle },
});
