import { FormatUtil } from '@/shared/FormatUtil';

export interface TextPiece {
  text: string;
  marked: boolean;
}

const plain = (text: string): TextPiece => ({ text, marked: false });
const marked = (text: string): TextPiece => ({ text, marked: true });
const hasText = ({ text }: TextPiece) => text !== '';

/** The words of a search, the longest first. */
const wordsOf = (query: string): string[] =>
  FormatUtil.stringToLowerCase(query)
    .replaceAll('’', "'")
    .split(/[^a-z0-9_'.]+/)
    .sort((a, b) => b.length - a.length);

/** The backend marks where a hit begins; as much of it is highlighted as the customer has typed. */
export function highlightPieces(text: string, query: string): TextPiece[] {
  const words = wordsOf(query);
  const [start = '', ...hits] = text.split('<em>');
  const hitPieces = hits.flatMap((hit) => {
    const rest = hit.replace('</em>', '');
    const typed = words.find((word) => rest.toLowerCase().startsWith(word)) ?? '';
    return [marked(rest.slice(0, typed.length)), plain(rest.slice(typed.length))];
  });
  return [plain(start), ...hitPieces].filter(hasText);
}

/** Marks what stands between "<b>" and "</b>". */
export const boldPieces = (text: string): TextPiece[] =>
  text
    .split(/<b>([\s\S]*?)<\/b>/)
    .map((piece, index) => (index % 2 ? marked(piece) : plain(piece)))
    .filter(hasText);
