/*
 * Builds three loading placeholders from lists of bars. renderBars turns a bar into a white row
 * and a row with a gap, and SkeletonCanvas puts its moving band behind them, so whatever the rows
 * leave open shimmers. Rows stack from the top, so changing one height moves the rows below it.
 */
import { Fragment, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { SkeletonBlankLine, SkeletonCanvas, SkeletonGrayBlock, SkeletonLine } from './mask';

type Bar = readonly [gapAbove: number, width: number, height: number];

/**
 * Without an inset the block falls back to its own default of 30. Index keys are enough because
 * the lists are fixed.
 */
const renderBars = (bars: readonly Bar[], inset?: number) =>
  bars.map(([gap, grayBlockWidth, height], index) => (
    <Fragment key={index}>
      <SkeletonBlankLine height={gap} />
      <SkeletonGrayBlock {...{ grayBlockWidth, height }} width={inset} />
    </Fragment>
  ));

const FIRST_VALUE: Bar = [9, 238, 28];
const VALUE: Bar = [38, 238, 28];

/**
 * Gaps and heights add up to 338 units, so below the 316 of the media the next bar, with its gap
 * of 45, starts at 699.
 */
const FACTS: readonly Bar[] = [
  [47, 249, 24],
  [4, 81, 24],
  [20, 291, 88],
  [26, 167, 24],
  [57, 167, 24],
];

/** A whole item page. It fills its parent. */
export const IDPFullSkeleton = () => (
  <SkeletonCanvas height={CommonStyles.height} start={151.986} highlightColor="#D8D8D8" style={styles.fill}>
    <View style={styles.media} />
    {renderBars([...FACTS, [45, 167, 24], FIRST_VALUE, VALUE, VALUE])}
  </SkeletonCanvas>
);

/** The part of a page below a top section that has loaded already. */
export const IDPSectionSkeleton = memo(function IDPSectionSkeleton(props: { sectionHeaderHeight: number }) {
  return (
    <SkeletonCanvas height={CommonStyles.height - props.sectionHeaderHeight}>
      {renderBars([[31, 167, 24]])}
      <SkeletonBlankLine height={19} />
      <SkeletonLine marginHorizontal={30} />
      {renderBars([[45, 167, 24], FIRST_VALUE, VALUE, VALUE, VALUE, VALUE])}
    </SkeletonCanvas>
  );
});

/**
 * The rows add up to 0 + 30 + 12 + 18 + 12 + 18 = 90 units, which makes the 90 wide gap to their
 * left a square.
 */
const BESIDE_IMAGE: readonly Bar[] = [
  [0, 183, 30],
  [12, 134, 18],
  [12, 96, 18],
];

/** The compact item sheet. */
export const IDPHopUpSkeleton = () => (
  <SkeletonCanvas height={scale(367)}>
    <View style={styles.row}>
      <View style={styles.inset} />
      <View style={styles.besideImage}>{renderBars(BESIDE_IMAGE, 15)}</View>
    </View>
    {renderBars([[36, 157, 25]])}
    <View style={styles.rest} />
  </SkeletonCanvas>
);

/**
 * `rest` whitens what the rows of the compact sheet leave over, 367 - 90 - 61 = 216 units; without
 * it the band would show there.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  media: { height: scale(316) },
  row: { flexDirection: 'row' },
  inset: { width: scale(30), backgroundColor: CommonStyles.color.brightWhite },
  besideImage: { flex: 1, marginLeft: scale(90) },
  rest: { flex: 1, backgroundColor: CommonStyles.color.brightWhite },
});
