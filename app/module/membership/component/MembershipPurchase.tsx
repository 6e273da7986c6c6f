/*
 * Runs the page on which a customer picks a plan and a payment method and joins. Mounting
 * dispatches the plan load, and a loading screen stands in until `purchase` is in the module
 * state. The chosen plan is local state, whereas payment changes and the gift card balance go
 * through the module and return in `purchase`. Purchase and plan together yield the checkout data,
 * without which the join button is disabled.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { MembershipLandingPageSource } from '@/analytics/PageSources';
import { Button, Text } from '@/component';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { EventKeysConfig } from '@/shared/EventKeysConfig';
import { FontStyle } from '@/shared/FontStyle';
import { guarded, PreventDoublePress } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { membershipAction } from '../actions';
import { MembershipEvent } from '../MembershipEvent';
import { checkoutDataOf } from '../payment';
import { MembershipPayment } from './MembershipPayment';
import { MembershipPlan } from './MembershipPlan';
import { LoadingScreen, MembershipScreen } from './MembershipScreen';
import { RenewalTerms } from './RenewalTerms';
import { membershipStyles as common } from './styles';

export function MembershipPurchase() {
  const { purchase, initActivePlan, routeParams } = useModuleState('membership', [
    'purchase',
    'initActivePlan',
    'routeParams',
  ]);
  // The customer's choice holds until a load brings another first plan.
  const [choice, setChoice] = useState({ id: initActivePlan, initActivePlan });
  // Setting state while rendering makes React render again before the children, so the old choice
  // is not drawn first. Storing the new initActivePlan makes the condition false on the next pass,
  // which ends the loop. After choosing p2 while the first plan is p1, a reload with p1 keeps p2,
  // but one with p3 selects p3. An empty value leaves the choice alone.
  if (initActivePlan && choice.initActivePlan !== initActivePlan)
    setChoice({ id: initActivePlan, initActivePlan });

  useEffect(() => {
    dispatch(membershipAction.getMembershipPlan());
  }, []);
  useDeviceEvent(EventKeysConfig.GIFT_CARD_BALANCE_UPDATED, () =>
    dispatch(membershipAction.updateGiftCardBalance()),
  );
  // Reduced to a boolean so that the view is logged when plans appear, not whenever `purchase` is
  // replaced, for example after a payment change.
  const hasPlans = !!purchase;
  // An effect event reads the latest purchase and route parameters without making them
  // dependencies of the effect.
  const logViewed = useEffectEvent(() => {
    if (purchase) MembershipEvent.logMembershipChoosePlanViewed(purchase, routeParams?.eventParams);
  });
  useEffect(() => {
    if (hasPlans) logViewed();
  }, [hasPlans]);

  if (!purchase)
    return <LoadingScreen load="plans" onRetry={() => dispatch(membershipAction.getMembershipPlan())} />;
  const { membership_prices: plans, trial_in_days, terms_and_conditions_url: url } = purchase;
  // An id that is no longer offered falls back to the first plan. With an empty list the plan is
  // undefined, which the terms below accept.
  const plan = plans.find(({ id }) => id === choice.id) ?? plans[0];
  const checkoutData = checkoutDataOf(purchase, plan);

  // Repeats the button's own condition, which also narrows the type for the dispatch. A visit
  // without a landing page source is attributed to ACCOUNT.
  const join = () => {
    if (!checkoutData) return;
    const source = routeParams?.landingPageSource ?? MembershipLandingPageSource.ACCOUNT;
    dispatch(
      membershipAction.joinMembership({
        checkoutData,
        formatted_membership_benefit: '',
        source,
        data: purchase,
      }),
    );
  };
  const openTerms = () => {
    if (url) PreventDoublePress.onPress(() => Navigation.switch('CommonWebView', { url }));
  };

  return (
    <MembershipScreen
      footer={
        <Button
          type="primary"
          textTransform={trial_in_days ? 'capitalize' : 'none'}
          disabled={!checkoutData}
          onPress={guarded(join)}
        >
          {trial_in_days ? `START YOUR ${trial_in_days}-DAY FREE TRIAL` : 'Join Tolvik+'}
        </Button>
      }
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={[common.inset, styles.header]}>
          <Text role="heading" style={FontStyle.HeadingSmall}>
            {trial_in_days ? `Enjoy a ${trial_in_days}-day free trial` : 'Choose your plan'}
          </Text>
          <Text style={FontStyle.ParagraphSmall}>
            Join Tolvik+ today and get exclusive, early-access pricing. Change or cancel at anytime.
          </Text>
        </View>
        <MembershipPlan
          plans={plans}
          activePlan={plan?.id}
          setActivePlan={(id) => setChoice({ ...choice, id })}
        />
        <MembershipPayment
          isPurchase
          {...purchase.payment}
          gift_card_balance={purchase.gift_card_balance}
          style={styles.payment}
          updatePaymentMethod={(change) => dispatch(membershipAction.updateCheckoutPaymentMethod(change))}
        />
        <RenewalTerms plan={plan} onTermsPress={openTerms}>
          Feel free to change or cancel at any time during your trial.
        </RenewalTerms>
      </ScrollView>
    </MembershipScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: scale(32), paddingBottom: scale(50) },
  header: { gap: scale(12) },
  payment: { marginVertical: scale(8) },
});
