/*
 * Renders names in a list whose rows are `ListCell`s, takes a row's size listener, shortens the
 * list and only then calls that listener.
 */
import { FlashList } from '@shopify/flash-list';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ListCell } from './ListCell';

const listOf = (names: string[]) => (
  <FlashList
    data={names}
    keyExtractor={(name) => name}
    renderItem={({ item }) => <Text>{item}</Text>}
    CellRendererComponent={ListCell}
  />
);

/** What a browser remembers when it notices a row's size, and calls a moment later. */
function sizeListenerOf(name: string): (event: unknown) => void {
  // The text needn't carry the listener itself, so this climbs to the nearest ancestor that does.
  let element = screen.getByText(name).parent;
  while (element && !element.props.onLayout) {
    element = element.parent;
  }
  return element?.props.onLayout;
}

test('a size that comes late finds the row in its new place in a shorter list', () => {
  render(listOf(['Harbor', 'Juniper', 'Kumo', 'Marisol']));
  // It has to be taken before the rerender, which moves the row from index 3 to index 0.
  const tellSize = sizeListenerOf('Marisol');

  screen.rerender(listOf(['Marisol']));

  expect(() => tellSize({ nativeEvent: { layout: { width: 100, height: 120 } } })).not.toThrow();
  expect(screen.getByText('Marisol')).toBeVisible();
});
