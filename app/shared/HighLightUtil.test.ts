/*
 * Checks which runs of a text get highlighted, by writing the found pieces out with brackets and
 * bars.
 */
import { HighLightUtil, type HighlightOptions } from './HighLightUtil';

/** The whole text with its highlighted runs in brackets. */
function mark(options: HighlightOptions): string {
  const { textToHighlight = '' } = options;
  // The pieces cover the text in order without gaps, so joining them shows a lost or doubled
  // character.
  return HighLightUtil.findAll(options)
    .map(({ start, end, highlight }) => {
      const run = textToHighlight.slice(start, end);
      return highlight ? `[${run}]` : run;
    })
    .join('|');
}

// Touching or overlapping hits merge: ana and nan in banana give anan. Empty words and empty
// matches, as from x*, must add nothing.
test.each<HighlightOptions & { marked: string }>([
  { textToHighlight: 'Main St', searchWords: ['ma', 'in'], marked: '[Main]| St' },
  { textToHighlight: 'Main St', searchWords: ['st', 'main'], marked: '[Main]| |[St]' },
  { textToHighlight: 'banana', searchWords: ['ana', '', 'nan'], marked: 'b|[anan]|a' },
  { textToHighlight: 'Main St', searchWords: ['oak', 'x*'], marked: 'Main St' },
  { textToHighlight: 'Main St', searchWords: ['ma'], caseSensitive: true, marked: 'Main St' },
  {
    textToHighlight: 'Unit 3.5 (3x5)',
    searchWords: ['3.5', '('],
    autoEscape: true,
    marked: 'Unit |[3.5]| |[(]|3x5)',
  },
  {
    textToHighlight: 'Café',
    searchWords: ['E'],
    // Swaps one character for one, so positions found in the cleaned text still fit the original.
    sanitize: (text) => text.replace('é', 'e'),
    marked: 'Caf|[é]',
  },
  { textToHighlight: '', searchWords: ['ma'], marked: '' },
  { searchWords: ['ma'], marked: '' },
])('$searchWords in "$textToHighlight" gives $marked', ({ marked, ...options }) => {
  expect(mark(options)).toBe(marked);
});
