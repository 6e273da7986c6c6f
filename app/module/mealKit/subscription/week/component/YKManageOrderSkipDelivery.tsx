/*
 * Leads the user through skipping a week: the button opens a confirmation, its primary answer
 * opens the list of reasons, and confirming a reason dispatches the skip. The reasons come from
 * the state of `ykManageOrder`, while the status and the cutoff time come from `ykSSRdp`. The id
 * of the week is passed along from the preview.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ActionSheet, Button, Text } from '@/component';
import { dispatch, useModuleState } from '@/framework';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import { YKManageOrderActions } from '../../../common/actions';
import { Sheet } from '../../../common/component/Sheet';
import { getCutoffText } from '../../../common/dates';
import { pageStyles } from '../../component/pageStyles';
import { ReasonRow } from '../../component/ReasonRow';
import { PageButton } from '../../component/SubscriptionScreen';
import { useMissingReasons } from '../../reasons';
import type { YKPeriodPreviewRecord, YKReasonCodeRecord } from '../../type';

function SkipReasonModal({ cycle_id, onDismiss }: { cycle_id: string; onDismiss?: () => void }) {
  const { skipReasons } = useModuleState('ykManageOrder', ['skipReasons']);
  useMissingReasons(skipReasons, YKManageOrderActions.listSkipReason);
  const [chosen, setChosen] = useState<YKReasonCodeRecord>();
  // The button is disabled until a reason is chosen. The check is still needed for the types, as
  // `chosen` starts out undefined.
  const skip = () => {
    if (!chosen) return;
    // A reason without a code number is sent with an empty string in its place.
    const request = {
      skip_reason_code_number: chosen.code_number ?? '',
      other_reason_detail: null,
      cycle_id,
    };
    // The modal doesn't close itself here. It hands `onDismiss` to the action, along with the
    // description of the reason.
    dispatch(YKManageOrderActions.skipPeriod({ request, onDismiss, reasonCopy: chosen.description }));
  };
  return (
    <Sheet onDismiss={onDismiss}>
      <Text role="heading" style={pageStyles.title}>
        What is the primary reason you are skipping this week?
      </Text>
      <Text style={pageStyles.intro}>Your feedback helps us improve.</Text>
      {skipReasons.map((reason) => (
        <ReasonRow
          key={reason.code}
          role="radio"
          reason={reason}
          isChosen={reason.code === chosen?.code}
          onPress={() => setChosen(reason)}
        />
      ))}
      <Button type="primary" disabled={!chosen} style={styles.confirm} onPress={skip}>
        Skip delivery
      </Button>
    </Sheet>
  );
}

export function YKManageOrderSkipDelivery({ preview }: { preview: YKPeriodPreviewRecord }) {
  const { targetOriginalPeriodDetail: loaded } = useModuleState('ykSSRdp', ['targetOriginalPeriodDetail']);
  // A week that is already skipped gets no button, unless its preview is empty. While the detail
  // hasn't loaded, the status is undefined and the button is shown.
  if (loaded?.status === 'SKIPPED' && preview.items.length > 0) return null;
  const askToSkip = () =>
    Navigation.modal(ActionSheet, {
      title: 'Are you sure you want to skip your delivery this week?',
      description: `You can unskip by ${getCutoffText(loaded?.cutoff_time, false)}.`,
      primaryText: 'Yes, continue',
      onPrimaryPress: () => Navigation.modal(SkipReasonModal, { cycle_id: preview.cycle_id }),
      secondaryText: 'No, nevermind',
    });
  return (
    <PageButton type="outlined" style={styles.skip} txtStyle={styles.skipText} onPress={askToSkip}>
      Skip delivery
    </PageButton>
  );
}

const styles = StyleSheet.create({
  confirm: { width: '100%', marginTop: scale(24) },
  skip: { borderColor: Color.Text.Warning },
  skipText: { color: Color.Text.Warning },
});
