import { phoneModule } from '../phoneModule';

export interface TextMeasureRequest {
  text: string;
  /** The width at which lines break, in layout units. */
  width: number;
  fontFamily?: string;
  fontSize?: number;
  letterSpacing?: number;
  /** Asks whether the text reaches this line. */
  lineInfoForLine?: number;
}

export interface TextMeasure {
  height: number;
  /** Of the longest line. */
  width: number;
  lineCount: number;
  /** Only where the text reaches the line that was asked for. */
  lineInfo?: { line: number };
}

interface TextSize {
  measure(request: TextMeasureRequest & { allowFontScaling: false }): Promise<TextMeasure>;
}

const textSize = phoneModule<TextSize>('TextSize', {
  measure: async () => ({ height: 0, width: 0, lineCount: 0 }),
});

/** Lays a text out as the text views will render it, whatever text size the user has set. */
export const measureText = (request: TextMeasureRequest): Promise<TextMeasure> =>
  textSize.measure({ ...request, allowFontScaling: false });
