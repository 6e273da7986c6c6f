import { useEffect } from 'react';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { dispatch, type RootState, useModuleState, useSelector } from '@/framework';
import { SessionService } from '@/service/SessionService';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { restaurantActions } from '../..';
import { markTipShown, wasTipShownToday } from '../../delivery/fastPickupTip';
import { allowsTooltip } from './deliverySections';

const APPEARANCE_DELAY = 3_000;

/** Brings the tooltip up a moment after the list, at most once a day, and hides it when the list is left. */
export function useFastPickupTooltip(hasCard: boolean): void {
  const { otherRLPData } = useModuleState('restaurant', ['otherRLPData']);
  const isAllowed = useSelector(({ app }: RootState) => allowsTooltip(app));
  const isShown = isAllowed && hasCard && !SessionService.tolvikSpotName;

  // Not reported by the tooltip itself, which unmounts whenever its row is recycled.
  useEffect(() => {
    if (!isShown) {
      return undefined;
    }
    markTipShown();
    dispatch(restaurantActions.toolTipEvent(true));
    return () => {
      dispatch(restaurantActions.toolTipEvent(false));
    };
  }, [isShown]);

  useDeviceEvent(EventKeysConfig.HIDE_RLP_PICKUP_TOOLTIP, () =>
    dispatch(restaurantActions.pickUpToolTipVisible(false)),
  );

  useEffect(() => {
    if (!otherRLPData?.can_show_fast_pickup_tooltip || wasTipShownToday()) {
      return undefined;
    }
    const timer = setTimeout(() => dispatch(restaurantActions.pickUpToolTipVisible(true)), APPEARANCE_DELAY);
    return () => clearTimeout(timer);
  }, [otherRLPData]);
}
