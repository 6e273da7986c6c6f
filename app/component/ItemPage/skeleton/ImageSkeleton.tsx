/*
 * Draws a square placeholder by picking one of two sets of gradient numbers and stretching it to
 * the asked size before Sweep animates it.
 */
import { View } from 'react-native';
import { scale } from '@/shared/scale';
import { Sweep } from './Sweep';

const WARM = { side: 56, x1: -28.2987, x2: 4.61925, baseColor: '#F2EEE7', highlightColor: '#ECE7DE' };
const GRAY = { side: 60, x1: -30.32, x2: 4.9492, baseColor: '#F2F2F2', highlightColor: '#ECECEC' };

/** Stands in for a small square image while it loads. `size` is in design units. */
export function ImageSkeleton({ size }: { size: number }) {
  // Only 56 picks WARM; 120, say, takes GRAY, whose numbers belong to a side of 60, and stretches
  // its line by scale(120) / 60.
  const { side, x1, x2, ...colors } = size === WARM.side ? WARM : GRAY;
  const width = scale(size);
  const factor = width / side;
  return (
    <View style={{ width, height: width }}>
      <Sweep
        {...colors}
        width={width}
        line={{ x1: x1 * factor, y1: -21.8346 * factor, x2: x2 * factor, y2: 0 }}
        distance={scale(300) * factor}
      />
    </View>
  );
}
