/**
 * Splits a text into consecutive runs, highlighted where a search word matched and plain
 * elsewhere. `findAll` drives it: a finder returns raw matches, `combineChunks` sorts and merges
 * them, and `fillInChunks` puts plain runs into the gaps. The merge has to come before the fill,
 * which relies on chunks that are in order and do not overlap.
 */
export interface Chunk {
  start: number;
  /** The index after the last character. */
  end: number;
  highlight: boolean;
}

export interface ChunkOptions {
  searchWords: readonly string[];
  textToHighlight?: string;
  /** Takes search words literally; without it they are patterns. */
  autoEscape?: boolean;
  caseSensitive?: boolean;
  /**
   * Applied to the text and to each word before matching. The chunks index its result, while
   * `findAll` takes the total length from the original text, so it has to keep the length.
   */
  sanitize?: (text: string) => string;
}

export interface HighlightOptions extends ChunkOptions {
  findChunks?: (options: ChunkOptions) => Chunk[];
}

const defaultSanitize = (text: string): string => text;

const escapeRegExpFn = (text: string): string => text.replace(/[-[\]/{}()*+?.\\^$|]/g, '\\$&');

function defaultFindChunks(options: ChunkOptions): Chunk[] {
  const {
    searchWords,
    textToHighlight = '',
    autoEscape,
    caseSensitive,
    sanitize = defaultSanitize,
  } = options;
  const text = sanitize(textToHighlight);
  const patternOf = (word: string) => (autoEscape ? escapeRegExpFn(sanitize(word)) : sanitize(word));
  // Empty words go before a pattern is built, and empty matches, such as those of `a*`, after it.
  // Overlaps stay: "ab" and "bc" in "abc" give 0–2 and 1–3.
  return searchWords
    .filter((word) => word !== '')
    .flatMap((word) => [...text.matchAll(new RegExp(patternOf(word), caseSensitive ? 'g' : 'gi'))])
    .filter(([match]) => match !== '')
    .map(({ 0: match, index }) => ({ start: index, end: index + match.length, highlight: false }));
}

/** Sorts the chunks and joins those that overlap or touch. */
function combineChunks({ chunks }: { chunks: readonly Chunk[] }): Chunk[] {
  const combined: Chunk[] = [];
  for (const chunk of [...chunks].sort((a, b) => a.start - b.start)) {
    const last = combined.at(-1);
    // Because `end` is exclusive, 0–2 and 2–4 touch and become 0–4. The larger end is kept, so 1–2
    // inside 0–5 does not shorten it.
    if (last && chunk.start <= last.end) {
      combined.splice(-1, 1, { start: last.start, end: Math.max(last.end, chunk.end), highlight: false });
    } else {
      combined.push(chunk);
    }
  }
  return combined;
}

interface FillOptions {
  chunksToHighlight: readonly Chunk[];
  totalLength: number;
}

/** Marks the combined chunks and covers the rest of the text with plain ones. */
function fillInChunks({ chunksToHighlight, totalLength }: FillOptions): Chunk[] {
  // The leading 0 shifts the ends by one place, so `ends[index]` is where the run before chunk
  // `index` stopped.
  const ends = [0, ...chunksToHighlight.map(({ end }) => end)];
  const runs = chunksToHighlight.flatMap(({ start, end }, index) => [
    { start: ends[index] ?? 0, end: start, highlight: false },
    { start, end, highlight: true },
  ]);
  const rest = { start: ends.at(-1) ?? 0, end: totalLength, highlight: false };
  // Drops the empty plain runs that arise when a match stands at the very start or end.
  return [...runs, rest].filter(({ start, end }) => start < end);
}

/** Cuts the whole text into highlighted and plain runs. */
function findAll({ findChunks = defaultFindChunks, ...options }: HighlightOptions): Chunk[] {
  return fillInChunks({
    chunksToHighlight: combineChunks({ chunks: findChunks(options) }),
    totalLength: options.textToHighlight?.length ?? 0,
  });
}

export const HighLightUtil = {
  findAll,
  defaultFindChunks,
  combineChunks,
  fillInChunks,
  escapeRegExpFn,
  defaultSanitize,
};
