import { useEffect } from 'react';
import { dispatch, useModuleState } from '@/framework';
import { ShareTolvikActions } from '../index';
import { shareTolvikModule } from '../ShareTolvikModule';
import { VariantReferral } from './VariantReferral';

function ShareTolvikComponent() {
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
      onShare={() => dispatch(ShareTolvikActions.share())}
    />
  );
}

export const ShareTolvik = shareTolvikModule.attachLifecycle(ShareTolvikComponent);
