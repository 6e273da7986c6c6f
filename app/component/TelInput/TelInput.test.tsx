/*
 * Drives the phone field through text changes, blur and presses, and checks both what it shows and
 * what it reports to its owner. The digit rules are also tested on their own through typedDigits,
 * because a fired text change replaces the whole text at once. Each render gets a fresh ref and
 * onChange mock, so no state passes between tests except the shared measuring mock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { PromptConfig } from '@/shared/PromptConfig';
import { press, tapAgain } from '@test/press';
import { typedDigits } from './phoneDigits';
import { TelInput, type TelInputHandle, type TelInputProps } from './TelInput';

/**
 * Reaches the measureInWindow mock of the React Native preset, so that a test can give measured
 * views a position and size.
 */
const { default: phoneMeasures } = jest.requireActual<{ default: { measureInWindow: jest.Mock } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
);

const number = () => screen.getByPlaceholderText('Phone number');
const country = () => screen.getByRole('button', { name: /^Country/ });

/**
 * Reads the ref only when showError is called, after the render has filled it. The call needs act
 * because setErrorMessage sets state.
 */
function showField(props: Partial<TelInputProps> = {}) {
  const ref = createRef<TelInputHandle>();
  const onChange = jest.fn();
  render(<TelInput ref={ref} onChange={onChange} {...props} />);
  return { onChange, showError: (text: string) => act(() => ref.current?.setErrorMessage(text)) };
}

test('formats the number while typing and reports its bare digits', () => {
  const { onChange } = showField();

  fireEvent.changeText(number(), '2133734253');
  expect(number().props.value).toBe('(213) 373-4253');
  expect(onChange).toHaveBeenLastCalledWith('+1', '2133734253');

  // Cutting several characters at once drops only what was cut: the digits differ from the earlier
  // ones, so no further digit is removed.
  fireEvent.changeText(number(), '(213) 37');
  expect(onChange).toHaveBeenLastCalledWith('+1', '21337');
});

// In the first row both texts read as 213 and the new one is one character shorter, so only a
// bracket went and the 3 goes with it. In the fourth the digits are also equal, but the text is
// four characters shorter (10 instead of 14), so it counts as a new text and keeps all its digits.
test.each([
  ['(213', '(213)', '21'],
  ['213-4', '213-45', '2134'],
  ['(213) 3734253', '(213) 373-4253', '213373425'],
  ['2133734253', '(213) 373-4253', '2133734253'],
  ['213', '', '213'],
])('%j typed after %j means %s', (text, before, digits) => {
  expect(typedDigits(text, before)).toBe(digits);
});

// A default that parses is reported once, at the start. The empty one gives no parsed number, so
// nothing is reported and the field stays on the US.
test.each([
  [{ callingCode: '+44', phoneNumber: '2079460958' }, ['+44', '2079460958'], '+44 (GB)', '20 7946 0958'],
  [{ callingCode: '+44', phoneNumber: '7700900123' }, ['+44', '7700900123'], '+44 (GB)', '7700 900123'],
  [{ callingCode: '', phoneNumber: '' }, undefined, '+1 (US)', ''],
])('starts with %j', (defaultPhoneData, reported, shownCountry, shownNumber) => {
  const { onChange } = showField({ defaultPhoneData });
  expect(onChange.mock.calls).toEqual(reported ? [reported] : []);
  expect(country()).toHaveTextContent(shownCountry, { exact: false });
  expect(number().props.value).toBe(shownNumber);
});

test('another country empties the number', () => {
  phoneMeasures.measureInWindow.mockImplementation((callback: (...place: number[]) => void) =>
    callback(0, 100, 300, 80),
  );
  const { onChange } = showField();
  fireEvent.changeText(number(), '213');

  press(country());
  // The list appears under the finger, and the second tap of a double tap must not close it.
  tapAgain('Close');
  press(/Uruguay/);

  expect(onChange).toHaveBeenLastCalledWith('+598', '');
  expect(number().props.value).toBe('');
  expect(country()).toHaveTextContent('+598 (UY)', { exact: false });
  expect(screen.queryByText(/Uruguay/)).toBeNull();
});

test("shows the owner's error until the number turns invalid", () => {
  const { showError } = showField();
  fireEvent.changeText(number(), '2133734253');
  fireEvent(number(), 'blur');

  showError(PromptConfig.PHONE_NUMBER_IS_UNSUPPORTED);
  expect(screen.getByText(PromptConfig.PHONE_NUMBER_IS_UNSUPPORTED)).toBeOnTheScreen();

  // Nine digits are too few for a US number, so the standard prompt takes the place of the owner's
  // text. The next change makes the number valid and clears the message.
  fireEvent.changeText(number(), '213373425');
  expect(screen.getByText(PromptConfig.SHOW_PHONE_TEXT_VALID)).toBeOnTheScreen();

  fireEvent.changeText(number(), '2133734254');
  expect(screen.queryByText(PromptConfig.SHOW_PHONE_TEXT_VALID)).toBeNull();
});
