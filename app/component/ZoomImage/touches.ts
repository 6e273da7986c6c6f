/*
 * Reads from a touch event what the viewer needs: a copy of one touch's coordinates and, for a
 * pinch, the distance and centre of two fingers, both taken from page coordinates.
 */
import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';

export type TouchPoint = Pick<NativeTouchEvent, 'locationX' | 'locationY' | 'pageX' | 'pageY'>;

export const pointOf = ({ nativeEvent }: GestureResponderEvent): TouchPoint => {
  const { locationX, locationY, pageX, pageY } = nativeEvent;
  return { locationX, locationY, pageX, pageY };
};

type Fingers = readonly [NativeTouchEvent, NativeTouchEvent];

/** The first two fingers on the image, when there are as many. */
export function twoFingers({ nativeEvent: { touches } }: GestureResponderEvent): Fingers | undefined {
  const [first, second] = touches;
  return first && second && [first, second];
}

/** To one decimal. */
export const distanceOf = ([a, b]: Fingers): number =>
  Number(Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY).toFixed(1));

/**
 * Fingers at 100 and 200 give 150.
 */
export const centreX = ([a, b]: Fingers): number => (a.pageX + b.pageX) / 2;
