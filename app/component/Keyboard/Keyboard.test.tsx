/*
 * Plays keyboard moves to the components and checks where the footer ends up, what gets reported
 * and how the space grows. footerScrolls tells the footer's two places apart by its ancestors, and
 * layout events are fired by hand because the test renderer measures nothing. The keyboard is
 * lowered after each test so that the next one starts without it.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { ScrollView, Text, View } from 'react-native';
import { isKeyboardShown } from '@/platform/native/keyboard';
import { playKeyboard } from '@/platform/native/keyboard.web';
import { Input } from '../InputV2/Input';
import { CustomKeyboardView } from './CustomKeyboardView';
import { KeyboardToolbarID } from './IOSKeyboardToolbar';
import { KeyboardScrollView } from './KeyboardScrollView';
import { useKeyboardSpace } from './useKeyboardSpace';

const moveKeyboard = (height: number) => act(() => playKeyboard(height));

afterEach(() => moveKeyboard(0));

const footer = <Text>Continue</Text>;

/** Whether the footer scrolls with the content. */
function footerScrolls(): boolean {
  let parent = screen.getByText('Continue').parent;
  // Climbs towards the root; a footer outside the ScrollView ends at null.
  while (parent && parent.type !== ScrollView) parent = parent.parent;
  return parent !== null;
}

test('the fixed footer joins the content while the keyboard is up, and "Done" puts the keyboard away', () => {
  render(
    <CustomKeyboardView footer={footer}>
      <Input inputAccessoryViewID={KeyboardToolbarID} />
    </CustomKeyboardView>,
  );
  expect(footerScrolls()).toBe(false);

  moveKeyboard(300);
  expect(footerScrolls()).toBe(true);

  fireEvent.press(screen.getByText('Done'));
  expect(isKeyboardShown()).toBe(false);
  expect(footerScrolls()).toBe(false);
});

test('the sticky footer floats until it would cover the content', () => {
  const reported: string[] = [];
  render(
    <KeyboardScrollView
      isSticky
      footerComponent={footer}
      onKeyboardShow={({ endCoordinates }) => reported.push(`shown ${endCoordinates.height}`)}
      onKeyboardHide={() => reported.push('hidden')}
    />,
  );
  const layOut = (contentEnd: number, footerTop: number) => {
    // Tree order matters: the spacer inside the scroll view comes before the floating footer. Once
    // the footer has joined the content, its floating wrapper is gone, and the check below reports
    // that.
    const [space, floating] = screen.UNSAFE_getAllByType(View).filter(({ props }) => props.onLayout);
    if (!space || !floating) throw new Error('The footer does not float');
    fireEvent(space, 'layout', { nativeEvent: { layout: { y: contentEnd } } });
    fireEvent(floating, 'layout', { nativeEvent: { layout: { y: footerTop } } });
  };

  layOut(200, 500);
  moveKeyboard(250);
  expect(footerScrolls()).toBe(false);

  // At 500 the footer's top lay below the content's end at 200; now 190 < 200, so it would cover
  // 10 points and joins the content.
  layOut(200, 190);
  expect(footerScrolls()).toBe(true);

  // Floating is given up for good, so lowering the keyboard does not bring it back.
  moveKeyboard(0);
  expect(footerScrolls()).toBe(true);
  expect(reported).toEqual(['shown 250', 'hidden']);
});

test('a sheet rises with the keyboard at an even pace', () => {
  // Comes before the keyboard moves, so that the animation runs on the fake clock.
  jest.useFakeTimers();
  const { result } = renderHook(() => useKeyboardSpace());
  let space = 0;
  result.current.addListener(({ value }) => {
    space = Math.round(value);
  });
  moveKeyboard(250);
  const spaces = [1, 2, 3, 4, 5].map(() => {
    act(() => jest.advanceTimersByTime(50));
    return space;
  });
  // 250 points in 250 ms with linear easing make 50 points for each step of 50 ms.
  expect(spaces).toEqual([50, 100, 150, 200, 250]);
  jest.useRealTimers();
});
