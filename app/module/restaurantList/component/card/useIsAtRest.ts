import { startTransition, useEffect, useState } from 'react';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';

/**
 * In milliseconds.
 */
const RESTING_TIME = 150;

/** Whether scrolling has stopped since this card appeared. Expensive parts wait for that to render. */
export function useIsAtRest(restaurantId: string): boolean {
  // Holds an ID rather than a boolean, so a card reused for another restaurant counts as not at
  // rest from its very first render.
  const [restingId, setRestingId] = useState<string>();
  const isAtRest = restingId === restaurantId;

  useEffect(() => {
    if (isAtRest) {
      return undefined;
    }
    const rest = () => startTransition(() => setRestingId(restaurantId));
    let timer = setTimeout(rest, RESTING_TIME);
    // Each scroll event starts the wait anew; once at rest, the effect stops listening.
    const scrolling = DeviceEvents.addListener(EventKeysConfig.RLP_SCROLL, () => {
      clearTimeout(timer);
      timer = setTimeout(rest, RESTING_TIME);
    });
    return () => {
      scrolling.remove();
      clearTimeout(timer);
    };
  }, [restaurantId, isAtRest]);

  return isAtRest;
}
