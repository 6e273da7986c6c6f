import type { Direction } from './DirectionOption';

export interface Size {
  width: number;
  height: number;
}

export interface Rectangle extends Size {
  x: number;
  y: number;
}

export const oppositeOf = {
  top: 'bottom',
  left: 'right',
  right: 'left',
  bottom: 'top',
} as const satisfies Record<Direction, Direction>;

/** Positions a bubble at a distance from one side of its anchor. Both must have the same parent. */
export function placeBeside(
  anchor: Rectangle,
  side: Direction,
  bubble: Size,
  distance: number,
): { left: number; top: number } {
  const centred = {
    left: anchor.x + (anchor.width - bubble.width) / 2,
    top: anchor.y + (anchor.height - bubble.height) / 2,
  };
  const places = {
    // Above the parent itself: anchors stand at its top.
    top: { ...centred, top: -bubble.height - distance },
    bottom: { ...centred, top: anchor.y + anchor.height + distance },
    left: { ...centred, left: anchor.x - bubble.width - distance },
    right: { ...centred, left: anchor.x + anchor.width + distance },
  };
  return places[side];
}
