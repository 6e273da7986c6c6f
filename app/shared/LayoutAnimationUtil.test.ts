/*
 * Checks with fake timers that the guard in `configureNext` refuses an overlapping request and
 * opens again once the running animation has ended.
 */
import { LayoutAnimationUtil } from './LayoutAnimationUtil';

test('a layout animation asked for while another runs is dropped, with its end report', () => {
  jest.useFakeTimers();
  const ended: string[] = [];

  LayoutAnimationUtil.easeInEaseOut(() => ended.push('first'));
  LayoutAnimationUtil.spring(() => ended.push('second'));
  jest.runAllTimers();
  LayoutAnimationUtil.linear(() => ended.push('third'));
  jest.runAllTimers();

  expect(ended).toEqual(['first', 'third']);
});
