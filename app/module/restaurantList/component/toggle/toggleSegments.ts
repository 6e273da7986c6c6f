import { scale } from '@/shared/scale';
import { ToggleType } from '../../type';

/** The toggle's options, where they stand in the window. */
export const toggleSegments = [
  { type: ToggleType.ALL, left: scale(53), width: scale(60), testID: 'all_toggle_on_rlp' },
  { type: ToggleType.SIGNATURE, left: scale(135), width: scale(106), testID: 'signature_toggle_on_rlp' },
  { type: ToggleType.LOCAL, left: scale(263), width: scale(66), testID: 'local_toggle_on_rlp' },
] as const;

export const SEGMENT_HEIGHT = scale(28);
export const SEGMENT_MARGIN = scale(12);
export const TOGGLE_HEIGHT = SEGMENT_HEIGHT + 2 * SEGMENT_MARGIN;
