import { Pressable, StyleSheet, View } from 'react-native';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { Text } from '../Text/Text';

interface TabLabelsProps<Key extends string> {
  tabs: readonly { key: Key; label: string }[];
  selected: Key;
  onPress: (key: Key) => void;
}

/** Tabs of equal width; the selected one is underlined. */
export const TabLabels = <Key extends string>({ tabs, selected, onPress }: TabLabelsProps<Key>) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(({ key, label }) => (
      <Pressable
        key={key}
        role="tab"
        aria-selected={key === selected}
        style={[styles.tab, key === selected && styles.selected]}
        onPress={() => onPress(key)}
      >
        <Text style={key === selected ? FontStyle.ParagraphSmallMed : styles.label}>{label}</Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: Color.Border.Default },
  tab: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: scale(12),
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selected: { borderBottomColor: Color.Border.InteractiveSelected },
  label: { ...FontStyle.ParagraphSmall, color: Color.Text.Subdued },
});
