/*
 * Words the small-order explanation from two amounts and adds the membership offer when that fee
 * is among those members don't pay. The closing hooks it receives go on to ActionSheetV2
 * untouched, so the sheet can be opened through Navigation like others.
 */
import { memo } from 'react';
import { Navigation } from '@/service/Navigation';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { MarketplaceFeeTypeView, type MPMemberStatusView } from '@/shared/vocabulary';
import { ActionSheetV2 } from '../HopUp/ActionSheetV2';
import type { HopUpHooks } from '../HopUp/closing';
import { Text } from '../Text/Text';
import { MembershipPitch } from './MembershipPitch';
import { openMembershipFromTooltip } from './openMembershipFromTooltip';

export interface MKPSmallOrderModalProps extends HopUpHooks {
  memberStatus: MPMemberStatusView;
  /** In dollars. */
  thresholdAmount: number;
  /**
   * In dollars too: 2 reads as "$2.00".
   */
  originFee: number;
  /** The fees that members don't pay. */
  membershipCanWaivedFees?: Maybe<readonly MarketplaceFeeTypeView[]>;
}

/** Explains a marketplace order's small-order fee. */
export const MKPSmallOrderModal = memo(function MKPSmallOrderModal({
  memberStatus,
  thresholdAmount,
  originFee,
  membershipCanWaivedFees,
  ...hooks
}: MKPSmallOrderModalProps) {
  // The sheet closes first and the membership page opens 100 ms later, so that the step back
  // removes this sheet and not the page just opened.
  const learnMore = () => {
    Navigation.goBack();
    setTimeout(() => openMembershipFromTooltip(memberStatus), 100);
  };

  // The `$` before each brace is a printed dollar sign, not part of a template string.
  return (
    <ActionSheetV2 {...hooks} title="SMALL ORDER FEE">
      <Text style={FontStyle.ParagraphSmall}>
        A Small Order Delivery Fee of ${originFee.toFixed(2)} has been applied to this order because your
        subtotal is below ${thresholdAmount.toFixed(2)}. You can remove this fee by adding more items to your
        cart.
      </Text>
      {membershipCanWaivedFees?.includes(MarketplaceFeeTypeView.SMALL_ORDER_FEE) && (
        <MembershipPitch onLearnMore={learnMore} />
      )}
    </ActionSheetV2>
  );
});
