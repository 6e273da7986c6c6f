/*
 * Plays touches, scroll events and time to a mounted carousel and compares the pages it reports
 * and the slot it was last told to scroll to. Positions are read from the mocked scrollTo of the
 * ScrollView. With three pages a looping strip has five slots, 0 to 4, where slots 3 and 4 are
 * copies of pages 0 and 1.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ScrollView, Text } from 'react-native';
import { Carousel, type CarouselProps } from './Carousel';

const width = 100;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Renders a carousel. `at()` returns the slot it is scrolled to; `pages` lists the pages it reported. */
function showCarousel(props: CarouselProps = {}, pageCount = 3) {
  const ref = createRef<Carousel>();
  const pages: number[] = [];
  render(
    <Carousel ref={ref} innerTestID="strip" {...props} onScrollEnd={(page) => pages.push(page)}>
      {Array.from({ length: pageCount }, (_, page) => (
        <Text key={page}>{`Page ${page}`}</Text>
      ))}
    </Carousel>,
  );
  const { scrollTo } = screen.UNSAFE_getByType(ScrollView).instance;
  scrollTo.mockClear();
  const at = () => scrollTo.mock.lastCall?.[0].x / width;

  if (!ref.current) throw new Error('The carousel was not rendered');
  // The carousel takes its page width from this event and puts page 0 in place 1 ms later, hence
  // the short wait. Until then its width is 0 and no offset can be turned into a slot.
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: { width, height: 50 } } });
  wait(1);

  const swipeTo = (slot: number) => {
    const strip = screen.getByTestId('strip');
    fireEvent(strip, 'touchStart');
    // One point a third of the way, then the goal: from slot 3 to slot 4 these are 3.33 and 4. The
    // change of offset also tells the carousel the direction.
    const positions = [(at() * 2 + slot) / 3, slot];
    positions.forEach((position) =>
      fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x: position * width, y: 0 } } }),
    );
    fireEvent(strip, 'touchEnd');
    wait(200);
  };
  return { carousel: ref.current, pages, at, swipeTo, scrollTo };
}

test('a looping strip goes on from its copies', () => {
  const { at, pages, swipeTo } = showCarousel();
  expect(at()).toBe(3);

  // Slot 4 is the copy of page 1, so the strip is put back on slot 1; slot 0 holds page 0, which
  // rests on slot 3. The other slots are resting places already.
  const stops = [4, 2, 3, 2, 1, 0].map((slot) => {
    swipeTo(slot);
    return at();
  });

  expect(stops).toEqual([1, 2, 3, 2, 1, 3]);
  expect(pages).toEqual([1, 2, 0, 2, 1, 0]);
});

test.each<[string, CarouselProps, number, number[]]>([
  ['wrap in a loop', {}, 3, [1, 2, 0, 2, 1, 0]],
  ['stop at the ends', { isLoop: false }, 3, [1, 2, 1, 0]],
  ['report a lone page', {}, 1, [0, 0, 0, 0, 0, 0]],
])('arrows %s', (_name, props, pageCount, reported) => {
  // Three presses forward, then three back. Without a loop the third press of each arrow is
  // dropped, which leaves 1, 2, 1, 0; a lone page wraps to itself and is reported six times.
  const { pages } = showCarousel(props, pageCount);
  for (const arrow of ['right_arrow', 'left_arrow']) {
    for (let time = 0; time < 3; time += 1) fireEvent.press(screen.getByTestId(arrow));
  }
  expect(pages).toEqual(reported);
});

test.each<[string, CarouselProps, number[]]>([
  ['autoplay stops at the last page', { autoplay: true, delay: 1000, isLoop: false }, [1, 2]],
  ['autoplay goes round', { autoplay: true, delay: 1000 }, [1, 2, 0, 1]],
  ['repeating goes round without a loop', { isRepeat: true, repeatInterval: 1, isLoop: false }, [1, 2, 0, 1]],
])('%s', (_name, props, reported) => {
  const { carousel, pages } = showCarousel(props);
  // Placing the first page doesn't arm autoplay, so one move by hand has to start it, and the
  // report of that move is discarded. Repeating arms itself on mounting.
  if (props.autoplay) {
    carousel.animateToPage(0);
    pages.length = 0;
  }
  // Leaves room for four steps of 1000 ms.
  wait(4100);
  expect(pages).toEqual(reported);

  screen.unmount();
  wait(5000);
  expect(pages).toEqual(reported);
});

test('follows its owner', () => {
  const { carousel, pages, at, scrollTo } = showCarousel();

  carousel.animateToPage(2);
  expect(at()).toBe(2);
  scrollTo.mockClear();
  // Asking for the current page scrolls nowhere but is reported again, whereas placeCritical moves
  // the strip without a report. That gives two reports of page 2 and none of page 0.
  carousel.animateToPage(2);
  expect(scrollTo).not.toHaveBeenCalled();

  carousel.placeCritical(0);
  expect(at()).toBe(3);
  expect(pages).toEqual([2, 2]);
});

test('the jump before a slide is not taken for its end', () => {
  const { carousel, pages, at } = showCarousel();
  act(() => carousel.arrowHandle());
  // To slide from page 0 to page 1, the strip first jumps from slot 3 to slot 0. This event is the
  // end of that jump; taken for a stop, it would send the strip back to slot 3.
  fireEvent.scroll(screen.getByTestId('strip'), { nativeEvent: { contentOffset: { x: 0, y: 0 } } });
  wait(200);
  expect([at(), pages]).toEqual([1, [1]]);
});
