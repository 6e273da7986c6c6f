/*
 * Sends layout events to the overlay and reads the view box of the markup it renders.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SvgMarkup } from '../icon/SvgMarkup';
import { LinearGradientOverlay } from './LinearGradientOverlay';

test('renders for the size that it gets, and nothing without one', () => {
  render(<LinearGradientOverlay startColor="black" stopOpacity={0.4} />);
  const viewBoxesAt = ([width, height]: number[]) => {
    fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width, height } } });
    return screen
      .UNSAFE_queryAllByType(SvgMarkup)
      .map(({ props }) => /viewBox="([^"]*)"/.exec(props.xml)?.[1]);
  };
  // Covers a repeated size, a change, and a side of zero both before and after a drawn shape.
  const sizes = [
    [0, 50],
    [80, 50],
    [80, 50],
    [120, 60],
    [120, 0],
  ];
  expect(sizes.map(viewBoxesAt)).toEqual([[], ['0 0 80 50'], ['0 0 80 50'], ['0 0 120 60'], []]);
});
