import { useEffect } from 'react';
import { dispatch, useModuleState } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { restaurantActions } from '../..';
import { wasTipShownToday } from '../../delivery/fastPickupTip';

const APPEARANCE_DELAY = 3_000;

/** Brings the tooltip up a moment after the list, at most once a day, and hides it when the list is left. */
export function useFastPickupTooltip(): void {
  const { otherRLPData } = useModuleState('restaurant', ['otherRLPData']);

  useEffect(() => {
    const setVisible = (isVisible: boolean) => dispatch(restaurantActions.pickUpToolTipVisible(isVisible));
    const hiding = DeviceEvents.addListener(EventKeysConfig.HIDE_RLP_PICKUP_TOOLTIP, () => setVisible(false));
    return () => hiding.remove();
  }, []);

  useEffect(() => {
    if (!otherRLPData?.can_show_fast_pickup_tooltip || wasTipShownToday()) {
      return undefined;
    }
    const timer = setTimeout(() => dispatch(restaurantActions.pickUpToolTipVisible(true)), APPEARANCE_DELAY);
    return () => clearTimeout(timer);
  }, [otherRLPData]);
}
