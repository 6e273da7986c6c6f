/*
 * Turns type sizes given in design units into finished text styles, and holds the app's named
 * styles. Each named style goes through text() into getCustomFontStyle(), which fills the gaps
 * with defaults and scales the sizes. This happens once, when the module loads, so the named
 * styles keep the sizes computed then.
 */
import { Color } from './Color';
import { FontType, type FaceName } from './FontType';
import { scale } from './scale';

/**
 * A finished style: its sizes have already been scaled, so passing them through
 * getCustomFontStyle() again would scale them twice.
 */
export interface FontStyleRecord {
  fontFamily: FaceName;
  fontSize: number;
  lineHeight: number;
  letterSpacing: number;
  color: string;
  textDecorationLine?: 'underline';
}

/**
 * The same fields before scaling, all optional. A field left out or undefined takes the default,
 * such as size 16 on a line height of 24.
 */
export interface FontStyleOptions extends Partial<FontStyleRecord> {
  /** Cuts size and line height down to whole layout units. */
  isFloor?: boolean;
}

/** A text style from sizes in design units. The weight is the face's own, so no style sets one. */
export function getCustomFontStyle({
  fontSize = 16,
  lineHeight = 24,
  letterSpacing = 0,
  color = '#231F20',
  fontFamily = FontType.volte,
  textDecorationLine,
  isFloor = false,
}: FontStyleOptions = {}): FontStyleRecord {
  // Letter spacing is scaled without isFloor, because fractions matter there: 0.15 cut down to a
  // whole unit would be nothing.
  return {
    fontFamily,
    fontSize: scale(fontSize, isFloor),
    lineHeight: scale(lineHeight, isFloor),
    letterSpacing: scale(letterSpacing),
    color,
    textDecorationLine,
  };
}

/**
 * The extra options are spread last, so they would win over the three positional values if they
 * named the same field.
 */
const text = (
  fontFamily: FaceName,
  fontSize: number,
  lineHeight: number,
  more?: FontStyleOptions,
): FontStyleRecord => getCustomFontStyle({ fontFamily, fontSize, lineHeight, ...more });

/**
 * Shared by the tappable styles, so that their colour is changed in one place.
 */
const interactive = { color: Color.Text.Interactive };

/**
 * Some names carry equal values, such as EyebrowMedium and EyebrowMediumAlt, and each can be
 * changed without touching the other. A style that names no colour gets the default of
 * getCustomFontStyle().
 */
export const FontStyle = {
  EyebrowSmall: text(FontType.volteSemibold, 12, 14, { letterSpacing: 2 }),
  EyebrowSmallNew: text(FontType.fabrikatBold, 12, 18, { letterSpacing: 1 }),
  EyebrowXSmallSubtle: text(FontType.volte, 12, 18, { letterSpacing: 2 }),
  EyebrowMediumAlt: text(FontType.fabrikatBold, 14, 18, { letterSpacing: 1 }),
  EyebrowMediumNew: text(FontType.fabrikatBold, 14, 20, { letterSpacing: 1 }),
  EyebrowMedium: text(FontType.fabrikatBold, 14, 18, { letterSpacing: 1 }),
  EyebrowSmallAlt: text(FontType.fabrikatBold, 12, 14, { letterSpacing: 1 }),
  EyebrowXSmallAlt: text(FontType.fabrikatBold, 10, 14, { letterSpacing: 1 }),
  EyebrowLargeAlt: text(FontType.fabrikatBold, 16, 20, { letterSpacing: 1 }),
  OldHeadingXLarge: text(FontType.recoleta, 32, 36, { letterSpacing: 0.15, color: Color.Text.Default }),
  HeadingXLarge: text(FontType.recoleta, 32, 36, { letterSpacing: 0.15 }),
  HeadingMedium: text(FontType.recoleta, 32, 38, { letterSpacing: 0.15 }),
  HeadingSmall: text(FontType.recoleta, 28, 32, { letterSpacing: 0.15 }),
  HeadingXSmall: text(FontType.recoleta, 24, 28, { letterSpacing: 0.15 }),
  HeadingXXSmall: text(FontType.recoleta, 18, 24, { letterSpacing: 0.15 }),
  ParagraphLargeMed: text(FontType.volteMedium, 24, 30),
  OldParagraphMedium: text(FontType.volte, 16, 24),
  ParagraphMedium: text(FontType.volte, 18, 22),
  ParagraphMediumMed: text(FontType.volteMedium, 18, 22),
  ParagraphMediumMedMobile: text(FontType.volteMedium, 17, 22),
  ParagraphMediumSemibold: text(FontType.volteSemibold, 18, 22),
  ParagraphAppMedium: text(FontType.volte, 17, 22),
  ParagraphAppMediumMed: text(FontType.volteMedium, 17, 22),
  OldParagraphSmall: text(FontType.volte, 14, 20),
  ParagraphSmall: text(FontType.volte, 16, 22),
  OldParagraphSmallMed: text(FontType.volteMedium, 14, 20),
  ParagraphSmallMed: text(FontType.volteMedium, 16, 22),
  ParagraphXSmall: text(FontType.volte, 14, 20),
  ParagraphXSmallMed: text(FontType.volteMedium, 14, 20),
  ParagraphXXSmall: text(FontType.volte, 12, 18),
  ParagraphXXSmallMed: text(FontType.volteMedium, 12, 18),
  ParagraphXLargeMed: text(FontType.volteMedium, 32, 38),
  InteractiveSmall: text(FontType.volteMedium, 16, 18, interactive),
  InteractiveMedium: text(FontType.volteMedium, 18, 22, interactive),
  InteractiveSmallInline: text(FontType.volteMedium, 16, 18, {
    ...interactive,
    textDecorationLine: 'underline',
  }),
  InteractiveXSmall: text(FontType.volteMedium, 14, 16, interactive),
  InteractiveXSmallInline: text(FontType.volteMedium, 14, 16, {
    ...interactive,
    textDecorationLine: 'underline',
  }),
} as const;
