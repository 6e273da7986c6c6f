/*
 * Covers the splitting of marked texts and the two components that depend on measuring. The
 * splitting is checked as plain functions. For the components a test fires the layout events
 * itself and waits for the asynchronous measurement before it looks at the result.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { press } from '@test/press';
import { boldPieces, highlightPieces, type TextPiece } from './markedText';
import { OrderItemText } from './OrderItemText';
import { SeeMore } from './SeeMore';

/**
 * Puts marked pieces in brackets, so that one string shows both the text and its marking.
 */
const inBrackets = (pieces: readonly TextPiece[]) =>
  pieces.map(({ text, marked }) => (marked ? `[${text}]` : text)).join('');

// The typed word decides how much is marked, not the closing tag: "pizza" marks a letter beyond it
// in "Pizz</em>a", while "pizzas" is longer than the hit and marks nothing. In "caféine" the é
// separates words, so only "caf" can match.
test.each([
  ['', '<em>Chicken</em> soup', 'Chicken soup'],
  ['piz', 'Leek <em>Pizza</em>', 'Leek [Piz]za'],
  ['pizza', '<em>Pizz</em>a', '[Pizza]'],
  ['pizzas', '<em>Pizza</em>', 'Pizza'],
  ['Chicken  pizza ', '<em>Chicken</em> <em>pizza</em>', '[Chicken] [pizza]'],
  ['o’a’b', "<em>O'a'b</em> bar", "[O'a'b] bar"],
  ['caféine', '<em>Café</em>', '[Caf]é'],
])('a search for "%s" highlights "%s" as %s', (query, text, highlighted) => {
  expect(inBrackets(highlightPieces(text, query))).toBe(highlighted);
});

// A bold part may span a line break, and a tag that is never closed stays in the text as it is.
test.each([
  ['Sauce: <b>green\ncurry</b>, rice', 'Sauce: [green\ncurry], rice'],
  ['<b>One</b><b>Two</b>', '[One][Two]'],
  ['<b>Open', '<b>Open'],
])('"%s" is bold in %s', (description, bold) => {
  expect(inBrackets(boldPieces(description))).toBe(bold);
});

/**
 * Fires both events because SeeMore listens for the container's layout and OrderItemText for the
 * lines of its text. Hidden elements must be included, since OrderItemText measures an aria-hidden
 * copy. The asynchronous act lets the measurement finish before the test goes on.
 */
const layOut = (text: string, event: object) =>
  act(async () => {
    fireEvent(screen.getByText(text, { includeHiddenElements: true }), 'layout', { nativeEvent: event });
    fireEvent(screen.getByText(text, { includeHiddenElements: true }), 'textLayout', { nativeEvent: event });
  });

test('a long text opens and closes by its links, and a new text is clipped again', async () => {
  const long = 'Miso salmon with rice. '.repeat(12).trim();
  render(<SeeMore text={long} numberOfLines={2} />);
  // Must come before the first press: the link doesn't exist until the width is known and the text
  // has been measured.
  await layOut(long, { layout: { width: 300 } });

  fireEvent.press(screen.getByText('See more'));
  expect(screen.queryByText('See more')).toBeNull();
  press('Show less');
  // A press directly after closing must not open the text again.
  fireEvent.press(screen.getByText('See more'));
  expect(screen.queryByText(/Show less/)).toBeNull();

  // The new text is measured in an effect, so the rerender has to be awaited too.
  await act(async () => screen.rerender(<SeeMore text="Miso salmon" numberOfLines={2} />));
  expect(screen.queryByText('See more')).toBeNull();
});

// The rows stand for names that fit, names cut back to the last whole one, and a first name that
// is itself too long for the line.
test.each([
  [['Miso salmon', 'Green curry'], ['Miso salmon, Green curry'], 'Miso salmon, Green curry'],
  [['Miso salmon', 'Green curry', 'Lassi'], ['Miso salmon, Green ', 'curry, Lassi'], 'Miso salmon, 2 more'],
  [
    ['Slowly roasted leeks with hazelnuts and honey', 'Lassi'],
    ['Slowly roasted leeks with hazelnuts ', 'and honey, Lassi'],
    'Slowly roasted leeks wit..., 1 more',
  ],
])('%j laid out as %j is shown as "%s"', async (products, lines, shown) => {
  render(<OrderItemText products={products} />);
  await layOut(products.join(', '), { lines: lines.map((text) => ({ text })) });
  expect(screen.getByText(shown)).toBeOnTheScreen();
});
