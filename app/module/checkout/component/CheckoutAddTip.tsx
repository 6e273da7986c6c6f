/*
 * Draws the tip section of the checkout page: a title, a help button where there is help to show,
 * the current tip, a row of options and a field for a custom amount. The chosen tip lives in the
 * checkout module's state, while useTipChoice holds just the typed text and whether the field is
 * open. A press on an option dispatches updateTip at once, but typed text waits until the keyboard
 * hides. No amount is calculated here: the tip on display is the one in the state.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { TooltipEvent } from '@/analytics/TooltipEvent';
import { testID, Text, TipInputView, TipModal, TooltipIcon } from '@/component';
import { useKeyboard } from '@/component/Keyboard/useKeyboard';
import { useScreenFocus } from '@/component/useScreenFocus';
import { dispatch, useModuleState } from '@/framework';
import { isIos } from '@/platform/os';
import { Navigation } from '@/service/Navigation';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { TipTypeV2View, TooltipName$Event } from '@/shared/vocabulary';
import { CheckoutUtil } from '../CheckoutUtil';
import { checkoutActions } from '../index';
import type { CheckoutState } from '../state';
import type { CheckoutDataRecord, TipChange, TipOptionRecord } from '../type';
import { sectionStyles } from './sectionStyles';

type Tip = Pick<CheckoutState, 'tip_type' | 'tip_type_value'>;

const { CUSTOM, NONE } = TipTypeV2View;

/**
 * Sent when the selected option is pressed again, which is how a customer takes a tip back.
 */
const noTip: Tip = { tip_type: null, tip_type_value: null };

/**
 * Compares both fields, since options may share a type and differ in value: 15 and 20 of one type
 * are two choices.
 */
const isSame = (a: Tip, b: Tip) => a.tip_type === b.tip_type && a.tip_type_value === b.tip_type_value;

function showTipHelp({ dining_option, formatted_brand_category }: CheckoutDataRecord): void {
  TooltipEvent.priceTooltipClicked({
    tooltipName: TooltipName$Event.TIP,
    brandCategory: formatted_brand_category ?? '',
    diningOption: dining_option,
  });
  Navigation.modal(TipModal, {
    title: CheckoutUtil.formatTipModalTitle(dining_option),
    description: CheckoutUtil.formatTipModalDesc(dining_option),
    style: styles.help,
    pageTestID: 'CHEF_TIP_HOPUP',
  });
}

/** A typed amount isn't sent key by key, but when the keyboard closes. */
function useTipChoice(selected: Tip) {
  // Starts empty even if the state already has a custom tip, so an empty text means that there is
  // nothing of this field's to send. It outlives the closing of the field.
  const [customText, setCustomText] = useState('');
  // 'open' means shown but untouched, 'edited' that something has been typed since. The keyboard
  // handler needs the difference when another screen is on top.
  const [input, setInput] = useState<'closed' | 'open' | 'edited'>('closed');
  const [autoFocus, setAutoFocus] = useState(false);
  const isOnTop = useScreenFocus();

  // A custom tip with text "4.50" goes out as tipAmount 4.5 and a null tipTypeValue. Every other
  // choice, and a custom one without text, goes out with its own tipTypeValue and a null
  // tipAmount. The text is ignored unless the type is CUSTOM.
  const send = (tip: Tip, text: string, extra?: Pick<TipChange, 'onBlur'>) => {
    const hasAmount = tip.tip_type === CUSTOM && text !== '';
    dispatch(
      checkoutActions.updateTip({
        tipType: tip.tip_type,
        tipTypeValue: hasAmount ? null : tip.tip_type_value,
        tipAmount: hasAmount ? Number(text) : null,
        ...extra,
      }),
    );
  };

  // Android has no keyboardWillHide event, so there the amount is sent once the keyboard is gone.
  useKeyboard(isIos ? 'keyboardWillHide' : 'keyboardDidHide', () => {
    if (!customText || input === 'closed') return;
    // The keyboard of a dialog above the page isn't this field's, but what was being typed when it opened must be sent.
    if (!isOnTop && input !== 'edited') return;
    send(selected, customText, { onBlur: true });
    // Also makes later keyboard events return early until the field is opened again.
    setInput('closed');
  });

  return {
    input,
    autoFocus,
    openInput: () => setInput('open'),
    choose: (option: TipOptionRecord) => {
      const tip = isSame(option, selected) ? noTip : option;
      // True only on the switch to a custom tip. That switch opens the field with focus, and any
      // other press closes it.
      const startsCustom = option.tip_type === CUSTOM && selected.tip_type !== CUSTOM;
      setInput(startsCustom ? 'open' : 'closed');
      setAutoFocus(startsCustom);
      // Dispatched before updateTip, so the new choice is applied after the clearing and not
      // undone by it.
      if (startsCustom) dispatch(checkoutActions.clearCustomTip());
      send(tip, customText);
    },
    type: (text: string) => {
      setCustomText(text);
      setInput('edited');
      // An emptied field is sent at once, with a null tipAmount, because the keyboard handler
      // returns early when there is no text.
      if (!text) send(selected, text);
    },
  };
}

/**
 * Types without an entry fall back to sharedWidth, whose flex shares out the rest of the row.
 */
const optionWidths: { readonly [Type in TipTypeV2View]?: ViewStyle } = {
  [CUSTOM]: { width: scale(70) },
  [NONE]: { width: scale(52) },
};

const TipOption = (props: { option: TipOptionRecord; isSelected: boolean; onPress: () => void }) => (
  <TouchableOpacity
    {...testID(`${(props.option.name ?? '').toLowerCase()} tip button`)}
    accessibilityRole="radio"
    aria-checked={props.isSelected}
    style={[
      styles.option,
      optionWidths[props.option.tip_type] ?? styles.sharedWidth,
      sectionStyles.option,
      props.isSelected && sectionStyles.selectedOption,
    ]}
    onPress={props.onPress}
  >
    <Text
      numberOfLines={1}
      style={props.isSelected ? FontStyle.ParagraphXSmallMed : FontStyle.ParagraphXSmall}
    >
      {props.option.name}
    </Text>
  </TouchableOpacity>
);

export function CheckoutAddTip({ checkoutData }: { checkoutData: CheckoutDataRecord }) {
  // Whatever is left besides `tip` is exactly the pair that isSame compares and useTipChoice
  // sends.
  const { tip, ...selected } = useModuleState('checkout', ['tip', 'tip_type', 'tip_type_value']);
  const { input, autoFocus, openInput, choose, type } = useTipChoice(selected);
  const { dining_option, tip_options } = checkoutData;
  // Lets a press on the amount reopen the field, and is needed along with `input` to show it. The
  // field starts from the tip in the state without its dollar sign, "$4.50" as "4.50".
  const isCustom = selected.tip_type === CUSTOM;

  return (
    <>
      <View style={sectionStyles.section}>
        <View style={[sectionStyles.row, styles.header]}>
          <View style={sectionStyles.row}>
            <Text style={sectionStyles.title}>{CheckoutUtil.formatTipTitle(dining_option)}</Text>
            {!!CheckoutUtil.formatTipModalTitle(dining_option) && (
              <TouchableOpacity
                accessibilityLabel="About tips"
                {...testID('tip_your_chef_button_on_checkout_page')}
                accessibilityRole="button"
                hitSlop={CommonStyles.hitSlop12}
                onPress={guarded(() => showTipHelp(checkoutData))}
              >
                <TooltipIcon type="help" />
              </TouchableOpacity>
            )}
          </View>
          <TouchableOpacity disabled={!isCustom} hitSlop={CommonStyles.hitSlop12} onPress={openInput}>
            <Text {...testID('tip_amount_on_checkout_page')} style={sectionStyles.text}>
              {tip}
            </Text>
          </TouchableOpacity>
        </View>
        <View style={sectionStyles.row}>
          {tip_options?.map((option) => (
            <TipOption
              key={`${option.tip_type} ${option.tip_type_value}`}
              option={option}
              isSelected={isSame(option, selected)}
              onPress={guarded(() => choose(option))}
            />
          ))}
        </View>
      </View>
      {isCustom && input !== 'closed' && (
        <>
          <View style={sectionStyles.divider} />
          <View style={sectionStyles.section}>
            <Text style={sectionStyles.title}>CUSTOM AMOUNT</Text>
            <TipInputView defaultValue={tip?.replace('$', '')} autoFocus={autoFocus} onChange={type} />
          </View>
        </>
      )}
      <View style={sectionStyles.divider} />
    </>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: scale(24) },
  option: { height: scale(40), alignItems: 'center', justifyContent: 'center' },
  sharedWidth: { flex: 1 },
  help: { paddingBottom: scale(48) },
});
