/*
 * Checks the date field together with its picker: choosing, refusing a past day and validating.
 * The clock is faked, so that "today" and the time within the chosen dates are known.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { DatePicker, type DatePickerHandle } from './DatePicker';

// Months count from 0, so this is noon on 20 May.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 4, 20, 12) }));
afterEach(() => jest.useRealTimers());

/**
 * Matches only the start, because the chosen date is added to the button's name.
 */
const field = () => screen.getByRole('button', { name: /^Send date/ });

function openPicker() {
  fireEvent.press(field());
  // The field opens the picker 100 ms after the tap.
  act(() => jest.advanceTimersByTime(100));
}

/**
 * The owner keeps the chosen date in state, since the field shows only the `value` it is given.
 */
function showField() {
  const ref = createRef<DatePickerHandle>();
  const onChangeDate = jest.fn();
  function Owner() {
    const [value, setValue] = useState<Date>();
    return (
      <DatePicker
        ref={ref}
        label="Send date"
        value={value}
        validator={(date) => (date ? '' : 'Choose a day')}
        onChangeDate={(date) => {
          onChangeDate(date);
          setValue(date);
        }}
      />
    );
  }
  render(<Owner />);
  return { ref, onChangeDate };
}

test('shows the chosen day and reports it', () => {
  const { onChangeDate } = showField();
  openPicker();
  fireEvent.press(screen.getByRole('button', { name: 'Next month' }));
  fireEvent.press(screen.getByText('3'));
  fireEvent.press(screen.getByText('Confirm'));

  // Month 5 is June. The 100 ms are the wait in `openPicker`, after which the picker takes the
  // current time.
  expect(onChangeDate).toHaveBeenCalledWith(new Date(2026, 5, 3, 12, 0, 0, 100));
  expect(screen.getByText('06/03/2026')).toBeOnTheScreen();
  expect(screen.queryByText('Confirm')).toBeNull();
});

test('a day that has passed cannot be chosen', () => {
  const { onChangeDate } = showField();
  openPicker();
  // The press has no effect, so confirming returns the moment of opening.
  fireEvent.press(screen.getByText('19'));
  fireEvent.press(screen.getByText('Confirm'));
  expect(onChangeDate).toHaveBeenCalledWith(new Date(2026, 4, 20, 12, 0, 0, 100));
});

test('closing the picker without a needed date is an error, until one passes', () => {
  const { ref } = showField();
  // The validator fails here, yet no message may appear.
  expect(ref.current?.quickValidate()).toBe(false);
  expect(screen.queryByText('Choose a day')).toBeNull();

  openPicker();
  fireEvent.press(screen.getByText('Cancel'));
  expect(screen.getByText('Choose a day')).toBeOnTheScreen();

  // The date passed in is judged instead of the owner's value, which is still undefined.
  act(() => {
    ref.current?.validate(new Date());
  });
  expect(screen.queryByText('Choose a day')).toBeNull();
});
