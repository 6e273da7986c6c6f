/*
 * Asks which reasons apply to one unit of a reported line and turns the ticked codes into a
 * preliminary issue. The issue is derived from local state on each render and given to UnitStep,
 * which frames the page and reports it in the events. "Next" pushes the same route again with type
 * 'text' and this issue last in the list, which is where OrderItemIssue looks for it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Check16, Text } from '@/component';
import { Navigation } from '@/service/Navigation';
import { FontStyle } from '@/shared/FontStyle';
import { scale } from '@/shared/scale';
import { ItemIssueReasonCodeView } from '@/shared/vocabulary';
import { Row } from '../../common/component/Row';
import type { SelfServiceEventAttributes } from '../../type';
import { toggled } from '../report';
import { type StepProps, UnitStep } from './UnitStep';

/** Asks for the reasons of one unit. */
export function ItemIssueSelection(step: StepProps) {
  const { params, data, item } = step;
  const [codes, setCodes] = useState<ItemIssueReasonCodeView[]>([]);
  const issue = {
    order_item_id: item.order_item_id,
    item_issue_reason_codes: codes,
    issue_notes: '',
    option_values: null,
  };
  // The customization reason makes sense only for a line with option values, so a missing, null or
  // empty list hides it.
  const offered = data.item_issue_reasons.filter(
    ({ reason_code }) =>
      reason_code !== ItemIssueReasonCodeView.INCORRECT_CUSTOMIZATION || !!item.option_values?.length,
  );
  // The list is copied, not extended in place: after going back, a second "Next" starts again from
  // this page's own params and doesn't add the unit twice.
  const goNext = (eventAttributes: SelfServiceEventAttributes) =>
    Navigation.push('OrderItemIssue', {
      ...params,
      type: 'text',
      eventAttributes,
      itemIssues: [...(params.itemIssues ?? []), issue],
    });

  return (
    <UnitStep {...step} issue={issue} isComplete={codes.length > 0} onNext={goNext}>
      <Text role="heading" style={styles.heading}>
        What went wrong?
      </Text>
      {offered.map(({ reason_code: code, reason_description }) => (
        <Row
          key={code}
          title={reason_description}
          isChecked={codes.includes(code)}
          end={codes.includes(code) && <Check16 />}
          onPress={() => setCodes((before) => toggled(before, code))}
        />
      ))}
    </UnitStep>
  );
}

const styles = StyleSheet.create({
  heading: { ...FontStyle.HeadingSmall, marginTop: scale(32), marginBottom: scale(12) },
});
