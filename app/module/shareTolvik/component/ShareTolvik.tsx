/*
 * Connects the referral page to its module: it picks the view that fits the state and turns
 * presses into actions. The module loads offer and earnings when the page is entered; the page
 * asks for the link once both are there.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { LoadError } from '@/component/LoadError/LoadError';
import { dispatch, useModuleState } from '@/framework';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { ShareTolvikActions } from '../index';
import { shareTolvikModule } from '../ShareTolvikModule';
import { ReferralScreen, VariantReferral } from './VariantReferral';

type Props = StackScreenProps<RouteParams, 'ShareTolvik'>;

function ShareTolvikComponent({ route }: Props) {
  const { referralDetail } = useModuleState('user', ['referralDetail']);
  const state = useModuleState('shareTolvik', [
    'shareUrl',
    'referralEarning',
    'hasFreshEarning',
    'isOfferMissing',
    'hasLinkFailed',
  ]);
  const { shareUrl, referralEarning, hasFreshEarning, isOfferMissing, hasLinkFailed } = state;
  const { source } = route.params ?? {};
  const canCreateLink = hasFreshEarning && !!referralDetail;
  // The effect depends on the flag alone, so it runs when the second of the two arrives. It does
  // not repeat a failed link; that is left to the share button.
  useEffect(() => {
    if (canCreateLink) dispatch(ShareTolvikActions.createBranchSharingURL());
  }, [canCreateLink]);

  if (!referralDetail) {
    // Asks for the earnings, which brings a new request for the offer with it.
    const loadAgain = () => dispatch(ShareTolvikActions.getReferralEarning(source));
    // Until the load has ended, the page shows just its frame.
    return <ReferralScreen>{isOfferMissing && <LoadError onRetry={loadAgain} />}</ReferralScreen>;
  }
  return (
    <VariantReferral
      offer={referralDetail}
      earning={referralEarning}
      isLinkPending={!shareUrl && !hasLinkFailed}
      onShare={() => dispatch(ShareTolvikActions.share(source))}
    />
  );
}

const CustomersPage = shareTolvikModule.attachLifecycle(ShareTolvikComponent);

/** The page can lie under the login while somebody else signs in, who must not share the former customer's code. */
export function ShareTolvik(props: Props) {
  // A new `user_id` changes the key, so React drops the old page with its lifecycle and starts a
  // fresh one, which loads again.
  const { userInfo } = useModuleState('user', ['userInfo']);
  return userInfo ? <CustomersPage key={userInfo.user_id} {...props} /> : <ReferralScreen />;
}
