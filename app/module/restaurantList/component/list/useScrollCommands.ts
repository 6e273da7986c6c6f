import { useEffect } from 'react';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { dispatch, useModuleState } from '@/framework';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import { restaurantActions } from '../..';
import type { ListHandle } from './ListHandle';
import type { ListRow } from './rowsOf';
import type { ShownList } from './useShownList';

/** Less than there is under the cuisines, or their names would stay half in sight. */
const ROOM_ABOVE_SECTIONS = scale(12);

/** Scrolls the list when the app asks for it, and to its top when it becomes another list. */
export function useScrollCommands(
  list: ListHandle,
  { diningOption, currentLocation, toggleType }: ShownList,
): void {
  useEffect(() => {
    list.current?.scrollToTop({ animated: false });
  }, [list, diningOption, currentLocation, toggleType]);

  useDeviceEvent(EventKeysConfig.RLP_SCROLL_TO_TOP, () => list.current?.scrollToTop({ animated: true }));
  useDeviceEvent(EventKeysConfig.RLP_SCROLL_TO_LIST_CARD, () => {
    const firstSection = list.current?.getFirstItemOffset() ?? 0;
    list.current?.scrollToTop({ animated: false });
    list.current?.scrollToOffset({ offset: firstSection - ROOM_ABOVE_SECTIONS, animated: true });
  });
}

/** A link to the coming-soon restaurants waits until there are some. */
export function useComingSoonScroll(list: ListHandle, rows: readonly ListRow[]): void {
  const { comingSoonLocationData } = useModuleState('restaurant', ['comingSoonLocationData']);
  useEffect(() => {
    const index = rows.findIndex(({ restaurant }) => restaurant?.isComingSoon);
    if (comingSoonLocationData.needScroll && index >= 0) {
      void list.current?.scrollToIndex({ index, animated: true });
      dispatch(restaurantActions.stopScrollToComingSoon());
    }
  }, [list, rows, comingSoonLocationData]);
}
