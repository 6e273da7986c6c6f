import { useState } from 'react';
import { actionsOf, dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { LayoutAnimationUtil } from '@/shared/LayoutAnimationUtil';
import { AddressSource } from '@/shared/vocabulary';
import type { AddressRouteParams } from '../common/type';
import { PickUpEvent } from './PickUpEvent';
import { HDRTypes, type HdrItemRecord } from './type';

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
  // A sign-up or a later answer may have changed its record.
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
    const errand = { source, orderId, reorderParams, tolvikSpotDeeplinkParams };
    dispatch(actionsOf('pickUp').setHdrItem({ hdrItem, ...errand }));
  };

  const pick = (location: HdrItemRecord) => {
    LayoutAnimationUtil.easeInEaseOut();
    setPicked(location);
    PickUpEvent.logPickupMapViewViewed(location);
  };

  const onSwitchMap = (location: HdrItemRecord, isViewOnMap = false) => {
    const [only, ...others] = suggestedHDRs;
    const offered = activeHDR ?? (others.length === 0 ? only : undefined);
    const isOffered = offered?.id === location.id && location.type !== HDRTypes.COMING_SOON;
    if (isOffered && !isViewOnMap) {
      setHDRAction(location);
    } else {
      pick(location);
    }
  };

  return { activeHDR, pick, setHDRAction, onSwitchMap };
}
