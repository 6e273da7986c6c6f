/*
 * Collects a written note, and for wrong customizations the affected options, for one unit of an
 * order item. Finishing a unit completes its issue and either opens the step for the next unit or,
 * after the last one, requests a preview of the remake or refund. Progress travels in the route
 * parameters: the units still to do, and the issues gathered so far. Note and picked options are
 * local to the screen until then.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CheckboxIcon, InputV2, Text } from '@/component';
import { dispatch } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { ItemIssueReasonCodeView } from '@/shared/vocabulary';
import { Row } from '../../common/component/Row';
import { supportStyles } from '../../common/component/styles';
import { SelfServiceScreenNames } from '../../constants';
import { supportActions } from '../../index';
import type { ItemIssueRecord, OrderOptionValueRecord, SelfServiceEventAttributes } from '../../type';
import { itemsDetail, pickOptionValue, reasonsOf } from '../report';
import { type StepProps, UnitStep } from './UnitStep';

interface OptionValuesProps {
  values: readonly OrderOptionValueRecord[];
  picked: readonly OrderOptionValueRecord[];
  /**
   * Portions is left out for the row of the value as a whole and given for the row of a certain
   * portion count.
   */
  onPress: (value: OrderOptionValueRecord, portions?: number) => void;
}

function OptionValues({ values, picked, onPress }: OptionValuesProps) {
  const row = (title: string, value: OrderOptionValueRecord, portions?: number) => {
    // The whole-value row is checked by any picked entry with its id; a portion row also needs the
    // same quantity. With a picked quantity of 2, the whole-value row and '2 Portion' are checked,
    // while '1 Portion' is not.
    const isChecked = picked.some(
      ({ option_value_id, quantity }) =>
        option_value_id === value.option_value_id && (!portions || quantity === portions),
    );
    // The title serves as key because all rows of one value share its id. Within a value of
    // quantity 2 the titles differ: the name with '2x', '1 Portion' and '2 Portion'.
    return (
      <Row
        key={title}
        isLast
        title={title}
        isChecked={isChecked}
        start={<CheckboxIcon selected={isChecked} />}
        style={[styles.option, !!portions && styles.portion]}
        onPress={() => onPress(value, portions)}
      />
    );
  };
  return (
    <>
      <Text style={[supportStyles.detail, supportStyles.section]}>Select all that apply</Text>
      {values.map((value) => (
        <Fragment key={value.option_value_id}>
          {row(`${value.quantity > 1 ? `${value.quantity}x ` : ''}${value.option_value_name}`, value)}
          {value.quantity > 1 &&
            Array.from({ length: value.quantity }, (_, index) =>
              row(`${index + 1} Portion`, value, index + 1),
            )}
        </Fragment>
      ))}
    </>
  );
}

/**
 * Runs once all units are done, so the item details and sub-issues cover the whole report. The
 * three fields follow the spread and replace fields of the same name; the reason descriptions are
 * joined into one text with commas.
 */
function requestOffer({ params, data }: StepProps, itemIssues: ItemIssueRecord[]): void {
  const eventAttributes = {
    ...params.eventAttributes,
    Self_Service_Screen_Names: SelfServiceScreenNames.SELECT_RESOLUTIONS,
    Issue_Items_Detail: itemsDetail(itemIssues, data.self_service_order),
    Self_Service_Sub_Issues: reasonsOf(itemIssues, data.item_issue_reasons)
      .map(({ reason_description }) => reason_description)
      .join(', '),
  };
  dispatch(
    supportActions.getRemakeOrRefundPreview({
      routeParams: { itemIssues, eventAttributes },
      removeUnavailableItem: false,
      showLoading: true,
    }),
  );
}

/** Asks for a note on one unit, and for the options that were wrong. */
export function ItemIssueFeedback({ issue, ...step }: StepProps & { issue: ItemIssueRecord }) {
  const { params, data, item } = step;
  const [note, setNote] = useState('');
  const [picked, setPicked] = useState<OrderOptionValueRecord[]>([]);
  const reasons = reasonsOf([issue], data.item_issue_reasons);
  // Only this reason code brings up the option list, and picking from it is not required to go on.
  const asksForOptions = issue.item_issue_reason_codes.includes(
    ItemIssueReasonCodeView.INCORRECT_CUSTOMIZATION,
  );

  const goNext = (eventAttributes: SelfServiceEventAttributes) => {
    // Works on a copy, so the issue received as a prop keeps its earlier state. With nothing
    // picked, option_values is null and not an empty list.
    const completed = {
      ...issue,
      issue_notes: note.trim(),
      option_values: picked.length > 0 ? picked : null,
    };
    // Relies on the last gathered issue being the unfinished one for this unit, and puts the
    // completed version in its place: [A, B] becomes [A, completed B]. Without a list, the result
    // holds just the completed issue.
    const itemIssues = [...(params.itemIssues ?? []).slice(0, -1), completed];
    // The first entry is the unit now being described. Three units leave two and lead to another
    // step; a single one leaves none and leads to the offer. Both slices make new arrays, so this
    // screen's own parameters are intact if the customer comes back.
    const orderItems = params.orderItems.slice(1);
    dismissKeyboard();
    if (orderItems.length > 0) {
      Navigation.push('OrderItemIssue', {
        ...params,
        type: 'selection',
        orderItems,
        itemIssues,
        eventAttributes,
      });
    } else {
      requestOffer(step, itemIssues);
    }
  };

  // A note of spaces alone does not count as complete, in line with the trimming done on saving.
  // The helper text appears as placeholder only for a single reason, since several reasons could
  // each bring their own.
  return (
    <UnitStep {...step} issue={issue} isComplete={!!note.trim()} onNext={goNext}>
      <View style={[supportStyles.row, supportStyles.section, styles.reasons]}>
        <Text style={[FontStyle.ParagraphSmall, supportStyles.grow]}>
          {reasons.map(({ reason_description }) => reason_description).join('\n')}
        </Text>
        <TouchableOpacity
          accessibilityRole="link"
          hitSlop={CommonStyles.hitSlop20}
          onPress={guarded(Navigation.goBack)}
        >
          <Text style={supportStyles.link}>Edit</Text>
        </TouchableOpacity>
      </View>
      <Text role="heading" style={styles.heading}>
        Provide more details
      </Text>
      <InputV2
        multiline
        showNumberLimit
        label="Required"
        maxLength={500}
        placeholder={(reasons.length === 1 && reasons[0]?.user_note_helper_text) || ''}
        value={note}
        innerTestID="issue_notes_input"
        onChangeText={setNote}
      />
      {asksForOptions && (
        <OptionValues
          values={item.option_values ?? []}
          picked={picked}
          onPress={(value, portions) => setPicked(pickOptionValue(picked, value, portions))}
        />
      )}
    </UnitStep>
  );
}

const styles = StyleSheet.create({
  reasons: { padding: scale(14), borderRadius: scale(6), backgroundColor: Color.Surface.Subdued },
  heading: { ...FontStyle.HeadingSmall, marginTop: scale(32), marginBottom: scale(16) },
  option: { minHeight: scale(44), paddingVertical: scale(8) },
  portion: { marginLeft: scale(32) },
});
