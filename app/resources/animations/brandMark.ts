import { filled, group, path, type Changing } from './lottie';
import { outlines } from './outlines';
import { tones } from './tones';

interface BrandMarkLook {
  at: readonly [number, number];
  width: number;
  turn?: Changing;
  color?: string;
  letter?: string;
}

/** The brand's mark; its edge turns, the letter stands. */
export const brandMark = ({
  at,
  width,
  turn = 0,
  color = tones.green,
  letter = tones.white,
}: BrandMarkLook) =>
  group(
    { at, size: width / 34 },
    group({ turn }, filled(color, ...path(outlines.biscuit))),
    filled(letter, ...path(outlines.letter)),
  );
