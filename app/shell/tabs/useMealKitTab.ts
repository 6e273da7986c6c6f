import { useEffect } from 'react';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { AccountUtil } from '@/module/account';
import { storage } from '@/platform/storage';
import { StorageKey } from '@/platform/StorageKey';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';

/**
 * Whether the account may see the meal kits. Until the backend has said so, the tab is there if it was the last time:
 * a tab that comes later moves the others away under the customer's finger. Opens the tab for a link that waited for it.
 */
export function useMealKitTab(): boolean {
  const { user, ykRdp } = useModuleState({
    user: ['userInfo'],
    ykRdp: ['ykCycleData', 'deepLinkParams', 'isHandledDeepLink'],
  });
  const isKnown = !!ykRdp.ykCycleData;
  const isOffered = AccountUtil.checkYKTabValid(user.userInfo, ykRdp.ykCycleData);
  const waitingLink = ykRdp.isHandledDeepLink ? null : ykRdp.deepLinkParams;

  useEffect(() => {
    if (isKnown) storage.set(StorageKey.MEAL_KIT_TAB_SHOWN, isOffered);
  }, [isKnown, isOffered]);

  useEffect(() => {
    if (isOffered && waitingLink) {
      Navigation.switchToHomepage({
        routeName: TabsType.Yarrowby,
        params: { pageSource: 'Deeplink' },
        withoutWaiting: true,
      });
      dispatch(actionsOf('ykRdp').handleDeepLink(waitingLink));
    }
  }, [isOffered, waitingLink]);

  return isOffered || (!isKnown && !!storage.getBoolean(StorageKey.MEAL_KIT_TAB_SHOWN));
}
