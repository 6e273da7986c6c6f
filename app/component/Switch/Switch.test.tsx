import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SettingSwitch } from './SettingSwitch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('after a tap it waits for its new value, at most 200 ms', () => {
  const onChange = jest.fn();
  const switchWith = (switchValue: boolean) => (
    <SettingSwitch switchValue={switchValue} innerTestID="make default button" onChange={onChange} />
  );
  const tapAfter = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    fireEvent.press(screen.getByTestId('make default button'));
    return onChange.mock.calls.flat();
  };
  render(switchWith(false));

  expect(tapAfter(0)).toEqual([true]);
  expect(tapAfter(199)).toEqual([true]);
  expect(tapAfter(1)).toEqual([true, true]);
  screen.rerender(switchWith(true));
  expect(screen.getByText('ON')).toBeOnTheScreen();
  expect(tapAfter(0)).toEqual([true, true, false]);
});
