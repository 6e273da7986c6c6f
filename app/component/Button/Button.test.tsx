/*
 * Checks how a button's props change its label, its test ID and whether a press gets through, and
 * that a button covered by a second modal reports no press until that modal is gone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Navigation } from '@/service/Navigation';
import { RootRouter } from '@/shell/stack/RootRouter';
import { ActionSheet } from '../HopUp/ActionSheet';
import { Button, type ButtonProps } from './Button';

test.each<[Partial<ButtonProps>, shown: string, id: string, presses: number]>([
  [{}, 'Save changes', 'save', 1],
  [{ textTransform: 'none' }, 'SAVE changes', 'save', 1],
  [{ disabled: true }, 'Save changes', 'save_disabled', 0],
  [{ showDisabledStyle: true }, 'Save changes', 'save_disabled', 1],
  [{ loading: true }, 'Save changes', 'save', 0],
])('with %j it shows "%s", is marked "%s" and reports %d presses', (props, shown, id, presses) => {
  const onPress = jest.fn();
  render(
    <Button {...props} innerTestID="save" onPress={onPress}>
      SAVE changes
    </Button>,
  );
  // Finding the label is itself the check on the ID's suffix, because getByTestId throws when no
  // element carries that ID.
  const label = screen.getByTestId(id);
  fireEvent.press(label);

  expect(label).toHaveTextContent(shown);
  expect(onPress).toHaveBeenCalledTimes(presses);
});

test('it rests while a hop-up lies over its page, and works again afterwards', () => {
  const onPress = jest.fn();
  render(<RootRouter />);
  act(() => Navigation.modalV2(Button, { children: 'Below', onPress }));
  // Hidden elements are included so that the label is still found while its page is covered.
  const press = () => fireEvent.press(screen.getByText('Below', { includeHiddenElements: true }));

  act(() => Navigation.modalV2(ActionSheet, { title: 'Above' }));
  press();
  expect(onPress).not.toHaveBeenCalled();

  act(Navigation.goBack);
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
});
