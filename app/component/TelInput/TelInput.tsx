/*
 * Joins a country picker and a number field into one input that reports a calling code and bare
 * national digits. Typed text is reduced to digits, regrouped for the chosen country and put back
 * into the field, while the owner gets the digits alone. A default number and a newly picked
 * country take the same path, so state and report change together. Errors are split: the number
 * field carries the error style and the country field the message.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Maybe } from '@/shared/format/Maybe';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { bottomMargin } from '../InputV2/Field';
import { InputV2, type InputV2Handle } from '../InputV2/InputV2';
import { KeyboardToolbarID } from '../Keyboard/IOSKeyboardToolbar';
import { findCountry } from './countries';
import { CountryField } from './CountryField';
import { formatDigits, typedDigits } from './phoneDigits';
import { useDefaultPhone, type PhoneData } from './useDefaultPhone';

export interface TelInputHandle {
  /** The number's field. */
  readonly inputRef: InputV2Handle | null;
  /** Shows an error in place of the standard one, until the number turns valid or invalid. */
  setErrorMessage(text: string): void;
}

export interface TelInputProps {
  ref?: Ref<TelInputHandle>;
  /** The initial number. Later changes apply until the user types. */
  defaultPhoneData?: Maybe<PhoneData>;
  /** Gets the calling code, such as "+1", and the national digits. */
  onChange: (callingCode: string, nationalNumber: string) => void;
  innerTestID?: string;
  style?: StyleProp<ViewStyle>;
}

// Gives the number field its error style without a text. The message is shown by the country field, below both.
const invalidNumber = '  ';
/**
 * Must differ from invalidNumber: one space marks an error set by the owner, two spaces one found
 * by the validator. onErrorTextChange tells them apart by this.
 */
const blankError = ' ';

/** A phone number with its country. */
export function TelInput({ ref, defaultPhoneData, onChange, innerTestID, style }: TelInputProps) {
  const row = useRef<View>(null);
  const inputRef = useRef<InputV2Handle>(null);
  // Set by showNumber, whoever calls it, so filling in a default also ends the filling in of later
  // ones. A ref is enough, since nothing drawn depends on it.
  const isTouched = useRef(false);
  const [country, setCountry] = useState(() => findCountry('US'));
  const [numberText, setNumberText] = useState('');
  const [errorText, setErrorText] = useState('');

  // Shows the grouped number and reports the plain one: 2133734253 appears as (213) 373-4253 for
  // the US, but onChange gets 2133734253.
  const showNumber = (digits: string, chosen = country) => {
    isTouched.current = true;
    setNumberText(formatDigits(digits, chosen));
    onChange(chosen.callingCode, digits);
  };
  // Passes the new country on explicitly, because the country variable keeps its old value until
  // the next render. Without digits, as after a pick from the list, the number is emptied, and the
  // owner hears of the new code and the empty number in one call.
  const changePhoneType = (countyCode: string, digits = '') => {
    const chosen = findCountry(countyCode);
    setCountry(chosen);
    showNumber(digits, chosen);
  };
  useDefaultPhone(defaultPhoneData, isTouched, changePhoneType);

  // Has no dependency list, so the handle is rebuilt after each render and carries the number
  // field's current handle.
  useImperativeHandle(ref, () => ({
    inputRef: inputRef.current,
    // The text goes to the country field's message, and the number field gets only the blank error
    // for its style. The blank is ignored in onErrorTextChange, so it can't overwrite the text set
    // here.
    setErrorMessage: (text) => {
      setErrorText(text);
      inputRef.current?.error(blankError);
    },
  }));

  // The field holds only the national part, so the calling code is put in front before the check.
  // An empty result means valid.
  const validate = (text: string) =>
    PhoneUtil.validatePhoneNumber(country.callingCode + text, country.countyCode) ? '' : invalidNumber;

  // Moves the bottom margin from the row to both fields. The row's own margin is set to 0 after
  // the caller's style, or the space would count twice.
  const fieldMargin = { marginBottom: bottomMargin(style) };
  return (
    <View ref={row} style={[styles.row, style, styles.withoutMargin]}>
      <CountryField
        row={row}
        country={country}
        errorText={errorText}
        style={fieldMargin}
        changePhoneType={changePhoneType}
      />
      <InputV2
        ref={inputRef}
        innerTestID={innerTestID}
        style={[styles.number, fieldMargin]}
        label=" "
        placeholder="Phone number"
        keyboardType="numeric"
        autoComplete="tel-national"
        returnKeyType="done"
        inputAccessoryViewID={KeyboardToolbarID}
        value={numberText}
        validator={validate}
        onChangeText={(text) => showNumber(typedDigits(text, numberText))}
        onErrorTextChange={(error) => {
          // An empty error clears the message, and the validator's two spaces, being a non-empty
          // string, select the standard prompt.
          if (error !== blankError) setErrorText(error && PromptConfig.SHOW_PHONE_TEXT_VALID);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scale(12), width: '100%' },
  withoutMargin: { marginBottom: 0 },
  number: { flex: 1, width: 'auto' },
});
