/*
 * Shows the account page of a current or former member: warnings, greeting, savings, perks and
 * links. All of it is drawn from the membership record in the module state, and a loading screen
 * stands in until that record exists. Whether the record holds a subscription is the main switch:
 * with one, the page shows its details and possible warnings; without one, it invites the customer
 * to join again.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { Button, MemberSmallLogo, Text } from '@/component';
import { CommonIcon } from '@/component/icon/CommonIcon';
import { dispatch, useModuleState } from '@/framework';
import { Resources } from '@/resources';
import { warningSvg } from '@/resources/icons/featureSvg';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { monthName } from '@/shared/format/calendar';
import type { Maybe } from '@/shared/format/Maybe';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { membershipAction } from '../actions';
import { MembershipEvent } from '../MembershipEvent';
import { membershipModule } from '../MembershipModule';
import { MembershipUtil } from '../MembershipUtil';
import { openPurchase } from '../navigation';
import { LandingPageCTAType, type MembershipAccountRecord } from '../type';
import { MembershipLinks } from './MembershipLinks';
import { LoadingScreen, MembershipScreen } from './MembershipScreen';
import { PerkList } from './PerkList';
import { membershipStyles as common } from './styles';

const PastPrompt = () => (
  <View role="alert" style={[common.row, styles.band]}>
    <CommonIcon xml={warningSvg.red} width={16} height={16} />
    <Text style={[FontStyle.ParagraphXSmall, common.grow]}>
      There was an issue charging your card. Please add a new payment method or your membership benefits will
      end in 48 hours.
    </Text>
  </View>
);

/**
 * The sentence needs its date, so without a time the whole band is dropped.
 */
const PausedPrompt = ({ time }: { time: Maybe<Date> }) =>
  time ? (
    <View style={styles.band}>
      <Text style={FontStyle.ParagraphXSmall}>
        Your Tolvik+ membership benefits have been paused until{' '}
        <Text style={[common.medium, styles.date]}>{MembershipUtil.formatDate(time)}.</Text>
      </Text>
    </View>
  ) : null;

/**
 * Ann Lee with a subscription is greeted as "Ann L.", and as "Ann" if the last name is missing.
 * Without a subscription the text is "Ann, want to save again with Tolvik+?".
 */
function greetingOf({ customer, membership_subscription }: MembershipAccountRecord): string {
  const name = customer?.first_name ?? '';
  if (!membership_subscription) return `${name}, want to save again with Tolvik+?`;
  return customer?.last_name ? `${name} ${customer.last_name.charAt(0)}.` : name;
}

function Greeting({ membership }: { membership: MembershipAccountRecord }) {
  // A former member has no subscription and therefore no "Member since" line. The savings do not
  // depend on it, so they can still appear for someone who has left.
  const since = membership.membership_subscription?.subscription_time;
  const savings = membership.formatted_total_savings;
  return (
    <View style={[common.inset, styles.greeting]}>
      <MemberSmallLogo width={60} height={60} />
      <Text role="heading" style={[FontStyle.HeadingSmall, common.centered]}>
        {greetingOf(membership)}
      </Text>
      {!!since && (
        <Text style={[FontStyle.ParagraphXSmall, common.centered]}>
          Tolvik+ Member since {monthName(since, false)} {since.getFullYear()}
        </Text>
      )}
      {!!savings && (
        <View style={[common.row, styles.savings]}>
          <Image source={Resources.icons.membership.savingAmount} />
          <View>
            <Text style={FontStyle.HeadingXLarge}>{savings}</Text>
            <Text style={FontStyle.ParagraphXSmall}>total savings</Text>
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The press is logged before the purchase opens, so it counts even if the customer then backs out.
 */
function joinAgain(): void {
  MembershipEvent.clickLandingCTA(LandingPageCTAType.JOIN_AGAIN);
  openPurchase();
}

/**
 * Reads the record but never starts the first load itself; it dispatches getMembershipAccount just
 * for a retry. The first load has to come from outside this function.
 */
function Landing() {
  const { membership } = useModuleState('membership', ['membership']);
  if (!membership)
    return <LoadingScreen load="account" onRetry={() => dispatch(membershipAction.getMembershipAccount())} />;
  // Past due and paused are checked separately, so both bands can appear at once, the past due one
  // on top. The paused flag sits on the membership, but its date is the end of the subscription's
  // current period.
  const { membership_subscription: subscription } = membership;

  return (
    <MembershipScreen
      footer={
        !subscription && (
          <Button type="primary" textTransform="none" onPress={guarded(joinAgain)}>
            Join Tolvik+ again
          </Button>
        )
      }
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {subscription?.is_past_due && <PastPrompt />}
        {membership.subscription_paused && <PausedPrompt time={subscription?.current_period_end_time} />}
        <Greeting membership={membership} />
        <View style={[common.inset, styles.perks]}>
          <Text role="heading" style={CommonStyles.eyebrowPrimary}>
            YOUR PERKS
          </Text>
          <PerkList benefits={membership.membership_benefit} />
        </View>
        <MembershipLinks membership={membership} />
      </ScrollView>
    </MembershipScreen>
  );
}

/**
 * Other code must use this wrapped component and not Landing, which is private to the module and
 * has no lifecycle of its own.
 */
export const MembershipLanding = membershipModule.attachLifecycle(Landing);

const styles = StyleSheet.create({
  content: { paddingBottom: scale(50) },
  band: {
    paddingVertical: scale(12),
    paddingHorizontal: CommonStyles.padding,
    backgroundColor: Color.Surface.Critical,
  },
  date: { color: Color.Text.Interactive },
  greeting: { alignItems: 'center', gap: scale(8), paddingVertical: scale(24) },
  savings: { marginTop: scale(8) },
  perks: { gap: scale(12), paddingVertical: scale(24), backgroundColor: Color.Surface.Subdued },
});
