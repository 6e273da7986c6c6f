import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { PickUpUtil } from '@/module/restaurantList';
import { HDRTypes, type HdrItemRecord } from '@/service/api/records/address';
import { Navigation } from '@/service/Navigation';
import { LayoutAnimationUtil } from '@/shared/LayoutAnimationUtil';
import { AddressSource } from '@/shared/vocabulary';
import type { AddressRouteParams } from '../common/type';
import { PickUpEvent } from './PickUpEvent';
import { suggestLocations } from './suggestLocations';

/** What can be done with a location's card. */
export interface LocationActions {
  /** Orders will be collected there. */
  setHDRAction: (location: HdrItemRecord) => void;
  /** Under the map, a card's first tap picks its location there and the next one chooses it. */
  onSwitchMap: (location: HdrItemRecord, isViewOnMap?: boolean) => void;
  setShowMap: (show: boolean, animated?: boolean) => void;
}

interface Shown {
  /** All that the map shows. */
  locations: readonly HdrItemRecord[];
  suggestedHDRs: readonly HdrItemRecord[];
}

/** The location that was picked on the map, and how one becomes the customer's choice. */
export function usePickedLocation(params: AddressRouteParams, { locations, suggestedHDRs }: Shown) {
  const [picked, setPicked] = useState<HdrItemRecord | null>(null);
  // A sign-up or a later response may have changed its record.
  const activeHDR = locations.find(({ id }) => id === picked?.id) ?? picked;

  const setHDRAction = (hdrItem: HdrItemRecord) => {
    const { source = AddressSource.Default, orderId = '', reorderParams, tolvikSpotDeeplinkParams } = params;
    if (source !== AddressSource.Checkout) {
      PickUpEvent.logPickupHDRClicked(hdrItem);
    }
    // The way back to the order begins on this page, not on the details above it.
    if (source === AddressSource.ReOrder && Navigation.currentRoute?.name === 'Modal') {
      Navigation.goBack();
    }
    dispatch(
      actionsOf('pickUp').setHdrItem({ hdrItem, source, orderId, reorderParams, tolvikSpotDeeplinkParams }),
    );
  };

  const pick = (location: HdrItemRecord) => {
    LayoutAnimationUtil.easeInEaseOut();
    setPicked(location);
    PickUpEvent.logPickupMapViewViewed(location);
  };

  const onSwitchMap = (location: HdrItemRecord, isViewOnMap = false) => {
    const [only, ...others] = suggestedHDRs;
    const highlighted = activeHDR ?? (others.length === 0 ? only : undefined);
    const isHighlighted = highlighted?.id === location.id && location.type !== HDRTypes.COMING_SOON;
    if (isHighlighted && !isViewOnMap) {
      setHDRAction(location);
    } else {
      pick(location);
    }
  };

  return { activeHDR, pick, setHDRAction, onSwitchMap };
}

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

  const follow = useEffectEvent(() => {
    const listed = active?.find(({ id }) => id === current?.id);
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
