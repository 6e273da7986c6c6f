import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';
import { testID } from '../../testID';
import { Sweep } from './Sweep';

// A skeleton is a white mask over one moving gradient: its shapes are the gaps. Sizes of shapes are in design units.

const BAND = 145.486;

interface SkeletonCanvasProps {
  /** In points. The band sweeps to twice this depth. */
  height: number;
  /** Where the band's lower end starts. */
  start?: number;
  highlightColor?: string;
  style?: StyleProp<ViewStyle>;
  /** The rows of the mask. */
  children: ReactNode;
}

export const SkeletonCanvas = ({
  height,
  start = 0,
  highlightColor = '#E7E5E5',
  style = { height },
  children,
}: SkeletonCanvasProps) => (
  <View {...testID('loading symbol')} style={[styles.canvas, style]}>
    <Sweep
      width={CommonStyles.width}
      line={{ x1: -189.5, y1: start - BAND, x2: 8.53118, y2: start }}
      distance={2 * height - start}
      baseColor={CommonStyles.color.boneColor}
      highlightColor={highlightColor}
      rest={1000}
    />
    {children}
  </View>
);

/** The space between two rows of shapes. */
export const SkeletonBlankLine = ({ height }: { height: number }) => (
  <View style={[styles.white, { height: scale(height) }]} />
);

interface SkeletonGrayBlockProps {
  height: number;
  grayBlockWidth: number;
  /** The white space to the left of the bar. */
  width?: number;
}

export const SkeletonGrayBlock = ({ height, grayBlockWidth, width = 30 }: SkeletonGrayBlockProps) => (
  <View style={[styles.row, { height: scale(height) }]}>
    <View style={[styles.white, { width: scale(width) }]} />
    <View style={[styles.white, styles.rest, { marginLeft: scale(grayBlockWidth) }]} />
  </View>
);

interface SkeletonGapsProps {
  height: number;
  /** The bars of the row, from left to right. */
  gaps: readonly (readonly [left: number, width: number])[];
}

export const SkeletonGaps = ({ height, gaps }: SkeletonGapsProps) => (
  <View style={[styles.row, { height: scale(height) }]}>
    {gaps.map(([left, width], index) => {
      const [formerLeft, formerWidth] = gaps[index - 1] ?? [0, 0];
      const space = { width: scale(left - formerLeft - formerWidth), marginRight: scale(width) };
      return <View key={left} style={[styles.white, space]} />;
    })}
    <View style={[styles.white, styles.rest]} />
  </View>
);

/** A white block; its sizes are in points. */
export const BlankView = ({ width, height }: { width: number; height: number }) => (
  <View style={[styles.white, { width, height }]} />
);

export function SkeletonLine({ marginHorizontal = 0 }: { marginHorizontal?: number }) {
  const end = <View style={[styles.white, { width: scale(marginHorizontal) }]} />;
  return (
    <View style={[styles.row, styles.line]}>
      {end}
      {end}
    </View>
  );
}

const styles = StyleSheet.create({
  canvas: { overflow: 'hidden' },
  white: { backgroundColor: CommonStyles.color.brightWhite },
  row: { flexDirection: 'row' },
  rest: { flex: 1 },
  line: { height: scale(1), justifyContent: 'space-between' },
});
