/*
 * Drives `InputV2` as a form would: a small parent holds the text, and the tests type, focus and
 * blur through the rendered field. What the user sees is checked on the screen, while validity and
 * parent errors go through the handle. The order of blur, typing and handle calls matters in the
 * error tests, because it decides which error is shown.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import { Color } from '@/shared/Color';
import { InputV2, type InputV2Handle, type InputV2Props } from './InputV2';

const field = () => screen.getByLabelText('Code');

/** Renders a controlled field, and returns its handle and the values that it reported. */
function showField(props: InputV2Props = {}) {
  const ref = createRef<InputV2Handle>();
  const reported = { texts: [] as string[], errors: [] as string[] };
  function Owner() {
    const [value, setValue] = useState(props.value);
    return (
      <InputV2
        ref={ref}
        label="Code"
        {...props}
        value={value}
        onChangeText={(text) => {
          reported.texts.push(text);
          setValue(text);
        }}
        onErrorTextChange={(text) => reported.errors.push(text)}
      />
    );
  }
  render(<Owner />);
  // The field makes a new handle on each render, and `valid` is a plain value in it, so tests must
  // read the handle again after every change.
  const handle = () => {
    if (!ref.current) throw new Error('The field gave no handle');
    return ref.current;
  };
  return { handle, reported };
}

const required = (text: string) => (text ? undefined : 'Enter a code');

test('shows the error of its validator once it was left, and then after every letter', () => {
  const { handle, reported } = showField({ validator: required });
  expect(handle().valid).toBe(false);

  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), 'a');
  fireEvent.changeText(field(), '');
  // The text is already invalid here, but the field hasn't been left yet.
  expect(screen.queryByText('Enter a code')).toBeNull();

  fireEvent(field(), 'blur');
  expect(screen.getByText('Enter a code')).toBeOnTheScreen();

  fireEvent.changeText(field(), 'b');
  expect(screen.queryByText('Enter a code')).toBeNull();
  expect(handle().valid).toBe(true);
  // The first '' is reported on mount. Typing before the blur reports nothing, since the shown
  // error stays ''.
  expect(reported).toEqual({ texts: ['a', '', 'b'], errors: ['', 'Enter a code', ''] });
});

test("keeps its owner's error until the validator's result changes", () => {
  const { handle } = showField({ value: 'old', validator: required });

  // The field is still untouched, so no validator result is followed and typing can't replace this
  // error. The blur below starts the following, which counts as a change and clears it.
  act(() => handle().error('Code is used up'));
  fireEvent.changeText(field(), 'new');
  expect(screen.getByText('Code is used up')).toBeOnTheScreen();

  fireEvent(field(), 'blur');
  expect(screen.queryByText('Code is used up')).toBeNull();

  // 'new' and 'newer' both give the result '', so the error stays until the empty text gives
  // 'Enter a code'.
  act(() => handle().error('Code is used up'));
  fireEvent.changeText(field(), 'newer');
  expect(screen.getByText('Code is used up')).toBeOnTheScreen();

  fireEvent.changeText(field(), '');
  expect(screen.getByText('Enter a code')).toBeOnTheScreen();

  act(() => handle().init());
  expect(screen.queryByText('Enter a code')).toBeNull();

  fireEvent(field(), 'blur');
  // Both calls land in one render. `init` must also reset the last followed result, or that render
  // would see a change and wipe the new error.
  act(() => {
    handle().init();
    handle().error('This code is used up');
  });
  expect(screen.getByText('This code is used up')).toBeOnTheScreen();
});

test.each([
  ['email', 'Ida@MAIL.com', 'ida@mail.com'],
  [undefined, 'Ida@MAIL.com', 'Ida@MAIL.com'],
])('reports a text of type %s', (type, typed, expected) => {
  const { reported } = showField({ type });
  fireEvent.changeText(field(), typed);
  expect(reported.texts).toEqual([expected]);
});

test.each([
  ['', '0/5', 'grey'],
  ['ab', '2/5', Color.Text.Subtle],
  ['abcde', '5/5', 'red'],
])('counts %j as %s', (value, count, color) => {
  showField({
    value,
    maxLength: 5,
    showNumberLimit: true,
    limitTextColor: 'grey',
    limitTextHighLightColor: 'red',
  });
  expect(screen.getByText(count)).toHaveStyle({ color });
});

test('an error takes the place of the tip and, when asked to, of the counter', () => {
  const { handle } = showField({
    value: 'ab',
    maxLength: 5,
    showNumberLimit: true,
    showErrorTextHideLimit: true,
    tipText: 'On the back of your card',
  });
  expect(screen.getByText('On the back of your card')).toBeOnTheScreen();

  act(() => handle().error('Too short'));
  expect(screen.queryByText('On the back of your card')).toBeNull();
  expect(screen.queryByText('2/5')).toBeNull();
});
