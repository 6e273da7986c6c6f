/*
 * Renders a pressable row with an icon and the label "Add Items", and passes presses to the
 * caller's addItems through the double-press guard.
 */
import { Image, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/component';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';

/**
 * The caller's style comes after the row's own, so it wins where both set the same property.
 */
export const AddItems = ({ addItems, style }: { addItems: () => void; style?: StyleProp<ViewStyle> }) => (
  <Pressable role="button" style={[styles.row, style]} onPress={guarded(addItems)}>
    <Image source={Resources.icons.add.addItems} />
    <Text style={styles.text}>Add Items</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), paddingHorizontal: scale(24) },
  text: { ...FontStyle.ParagraphSmallMed, color: Color.Text.Interactive },
});
