/*
 * Shows a member's current plan with its price and its renewal or end date, and offers a way to
 * cancel. It reads the membership from the module state and stays an empty framed page while there
 * is no subscription. Cancelling itself is left to CancelModal, which gets what it needs as props.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { MembershipUtil } from '../MembershipUtil';
import { membershipIntervalTypeView } from '../type';
import { CancelModal } from './CancelModal';
import { MembershipScreen } from './MembershipScreen';
import { membershipStyles as common } from './styles';

/**
 * Wrapped once at module level, as it depends on nothing from a render.
 */
const openSupport = guarded(() => Navigation.switch('Support'));

export function YourPlan() {
  const { membership } = useModuleState('membership', ['membership']);
  const subscription = membership?.membership_subscription;
  if (!subscription) return <MembershipScreen />;
  // renews_date decides the state of the page. With a date, the renewal line and the cancel button
  // appear; without one, the plan is described as ending at endTime and the button is gone, so a
  // membership that no longer renews cannot be cancelled again from here.
  const { membership_price: price, renews_date, current_period_end_time: endTime } = subscription;

  // The sheet receives the values as they are at the press. Any falsy subscription id is passed as
  // null.
  const showCancelSheet = () =>
    Navigation.modal(CancelModal, {
      endTime,
      benefits: membership.membership_benefit,
      subscriptionID: subscription.id || null,
      membership_subscription_status: membership.membership_subscription_status,
    });

  return (
    <MembershipScreen>
      <View style={[common.inset, styles.content]}>
        <Text role="heading" style={FontStyle.HeadingSmall}>
          Your Plan
        </Text>
        <View style={common.row}>
          <Text style={[FontStyle.EyebrowMedium, common.grow]}>{price?.recurrence_interval}</Text>
          <Text style={FontStyle.ParagraphSmallMed}>
            {price &&
              `${price.formatted_discounted_price}/${membershipIntervalTypeView[price.interval] ?? ''}`}
          </Text>
        </View>
        {renews_date ? (
          <Text style={FontStyle.ParagraphSmall}>Renews on {MembershipUtil.formatDate(renews_date)}</Text>
        ) : (
          <Text style={FontStyle.ParagraphSmall}>
            Your membership plan will end on {MembershipUtil.formatDate(endTime)}.
          </Text>
        )}
        <Text style={FontStyle.ParagraphSmall}>
          If you need to make changes to your Tolvik+ Membership, please contact{' '}
          <Text role="link" style={common.link} onPress={openSupport}>
            Customer Support.
          </Text>
        </Text>
        {!!renews_date && (
          <>
            <View style={CommonStyles.dividerStyle} />
            <Text role="button" style={styles.cancel} onPress={guarded(showCancelSheet)}>
              Cancel Membership
            </Text>
          </>
        )}
      </View>
    </MembershipScreen>
  );
}

/**
 * The cancel text aligns itself to the start so that its pressable area is as wide as its words
 * rather than the whole column.
 */
const styles = StyleSheet.create({
  content: { gap: scale(22), paddingTop: scale(32) },
  cancel: { ...FontStyle.ParagraphSmallMed, alignSelf: 'flex-start', color: Color.Text.Warning },
});
