/*
 * Shows which image is in view and offers the same page turns to screen readers. The row is one
 * adjustable element, so the single dots aren't read out; it keeps no state and asks its parent to
 * turn.
 */
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/**
 * `page` counts from 0, the spoken label from 1. `turnTo` may be asked for -1 or `pageCount` at
 * the ends, so it must cope with pages that don't exist.
 */
interface PageDotsProps {
  page: number;
  pageCount: number;
  turnTo: (page: number) => void;
}

/** A dot for each image. Screen readers turn the pages here. */
export const PageDots = ({ page, pageCount, turnTo }: PageDotsProps) => (
  <View
    accessible
    accessibilityRole="adjustable"
    accessibilityLabel={`Image ${page + 1} of ${pageCount}`}
    accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
    onAccessibilityAction={({ nativeEvent }) =>
      turnTo(nativeEvent.actionName === 'increment' ? page + 1 : page - 1)
    }
    style={styles.dots}
  >
    {Array.from({ length: pageCount }, (_, dot) => (
      <View key={dot} style={[styles.dot, dot === page && styles.current]} />
    ))}
  </View>
);

const size = scale(6);

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', paddingVertical: scale(15) },
  dot: {
    width: size,
    height: size,
    borderRadius: size / 2,
    marginHorizontal: scale(4.5),
    backgroundColor: CommonStyles.color.black20,
  },
  current: { backgroundColor: CommonStyles.color.black80 },
});
