/*
 * Feeds fixed measurements to `TextSize` and checks the heights, widths and sums it makes of them.
 * The native measuring is mocked, so what is tested is the arithmetic and the request passed on.
 */
import type { TextMeasure } from '@/platform/native/textMeasure';
import { TextSize } from './TextSize';

const mockLayout = jest.fn<Promise<TextMeasure>, [request: object]>();
// Jest hoists this call above the imports and lets the factory use outer variables only if their
// names begin with `mock`. The arrow function puts off reading `mockLayout` until a text is
// measured.
jest.mock('@/platform/native/textMeasure', () => ({ measureText: (request: object) => mockLayout(request) }));

const fiveLines = { height: 91, width: 97, lineCount: 5 };
const oneLine = { height: 18, width: 42, lineCount: 1 };
const request = { text: 'Miso salmon', width: 100 };

// A line height replaces the measured 91: 5 × 20 is 100, or 60 when capped at three lines. Without
// one, the cap has no effect.
test.each([
  { has: {}, height: 91 },
  { has: { lineHeight: 20 }, height: 100 },
  { has: { lineHeight: 20, numberOfLines: 3 }, height: 60 },
  { has: { lineHeight: 20, numberOfLines: 9 }, height: 100 },
  { has: { numberOfLines: 3 }, height: 91 },
])('five lines with $has are $height high', async ({ has, height }) => {
  mockLayout.mockResolvedValue(fiveLines);
  expect(await TextSize.getTextHeight({ ...request, ...has })).toBe(height);
});

test('a text that wraps takes the whole width', async () => {
  mockLayout.mockResolvedValueOnce(fiveLines).mockResolvedValueOnce(oneLine);
  expect(await TextSize.getTextWidth(request)).toBe(100);
  expect(await TextSize.getTextWidth(request)).toBe(42);
});

// In the first row the top margin of 0 falls back to 10, so 10 + 10 + 4 is 24. In the second, 5 +
// 3 + 2 is 10.
test.each([
  [{ marginVertical: 10, marginTop: 0, paddingTop: 4 }, 24, 0],
  [{ marginHorizontal: 3, marginLeft: 5, paddingHorizontal: '10%', paddingRight: 2 }, 0, 10],
  [{}, 0, 0],
] as const)(
  'the margins and paddings of %p add up to %d in height and %d in width',
  (style, height, width) => {
    expect([TextSize.getLayoutHeight(style), TextSize.getLayoutWidth(style)]).toEqual([height, width]);
  },
);

test('the style measures the text, the request overrides it, and its margins come on top', async () => {
  mockLayout.mockResolvedValue(oneLine);
  const style = { fontFamily: 'Volte', fontSize: 16, lineHeight: 22, marginTop: 6, paddingHorizontal: 8 };

  // The width is 42 + 8 + 8, and the height one line of 22 plus the margin of 6.
  expect(await TextSize.getTextLayout({ ...request, style, fontSize: 12 })).toEqual({
    width: 58,
    height: 28,
  });
  expect(mockLayout).toHaveBeenLastCalledWith(
    expect.objectContaining({ text: 'Miso salmon', width: 100, fontFamily: 'Volte', fontSize: 12 }),
  );
});
