import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import type { Direction } from './DirectionOption';

export type Position = Pick<ViewStyle, Direction>;

interface ArrowProps {
  /** The bubble's edge on which the arrow stands; it points away from there. */
  side: Direction;
  /** The position along that edge; centred by default. */
  position?: Position;
  /** From the edge to the tip. The foot is twice as wide. */
  depth: number;
  color: ColorValue | undefined;
  style?: StyleProp<ViewStyle>;
}

export const isAcross = (side: Direction): boolean => side === 'top' || side === 'bottom';

/** The pointed part of a bubble: a square on its corner, half of it over the bubble. */
export function Arrow({ side, position, depth, color, style }: ArrowProps) {
  const middle: ViewStyle = isAcross(side)
    ? { left: '50%', marginLeft: -depth }
    : { top: '50%', marginTop: -depth };
  const box = { width: 2 * depth, height: 2 * depth };
  const edge = depth * Math.SQRT2;
  return (
    <View pointerEvents="none" style={[styles.box, box, position ?? middle, { [side]: -depth }, style]}>
      <View style={[styles.square, { width: edge, height: edge, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  square: { transform: [{ rotate: '45deg' }] },
});
