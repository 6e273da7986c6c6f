/*
 * Measures text in a hidden element of the page, or estimates its size where there is no document.
 * Both ways give a layout without line information, which measureText then adds.
 */
import type { TextMeasure, TextMeasureRequest } from './textMeasure';

type Layout = Omit<TextMeasure, 'lineInfo'>;

const DEFAULT_SIZE = 14;

/** Breaks lines as the text views do. */
const wrapping = {
  // Anywhere in the page's flow, the probe would make the page longer than the window.
  position: 'fixed',
  top: '0',
  visibility: 'hidden',
  contain: 'layout style',
  whiteSpace: 'pre-wrap',
  overflowWrap: 'break-word',
} as const;

function createProbe(): { box: HTMLElement; text: HTMLElement } {
  const box = document.createElement('div');
  const text = document.createElement('span');
  Object.assign(box.style, wrapping);
  document.body.append(box);
  box.append(text);
  return { box, text };
}

/**
 * Made at the first measurement and shared by later ones, so whatever depends on the request must
 * be set again each time.
 */
let probe: ReturnType<typeof createProbe> | undefined;

async function layOutInPage(request: TextMeasureRequest): Promise<Layout> {
  const { text, width, fontFamily = 'System', fontSize = DEFAULT_SIZE, letterSpacing = 0 } = request;
  const font = `${fontSize}px "${fontFamily}"`;
  // Before the font has loaded, the browser would measure a fallback font.
  await document.fonts.load(font);
  // No await may come between here and the reading of the sizes, or concurrent calls would
  // overwrite each other's text.
  probe ??= createProbe();
  Object.assign(probe.box.style, { font, width: `${width}px`, letterSpacing: `${letterSpacing}px` });
  probe.text.textContent = text;
  const lines = [...probe.text.getClientRects()];
  return {
    height: probe.box.getBoundingClientRect().height,
    width: Math.max(0, ...lines.map((line) => line.width)),
    lineCount: new Set(lines.map((line) => line.top)).size,
  };
}

/** Where there is no page, a letter is taken to be half as wide as it is high. */
function estimateLayout({ text, width, fontSize = DEFAULT_SIZE }: TextMeasureRequest): Layout {
  const widths = text.split('\n').map((line) => (line.length * fontSize) / 2);
  // At size 14 and width 100, 30 letters take 210 and so 3 lines; an empty line still counts as
  // one.
  const lineCount = widths.reduce((lines, length) => lines + Math.max(1, Math.ceil(length / width)), 0);
  return { height: lineCount * fontSize * 1.2, width: Math.min(width, Math.max(...widths)), lineCount };
}

export async function measureText(request: TextMeasureRequest): Promise<TextMeasure> {
  const layout =
    typeof globalThis.document === 'undefined' ? estimateLayout(request) : await layOutInPage(request);
  const { lineInfoForLine: line } = request;
  return line !== undefined && line <= layout.lineCount ? { ...layout, lineInfo: { line } } : layout;
}
