import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { actionsOf, dispatch, Visits } from '@/framework';
import { DeviceEvents } from '@/platform/DeviceEvents';
import { onAppStateChange } from '@/platform/native/appState';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { useStoredObject } from '@/platform/useStoredObject';
import type { SessionAddressRecord } from '@/service/api/SessionWebService';
import { emitterKeys } from '@/service/navigation/emitterKeys';
import { createRefreshTrigger } from './createRefreshTrigger';

const refreshPeriod = 30_000;

/** After a reset of the stack the old tabs may slide away while the new ones are up. */
const visits = new Visits();

/** The effects that run while the tabs are mounted. `tabPress` refreshes what all tabs share. */
export function useTabsEffect(): { tabPress: () => void } {
  const [refresh] = useState(() => createRefreshTrigger(() => dispatch(actionsOf('main').listRefresh())));
  useWhileMounted(refresh);
  useWhileFocused(refresh.trigger);
  useMealKitCyclesOfAddress();
  return { tabPress: refresh.trigger };
}

function useWhileMounted(refresh: ReturnType<typeof createRefreshTrigger>): void {
  useEffect(() => {
    const visit = visits.start();
    let review: ReturnType<typeof setTimeout> | undefined;
    const askForReviewIn = (delay: number) => {
      clearTimeout(review);
      review = setTimeout(() => dispatch(actionsOf('general').getUnReviewList({ source: 'In App' })), delay);
    };
    const foreground = onAppStateChange((state) => {
      if (state === 'active') {
        refresh.trigger();
        dispatch(actionsOf('notificationMessage').setMessageInterval());
        askForReviewIn(2000);
      }
    });
    dispatch(actionsOf('notificationMessage').setMessageInterval());
    dispatch(actionsOf('user').getAccountMembership({ source: 'default' }));
    askForReviewIn(500);

    return () => {
      foreground.remove();
      clearTimeout(review);
      refresh.cancel();
      if (!visit.isOver) {
        endSharedWork();
      }
    };
  }, [refresh]);
}

function endSharedWork(): void {
  dispatch(actionsOf('main').clearGeneralData());
  Object.values(emitterKeys).forEach((name) => DeviceEvents.removeAllListeners(name));
  dispatch(actionsOf('notificationMessage').clearMessageInterval());
}

/** The first focus comes with the mount, when the pages load by themselves. */
function useWhileFocused(refresh: () => void): void {
  const isFirstFocus = useRef(true);
  useFocusEffect(
    useCallback(() => {
      if (!isFirstFocus.current) {
        refresh();
      }
      isFirstFocus.current = false;
      const timer = setInterval(refresh, refreshPeriod);
      return () => clearInterval(timer);
    }, [refresh]),
  );
}

/** The meal-kit cycles, and with them the meal-kit tab, depend on where the customer is. */
function useMealKitCyclesOfAddress(): void {
  const address = useStoredObject<SessionAddressRecord>(storage, StorageKey.KEY_SESSION_ADDRESS);
  const place = `${address?.longitude ?? null}_${address?.latitude ?? null}`;
  useEffect(() => {
    dispatch(actionsOf('ykRdp').getYKCycles({}));
  }, [place]);
}
