import type { FlashListRef } from '@shopify/flash-list';
import type { RefObject } from 'react';
import type { ListRow } from './rowsOf';

export type ListHandle = RefObject<FlashListRef<ListRow> | null>;

/** Where a row lies in the content, in the frame of the scroll offset; unknown before the list is laid out. */
export function rowFrame(list: ListHandle, index: number) {
  const layout = list.current?.getLayout(index);
  if (!list.current || !layout) {
    return undefined;
  }
  const top = list.current.getFirstItemOffset() + layout.y;
  return { top, bottom: top + layout.height };
}
