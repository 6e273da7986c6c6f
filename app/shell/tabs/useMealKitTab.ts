import { useEffect } from 'react';
import { actionsOf, dispatch, useModuleState } from '@/framework';
import { AccountUtil, useHasMealKits } from '@/module/account';
import { Navigation } from '@/service/Navigation';
import { TabsType } from '@/service/navigation/TabsType';

/** Whether there is a meal-kit tab. Opens it for a link that waited until the backend offered the meal kits. */
export function useMealKitTab(): boolean {
  const { user, ykRdp } = useModuleState({
    user: ['userInfo'],
    ykRdp: ['ykCycleData', 'deepLinkParams', 'isHandledDeepLink'],
  });
  const isOffered = AccountUtil.checkYKTabValid(user.userInfo, ykRdp.ykCycleData);
  const waitingLink = ykRdp.isHandledDeepLink ? null : ykRdp.deepLinkParams;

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

  return useHasMealKits();
}
