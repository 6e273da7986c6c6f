/*
 * Lets the customer choose a new tip for a past order. The chosen option and the typed text are
 * held here; the amount is derived from them on each render, falls back to the tip already on the
 * receipt, and drives the display, the disabled button and the submitted tip alike. Submitting
 * hands the whole new tip to updateTip, which works out the increase and the payment.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Button, testID, Text, TipInputView, TipModal } from '@/component';
import { type HopUpHooks, pressHopUpButton } from '@/component/HopUp/closing';
import { useKeyboardSpace } from '@/component/Keyboard/useKeyboardSpace';
import { dispatch } from '@/framework';
import type { SelfServiceTipOptionRecord } from '@/module/support/type';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { getTipTexts } from '@/shared/format/displayText';
import { FormatUtil } from '@/shared/FormatUtil';
import { scale } from '@/shared/scale';
import { TipOperateTypeView, TipTypeV2View, TolvikDiningOptionView } from '@/shared/vocabulary';
import { Chip } from '../../common/component/Chip';
import { orderDetailActions } from '../../index';
import type { OrderReceiptRecord } from '../type';

/**
 * Used by the receipt's footer and by the submit button, so both name the action alike. Any value
 * other than CHANGE reads as adding.
 */
export const tipActionOf = ({ tip_operate_type }: OrderReceiptRecord): string =>
  tip_operate_type === TipOperateTypeView.CHANGE ? 'Change tip' : 'Add tip';

export function TipSheet({ order, onDismiss }: HopUpHooks & { order: OrderReceiptRecord }) {
  // Holds the option object itself, and a chip counts as selected by identity. Undefined until the
  // first choice.
  const [option, setOption] = useState<SelfServiceTipOptionRecord>();
  // Kept when another option is chosen, so the custom field comes back with the earlier text.
  const [customText, setCustomText] = useState('');
  const keyboardSpace = useKeyboardSpace();
  // An order without a dining option gets the texts for a delivery.
  const tipTexts = getTipTexts(order.dining_option ?? TolvikDiningOptionView.DELIVERY);
  const isCustom = option?.tip_type === TipTypeV2View.CUSTOM;
  const presentTip = FormatUtil.formatPriceToNumber(order.price_summary?.tip);
  // Number('') would be 0 and would look like a chosen tip of nothing, so an empty field becomes
  // undefined instead.
  const customAmount = customText ? Number(customText) : undefined;
  // With 3.00 on the receipt and Custom chosen, an empty field gives 3.00 and the button stays
  // disabled; typing 4.50 gives 4.5 and enables it. A typed 0 is kept, because ?? replaces only
  // null and undefined.
  const amount = (isCustom ? customAmount : option?.amount) ?? presentTip;

  const submit = () => {
    // Narrows the type for the lines below; without a choice the amount equals the present tip and
    // the button is disabled anyway.
    if (!option) return;
    // tip_amount is the full new tip, not the difference from the present one.
    const tip = { tip_amount: amount, tip_type_v2: option.tip_type, tip_type_value: option.tip_type_value };
    dismissKeyboard();
    pressHopUpButton(() => dispatch(orderDetailActions.updateTip(tip)));
  };

  return (
    <TipModal
      showBorderTopRadius
      pageTestID="TIP_HOPUP"
      title={tipTexts.modalTitle || tipTexts.title}
      description={tipTexts.description}
      onDismiss={onDismiss}
    >
      <View style={styles.content}>
        <Text {...testID('amount_on_tip_hopup')} style={styles.amount}>
          ${amount.toFixed(2)}
        </Text>
        <View role="radiogroup" style={styles.options}>
          {order.tip_options?.map((one) => (
            <Chip
              key={one.name}
              role="radio"
              title={one.name}
              isSelected={one === option}
              style={styles.option}
              onPress={() => setOption(one)}
            />
          ))}
        </View>
        {isCustom && <TipInputView autoFocus defaultValue={customText} onChange={setCustomText} />}
        <Button
          type="primary"
          innerTestID="submit_on_tip_hopup"
          disabled={amount === presentTip}
          style={styles.submit}
          onPress={submit}
        >
          {tipActionOf(order)}
        </Button>
      </View>
      <Animated.View style={{ height: keyboardSpace }} />
    </TipModal>
  );
}

const styles = StyleSheet.create({
  content: {
    gap: scale(20),
    paddingTop: scale(20),
    paddingBottom: scale(34),
    paddingHorizontal: CommonStyles.padding,
  },
  amount: { ...FontStyle.HeadingMedium, textAlign: 'center' },
  options: { flexDirection: 'row', gap: scale(8) },
  option: { flex: 1, paddingHorizontal: 0 },
  submit: { width: '100%' },
});
