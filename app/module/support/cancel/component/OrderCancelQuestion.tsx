/*
 * Collects the reasons for canceling an order and turns them into the answer that a cancel action
 * carries. The reasons are copied once from the support state into local rows, which hold the
 * check marks; the free text is kept beside them, and typing also drives the check mark of OTHER.
 * From both, each render derives the codes, the detail and whether the button is enabled.
 * Submitting either dispatches the cancellation or first opens a sheet that offers to edit the
 * order.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ActionSheet, InputV2, Screen } from '@/component';
import { dispatch, getRootState } from '@/framework';
import { useIsKeyboardShown } from '@/module/login';
import { Resources } from '@/resources';
import { Navigation } from '@/service/Navigation';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import { CancelOrderReasonSurveyCodeView } from '@/shared/vocabulary';
import { PageBody, PageButton } from '../../common/component/PageBody';
import { Row } from '../../common/component/Row';
import { supportActions } from '../../index';
import type { CancelAnswer, CancelQuestion } from '../../type';

/**
 * Two codes get special treatment: the first diverts submitting to a sheet, the second is tied to
 * the text field.
 */
const { CHANGE_DINING_OPTION, OTHER } = CancelOrderReasonSurveyCodeView;

/** Who only wants the other dining option is first offered the switch. */
function submit(answer: CancelAnswer): void {
  // Shared by the direct path and the sheet's second button, so both send the same answer.
  const cancel = () => void dispatch(supportActions.cancelOrderFromQuestionPage(answer));
  // Inclusion is enough: with this code and OTHER both checked, the sheet still comes first.
  if (!answer.codes.includes(CHANGE_DINING_OPTION)) return cancel();
  Navigation.modalV2(ActionSheet, {
    title: 'You can change your pickup or delivery option in the support page',
    description: 'Would you like to make an update?',
    primaryText: 'Yes, update',
    // Takes only the order's id along; the checked reasons and the text are dropped and nothing is
    // canceled.
    onPrimaryPress: () => dispatch(supportActions.goToEditOrderPage(answer.orderId)),
    secondaryText: 'No, cancel anyways',
    onSecondaryPress: cancel,
  });
}

export function OrderCancelQuestion({ orderId, orderNumber, isSelfService }: CancelQuestion) {
  // The initializer runs on the first render only, so a later change of the list in the state
  // doesn't reset the customer's check marks.
  const [rows, setRows] = useState(() =>
    getRootState().app.support.cancelReasonsList.map((reason) => ({ ...reason, checked: false })),
  );
  const [text, setText] = useState('');
  const isKeyboardShown = useIsKeyboardShown();
  // Follows the order of the list, not the order in which the rows were pressed.
  const codes = rows.filter(({ checked }) => checked).map(({ survey_code }) => survey_code);
  // Blanks don't count: OTHER checked with "  " typed gives true, which disables the button and
  // marks the field as required.
  const lacksText = codes.includes(OTHER) && !text.trim();
  // Text left in the field after OTHER was unchecked isn't sent: detail is then null.
  const answer = { orderId, orderNumber, isSelfService, codes, detail: codes.includes(OTHER) ? text : null };

  // Builds on the previous rows, so two updates in a row don't overwrite each other; a code that
  // is not in the list changes nothing.
  const check = (code: CancelOrderReasonSurveyCodeView, checked: boolean) =>
    setRows((before) => before.map((row) => (row.survey_code === code ? { ...row, checked } : row)));
  // Typing "a" checks OTHER, and emptying the field or leaving only blanks unchecks it.
  const changeText = (typed: string) => {
    setText(typed);
    check(OTHER, !!typed.trim());
  };
  // False while the keyboard is up, in which case PageBody leaves out the whole footer.
  const footer = !isKeyboardShown && (
    <PageButton
      innerTestID="submit_button"
      disabled={codes.length === 0 || lacksText}
      onPress={() => submit(answer)}
    >
      SUBMIT
    </PageButton>
  );

  return (
    <Screen
      pageTestID="ORDER_CANCEL_QUESTION_PAGE"
      headerType="LIGHT"
      titleConfig={{ title: 'HELP US IMPROVE' }}
      leftIconConfig={{ iconType: 'close' }}
    >
      <PageBody hasFields heading="Tell us more about why you are canceling your order today" footer={footer}>
        <View style={styles.rows}>
          {rows.map(({ survey_code, description, checked }) => (
            <Row
              key={survey_code}
              isLast
              innerTestID={survey_code}
              title={description || 'Other'}
              isChecked={checked}
              start={<Image source={Resources.icons.checkbox[checked ? 'selected' : 'unselected']} />}
              style={styles.row}
              onPress={() => check(survey_code, !checked)}
            />
          ))}
        </View>
        <InputV2
          multiline
          showNumberLimit
          placeholder="Share details"
          maxLength={280}
          value={text}
          tipText={lacksText ? 'Required' : undefined}
          tipTextDefaultColor={Color.Text.Warning}
          borderLineStyle={lacksText && styles.wrong}
          innerTestID="other_reason_input"
          onChangeText={changeText}
        />
      </PageBody>
    </Screen>
  );
}

const styles = StyleSheet.create({
  rows: { marginVertical: scale(16) },
  row: { minHeight: scale(48) },
  wrong: { borderColor: Color.Border.InteractiveCritical },
});
