/*
 * Asks for a promo code in a sheet and shows why a code was turned down. The typed text and the
 * latest rejection are its state. APPLY passes the text to onSubmit, whose callback either leaves
 * the sheet as it is or stores a rejection and focuses the field again. A stored rejection colours
 * the field's line, puts a text below it and keeps APPLY disabled until the text is edited.
 * Success changes nothing here, because closing the sheet is left to the sender.
 */
import { use, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Button, InputV2, type InputV2Handle, testID, Text, X16 } from '@/component';
import { CloseButton } from '@/component/HopUp/CloseButton';
import { sheetStyles } from '@/component/HopUp/sheetStyles';
import { ClearButton } from '@/component/InputV2/ClearButton';
import { useKeyboardSpace } from '@/component/Keyboard/useKeyboardSpace';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { PromotionDescriptionRecord } from '@/service/api/records/price';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { guarded } from '@/shared/PreventDoublePress';
import { scale } from '@/shared/scale';
import { PromotionEligibilityView } from '@/shared/vocabulary';
import type { ApplyPromotionResponse } from '../../type';
import { isApplicable, PromoUtil } from '../PromoUtil';

const NOT_ELIGIBLE = 'This code cannot be applied to this order';
const INVALID = 'This code is invalid or has already been used';
/**
 * Compared with the trimmed length, so 'AB  ' counts as 2 and keeps APPLY disabled, while 'ABCD'
 * counts as 4 and enables it.
 */
const SHORTEST_CODE = 4;

const { ORDER_NOT_ELIGIBLE, CUSTOMER_NOT_ELIGIBLE } = PromotionEligibilityView;

/** Sends the code and calls back with the backend's verdict. It closes the dialog when the code applies. */
export type ApplyCode = (code: string, onResponse: (response: ApplyPromotionResponse) => void) => void;

interface AddPromoModalProps {
  onSubmit: ApplyCode;
  onDismiss?: () => void;
}

/**
 * What is shown under the field. When terms is null, the sentence ends without the link.
 */
interface Rejection {
  text: string;
  terms: PromotionDescriptionRecord | null;
}

/**
 * Only the two eligibility verdicts can bring the promotion's terms along. Every other verdict
 * that gets here, a missing one included, falls through to INVALID with no link. An absent
 * description becomes null, so the text then stands alone.
 */
const rejectionOf = ({
  promotion_eligibility: verdict,
  promotion_description,
}: ApplyPromotionResponse): Rejection =>
  verdict === ORDER_NOT_ELIGIBLE || verdict === CUSTOMER_NOT_ELIGIBLE
    ? { text: NOT_ELIGIBLE, terms: promotion_description ?? null }
    : { text: INVALID, terms: null };

/**
 * The link is a Text nested in a Text, which keeps it in the flow of the sentence, so both wrap
 * together as one paragraph.
 */
const RejectionText = ({ text, terms }: Rejection) => (
  <Text role="alert" style={[styles.error, styles.errorLine]}>
    {text}
    {terms && (
      <>
        {' See '}
        <Text
          role="link"
          style={[styles.error, styles.link]}
          onPress={guarded(() => PromoUtil.addPromoError(terms))}
        >
          promo terms.
        </Text>
      </>
    )}
  </Text>
);

export function AddPromoModal({ onSubmit, onDismiss }: AddPromoModalProps) {
  // Needed because apply dismisses the keyboard: focusing through this handle puts the customer
  // back in the field after a rejection.
  const field = useRef<InputV2Handle>(null);
  const [code, setCode] = useState('');
  const [rejection, setRejection] = useState<Rejection | null>(null);
  const keyboardSpace = useKeyboardSpace();
  // The context is null outside a provider, and the inset then counts as 0. The inset is added
  // after scaling, as it is already in screen units: with a bottom inset of 34 the padding is
  // scale(16) + 34.
  const paddingBottom = scale(16) + (use(SafeAreaInsetsContext)?.bottom ?? 0);

  // Typing and the clear button both go through here, so an edit also drops the earlier rejection.
  // Without that, APPLY would stay disabled after a correction.
  const changeCode = (text: string) => {
    setCode(text);
    setRejection(null);
  };
  const apply = () => {
    dismissKeyboard();
    onSubmit(code, (response) => {
      // Returns before any state changes, so an accepted code stays on show until the sender
      // closes the sheet.
      if (isApplicable(response)) return;
      setRejection(rejectionOf(response));
      field.current?.focus();
    });
  };

  return (
    <View {...testID('ADD_PROMO_HOPUP')} style={[sheetStyles.sheet, styles.sheet, { paddingBottom }]}>
      <Text role="heading" style={CommonStyles.heading3}>
        Add a promo
      </Text>
      <InputV2
        ref={field}
        innerTestID="enter_your_code_on_add_promo_hopup"
        placeholder="Enter your code"
        maxLength={35}
        autoCorrect={false}
        value={code}
        style={styles.field}
        borderLineStyle={rejection && styles.errorBorder}
        suffix={
          code !== '' && (
            <ClearButton
              icon={<X16 isCycle />}
              innerTestID="clear_on_add_promo_hopup"
              onPress={() => changeCode('')}
            />
          )
        }
        onChangeText={changeCode}
      />
      {rejection && <RejectionText {...rejection} />}
      <Button
        type="primary"
        innerTestID="apply_button_on_add_promo_hopup"
        disabled={rejection !== null || code.trim().length < SHORTEST_CODE}
        style={styles.apply}
        onPress={apply}
      >
        APPLY
      </Button>
      <Animated.View style={{ height: keyboardSpace }} />
      <CloseButton
        icon={<X16 />}
        innerTestID="close_button_on_add_promo_hopup"
        hitSlop={CommonStyles.hitSlop12}
        style={[sheetStyles.close, styles.close]}
        onPress={() => onDismiss?.()}
      />
    </View>
  );
}

/**
 * error is shared by the sentence and the link inside it, while errorLine holds the margin that
 * only the outer text needs.
 */
const styles = StyleSheet.create({
  sheet: { paddingTop: scale(58), paddingHorizontal: CommonStyles.padding },
  close: { top: scale(19) },
  field: { marginTop: scale(20) },
  errorBorder: { borderColor: Color.Border.InteractiveCritical },
  error: { ...FontStyle.ParagraphXSmall, color: Color.Text.Warning },
  errorLine: { marginTop: scale(8) },
  link: { textDecorationLine: 'underline' },
  apply: { width: '100%', marginTop: scale(30) },
});
