/*
 * Draws a small round dot: its radius is scaled from half its side, and its margins keep the
 * neighbours apart.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/** A dot between the words of a line. */
export const Bullet = () => <View style={styles.dot} />;

const styles = StyleSheet.create({
  dot: {
    width: scale(3),
    height: scale(3),
    borderRadius: scale(1.5),
    marginHorizontal: scale(8),
    backgroundColor: CommonStyles.color.black50,
  },
});
