/*
 * Collects the details of a gift and dispatches them, together with the chosen design, for the
 * backend's check. The fields are controlled by state in the form, and the validators run twice:
 * in each field for its message, and here to decide whether the button is enabled. The module's
 * answer comes back through sendDateInvalid, which marks the date field. Entries survive a change
 * of design, except for an amount position the new design doesn't have.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, DatePicker, type DatePickerHandle, InputV2, type InputV2Handle } from '@/component';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import { dispatch, useModuleState } from '@/framework';
import { dismissKeyboard } from '@/platform/native/keyboard';
import { scale } from '@/shared/scale';
import { GiftCardAmountType } from '@/shared/vocabulary';
import { giftCardActions } from '../../actions';
import { giftCardStyles as common } from '../../common/styles';
import type { GiftCardPurchaseParams, GiftCardRequest } from '../../type';
import { checkCustomAmount, checkDate, checkEmail, checkRequired, SEND_DATE_TOO_LATE } from '../validators';
import { GiftAmountView } from './GiftAmountView';

/**
 * An index, so the second amount is preselected.
 */
const DEFAULT_POSITION = 1;
const nameField = { maxLength: 50, showNumberLimit: true, showErrorTextHideLimit: true } as const;

const checkRecipient = (name: string) => checkRequired(name, 'Recipient Name');
const checkSender = (name: string) => checkRequired(name, 'Sender Name');

/** Marks the date field when the backend rejects its date; an error from before the form opened doesn't count. */
function useDateField() {
  const { sendDateInvalid } = useModuleState('giftCard', ['sendDateInvalid']);
  const field = useRef<DatePickerHandle>(null);
  // Starts with the value found on mounting, so a leftover true is not taken for a new rejection.
  const wasInvalid = useRef(sendDateInvalid);
  // The error is shown only on a step from false to true. The module supplies that step by
  // clearing the flag before each check.
  useEffect(() => {
    if (sendDateInvalid && !wasInvalid.current) field.current?.error(SEND_DATE_TOO_LATE);
    wasInvalid.current = sendDateInvalid;
  }, [sendDateInvalid]);
  return field;
}

export function GiftCardForm(design: Omit<GiftCardPurchaseParams, 'request'>) {
  // A design without amounts gives an empty list; the amount is then 0 and the button stays
  // disabled.
  const options = design.cardData.amount_options ?? [];
  const [position, setPosition] = useState(DEFAULT_POSITION);
  // Setting state during rendering makes React render again at once, before the children see the
  // invalid position. With position 4 chosen, a switch to a design with three options goes back to
  // 1. The second condition prevents an endless loop when the design has no option at position 1
  // either.
  if (!options[position] && position !== DEFAULT_POSITION) setPosition(DEFAULT_POSITION);
  const [customAmount, setCustomAmount] = useState('');
  const [recipient, setRecipient] = useState('');
  const [email, setEmail] = useState('');
  const [message, setMessage] = useState('');
  const [sender, setSender] = useState('');
  const [sendDate, setSendDate] = useState(() => new Date());
  const recipientField = useRef<InputV2Handle>(null);
  const emailField = useRef<InputV2Handle>(null);
  const messageField = useRef<InputV2Handle>(null);
  const dateField = useDateField();

  // The last option is the custom one, as in GiftAmountView. With four options that is position 3,
  // and a design with just two would start on it.
  const isCustom = position === options.length - 1;
  // An empty custom text becomes 0, which the button's check for an amount rejects.
  const amount = isCustom ? Number(customAmount) : (options[position]?.amount ?? 0);
  // Recomputed on each render from the current values. The custom amount is checked only while its
  // option is chosen, so bad text left behind there doesn't block a fixed amount. The message is
  // optional and has no entry.
  const errors = [
    isCustom && checkCustomAmount(customAmount),
    checkRecipient(recipient),
    checkEmail(email),
    checkSender(sender),
    checkDate(sendDate),
  ];

  const submit = () => {
    dismissKeyboard();
    // A message of nothing but spaces becomes null, and the checkout page then leaves out its row.
    // The type tells the backend whether the amount was typed or picked.
    const request: GiftCardRequest = {
      amount,
      amount_option_type: isCustom ? GiftCardAmountType.CUSTOM : GiftCardAmountType.FIXED,
      recipient_name: recipient,
      recipient_email: email,
      gift_card_message: message.trim() || null,
      sender_name: sender,
      send_date: sendDate,
      gift_card_product_id: design.cardData.id,
    };
    // The design travels along with the request because the module hands the same params on to the
    // checkout page, which needs the image and the index.
    dispatch(giftCardActions.checkGiftCard({ request, ...design }));
  };

  // The keyboard's submit key leads from the custom amount to the recipient, the email and then
  // the message. The chain ends there, since the message field is multiline.
  return (
    <View style={[common.inset, styles.form]}>
      <GiftAmountView
        options={options}
        position={position}
        customAmount={customAmount}
        onChoose={setPosition}
        onChangeCustomAmount={setCustomAmount}
        onSubmit={() => recipientField.current?.focus()}
      />
      <InputV2
        {...nameField}
        ref={recipientField}
        innerTestID="gift_recipient_name"
        inputAccessoryViewID={KeyboardToolbarID}
        label="Recipient name"
        value={recipient}
        validator={checkRecipient}
        onChangeText={setRecipient}
        onSubmitEditing={() => emailField.current?.focus()}
      />
      <InputV2
        ref={emailField}
        innerTestID="gift_recipient_email"
        inputAccessoryViewID={KeyboardToolbarID}
        label="Recipient Email"
        type="email"
        keyboardType="email-address"
        autoCorrect={false}
        autoCapitalize="none"
        maxLength={250}
        style={styles.email}
        value={email}
        validator={checkEmail}
        onChangeText={setEmail}
        onSubmitEditing={() => messageField.current?.focus()}
      />
      <InputV2
        ref={messageField}
        multiline
        showNumberLimit
        innerTestID="gift_message"
        inputAccessoryViewID={KeyboardToolbarID}
        label="Gift Message"
        maxLength={150}
        borderLineStyle={styles.message}
        value={message}
        onChangeText={setMessage}
      />
      <InputV2
        {...nameField}
        innerTestID="gift_sender_name"
        inputAccessoryViewID={KeyboardToolbarID}
        label="Sender Name"
        value={sender}
        validator={checkSender}
        onChangeText={setSender}
      />
      <DatePicker
        ref={dateField}
        label="Send date"
        value={sendDate}
        validator={checkDate}
        onChangeDate={setSendDate}
      />
      <Button
        type="primary"
        disabled={!amount || errors.some(Boolean)}
        style={styles.button}
        onPress={submit}
      >
        CONTINUE TO CHECKOUT
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingTop: scale(24), paddingBottom: scale(48) },
  // As much room as the counters under the other fields take.
  email: { marginBottom: scale(24) },
  message: { maxHeight: scale(100) },
  button: { alignSelf: 'center', marginTop: scale(16) },
});
