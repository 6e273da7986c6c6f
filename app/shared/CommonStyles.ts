import { isIos } from '@/platform/os';
import { windowSize } from '@/platform/window';
import preloadImageLocal from '@/resources/icons/preloaded-image-local.png';
import preloadImage from '@/resources/icons/preloaded-image.png';
import { designSystemColor } from './Color';
import { FontType, type FaceName } from './FontType';
import { palette } from './palette';
import { scale } from './scale';
import { ScreenUtil } from './ScreenUtil';

const { width, height } = windowSize();
const IS_BANGSSCREEN = ScreenUtil.isBangsScreen;
const padding = scale(30);
const headerHeight = IS_BANGSSCREEN ? 52 : scale(68);

const measures = {
  width,
  height,
  isIos,
  IS_BANGSSCREEN,
  headerHeight,
  headerPaddingBottom: IS_BANGSSCREEN ? 16 : 0,
  headerIconWidth: scale(36),
  modalMaxHeight: height - headerHeight - (isIos ? scale(53) : 0),
  padding,
  padding25: scale(25),
  padding24: scale(24),
  scalePadding: width <= 320 ? 24 : padding,
};

const faces = {
  primaryFont: FontType.recoleta,
  font: FontType.volte,
  fontBold: FontType.volteSemibold,
  fontMedium: FontType.volteMedium,
  fabrikatBlack: FontType.fabrikatBlack,
};

// A style without a letter spacing leaves the spacing of the style it is laid over.
const text = (
  fontFamily: FaceName,
  fontSize: number,
  lineHeight: number,
  color: string,
  letterSpacing?: number,
) => ({
  fontFamily,
  fontSize: scale(fontSize),
  lineHeight: scale(lineHeight),
  ...(letterSpacing !== undefined && { letterSpacing: scale(letterSpacing) }),
  color,
});

const texts = {
  heading1: text(FontType.recoleta, 40, 44, palette.brightWhite, -0.5),
  heading2: text(FontType.recoleta, 32, 36, palette.brightWhite, 0.15),
  heading3: text(FontType.recoleta, 24, 28, palette.black, 0.2),
  heading4: text(FontType.recoleta, 18, 24, palette.black),
  heading5: text(FontType.volteSemibold, 16, 24, palette.black, 0.2),
  title: text(FontType.recoleta, 32, 36, palette.black, 0.15),
  body1: text(FontType.volte, 16, 24, palette.black60, 0.2),
  body2: text(FontType.volte, 14, 20, palette.black, 0.2),
  eyebrowPrimary: text(FontType.volteSemibold, 12, 14, palette.black, 2),
  eyebrowPrimaryBold: { ...text(FontType.volteSemibold, 12, 12, palette.black, 2), paddingBottom: scale(2) },
  eyebrowSecondary: text(FontType.volte, 12, 14, palette.black60, 2),
  forms: text(FontType.volte, 18, 24, palette.black, 0.2),
  ctasPrimarySecondary: text(FontType.volteSemibold, 12, 14, palette.brightWhite, 2),
  smallBold14: text(FontType.volteSemibold, 14, 20, palette.black),
  buttonText: text(FontType.volteSemibold, 12, 14, palette.brightWhite, 2),
  ctasTertiary: text(FontType.volte, 12, 16, palette.black, 2),
  labels: text(FontType.volte, 12, 16, palette.black60, 0.2),
  legal: text(FontType.volte, 12, 20, palette.brightWhite70, 0.2),
  item_name: text(FontType.volteMedium, 16, 24, '#0F1C1C', 0.2),
  volteMenuTitle: text(FontType.volteMedium, 17, 22, palette.black),
  volteXSmall: text(FontType.volte, 14, 20, palette.black),
  volteXSmallMed: text(FontType.volteMedium, 14, 20, palette.black),
  volteSmallMed: text(FontType.volteMedium, 16, 22, palette.black),
  volteMediumMedium: text(FontType.volteMedium, 18, 22, palette.black),
  sectionHeaderTitle: text(FontType.fabrikatBold, 14, 20, palette.black, 1),
  volteSmall: text(FontType.volteMedium, 16, 18, palette.forestGreen),
  volteXXSmallMed: text(FontType.volteMedium, 12, 18, palette.black),
  volteParagraphSmall: text(FontType.volte, 16, 22, palette.black),
  bdpFabrikatTitle: text(FontType.fabrikatBold, 14, 14, palette.black, 1),
};

const dividers = {
  dividerLineStyle: {
    width: width - 2 * padding,
    marginLeft: padding,
    height: 1,
    backgroundColor: palette.warmWhite70,
  },
  dividerAllLineStyle: { width, height: 1, backgroundColor: palette.warmWhite70 },
  dividerStyle: { height: 1, backgroundColor: designSystemColor.Border.Default },
  dividerFromNewDesign: { height: 1, backgroundColor: designSystemColor.Border.Default },
};

// Every shadow is cast upwards. Android renders the elevation, iOS the other members.
const shadow = (shadowColor: string, shadowOpacity: number, shadowRadius: number, elevation: number) => ({
  shadowColor,
  shadowOpacity,
  shadowRadius,
  shadowOffset: { width: 0, height: -4 },
  elevation,
});

const shadows = {
  shadowBlack10: shadow(palette.black, 0.1, 12, 20),
  shadowBlack20: shadow(palette.black, 0.2, 12, 12),
  shadow: shadow('rgb(202, 189, 183)', 0.4, 20, 20),
};

const hitSlop = (margin: number) => ({ left: margin, right: margin, top: margin, bottom: margin });

export const CommonStyles = {
  ...measures,
  ...faces,
  ...texts,
  ...dividers,
  ...shadows,
  preloadImage,
  preloadImageLocal,
  hitSlop12: hitSlop(scale(12)),
  hitSlop20: hitSlop(scale(20)),
  color: palette,
  ...designSystemColor,
};
