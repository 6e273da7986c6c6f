import { useEffect, useEffectEvent, useRef } from 'react';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';
import { TolvikDiningOptionView } from '@/shared/vocabulary';
import { RestaurantListEvent } from '../../delivery/RestaurantListEvent';
import { type ListHandle, rowFrame } from './ListHandle';
import type { ListRow } from './rowsOf';

/** A card counts as seen with up to this much of it below the list's lower edge. */
const RESTAURANT_CARD_VIEWED_OFFSET_BOTTOM = scale(30);

/** A loaded list is announced before its rows have been rendered and measured. */
const LAYOUT_TIME = 300;

/** Reports the restaurants that come into sight, each once until the list has been loaded anew. */
export function useCardViews(
  list: ListHandle,
  rows: readonly ListRow[],
  diningOption: TolvikDiningOptionView,
) {
  const reportedIds = useRef(new Set<string>());
  // The list's own offset is wrong from a change of its header's height until the next scroll.
  const lastOffset = useRef(0);
  useEffect(() => {
    const scrolling = DeviceEvents.addListener(EventKeysConfig.RLP_SCROLL, (offset: number) => {
      lastOffset.current = offset;
    });
    return () => scrolling.remove();
  }, []);

  /** One card at most: the next follows with the next scroll event. */
  const reportViewedCard = () => {
    const { current } = list;
    if (!current) {
      return;
    }
    const offset = lastOffset.current;
    const lowerEdge = offset + current.getWindowSize().height;
    for (const [index, { restaurant }] of rows.entries()) {
      const frame = rowFrame(list, index);
      const isInSight =
        frame && frame.top > offset && frame.bottom - RESTAURANT_CARD_VIEWED_OFFSET_BOTTOM < lowerEdge;
      if (restaurant && isInSight && !reportedIds.current.has(restaurant.id)) {
        reportedIds.current.add(restaurant.id);
        const source = diningOption === TolvikDiningOptionView.PICKUP ? 'Pickup RLP' : 'RLP';
        RestaurantListEvent.restaurantCardViewed(restaurant, source, diningOption);
        return;
      }
    }
  };

  const reportFirstCard = useEffectEvent(reportViewedCard);
  useEffect(() => {
    let layout: ReturnType<typeof setTimeout> | undefined;
    const loading = DeviceEvents.addListener(EventKeysConfig.INIT_RESTAURANT_CARD_EVENT_RECORD, () => {
      reportedIds.current.clear();
      clearTimeout(layout);
      layout = setTimeout(() => reportFirstCard(), LAYOUT_TIME);
    });
    return () => {
      loading.remove();
      clearTimeout(layout);
    };
  }, []);

  return reportViewedCard;
}
