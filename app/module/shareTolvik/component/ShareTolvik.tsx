import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { dispatch, useModuleState } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { ShareTolvikActions } from '../index';
import { shareTolvikModule } from '../ShareTolvikModule';
import { ReferralScreen, VariantReferral } from './VariantReferral';

type Props = StackScreenProps<RouteParams, 'ShareTolvik'>;

function ShareTolvikComponent({ route }: Props) {
  const { referralDetail } = useModuleState('user', ['referralDetail']);
  const { shareUrl, referralEarning, hasFreshEarning, hasLinkFailed } = useModuleState('shareTolvik', [
    'shareUrl',
    'referralEarning',
    'hasFreshEarning',
    'hasLinkFailed',
  ]);
  const canCreateLink = hasFreshEarning && !!referralDetail;
  useEffect(() => {
    if (canCreateLink) dispatch(ShareTolvikActions.createBranchSharingURL());
  }, [canCreateLink]);

  return (
    <VariantReferral
      offer={referralDetail}
      earning={referralEarning}
      isLinkPending={!shareUrl && !hasLinkFailed}
      onShare={() => dispatch(ShareTolvikActions.share(route.params?.source))}
    />
  );
}

const CustomersPage = shareTolvikModule.attachLifecycle(ShareTolvikComponent);

/** The page can lie under the login while somebody else signs in, who must not share the former customer's code. */
export function ShareTolvik(props: Props) {
  const { userInfo } = useModuleState('user', ['userInfo']);
  return userInfo ? <CustomersPage key={userInfo.user_id} {...props} /> : <ReferralScreen />;
}
