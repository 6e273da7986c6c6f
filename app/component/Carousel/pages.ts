/** Wraps around: one step past either end gives the page at the other end. */
export function normalisePage(page: number, pageCount: number): number {
  if (page < 0) return pageCount - 1;
  if (page === pageCount) return 0;
  return page > pageCount ? 1 : page;
}

/**
 * Where a page rests. A looping strip ends with copies of pages 0 and 1, and page 0 rests on its copy: from there the
 * strip can go on in both directions. The first and the last slot are only passed.
 */
export function restingSlot(page: number, pageCount: number, loops: boolean): number {
  if (page >= pageCount) return 0;
  return page === 0 && loops ? pageCount : page;
}
