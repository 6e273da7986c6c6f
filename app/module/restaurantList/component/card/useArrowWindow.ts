import { createContext, use, useEffect, useState } from 'react';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { scale } from '@/shared/scale';

/** How far a restaurant's card lies below the upper edge of its list; unknown before it is laid out. */
export type CardDistance = (restaurantId: string) => number | undefined;

/** Given by the list. */
export const CardDistanceContext = createContext<CardDistance>(() => undefined);

const HIGHEST = -scale(70);
const LOWEST = scale(120);

/** Whether a card shows the arrows of its images: while it is the uppermost. */
export function useArrowWindow(restaurantId: string, isFirstInList: boolean): boolean {
  const distanceOf = use(CardDistanceContext);
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => {
    const look = () => {
      const distance = distanceOf(restaurantId);
      setIsOpen(distance !== undefined && distance >= HIGHEST && (isFirstInList || distance <= LOWEST));
    };
    look();
    const subscription = DeviceEvents.addListener(EventKeysConfig.RLP_SCROLL, look);
    return () => subscription.remove();
  }, [distanceOf, restaurantId, isFirstInList]);

  return isOpen;
}
