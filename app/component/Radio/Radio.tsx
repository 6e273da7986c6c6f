/*
 * Draws a ring, with a filled dot inside when checked; `memo` skips rendering while `checked`
 * stays the same.
 */
import { memo } from 'react';
import Svg, { Circle } from 'react-native-svg';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

export interface RadioProps {
  checked?: boolean;
}

const center = scale(12, true);
const lineWidth = scale(1);
/**
 * Half of the stroke lies outside the radius: unscaled, 11 - 1 + 0.5 = 10.5, which fits within the
 * 12 from centre to edge.
 */
const ringRadius = scale(11, true) - lineWidth;
const green = CommonStyles.color.forestGreen;

/** Only the radio icon; the row around it handles presses. */
export const Radio = memo(function Radio({ checked = false }: RadioProps) {
  return (
    <Svg width={2 * center} height={2 * center}>
      <Circle cx={center} cy={center} r={ringRadius} stroke={green} strokeWidth={lineWidth} fill="none" />
      {checked && <Circle cx={center} cy={center} r={scale(5)} fill={green} />}
    </Svg>
  );
});
