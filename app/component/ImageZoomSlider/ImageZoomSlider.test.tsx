/*
 * Checks how the slider turns pages and zooms, without real gestures. The tests call the props
 * that the slider hands to each `ImageViewer`, then read the result from the label of the page
 * dots and from `onChange`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ImageViewer } from '../ZoomImage/ImageViewer';
import { ImageZoomSlider, type ImageZoomSliderProps } from './ImageZoomSlider';

// Page turns start timed animations, which fake timers keep from running on in real time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const images = ['soup', 'noodles', 'tea'].map((name) => ({
  image_url: `https://images.example/origin/${name}.png`,
}));

const slider = (props: Partial<ImageZoomSliderProps>) => (
  <ImageZoomSlider imageUrls={images} size="414x351" showAddIcon {...props} />
);

const viewers = () => screen.UNSAFE_getAllByType(ImageViewer);

/** Ends a drag on the first image; all images report their drags in the same way. */
function swipe(distance: number, speed = 0) {
  // The order matters: the slider stores the distance first, and the release then decides by it.
  act(() => {
    viewers()[0]?.props.horizontalOuterRangeOffset?.(distance);
    viewers()[0]?.props.responderRelease?.(speed, 1);
  });
}

// Columns: starting page, distance, speed, pages reported. The threshold of 80 must be exceeded,
// so -81 turns the page and -80 doesn't. A speed of 0.8 beats the limit of 0.7 even after a drag
// of 5.
test.each<[string, number, number, number, number[]]>([
  ['a long drag to the left', 0, -81, 0, [1]],
  ['a short drag', 0, -80, 0, []],
  ['a flick', 2, 5, 0.8, [1]],
  ['a flick beyond the first image', 0, 5, 0.8, []],
  ['a flick beyond the last image', 2, -5, -0.8, []],
])('%s', (_name, index, distance, speed, turnedTo) => {
  const pages: number[] = [];
  render(slider({ index, onChange: (page) => pages.push(page) }));
  swipe(distance, speed);
  expect(pages).toEqual(turnedTo);
  expect(screen.getByLabelText(`Image ${(turnedTo[0] ?? index) + 1} of 3`)).toBeOnTheScreen();
});

test('a new index shows its page and reports nothing', () => {
  const onChange = jest.fn();
  render(slider({ onChange }));
  screen.rerender(slider({ onChange, index: 2 }));
  expect(screen.getByLabelText('Image 3 of 3')).toBeOnTheScreen();
  expect(onChange).not.toHaveBeenCalled();
});

test('the button zooms all images', () => {
  render(slider({}));
  const zooms = () => viewers().map(({ props }) => props.currentScale);

  fireEvent.press(screen.getByLabelText('Zoom in'));
  expect(zooms()).toEqual([1.5, 1.5, 1.5]);

  fireEvent.press(screen.getByLabelText('Zoom out'));
  expect(zooms()).toEqual([1, 1, 1]);
});
