/*
 * Works out the room a text takes by having it measured natively and then applying line height,
 * line limit, margins and paddings. The plain functions take a request with explicit font values.
 * The `Full` ones take a style as well, draw font values and spacing from it, and build on the
 * plain ones.
 */
import type { TextStyle } from 'react-native';
import { measureText, type TextMeasure, type TextMeasureRequest } from '@/platform/native/textMeasure';

type PrimaryStyle = Pick<TextStyle, 'fontFamily' | 'fontSize' | 'lineHeight' | 'letterSpacing'>;

export interface TextRequest extends Omit<TextMeasureRequest, 'lineInfoForLine'> {
  lineHeight?: number;
  numberOfLines?: number;
}

export interface StyledTextRequest extends TextRequest {
  /** Gives the face and sizes, which the request's own override, and the margins and paddings. */
  style: TextStyle;
}

/**
 * Picks the fields by name, so that `lineHeight` and `numberOfLines`, which are applied to the
 * result afterwards, stay out of the native request.
 */
const measure = ({ text, width, fontFamily, fontSize, letterSpacing }: TextRequest): Promise<TextMeasure> =>
  measureText({ text, width, fontFamily, fontSize, letterSpacing });

async function getTextHeight(request: TextRequest): Promise<number> {
  const { height, lineCount } = await measure(request);
  const { lineHeight, numberOfLines } = request;
  // With a line height, the height is counted in lines: two lines of 20 under a limit of three
  // give 40. A limit of 0 or none means no limit.
  return lineHeight ? Math.min(lineCount, numberOfLines || Infinity) * lineHeight : height;
}

async function getTextWidth(request: TextRequest): Promise<number> {
  const { width, lineCount } = await measure(request);
  // A wrapped text takes all the width it was offered, even if its longest line is narrower, say
  // 97 of 100.
  return lineCount > 1 ? request.width : width;
}

/** The text's line count. */
async function getTextTest(request: TextRequest): Promise<number> {
  const { lineCount } = await measure(request);
  return lineCount;
}

const getPrimaryStyle = ({ fontFamily, fontSize, lineHeight, letterSpacing }: TextStyle): PrimaryStyle => ({
  fontFamily,
  fontSize,
  lineHeight,
  letterSpacing,
});

/** Percentages and missing values take no room. */
const transformLayoutValue = (value: unknown): number => (typeof value === 'number' ? value : 0);

const sum = (values: readonly unknown[]): number =>
  values.reduce<number>((total, value) => total + transformLayoutValue(value), 0);

/**
 * A side that is missing or 0 falls back to its shorthand, so `marginVertical: 10` alone counts
 * twice and gives 20.
 */
const getLayoutHeight = (style: TextStyle): number =>
  sum([
    style.marginTop || style.marginVertical,
    style.marginBottom || style.marginVertical,
    style.paddingTop || style.paddingVertical,
    style.paddingBottom || style.paddingVertical,
  ]);

const getLayoutWidth = (style: TextStyle): number =>
  sum([
    style.marginLeft || style.marginHorizontal,
    style.marginRight || style.marginHorizontal,
    style.paddingLeft || style.paddingHorizontal,
    style.paddingRight || style.paddingHorizontal,
  ]);

/**
 * The request is spread last, so its own font values win. That holds for a key set to undefined
 * too: it hides the style's value.
 */
const getFullTextHeight = async ({ style, ...request }: StyledTextRequest): Promise<number> =>
  getLayoutHeight(style) + (await getTextHeight({ ...getPrimaryStyle(style), ...request }));

const getFullTextWidth = async ({ style, ...request }: StyledTextRequest): Promise<number> =>
  getLayoutWidth(style) + (await getTextWidth({ ...getPrimaryStyle(style), ...request }));

/**
 * Width and height are measured separately, one after the other, so a layout costs two native
 * calls.
 */
async function getTextLayout(request: StyledTextRequest): Promise<{ width: number; height: number }> {
  const width = await getFullTextWidth(request);
  return { width, height: await getFullTextHeight(request) };
}

/** How large a text will be, before it is rendered. A style's own margins are added to the result, never taken off `width`. */
export const TextSize = {
  getTextHeight,
  getTextTest,
  getTextWidth,
  getFullTextHeight,
  getFullTextWidth,
  getTextLayout,
  getPrimaryStyle,
  getLayoutHeight,
  getLayoutWidth,
  transformLayoutValue,
};
