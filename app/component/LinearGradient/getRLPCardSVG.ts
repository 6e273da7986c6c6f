/*
 * Describes a rectangle filled by a fade that runs straight down its full height, and has
 * `gradientMarkup` write it as SVG.
 */
import { gradientMarkup } from './gradientMarkup';

export interface Fade {
  startColor: string;
  stopColor: string;
  /** At the upper edge; clear without one. */
  startOpacity?: number;
  /** At the lower edge. */
  stopOpacity?: number;
}

interface SizedFade extends Fade {
  width: number;
  height: number;
}

/**
 * Without opacities the fade goes from clear to solid.
 */
export const getRLPCardSVG = ({
  width,
  height,
  startColor,
  stopColor,
  startOpacity = 0,
  stopOpacity = 1,
}: SizedFade): string =>
  gradientMarkup({
    width,
    height,
    shape: `path d="M0 0H${width}V${height}H0V0Z"`,
    from: [0, 0],
    to: [0, height],
    stops: [
      { color: startColor, opacity: startOpacity },
      { color: stopColor, offset: 1, opacity: stopOpacity },
    ],
  });
