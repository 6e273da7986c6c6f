import { isIos } from '@/platform/os';
import { CommonStyles } from '@/shared/CommonStyles';

interface ScaleOptions {
  needScaleTextZoom?: boolean;
  needScaleViewport?: boolean;
}

const DESIGN_WIDTH = 375;

/** How a page fits a window: its first scale, its texts' size in percent, and its block's width in CSS pixels. */
export function pageScale(width: number, { needScaleTextZoom, needScaleViewport }: ScaleOptions) {
  const ratio = Math.round((width / DESIGN_WIDTH) * 100) / 100;
  const initialScale = isIos && needScaleViewport ? ratio : 1;
  return {
    initialScale,
    textZoom: needScaleTextZoom && ratio <= 1 ? Math.round(ratio * 100) : 100,
    blockWidth: (width - 2 * CommonStyles.padding) * (isIos ? 2 - initialScale : 1),
  };
}
