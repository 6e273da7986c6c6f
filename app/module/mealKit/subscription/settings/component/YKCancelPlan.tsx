/*
 * Leads a subscriber through cancelling: a main reason, then details if that reason has any, then
 * a confirmation sheet, and only from there the `cancelPlan` action. The choices live in local
 * state until the action is dispatched, so leaving the page discards them. The list of reasons and
 * the discount named in the sheet come from the `ykLandingPage` module.
 */
import { useState } from 'react';
import { ScrollView, TouchableOpacity } from 'react-native';
import { ActionSheet, SupportIcon, testID, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { YKLandingPageActions } from '../../../common/actions';
import { Footer } from '../../component/Footer';
import { pageStyles } from '../../component/pageStyles';
import { ReasonRow } from '../../component/ReasonRow';
import { PageButton, SubscriptionScreen } from '../../component/SubscriptionScreen';
import { useMissingReasons } from '../../reasons';
import type { YKReasonCodeRecord, YKReasonGroup } from '../../type';

/**
 * Sends the most specific codes there are. With two details ticked, the codes are those two and
 * the main reason goes only into the event as `Reason_Chosen_L1`; with none, the main reason's own
 * code is sent and `Reason_Chosen_L2` is an empty text.
 */
function cancelPlan(reason: YKReasonGroup, details: readonly YKReasonCodeRecord[]): void {
  const sent = details.length > 0 ? details : [reason];
  dispatch(
    YKLandingPageActions.cancelPlan(
      {
        cancel_reason_code_numbers: sent.map(({ code_number }) => code_number ?? ''),
        other_reason_detail: null,
      },
      {
        Reason_Chosen_L1: reason.description,
        Reason_Chosen_L2: details.map(({ description }) => description).join(', '),
      },
    ),
  );
}

/**
 * The last stop before the action: only the primary button runs `onConfirm`, while the secondary
 * one just goes back to the reasons, which keep their choices.
 */
const showConfirmation = (discount: number, onConfirm: () => void) =>
  Navigation.modalV2(ActionSheet, {
    title: 'Are you sure you want to cancel your plan?',
    description: `You will no longer enjoy ${discount}% off of all Yarrowby menu items.`,
    primaryText: 'Yes, cancel subscription',
    onPrimaryPress: onConfirm,
    secondaryText: 'No, nevermind',
    onSecondaryPress: Navigation.goBack,
  });

const supportButton = (
  <TouchableOpacity
    accessibilityLabel="Support"
    {...testID('support_button')}
    accessibilityRole="button"
    hitSlop={CommonStyles.hitSlop20}
    onPress={() => Navigation.switch('Support')}
  >
    <SupportIcon />
  </TouchableOpacity>
);

interface ReasonsProps {
  reasons: readonly YKReasonGroup[];
  /**
   * Undefined until the first tap, so no row starts out chosen.
   */
  chosen: YKReasonGroup | undefined;
  onChoose: (reason: YKReasonGroup) => void;
}

const Reasons = ({ reasons, chosen, onChoose }: ReasonsProps) => (
  <ScrollView contentContainerStyle={pageStyles.content}>
    <Text role="heading" style={pageStyles.title}>
      We’re sad to see you go
    </Text>
    <Text style={pageStyles.intro}>What is the primary reason for canceling?</Text>
    {reasons.map((reason) => (
      <ReasonRow
        key={reason.code}
        role="radio"
        reason={reason}
        isChosen={reason.code === chosen?.code}
        onPress={() => onChoose(reason)}
      />
    ))}
  </ScrollView>
);

interface DetailsProps {
  reason: YKReasonGroup;
  /** In the order in which they were ticked. */
  chosen: readonly YKReasonCodeRecord[];
  /**
   * Receives the whole new list, not just the detail that was pressed.
   */
  onChange: (details: readonly YKReasonCodeRecord[]) => void;
}

const Details = ({ reason, chosen, onChange }: DetailsProps) => (
  <ScrollView contentContainerStyle={pageStyles.content}>
    <Text style={pageStyles.intro}>Tell us more. Your feedback helps us improve.</Text>
    <Text role="heading" style={pageStyles.title}>
      {reason.description}
    </Text>
    <Text style={pageStyles.intro}>Select all that apply</Text>
    {reason.children.map((detail) => {
      // One filter answers both questions. With A and B ticked, the row of B gets `others` = [A],
      // which is shorter, so B is ticked and a press leaves [A]. For C nothing is filtered out, so
      // it is unticked and a press appends it: [A, B, C].
      const others = chosen.filter(({ code }) => code !== detail.code);
      const isChosen = others.length < chosen.length;
      return (
        <ReasonRow
          key={detail.code}
          role="checkbox"
          reason={detail}
          isChosen={isChosen}
          onPress={() => onChange(isChosen ? others : [...chosen, detail])}
        />
      );
    })}
  </ScrollView>
);

export function YKCancelPlan() {
  const { cancelReasons, activeSubscription } = useModuleState('ykLandingPage', [
    'cancelReasons',
    'activeSubscription',
  ]);
  // The subscribed page already asks for these reasons when it mounts. Here the list and the
  // action to fetch it are handed over for the case that it hasn't arrived.
  useMissingReasons(cancelReasons, YKLandingPageActions.listCancelReason);
  const [reason, setReason] = useState<YKReasonGroup>();
  const [details, setDetails] = useState<readonly YKReasonCodeRecord[]>([]);
  // Step 2 makes sense only with a chosen reason, which is why the rendering below tests both.
  const [step, setStep] = useState<1 | 2>(1);

  const confirm = () => {
    // Without a subscription there is nothing to cancel, so no sheet opens.
    if (!reason || !activeSubscription?.active_subscription?.subscription_id) return;
    showConfirmation(activeSubscription.subscription_discount, () => cancelPlan(reason, details));
  };
  // The ticks are dropped because another reason has other details; kept, they would be sent under
  // a reason to which they don't belong. The main reason itself stays chosen.
  const stepBack = () => {
    setDetails([]);
    setStep(1);
  };

  // Choosing a reason decides the way on: one with details brings the two-step footer, one without
  // goes from the button directly to the confirmation. Details are optional for `confirm`, as
  // `cancelPlan` falls back on the main reason.
  return (
    <SubscriptionScreen
      title="Cancel Plan"
      onClose={Navigation.goBack}
      rightIconConfig={{ rightIcon: supportButton }}
    >
      {step === 2 && reason ? (
        <Details reason={reason} chosen={details} onChange={setDetails} />
      ) : (
        <Reasons reasons={cancelReasons} chosen={reason} onChoose={setReason} />
      )}
      {reason?.children.length ? (
        <Footer
          currentValue={step}
          totalValue={2}
          finallyText="Confirm"
          nextTextHighLight={step === 1 || details.length > 0}
          onBackPress={stepBack}
          onNextPress={step === 1 ? () => setStep(2) : confirm}
        />
      ) : (
        <PageButton disabled={!reason} onPress={confirm}>
          Continue to cancel
        </PageButton>
      )}
    </SubscriptionScreen>
  );
}
