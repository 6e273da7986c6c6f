/*
 * Draws a full bar that acts as one button, with its text at the left and an arrow at the right;
 * the caller decides where a press leads, and `guarded` wraps that handler against double presses.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { commonSvg } from '@/resources/icons/commonSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { CommonIcon } from '../icon/CommonIcon';
import { Text } from '../Text/Text';

/** Leads from an item that was found elsewhere to its restaurant. */
export const ExploreFullMenu = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={0.7}
    style={styles.bar}
    onPress={guarded(onPress)}
  >
    <Text style={FontStyle.InteractiveXSmall}>Explore full menu</Text>
    <CommonIcon xml={commonSvg.chevronRightSmall16} width={16} height={16} />
  </TouchableOpacity>
);

/**
 * `space-between` is what pushes the text and the arrow to opposite ends, so a third child would
 * land between them.
 */
const styles = StyleSheet.create({
  bar: {
    height: scale(40),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: Color.Surface.Subdued,
  },
});
