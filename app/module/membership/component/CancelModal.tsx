/*
 * Asks the customer to confirm the end of a membership and shows which perks will be lost. The
 * subscription status picks both the wording and the order of the two buttons, because a trial
 * ends at once and a paid period runs to its end date. Confirming closes the sheet first and then
 * dispatches the cancel action with the subscription id; declining or closing just goes back.
 */
import { StyleSheet, View } from 'react-native';
import { Button, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { dispatch } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { PreventDoublePress } from '@/shared/PreventDoublePress';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { TolvikMembershipSubscriptionStatusView } from '@/shared/vocabulary';
import { membershipAction } from '../actions';
import { MembershipUtil } from '../MembershipUtil';
import type { MembershipBenefitRecord } from '../type';
import { PerkList } from './PerkList';
import { membershipStyles as common } from './styles';

interface CancelModalProps {
  /**
   * Shown with the long month name, as in "on January 5, 2027.", and left out of the text for a
   * trial.
   */
  endTime: Date;
  membership_subscription_status: TolvikMembershipSubscriptionStatusView;
  benefits: Maybe<MembershipBenefitRecord>;
  subscriptionID: string | null;
}

export function CancelModal({
  endTime,
  membership_subscription_status,
  benefits,
  subscriptionID,
}: CancelModalProps) {
  const isTrial = membership_subscription_status === TolvikMembershipSubscriptionStatusView.TRIALING;
  // The guard holds the closing too: a sheet that closes says that the membership is cancelled.
  const cancel = () => {
    // Without an id there is nothing to send, so the press ends here and the sheet stays open.
    if (!subscriptionID) return;
    PreventDoublePress.onPress(() => {
      Navigation.goBack();
      dispatch(membershipAction.cancel(subscriptionID));
    });
  };
  // The two answers are whole sets of button props, so that they can trade places. In a trial the
  // primary button on top is the one that keeps the membership; otherwise the primary button
  // confirms the cancelling.
  const yes = { children: PromptConfig.ORDER_STATUS_CANCEL_PRIMARY_TEXT, onPress: cancel };
  const no = { children: PromptConfig.ORDER_STATUS_CANCEL_SECONDARY_TEXT, onPress: Navigation.goBack };

  return (
    <View style={[sheetStyles.sheet, common.sheet, styles.sheet]}>
      <Text role="heading" style={FontStyle.HeadingXSmall}>
        {PromptConfig.ORDER_STATUS_CANCEL_TITLE}
      </Text>
      <Text style={FontStyle.ParagraphSmall}>
        If you cancel today, your Tolvik+ perks will end {!isTrial && 'on '}
        <Text style={common.medium}>
          {isTrial ? 'immediately:' : `${MembershipUtil.formatDate(endTime, true) ?? ''}.`}
        </Text>
      </Text>
      <PerkList benefits={benefits} />
      <Button type="primary" style={styles.first} {...(isTrial ? no : yes)} />
      <Button {...(isTrial ? yes : no)} />
      <CloseButton
        icon={<X16 />}
        hitSlop={CommonStyles.hitSlop12}
        style={common.close}
        onPress={Navigation.goBack}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: scale(58) },
  first: { marginTop: scale(12) },
});
