import { measureText } from '@/platform/native/textMeasure';

interface ClippedText {
  text: string;
  numberOfLines?: number;
  fontSize?: number;
  fontFamily?: string;
  containerWidth: number;
}

/** Returns true when the text needs more lines than it may fill. */
export async function showSeeMoreText({
  numberOfLines,
  containerWidth,
  ...text
}: ClippedText): Promise<true | undefined> {
  if (!numberOfLines) return undefined;
  const { lineCount, lineInfo } = await measureText({
    ...text,
    width: containerWidth,
    lineInfoForLine: numberOfLines,
  });
  return lineInfo && lineCount > numberOfLines ? true : undefined;
}
