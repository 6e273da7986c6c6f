import { SvgMarkup } from '@/component/icon/SvgMarkup';
import { Sheen } from '@/component/Skeleton/Sheen';
import { CommonStyles } from '@/shared/CommonStyles';
import { scale } from '@/shared/scale';

const HEIGHT = 832;

/** An image, three lines of text, a divider and a last short line. */
const cardAt = (top: number) =>
  [
    [30, top, 315, 215],
    [30, top + 233, 170, 20],
    [30, top + 263, 250, 14],
    [30, top + 285, 210, 14],
    [30, top + 313, 315, 1],
    [30, top + 326, 130, 14],
  ] as const;

const openings = [[30, 12, 120, 14] as const, ...cardAt(44), ...cardAt(424)]
  .map(([x, y, width, height]) => `M${x} ${y}V${y + height}H${x + width}V${y}Z`)
  .join('');

/** The page's colour, with openings in the places of a section's title and two cards. */
const page = `<svg viewBox="0 0 375 ${HEIGHT}" preserveAspectRatio="none" xmlns="http://www.w3.org/2000/svg">
  <path fill="${CommonStyles.Surface.Subdued}" fill-rule="evenodd" d="M0 0H375V${HEIGHT}H0Z${openings}"/>
</svg>`;

/** Shown in place of a list that is loading. */
export const Skeleton = () => (
  <Sheen width={CommonStyles.width} height={scale(HEIGHT)} duration={2000}>
    <SvgMarkup xml={page} width="100%" height="100%" />
  </Sheen>
);
