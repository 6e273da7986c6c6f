/*
 * Lists the entries of FontStyle in groups by the start of their names, with fitting sample words
 * for each group.
 */
import { StyleSheet, View } from 'react-native';
import { StyleUtil } from '@/shared/StyleUtil';
import { TextSample } from './TextSample';

const { FontStyle, scale } = StyleUtil;

/**
 * A style whose name matches none of these patterns is not shown. The words double as the group's
 * key, so they must differ.
 */
const families = [
  { prefix: /^(Old)?Heading/, words: 'Dinner, gently done' },
  { prefix: /^Eyebrow/, words: 'FRESH TONIGHT' },
  { prefix: /^(Old)?Paragraph/, words: 'Miso salmon with jasmine rice' },
  { prefix: /^Interactive/, words: 'See the whole menu' },
];

export const TextStyles = () =>
  families.map(({ prefix, words }) => (
    <View key={words} style={styles.family}>
      {Object.entries(FontStyle)
        .filter(([name]) => prefix.test(name))
        .map(([name, style]) => (
          <TextSample key={name} name={name} style={style} words={words} />
        ))}
    </View>
  ));

const styles = StyleSheet.create({ family: { marginBottom: scale(20) } });
