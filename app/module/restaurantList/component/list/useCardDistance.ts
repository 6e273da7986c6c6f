import { useCallback, useLayoutEffect, useRef } from 'react';
import type { CardDistance } from '../card/useArrowWindow';
import { type ListHandle, rowFrame } from './ListHandle';
import type { ListRow } from './rowsOf';

/** Gives each card its position in the list: the cards themselves only know their places in the list's recycled cells. */
export function useCardDistance(list: ListHandle, rows: readonly ListRow[]): CardDistance {
  const rowOf = useRef(new Map<string, number>());
  // Runs before the cards' own effects read it.
  useLayoutEffect(() => {
    rowOf.current = new Map(
      rows.flatMap(({ restaurant }, row) => (restaurant ? [[restaurant.id, row]] : [])),
    );
  }, [rows]);

  return useCallback(
    (restaurantId) => {
      const row = rowOf.current.get(restaurantId);
      const frame = row === undefined ? undefined : rowFrame(list, row);
      return frame && list.current ? frame.top - list.current.getAbsoluteLastScrollOffset() : undefined;
    },
    [list],
  );
}
