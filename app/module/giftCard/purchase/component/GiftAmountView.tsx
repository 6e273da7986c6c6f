/*
 * Lets the customer pick one of the fixed amounts or type their own. It keeps no state: the form
 * owns the position and the typed text and gets changes through the callbacks. The last option
 * stands for the custom amount, and the input is mounted only while that option is chosen.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { InputV2, testID, Text } from '@/component';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import { Color } from '@/shared/Color';
import { FontStyle } from '@/shared/FontStyle';
import { PriceUtil } from '@/shared/PriceUtil';
import { scale } from '@/shared/scale';
import type { GiftCardAmountOption } from '../../type';
import { checkCustomAmount } from '../validators';

interface GiftAmountViewProps {
  /**
   * The display names serve as React keys, so they have to differ within one design.
   */
  options: readonly GiftCardAmountOption[];
  position: number;
  /**
   * Kept as text, not as a number, so that the input can show an unfinished amount.
   */
  customAmount: string;
  onChoose: (position: number) => void;
  onChangeCustomAmount: (text: string) => void;
  onSubmit: () => void;
}

export function GiftAmountView({ options, position, customAmount, ...props }: GiftAmountViewProps) {
  // With five options this is 4. With none it is -1, which matches no position the form uses, so
  // no input appears. GiftCardForm applies the same rule, and the two must change together.
  const customPosition = options.length - 1;
  // The input takes the focus as it mounts, that is, when the custom box is picked. Choosing a
  // fixed amount removes it, but the text survives in the form and is there again on return.
  return (
    <View style={styles.block}>
      <Text style={FontStyle.ParagraphSmallMed}>Gift amount*</Text>
      <View role="radiogroup" style={styles.boxes}>
        {options.map(({ display_name }, index) => (
          <Pressable
            key={display_name}
            {...testID(`gift_amount_${index}`)}
            role="radio"
            aria-checked={index === position}
            style={[
              styles.box,
              index === customPosition && styles.custom,
              index === position && styles.chosen,
            ]}
            onPress={() => props.onChoose(index)}
          >
            <Text style={FontStyle.ParagraphXSmallMed}>{display_name}</Text>
          </Pressable>
        ))}
      </View>
      {position === customPosition && (
        <InputV2
          autoFocus
          innerTestID="gift_custom_amount"
          inputAccessoryViewID={KeyboardToolbarID}
          accessibilityLabel="Gift amount"
          keyboardType="numeric"
          prefix={<Text style={FontStyle.ParagraphSmall}>$</Text>}
          value={customAmount}
          validator={checkCustomAmount}
          onChangeText={(text) => props.onChangeCustomAmount(PriceUtil.format(text))}
          onSubmitEditing={props.onSubmit}
        />
      )}
    </View>
  );
}

/**
 * In the box's style list `chosen` comes after `box`, so its border colour wins.
 */
const styles = StyleSheet.create({
  block: { gap: scale(12), marginBottom: scale(20) },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: scale(8) },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(70),
    height: scale(36),
    borderWidth: 1,
    borderRadius: scale(4),
    borderColor: Color.Border.Default,
  },
  custom: { width: scale(77) },
  chosen: { borderColor: Color.Border.InteractiveSelected, backgroundColor: Color.Surface.Selected },
});
