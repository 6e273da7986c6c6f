import type { ImageRequireSource, StyleProp, ViewStyle } from 'react-native';
import { Resources } from '@/resources';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';

export const HeaderType$Screen = {
  PRIMARY: 'PRIMARY',
  LIGHT: 'LIGHT',
  YELLOW: 'YELLOW',
  YK_PRIMARY: 'YK_PRIMARY',
  YARROWBY: 'YARROWBY',
} as const;

export type HeaderType$Screen = keyof typeof HeaderType$Screen;

export const IconColorType$Screen = {
  WHITE: 'white',
  BLACK: 'black',
  NORMAL: 'normal',
  GREEN: 'green',
  MKP: 'MKP',
} as const;

export type IconColorType$Screen = (typeof IconColorType$Screen)[keyof typeof IconColorType$Screen];

export const IconType$Screen = { NORMAL: 'normal', CLOSE: 'close', RING: 'ring' } as const;

export type IconType$Screen = (typeof IconType$Screen)[keyof typeof IconType$Screen];

const headerColors: Record<HeaderType$Screen, string> = {
  PRIMARY: CommonStyles.color.forestGreen,
  LIGHT: CommonStyles.color.warmWhite40rgb,
  YELLOW: Color.Surface.Membership,
  YK_PRIMARY: Color.Surface.YKDefault,
  YARROWBY: Color.Surface.Yarrowby,
};

/** The colour of the header and the area behind the status bar. Without a known header type, both use the parent's style. */
export const headerBackground = (
  type: HeaderType$Screen | undefined,
  ownStyle: StyleProp<ViewStyle>,
): StyleProp<ViewStyle> =>
  type && type in headerColors ? { backgroundColor: headerColors[type] } : ownStyle;

/** Meal-kit pages show the brand's logo in the place of a title. */
export const showsMealKitLogo = (type: HeaderType$Screen | undefined): boolean =>
  type === HeaderType$Screen.YK_PRIMARY || type === HeaderType$Screen.YARROWBY;

type IconImages = { readonly [Type in IconType$Screen]?: ImageRequireSource };

const { back, close, ring } = Resources.screenCommonIcons;
const darkIcons: IconImages = { normal: back.default, close: close.default, ring: ring.default };

/** The left button's images by colour and shape; not every colour has every shape. */
export const leftIconImages: Readonly<Record<IconColorType$Screen, IconImages>> = {
  normal: darkIcons,
  MKP: darkIcons,
  black: { normal: back.black },
  green: { normal: back.green, close: close.green },
  white: { normal: back.white, close: close.white, ring: ring.default },
};
