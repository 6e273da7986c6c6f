/*
 * Shows the whole palette, one titled block of swatches for each group in Color; a group added
 * there appears here without a change.
 */
import { StyleSheet, Text, View } from 'react-native';
import { StyleUtil } from '@/shared/StyleUtil';
import { Swatches } from './Swatches';

const { Color, FontStyle, scale } = StyleUtil;

export const ColorTokens = () =>
  Object.entries(Color).map(([group, colors]) => (
    <View key={group} style={styles.group}>
      <Text style={[FontStyle.EyebrowSmallNew, styles.title]}>{group.toUpperCase()}</Text>
      <Swatches colors={colors} />
    </View>
  ));

const styles = StyleSheet.create({
  group: { marginBottom: scale(24) },
  title: { marginBottom: scale(10) },
});
