/*
 * Shows a text on one line, cut into chunks so that those matching a searched word get the
 * stronger style. The chunks are start and end positions into the text, and each is sliced out and
 * nested in the outer Text.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { testID, Text } from '@/component';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { HighLightUtil } from '@/shared/HighLightUtil';

interface MarkedWordsProps {
  children: string;
  words: readonly string[];
  innerTestID?: string;
}

/** One line of a found place, in which the words that were typed stand out. */
export function MarkedWords({ children: text, words, innerTestID }: MarkedWordsProps) {
  // The memo compares `words` by identity, so a new array with equal words searches again. For "12
  // Main St" and the word "Main", the match is the slice from 3 to 7.
  const chunks = useMemo(
    () => HighLightUtil.findAll({ searchWords: words, textToHighlight: text }),
    [words, text],
  );
  return (
    <Text {...(innerTestID && testID(innerTestID))} numberOfLines={1} style={styles.plain}>
      {chunks.map(({ start, end, highlight }) => (
        <Text key={start} style={highlight ? styles.marked : styles.plain}>
          {text.slice(start, end)}
        </Text>
      ))}
    </Text>
  );
}

const styles = StyleSheet.create({
  plain: { ...FontStyle.ParagraphSmall, color: Color.Text.Subtle },
  marked: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Default },
});
