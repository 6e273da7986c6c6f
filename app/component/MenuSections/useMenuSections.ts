import { type RefObject, useCallback, useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { scale } from '@/shared/scale';

/** A jump goes this far past its section's top, so that rounding can't leave the section above it active. */
const OVERSHOOT = scale(2);

/**
 * How long after a jump a change of the layout repeats it, in ms. A busy phone needs longer, and gets it while the
 * customer leaves the list where it is.
 */
const SETTLING_TIME = { afterScroll: 1000, atRest: 10_000 };

interface Jump {
  key: string | undefined;
  time: number;
  /** Where it led, once the list has reported that. */
  offset?: number;
  /** The list has been scrolled since. */
  isOver?: boolean;
}

interface MenuLayout<Row> {
  list: RefObject<{ scrollToOffset(to: { offset: number; animated: boolean }): void } | null>;
  rows: readonly Row[];
  /** The key of the section that a row starts; nothing for other rows. Pass the same function each time. */
  sectionKeyOf: (row: Row) => string | undefined;
  /** The height of the list's header. */
  headerHeight: number;
  /** The height of the bars that lie over the top of the list. */
  coveredHeight: number;
  /** How far past its section's top a jump goes. */
  overshoot?: number;
}

function layOut<Row extends { height: number }>(
  rows: readonly Row[],
  keyOf: MenuLayout<Row>['sectionKeyOf'],
) {
  const tops: number[] = [];
  const sections = new Map<string, number>();
  let height = 0;
  let lastSectionTop = 0;
  for (const row of rows) {
    const key = keyOf(row);
    if (key) {
      sections.set(key, height);
      lastSectionTop = height;
    }
    tops.push(height);
    height += row.height;
  }
  return { tops, sections, lastSectionHeight: height - lastSectionTop };
}

/** Finds and jumps to the sections of a list whose rows have known heights, without rendering any row. */
export function useMenuSections<Row extends { height: number }>(layout: MenuLayout<Row>) {
  const { list, rows, sectionKeyOf, headerHeight, coveredHeight, overshoot = OVERSHOOT } = layout;
  const { tops, sections, lastSectionHeight } = useMemo(
    () => layOut(rows, sectionKeyOf),
    [rows, sectionKeyOf],
  );
  /** The offset at which the first row lies just under the bars. */
  const firstRowOffset = headerHeight - coveredHeight;
  const lastJump = useRef<Jump>(undefined);

  const scrollTo = (key: string | undefined) => {
    const top = key === undefined ? -overshoot : sections.get(key);
    if (top === undefined) return;
    list.current?.scrollToOffset({ offset: firstRowOffset + top + overshoot, animated: false });
  };
  const repeatJump = () => {
    const jump = lastJump.current;
    const limit = jump?.isOver ? SETTLING_TIME.afterScroll : SETTLING_TIME.atRest;
    if (!jump || Date.now() - jump.time > limit) return;
    jump.offset = undefined;
    scrollTo(jump.key);
  };
  // The bars grow by their tabs once a section is active, which would cover the heading jumped to.
  const onLayoutChange = useEffectEvent(repeatJump);
  useEffect(() => onLayoutChange(), [firstRowOffset, sections]);

  return {
    lastSectionHeight,

    /** For the list's `onLayout`: a jump is lost while the list is still hidden behind a page that is closing. */
    repeatJump,

    getItemLayout: useCallback(
      (_: unknown, index: number) => ({
        index,
        length: rows[index]?.height ?? 0,
        offset: headerHeight + (tops[index] ?? 0),
      }),
      [rows, tops, headerHeight],
    ),

    /** Puts a section's heading just under the bars; without a key, the first row. */
    jumpTo(this: void, key?: string): void {
      lastJump.current = { key, time: Date.now() };
      scrollTo(key);
    },

    /** For the list's `onScroll`. */
    noteScroll(this: void, offset: number): void {
      const jump = lastJump.current;
      if (!jump) return;
      jump.offset ??= offset;
      if (Math.abs(offset - jump.offset) > 1) jump.isOver = true;
    },

    /** The section just under the bars at a scroll offset. */
    sectionAt(this: void, offset: number): string | undefined {
      const passed = [...sections].filter(([, top]) => top <= offset - firstRowOffset);
      return passed.sort(([, a], [, b]) => b - a)[0]?.[0];
    },
  };
}
