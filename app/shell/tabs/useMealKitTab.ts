import { useEffect } from 'react';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { AccountUtil } from '@/module/account';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';

/** Whether the account may see the meal kits. Opens the tab for a link that came before the tab was there. */
export function useMealKitTab(): boolean {
  const { user, ykRdp } = useModuleState({
    user: ['userInfo'],
    ykRdp: ['ykCycleData', 'deepLinkParams', 'isHandledDeepLink'],
  });
  const isShown = AccountUtil.checkYKTabValid(user.userInfo, ykRdp.ykCycleData);
  const waitingLink = ykRdp.isHandledDeepLink ? null : ykRdp.deepLinkParams;

  useEffect(() => {
    if (isShown && waitingLink) {
      Navigation.switchToHomepage({
        routeName: TabsType.Yarrowby,
        params: { pageSource: 'Deeplink' },
        withoutWaiting: true,
      });
      dispatch(actionsOf('ykRdp').handleDeepLink(waitingLink));
    }
  }, [isShown, waitingLink]);

  return isShown;
}
