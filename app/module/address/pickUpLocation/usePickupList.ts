/*
 * Derives the suggestions from the loaded locations and, when those change, completes the current
 * location and reports the first suggestion once. The id that steers the order is frozen at the
 * first render, while the effect compares against the live current location.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { PickUpUtil } from '@/module/restaurantList';
import { PickUpEvent } from './PickUpEvent';
import { suggestLocations } from './suggestLocations';
import type { HdrItemRecord } from './type';

/** The locations that are proposed under the map. */
export function usePickupList(): readonly HdrItemRecord[] {
  const { pickUpLocation, main } = useModuleState({
    pickUpLocation: ['allLocationData'],
    main: ['currentHdrItem'],
  });
  const active = pickUpLocation.allLocationData?.active_hdrs;
  const current = main.currentHdrItem;
  // The proposals stay in their places when one of them is chosen.
  const [formerId] = useState(current?.id);
  const suggestedHDRs = useMemo(
    () => suggestLocations(active ?? [], formerId).map(PickUpUtil.formatActiveHDR),
    [active, formerId],
  );
  const hasReported = useRef(false);

  // An effect event reads the latest `current` and `suggestedHDRs` without making them
  // dependencies, so choosing another location doesn't run this again.
  const follow = useEffectEvent(() => {
    const listed = active?.find(({ id }) => id === current?.id);
    // Only a current record that lacks its address line is replaced by the listed one.
    if (listed && !current?.formatted_address_line1) {
      dispatch(actionsOf('main').setCurrentHDRItem(listed));
    }
    if (suggestedHDRs[0] && !hasReported.current) {
      hasReported.current = true;
      PickUpEvent.logPickupMapViewViewed(suggestedHDRs[0]);
    }
  });
  useEffect(() => follow(), [active]);

  return suggestedHDRs;
}
