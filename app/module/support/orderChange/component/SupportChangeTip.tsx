/*
 * Lets the customer choose a tip from the offered options or type a custom one, and dispatches it
 * as a tip summary. The outer component waits until the order and the tip options are both in the
 * support state, and only then mounts the part that holds the choice. That part keeps the chosen
 * option, the typed text and the displayed amount separately, because the display catches up with
 * the typing only when the keyboard closes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID, Text, TipInputView } from '@/component';
import { isGenerousTip, showGenerousTipSheet } from '@/component/HopUp/sheets';
import { useKeyboard } from '@/component/Keyboard/useKeyboard';
import { useScreenFocus } from '@/component/useScreenFocus';
import { dispatch, useModuleState } from '@/framework';
import { useIsKeyboardShown } from '@/module/login';
import { Chip } from '@/module/order';
import { isIos } from '@/platform/os';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { ignoreSecondTap } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TipTypeV2View } from '@/shared/vocabulary';
import { PageBody, PageButton } from '../../common/component/PageBody';
import { supportStyles } from '../../common/component/styles';
import { supportActions } from '../../index';
import { SupportEvent } from '../../SupportEvent';
import type { ActiveOrderDataRecord, SelfServiceTipOptionRecord } from '../../type';
import { changeStep, switchOf } from '../change';
import { ChangeScreen } from './ChangeScreen';

const { CUSTOM, NONE } = TipTypeV2View;

/**
 * The chips for these two types keep a fixed width, and the remaining ones share the rest of the
 * row.
 */
const fixedWidths: { readonly [Type in TipTypeV2View]?: number } = { [CUSTOM]: scale(69), [NONE]: scale(58) };

function TipAmount({
  order,
  tipOptions,
}: {
  order: ActiveOrderDataRecord;
  tipOptions: SelfServiceTipOptionRecord[];
}) {
  // Keeps the options from the first render. The choice is compared by object identity, so a fresh
  // array from the state would leave no chip selected.
  const [options] = useState(tipOptions);
  // The second option is preselected; with fewer than two options nothing is chosen at first.
  const [chosen, setChosen] = useState(options[1]);
  const [customText, setCustomText] = useState('');
  // Follows the typed amount when the keyboard closes, not before.
  const [shownAmount, setShownAmount] = useState(chosen?.amount);
  const isKeyboardShown = useIsKeyboardShown();
  const isOnTop = useScreenFocus();
  // Empty or unreadable text counts as 0, so "4.5" gives 4.5 and "." gives 0.
  const customAmount = Number(customText) || 0;
  // For a custom option the amount comes from the text field and not from the option; without an
  // option it is undefined.
  const amountOf = (option?: SelfServiceTipOptionRecord) =>
    option?.tip_type === CUSTOM ? customAmount : option?.amount;

  useKeyboard(isIos ? 'keyboardWillHide' : 'keyboardDidHide', () => {
    // The keyboard may also close for another option or for a page on top of this one; neither may
    // change the amount or raise the sheet.
    if (chosen?.tip_type !== CUSTOM || !isOnTop) return;
    setShownAmount(customAmount);
    if (isGenerousTip(customAmount, FormatUtil.formatPriceToNumber(order.subtotal)))
      showGenerousTipSheet(`$${customAmount}`);
  });

  const toggle = (option: SelfServiceTipOptionRecord) => {
    // Tapping the chosen chip clears the choice, which a plain radio group wouldn't do.
    const next = option === chosen ? undefined : option;
    setChosen(next);
    // Takes `next`, because `chosen` still holds the old option during this call.
    setShownAmount(amountOf(next));
    // It would take the choice off again.
    ignoreSecondTap();
  };
  const update = () => {
    // With nothing chosen all three fields are null. A custom choice without text sends an amount
    // of 0, which `??` leaves alone. The amount is taken from the text, not from the displayed
    // figure.
    const tipSummary = {
      tip_amount: amountOf(chosen) ?? null,
      tip_type_value: chosen?.tip_type_value ?? null,
      tip_type_v2: chosen?.tip_type ?? null,
    };
    SupportEvent.activeOrderProgressed(changeStep(order, 'ENTER_TIP_AMOUNT', switchOf(order)));
    dispatch(supportActions.updateTip({ tipSummary }));
  };

  return (
    <PageBody
      hasFields
      heading="Enter tip amount"
      footer={!isKeyboardShown && <PageButton onPress={update}>Update</PageButton>}
    >
      <View style={[supportStyles.row, supportStyles.section]}>
        <Text style={[supportStyles.eyebrow, supportStyles.grow]}>TIP AMOUNT</Text>
        <Text {...testID('tip_amount_text')} style={FontStyle.ParagraphSmallMed}>
          {typeof shownAmount === 'number' ? `$${shownAmount.toFixed(2)}` : ' '}
        </Text>
      </View>
      <View role="radiogroup" style={styles.options}>
        {options.map((option) => {
          const width = fixedWidths[option.tip_type];
          return (
            <Chip
              key={option.name}
              role="radio"
              title={option.name}
              isSelected={option === chosen}
              style={[styles.option, width ? { width } : supportStyles.grow]}
              onPress={() => toggle(option)}
            />
          );
        })}
      </View>
      {chosen?.tip_type === CUSTOM && (
        <>
          <Text style={styles.custom}>Custom amount</Text>
          <TipInputView
            autoFocus
            placeholder="Enter custom tip"
            defaultValue={customText}
            onChange={setCustomText}
          />
        </>
      )}
    </PageBody>
  );
}

export function SupportChangeTip() {
  const { activeOrderData: order, tipResponse } = useModuleState('support', [
    'activeOrderData',
    'tipResponse',
  ]);
  // The initial choice is made at mount, so the options have to be there before `TipAmount` is
  // rendered.
  return (
    <ChangeScreen name="ENTER_TIP_AMOUNT">
      {order && tipResponse?.tip_options && <TipAmount order={order} tipOptions={tipResponse.tip_options} />}
    </ChangeScreen>
  );
}

const styles = StyleSheet.create({
  options: { flexDirection: 'row', gap: scale(8), marginTop: scale(16) },
  option: { paddingHorizontal: 0 },
  custom: { ...FontStyle.ParagraphXSmallMed, marginTop: scale(24), marginBottom: scale(6) },
});
