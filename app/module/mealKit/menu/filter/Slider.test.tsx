import { fireEvent, render, screen } from '@testing-library/react-native';
import { CommonStyles } from '@/shared/CommonStyles';
import { Slider } from './Slider';

test.each([
  [-20, 0],
  [37.5, 25],
  [40, 50],
  [130, 100],
])('a release at %d per cent chooses the stop at %d', (percent, stop) => {
  const onChange = jest.fn();
  render(<Slider marks={{ 0: 'a', 25: 'b', 50: 'c', 75: 'd', 100: 'e' }} value={100} onChange={onChange} />);
  const slider = screen.getByTestId('slider');
  const touch = { nativeEvent: { pageX: (CommonStyles.width - 200) / 2 + 2 * percent } };
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 200 } } });
  fireEvent(slider, 'responderMove', touch);
  fireEvent(slider, 'responderRelease', touch);
  expect(onChange.mock.calls).toEqual([[stop]]);
});
