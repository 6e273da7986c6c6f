import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image, StyleSheet } from 'react-native';
import { logger } from '@/framework';
import { changeNetwork } from '@/platform/native/networkInfo.web';
import { CommonStyles } from '@/shared/CommonStyles';
import { getBaseSize } from './getBaseSize';
import { getUrlImgSize } from './getUrlImgSize';
import { ImageLegacy } from './ImageLegacy';
import { PreviewImage, type PreviewImageProps } from './PreviewImage';

const noodles = 'https://images.example/origin/noodles.png';
const soup = 'https://images.example/origin/soup.png';

const preview = (uri: string | null, more?: Partial<PreviewImageProps>) => (
  <PreviewImage source={{ uri }} size="50x50" innerTestID="frame" {...more} />
);

const images = () => screen.UNSAFE_queryAllByType(Image);
const addresses = () => images().map(({ props }) => props.source.uri);
const sizeOf = ({ props }: { props: { style?: object } }) => {
  const { width, height } = StyleSheet.flatten<{ width?: unknown; height?: unknown }>(props.style);
  return [width, height];
};

function report(
  event: 'error' | 'load' | 'loadStart',
  at = 0,
  source = { width: 200, height: 100, uri: '' },
) {
  const image = images()[at];
  if (!image) throw new Error('no image is rendered');
  fireEvent(image, event, { nativeEvent: { source, error: 'gone' } });
}

const failTimes = (times: number) => {
  for (let time = 0; time < times; time += 1) {
    report('loadStart');
    report('error');
  }
};

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

const logged = () =>
  logger
    .collect()
    .map(({ action, result, elapsedTime, info }) => [action, result, elapsedTime, info.key ?? info.uri]);

beforeEach(() => {
  jest.useFakeTimers();
  logger.collect();
  logger.emptyLastCollection();
});

afterEach(() => jest.useRealTimers());

// The window of these tests is 750 units wide, at 2 pixels a unit.
test.each([
  [getBaseSize('50x50'), { width: 100, height: 100, fitSize: '200x200', thumbSize: '12x12' }],
  [getBaseSize('414x351', true), { width: 828, height: 702, fitSize: '828x702', thumbSize: '51x43' }],
  [
    getBaseSize('50x50', false, true),
    { width: 100, height: 100, fitSize: '200x200%5E', thumbSize: '12x12%5E' },
  ],
])('the size of an image, %#', (given, expected) => expect(given).toEqual(expected));

test.each<[string, Partial<PreviewImageProps>, string]>([
  ['https://a/origin/origin.png', {}, 'https://a/200x200/origin.png'],
  ['https://a/b.png', {}, 'https://a/b.png'],
  [noodles, { scaleBase: 'width' }, 'https://images.example/200x200/noodles.png?scale_base=width'],
  [noodles, { useOriginalUrl: true }, noodles],
])('%s with %j is fetched from %s', (uri, more, expected) => {
  render(preview(uri, more));
  expect(addresses()).toEqual([expected]);
});

test('an image is tried four times, then its place is taken, until it gets another address', () => {
  const onLoad = jest.fn();
  const { rerender } = render(preview(noodles, { showPlaceholderImg: true, onLoad }));
  const first = images()[0]?.props;
  failTimes(3);
  expect(addresses()).toEqual(['https://images.example/200x200/noodles.png']);
  expect(images()[0]?.props).not.toBe(first);
  failTimes(1);
  expect(images()[0]?.props.source).toBe(CommonStyles.preloadImage);
  expect(logged().filter(([, result]) => result === 'WARN')).toHaveLength(4);

  rerender(preview(soup, { showPlaceholderImg: true, onLoad }));
  expect(addresses()).toEqual(['https://images.example/200x200/soup.png']);
  failTimes(3);
  report('load');
  expect(onLoad).toHaveBeenCalledTimes(1);
});

test('a row that loses its address and gets it back loads afresh', () => {
  const { rerender } = render(preview(noodles));
  failTimes(4);
  expect(images()).toEqual([]);
  rerender(preview(null));
  rerender(preview(noodles));
  expect(addresses()).toEqual(['https://images.example/200x200/noodles.png']);
});

test('an image that failed without a network loads once the network is back', async () => {
  const network = (isConnected: boolean) =>
    act(async () => changeNetwork({ type: isConnected ? 'wifi' : 'none', isConnected }));
  render(preview(noodles));
  failTimes(4);
  await network(true);
  expect(images()).toEqual([]);
  await network(false);
  await network(true);
  expect(addresses()).toEqual(['https://images.example/200x200/noodles.png']);
});

test.each([
  [500, 0],
  [501, 1],
])('a load of %i ms leaves %i records', (ms, records) => {
  render(preview(noodles, { useOriginalUrl: true }));
  pass(40);
  report('loadStart');
  pass(ms);
  report('load');
  const key = 'https://images.example/200x200/noodles.png';
  const slow = ['IMAGE_LOADING', 'OK', ms, key];
  expect(logged()).toEqual([['IMAGE_LOADING_DELAY', 'OK', 40, key], ...(records ? [slow] : [])]);
});

test.each<[string, Partial<PreviewImageProps>, unknown[], unknown[]]>([
  ['keeps its box', { scaleBase: 'width' }, [100, 100], [100, 100]],
  ['takes its own ratio', { scaleBase: 'width', needChangeScaleSize: true }, [100, 100], [100, 50]],
  ['frame and all', { scaleBase: 'height', needChangeScaleSize: true, crop: false }, [200, 100], [200, 100]],
  ['takes its owner’s size', { style: { width: '100%', height: 0 } }, ['100%', 0], ['100%', 100]],
])('a loaded image %s', (_, more, frame, image) => {
  render(preview(noodles, more));
  report('loadStart');
  report('load');
  expect([screen.getByTestId('frame'), ...images()].map(sizeOf)).toEqual([frame, image]);
});

test('the size of an image that can’t be had is 0 by 0', async () => {
  jest.spyOn(Image, 'getSize').mockImplementationOnce(() => Promise.reject(new Error('gone')));
  expect(await getUrlImgSize(noodles)).toEqual({ width: 0, height: 0 });
});

test.each([
  ['fades in once it has loaded', undefined, 0],
  ['is there at once when its skeleton goes', <Image key="skeleton" source={{ uri: soup }} />, 1],
])('an image %s', (_, skeletonView, opacityBefore) => {
  const opacity = () => StyleSheet.flatten(images()[0]?.props.style).opacity;
  render(preview(noodles, { skeletonView }));
  report('loadStart');
  pass(1000);
  expect(opacity()).toBe(opacityBefore);
  report('load');
  pass(450);
  expect(opacity()).toBe(1);
});

test('the older image shows its thumbnail first, and does without where that fails', () => {
  render(<ImageLegacy source={{ uri: noodles }} size="50x50" />);
  expect(addresses()).toEqual(['https://images.example/12x12/noodles.png']);
  report('error');
  expect(addresses()[1]).toBe('https://images.example/200x200/noodles.png');
  report('load', 1);
  pass(450);
  const opacities = images().map(({ props }) => StyleSheet.flatten(props.style).opacity);
  expect(opacities).toEqual([0, 1]);
});
