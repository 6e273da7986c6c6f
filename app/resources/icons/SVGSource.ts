import { commonSvg } from './commonSvg';
import { homeSvg } from './homeSvg';
import { marketPlaceSvg } from './marketPlaceSvg';
import { orderSvg } from './orderSvg';
import { paymentSvg } from './paymentSvg';
import { ykSvg } from './ykSvg';

/** The SVG markup that screens render themselves, by feature area. */
export const SVGSource = {
  order: orderSvg,
  common: commonSvg,
  payment: paymentSvg,
  home: homeSvg,
  marketPlace: marketPlaceSvg,
  yk: ykSvg,
} as const;
