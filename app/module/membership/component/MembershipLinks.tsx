/*
 * Renders a member's account as a stack of rows: the plan, the payment method and the last
 * payment. Everything comes from the one membership record passed in, and a row whose data is
 * absent is dropped. Plan and history are pressable rows that navigate to their own pages, while a
 * changed payment method is dispatched to the membership module.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/component';
import { dispatch } from '@/framework';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { capitalizeFirst } from '@/shared/format/text';
import { scale } from '@/shared/scale';
import { membershipAction } from '../actions';
import { MembershipUtil } from '../MembershipUtil';
import type { MembershipAccountRecord, MembershipSubscriptionRecord } from '../type';
import { MembershipPayment } from './MembershipPayment';
import { membershipStyles as common } from './styles';

/**
 * Taken off the object, formatDate is called without a receiver, so its implementation must not
 * depend on `this`.
 */
const { formatDate } = MembershipUtil;

const Link = ({ title, children, onPress }: { title: string; children: ReactNode; onPress: () => void }) => (
  <Pressable role="button" style={[common.row, common.inset, common.ruled, styles.link]} onPress={onPress}>
    <View style={[common.grow, styles.texts]}>
      <Text style={[CommonStyles.eyebrowPrimary, styles.title]}>{title}</Text>
      {children}
    </View>
    <Image source={Resources.icons.arrow.primaryRight} style={styles.arrow} />
  </Pressable>
);

/**
 * The two notes are independent: a trial that is already set to end shows both of them.
 */
function PlanLink({ subscription }: { subscription: MembershipSubscriptionRecord }) {
  // Both trial fields must be set for the trial note. They are turned into booleans in the markup
  // because a bare 0 would be rendered as text directly inside a View, which React Native rejects.
  const { membership_price: price, trial_in_days, trial_end_time } = subscription;
  return (
    <Link title="YOUR PLAN" onPress={() => Navigation.switch('MembershipYourPlan')}>
      <Text style={FontStyle.ParagraphSmall}>
        {capitalizeFirst(price?.recurrence_interval)} - {price?.formatted_discounted_price}/
        {price?.interval?.toLowerCase()}
      </Text>
      {!!trial_end_time && !!trial_in_days && (
        <Text style={styles.note}>
          You’re on a {trial_in_days}-day free trial. Your trial ends on {formatDate(trial_end_time, true)}
        </Text>
      )}
      {subscription.cancel_at_period_end && (
        <Text style={styles.note}>
          Your membership plan will end on {formatDate(subscription.current_period_end_time)}.
        </Text>
      )}
    </Link>
  );
}

export function MembershipLinks({ membership }: { membership: MembershipAccountRecord }) {
  // The payment may be missing: spreading null or undefined into props adds nothing, and
  // MembershipPayment then falls back to its null defaults. Its row is disabled once the
  // subscription is set to end with the current period.
  const { membership_subscription: subscription, payment, last_paid_time, customer } = membership;
  const openBilling = () =>
    Navigation.switch('MembershipBilling', { subscription_id: customer?.last_active_subscription_id ?? '' });

  return (
    <>
      {subscription && <PlanLink subscription={subscription} />}
      {subscription && (
        <MembershipPayment
          {...payment}
          isPurchase={false}
          disabled={subscription.cancel_at_period_end}
          style={common.ruled}
          updatePaymentMethod={(change) => dispatch(membershipAction.updatePeriodPaymentMethod(change))}
        />
      )}
      {!!last_paid_time && (
        <Link title="PAYMENT HISTORY" onPress={openBilling}>
          <Text style={FontStyle.ParagraphSmall}>Last Payment: {formatDate(last_paid_time)}</Text>
        </Link>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  link: { paddingVertical: scale(20) },
  texts: { gap: scale(4) },
  arrow: { marginRight: scale(-6) },
  title: { marginBottom: scale(8) },
  note: { ...FontStyle.ParagraphXSmall, color: Color.Text.Subdued },
});
