/*
 * Shows a fixed explanation of the service fee and adds a membership pitch when membership can
 * waive that fee. The pitch leads through learnMore to a membership page chosen by the member
 * status.
 */
import { Navigation } from '@/service/Navigation';
import type { Maybe } from '@/shared/format/Maybe';
import { MarketplaceFeeTypeView, type MPMemberStatusView } from '@/shared/vocabulary';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import type { HopUpHooks } from '../HopUp/closing';
import { MembershipPitch } from './MembershipPitch';
import { openMembershipFromTooltip } from './openMembershipFromTooltip';

interface ServiceFeeSheetProps extends HopUpHooks {
  memberStatus?: Maybe<MPMemberStatusView>;
  /**
   * Without a list, or without SERVICE_FEE in it, the pitch is left out.
   */
  membershipCanWaivedFees?: Maybe<readonly MarketplaceFeeTypeView[]>;
}

/** Explains a marketplace order's service fee. */
export function ServiceFeeSheet({ memberStatus, membershipCanWaivedFees, ...hooks }: ServiceFeeSheetProps) {
  const learnMore = () => {
    // Going back must come first; after the switch it would act on the page just opened.
    Navigation.goBack();
    openMembershipFromTooltip(memberStatus);
  };
  return (
    <ActionSheetV2
      {...hooks}
      title="Service Fee"
      description="A service fee helps to operate Delivery by Tolvik and covers our technology costs."
    >
      {membershipCanWaivedFees?.includes(MarketplaceFeeTypeView.SERVICE_FEE) && (
        <MembershipPitch onLearnMore={learnMore} />
      )}
    </ActionSheetV2>
  );
}
