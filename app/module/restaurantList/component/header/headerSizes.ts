import { scale } from '@/shared/scale';

/** The row with the address: the toggle follows under its line, where the introduction points at it. */
export const PLACE_ROW_HEIGHT = scale(70);

/** The part of an organisation's header that stays visible. The block it replaces must be as high, or the list would jump. */
export const TOLVIK_SPOT_HEIGHT = scale(72);
