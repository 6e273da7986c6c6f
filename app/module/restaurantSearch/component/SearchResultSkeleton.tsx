/*
 * Draws the loading placeholder for the search results as a fixed pattern of headings and
 * restaurant cells. It works by covering: blank pieces hide parts of the canvas, and what they
 * leave open looks like logos and lines of text. The pieces must therefore join without gaps, and
 * the last view covers whatever height remains.
 */
import { StyleSheet, View } from 'react-native';
import {
  BlankView,
  SkeletonBlankLine,
  SkeletonCanvas,
  SkeletonGaps,
  SkeletonGrayBlock,
  SkeletonLine,
} from '@/component/ItemPage';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

/**
 * The parts beside the logo add up to its height: 21 + 6 + 21 + 2 = 50, the same as the blank view
 * at the left. Changing one of them means adjusting the others.
 */
const CellItem = ({ showDividingLine }: { showDividingLine: boolean }) => (
  <>
    <View style={styles.row}>
      <BlankView width={scale(30)} height={scale(50)} />
      <View style={styles.texts}>
        <SkeletonGrayBlock height={21} width={14} grayBlockWidth={230} />
        <SkeletonBlankLine height={6} />
        <SkeletonGaps
          height={21}
          gaps={[
            [14, 59],
            [84, 134],
          ]}
        />
        <SkeletonBlankLine height={2} />
        <View style={styles.dot} />
      </View>
    </View>
    <SkeletonBlankLine height={16} />
    {showDividingLine && <SkeletonLine marginHorizontal={30} />}
    <SkeletonBlankLine height={17} />
  </>
);

/**
 * The divider is left out after the last cell: with a count of 2, just index 0 gets one.
 */
const Cells = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, index) => <CellItem key={index} showDividingLine={index < count - 1} />);

const Heading = ({ above, below }: { above: number; below: number }) => (
  <>
    <SkeletonBlankLine height={above} />
    <SkeletonGrayBlock height={22} grayBlockWidth={123} />
    <SkeletonBlankLine height={below} />
  </>
);

/**
 * A zero `below` puts the second heading's own space straight under the first, so the two read as
 * one group.
 */
export const SearchResultSkeleton = () => (
  <SkeletonCanvas height={CommonStyles.height} style={styles.canvas}>
    <Heading above={35} below={0} />
    <Heading above={23} below={18} />
    <Cells count={2} />
    <Heading above={10} below={17} />
    <Cells count={6} />
    <View style={styles.rest} />
  </SkeletonCanvas>
);

/**
 * The dot is positioned absolutely so that it adds no height. The second line runs from 27 to 48,
 * which puts a dot of size 2 at top 37 near its middle.
 */
const styles = StyleSheet.create({
  canvas: { flex: 1, marginTop: scale(1) },
  row: { flexDirection: 'row' },
  // The logo is the gap before the texts.
  texts: { flex: 1, marginLeft: scale(50) },
  dot: {
    position: 'absolute',
    left: scale(78),
    top: scale(37),
    width: scale(2),
    height: scale(2),
    borderRadius: scale(1),
    backgroundColor: Color.Text.Default,
  },
  rest: { flex: 1, backgroundColor: Color.Background.Default },
});
