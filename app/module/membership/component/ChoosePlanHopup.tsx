/*
 * Lets the customer pick a plan and a payment method and starts the join. The loaded checkout
 * record seeds local state for plan, payment and gift card balance, which presses and device
 * events then change. On each render the current values are merged into checkoutData, which both
 * enables the join button and travels with the joinMembership action. The analytics source is read
 * from the route under this sheet, so it has to be taken while the sheet is still on top.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { MembershipLandingPageSource } from '@/analytics/PageSources';
import { Button, MemberSmallLogo, testID, Text } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { useScreenFocus } from '@/component/useScreenFocus';
import { useTopInset } from '@/component/useTopInset';
import { dispatch } from '@/framework';
import { getLandingPageEntrySource } from '@/service/landingPageEntrySource';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import type { Maybe } from '@/shared/format/Maybe';
import { formatPriceToNumber } from '@/shared/format/price';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { membershipAction } from '../actions';
import { MembershipEvent } from '../MembershipEvent';
import { MembershipUtil } from '../MembershipUtil';
import { checkoutDataOf, pairOf } from '../payment';
import type { MembershipCheckoutRecord, MembershipEventParams } from '../type';
import { MembershipPayment } from './MembershipPayment';
import { MembershipPlan } from './MembershipPlan';
import { RenewalTerms } from './RenewalTerms';
import { membershipStyles as common } from './styles';

interface ChoosePlanHopupProps {
  data: MembershipCheckoutRecord;
  eventParams: MembershipEventParams | null;
  onDismiss: () => void;
}

/**
 * A page below that has no entry in the landing table counts as ACCOUNT.
 */
const sheetSource = () =>
  MembershipUtil.returnMembershipLandingPageSource() ?? MembershipLandingPageSource.ACCOUNT;

/**
 * A value of 1 gives "free for 1 day" and 7 gives "free for 7 days". With 0 or null there is no
 * trial and the joining title is used.
 */
const titleOf = (trialDays: Maybe<number>) =>
  trialDays
    ? `Try Tolvik+\nfree for ${trialDays} ${trialDays > 1 ? 'days' : 'day'}`
    : 'Join Tolvik+ now to get early-access pricing';

function learnMore(eventParams: MembershipEventParams | null): void {
  // These values must be collected before goBack: once the sheet is closed, the previous route is
  // a different one and the source would be wrong.
  const params = { landingPageSource: sheetSource(), entrySource: getLandingPageEntrySource(), eventParams };
  Navigation.goBack();
  MembershipEvent.setLandingPageSource(params.landingPageSource);
  Navigation.switch('NonMembership', params);
}

/** Sells the membership over the page that the customer is on. */
export function ChoosePlanHopup({ data, eventParams, onDismiss }: ChoosePlanHopupProps) {
  const { membership_prices: plans, trial_in_days, formatted_membership_benefit } = data;
  // The first plan is preselected. With an empty list the id is undefined and the search below
  // finds no plan.
  const [planId, setPlanId] = useState(plans[0]?.id);
  // Payment and balance are copied from data just once, at the first render. A later change of the
  // data prop does not reset what the customer or an event has set since.
  const [payment, setPayment] = useState(data.payment);
  const [gift_card_balance, setBalance] = useState(data.gift_card_balance);
  // The close button checks this, so a press is ignored while another screen has the focus.
  const isFocused = useScreenFocus();
  // An inset of 0 falls back to the status bar height, which React Native supplies on Android;
  // elsewhere it is 0. The result limits the height of the sheet, so that it stays below the top
  // edge.
  const topInset = useTopInset() || (StatusBar.currentHeight ?? 0);

  // The event carries the balance as a formatted price text, while the state holds a number.
  useDeviceEvent(EventKeysConfig.GIFT_CARD_BALANCE_UPDATED, (text) => setBalance(formatPriceToNumber(text)));
  useDeviceEvent(EventKeysConfig.MEMBERSHIP_PAYMENT_UPDATE_BY_HOP_UP, setPayment);
  // The effect event reads the current props without being a dependency, so the empty list below
  // logs the view on mount and not again when the data changes.
  const logViewed = useEffectEvent(() => MembershipEvent.logMembershipChoosePlanViewed(data, eventParams));
  useEffect(() => logViewed(), []);

  const plan = plans.find(({ id }) => id === planId);
  // The live payment and balance come after the spread of data and so replace the loaded values. A
  // falsy result disables the button, and join checks it once more.
  const checkoutData = checkoutDataOf({ ...data, payment, gift_card_balance }, plan);
  // The action gets a copy of data with the payment now chosen, so that later steps do not see the
  // one first loaded.
  const join = () => {
    if (!checkoutData) return;
    const params = {
      checkoutData,
      formatted_membership_benefit,
      source: sheetSource(),
      data: { ...data, payment },
    };
    dispatch(membershipAction.joinMembership(params));
  };

  return (
    <View
      {...testID('CHOOSE_PLAN_HOPUP')}
      style={[sheetStyles.sheet, styles.sheet, { maxHeight: CommonStyles.height - topInset }]}
    >
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={[common.inset, styles.header]}>
          <MemberSmallLogo width={60} height={60} />
          <Text role="heading" style={[FontStyle.HeadingSmall, common.centered]}>
            {titleOf(trial_in_days)}
          </Text>
          <Text style={[FontStyle.ParagraphXSmall, common.centered]}>
            Enjoy {formatted_membership_benefit}, and more.{' '}
            <Text role="link" style={common.link} onPress={() => learnMore(eventParams)}>
              Learn More
            </Text>
          </Text>
        </View>
        <MembershipPlan plans={plans} activePlan={planId} setActivePlan={setPlanId} />
        <MembershipPayment
          isPurchase
          {...payment}
          gift_card_balance={gift_card_balance}
          updatePaymentMethod={(change) => setPayment(pairOf(change))}
        />
        <RenewalTerms
          plan={plan}
          onTermsPress={() => Navigation.switch('CommonWebView', { url: data.terms_and_conditions_url })}
        />
        <Button
          type="primary"
          textTransform={trial_in_days ? 'capitalize' : 'none'}
          disabled={!checkoutData}
          style={styles.join}
          onPress={guarded(join)}
        >
          {trial_in_days ? `START ${trial_in_days}-DAY FREE TRIAL` : 'Join Tolvik+'}
        </Button>
      </ScrollView>
      <CloseButton
        hitSlop={CommonStyles.hitSlop12}
        style={common.close}
        onPress={() => isFocused && onDismiss()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  content: { paddingTop: scale(24), paddingBottom: scale(34) },
  header: { alignItems: 'center', gap: scale(10) },
  join: { alignSelf: 'center', marginTop: scale(20) },
});
