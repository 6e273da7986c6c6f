import { useEffect, useRef, type PointerEvent, type RefObject } from 'react';
import { moveBy } from './camera';
import type { Spot } from './projection';
import type { ChangeCamera } from './useMapCamera';

/** A touch that moves no further than this still counts as a tap. */
const TAP_SIZE = 4;

const WHEEL_UNITS_PER_LEVEL = 300;

const distance = (a: Spot, b: Spot): number => Math.hypot(a.x - b.x, a.y - b.y);

const middleOf = (fingers: readonly Spot[]): Spot => ({
  x: fingers.reduce((sum, { x }) => sum + x, 0) / fingers.length,
  y: fingers.reduce((sum, { y }) => sum + y, 0) / fingers.length,
});

const spread = ([first, second]: readonly Spot[]): number =>
  first && second ? Math.max(1, distance(first, second)) : 1;

/** The pointer's position relative to the centre of the box. */
function spotIn(box: Element, { clientX, clientY }: { clientX: number; clientY: number }): Spot {
  const { left, top, width, height } = box.getBoundingClientRect();
  return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
}

interface GestureOptions {
  box: RefObject<HTMLDivElement | null>;
  isStill: boolean;
  changeCamera: ChangeCamera;
}

/** One finger or the mouse moves the map; two fingers or the wheel also zoom it. */
export function useMapGestures({ box, isStill, changeCamera }: GestureOptions) {
  const fingers = useRef(new Map<number, Spot>());
  const start = useRef<Spot>(undefined);

  useEffect(() => {
    const element = box.current;
    if (isStill || !element) return undefined;
    const zoom = (event: WheelEvent) => {
      event.preventDefault();
      const spot = spotIn(element, event);
      const zoomBy = -event.deltaY / WHEEL_UNITS_PER_LEVEL;
      changeCamera((camera) => moveBy(camera, { from: spot, to: spot, zoomBy }));
    };
    element.addEventListener('wheel', zoom, { passive: false });
    return () => element.removeEventListener('wheel', zoom);
  }, [box, isStill, changeCamera]);

  if (isStill) {
    return {};
  }
  const lift = ({ pointerId }: PointerEvent) => fingers.current.delete(pointerId);
  return {
    onPointerDown(event: PointerEvent<HTMLDivElement>) {
      start.current = spotIn(event.currentTarget, event);
      fingers.current.set(event.pointerId, start.current);
    },
    onPointerMove(event: PointerEvent<HTMLDivElement>) {
      if (!fingers.current.has(event.pointerId)) return;
      const before = [...fingers.current.values()];
      const spot = spotIn(event.currentTarget, event);
      fingers.current.set(event.pointerId, spot);
      const after = [...fingers.current.values()];

      // From here on the drag is the map's own, and a pin under the finger isn't tapped.
      if (start.current && distance(start.current, spot) > TAP_SIZE) {
        event.currentTarget.setPointerCapture(event.pointerId);
      }
      changeCamera((camera) =>
        moveBy(camera, {
          from: middleOf(before),
          to: middleOf(after),
          zoomBy: Math.log2(spread(after) / spread(before)),
        }),
      );
    },
    onPointerUp: lift,
    onPointerCancel: lift,
  };
}
