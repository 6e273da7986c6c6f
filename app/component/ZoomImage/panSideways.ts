export interface SidewaysPosition {
  x: number;
  /** How far the drag went past the image's edge; positive to the right. */
  overflow: number;
}

// Marks the side on which the image is held, so that the next steps that way overflow.
const touch = 1e-10;

const clamp = (value: number, limit: number) => Math.min(limit, Math.max(-limit, value));

/** Dragging back first uses up the overflow; only then does the image move again. */
function payBack(overflow: number, step: number): { overflow: number; rest: number } {
  const goesBack = overflow * step < 0;
  if (!goesBack) return { overflow: overflow && overflow + step, rest: step };
  return Math.abs(overflow) > Math.abs(step)
    ? { overflow: overflow + step, rest: 0 }
    : { overflow: 0, rest: step + overflow };
}

/** Moves a zoomed image within `limit` and returns the rest as overflow. An image that isn't zoomed doesn't move. */
export function panSideways(
  from: SidewaysPosition,
  step: number,
  { scale, limit, maxOverflow }: { scale: number; limit: number; maxOverflow: number },
): SidewaysPosition {
  if (scale <= 1) return { x: from.x, overflow: clamp(from.overflow + step, maxOverflow) };

  const { overflow, rest } = payBack(from.overflow, step);
  const wanted = from.x + rest / scale;
  const x = clamp(wanted, limit);
  const held = x === wanted ? 0 : Math.sign(wanted) * touch;
  return { x, overflow: clamp(overflow + held, maxOverflow) };
}
