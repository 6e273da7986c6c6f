/*
 * Holds the state and the inputs of a card form, shared by the page and the sheet for a new card
 * and, in part, by the page that edits a saved one. Each field gets its value from outside and
 * reports edits through `onChange`, after the helpers in cardForm have put number and expiry into
 * shape. CardFields ties the fields together: the card number decides the length of the CVC, and
 * finished fields pass the focus on through refs.
 */
import { type Ref, useRef, useState } from 'react';
import { View } from 'react-native';
import { InputV2, type InputV2Handle, SettingSwitch } from '@/component';
import { Color } from '@/shared/Color';
import { scale } from '@/shared/scale';
import {
  cardNumberValidator,
  changeCardNumber,
  changeDate,
  cvcValidator,
  expiryValidator,
  zipCodeValidator,
} from '../cardForm';
import { PaymentUtil } from '../PaymentUtil';
import type { CardFormRecord } from '../type';
import { formStyles } from './formStyles';

/**
 * Shown while typing, when the field is full; the validator's own messages are separate from it.
 */
const TOO_LONG_HINT = 'Enter a valid credit card number';

/** Leaves room for a pasted number of any card, before its kind is known. */
const FIRST_MAX_LENGTH = 23;

const emptyForm: CardFormRecord = {
  cardNumber: '',
  expirationDate: '',
  cvc: '',
  billingZipCode: '',
  isDefault: false,
};

/**
 * Takes just the fields that changed; the others keep their values.
 */
type ChangeForm = (fields: Partial<CardFormRecord>) => void;

/** What is typed lives in the form alone, and is gone when it closes. */
export function useCardForm(): [CardFormRecord, ChangeForm] {
  const [form, setForm] = useState(emptyForm);
  // Merges into the latest state, not the rendered one, so two changes made before the next render
  // both survive.
  return [form, (fields) => setForm((current) => ({ ...current, ...fields }))];
}

/**
 * The field keeps no copy of its value: if the parent ignores `onChange`, the old text stays.
 */
interface FieldProps<Value> {
  value: Value;
  onChange: (value: Value) => void;
}

function CardNumberField({ value, onChange }: FieldProps<string>) {
  // Switches the limit from the roomy first one to that of the card's kind. A 16-digit number
  // pasted with dashes has 19 characters, fits into 23, and is regrouped before the tighter limit
  // applies.
  const [wasChanged, setWasChanged] = useState(false);
  // Set by a key press while the text already fills `maxLength`, since such a press can't change
  // the text. Backspace, or a key pressed while there is room, clears it.
  const [hint, setHint] = useState('');
  const maxLength = wasChanged ? PaymentUtil.formatCard(value).maxLength : FIRST_MAX_LENGTH;

  return (
    <InputV2
      label="Card number"
      innerTestID="card input"
      keyboardType="numeric"
      maxLength={maxLength}
      value={value}
      validator={cardNumberValidator}
      tipText={hint}
      tipTextDefaultColor={Color.Text.Warning}
      style={formStyles.field}
      onChangeText={(typed) => {
        setWasChanged(true);
        // Passes the old text too, because `changeCardNumber` compares the digits to tell a
        // deleted blank from a new digit.
        onChange(changeCardNumber(value, typed));
      }}
      onKeyPress={({ nativeEvent: { key } }) =>
        setHint(key === 'Backspace' || value.length < maxLength ? '' : TOO_LONG_HINT)
      }
      onBlur={() => {
        // A number that is still invalid keeps its hint after the focus has gone.
        if (!cardNumberValidator(value)) setHint('');
      }}
    />
  );
}

export const ZipCodeField = ({ ref, value, onChange }: FieldProps<string> & { ref: Ref<InputV2Handle> }) => (
  <InputV2
    ref={ref}
    label="Billing zip code"
    innerTestID="zip code input"
    keyboardType="numeric"
    maxLength={5}
    value={value}
    validator={zipCodeValidator}
    style={formStyles.field}
    onChangeText={onChange}
  />
);

export const DefaultSwitch = ({ value, onChange }: FieldProps<boolean>) => (
  <SettingSwitch
    title="Set as default"
    innerTestID="make default button"
    cellHeight={scale(48)}
    switchValue={value}
    onChange={onChange}
  />
);

/**
 * `label` and `innerTestID` differ between the pages and go straight to the input; the other
 * settings are fixed in the field.
 */
interface ExpiryFieldProps extends FieldProps<string> {
  label: string;
  innerTestID: string;
  onComplete: () => void;
}

export const ExpiryField = ({ value, onChange, onComplete, ...texts }: ExpiryFieldProps) => (
  <InputV2
    {...texts}
    labelTransform="none"
    placeholder="MM/YY"
    keyboardType="numeric"
    maxLength={5}
    value={value}
    validator={expiryValidator}
    style={formStyles.field}
    onChangeText={(typed) => {
      // Cutting "12/3" down to "12/" makes the text shorter, so it stays as typed and counts as
      // incomplete. The slash can thus be deleted as well.
      const { text, isComplete } = changeDate(value, typed);
      onChange(text);
      // A text of full length that fails the expiry check keeps the focus here, so that the
      // customer can correct it.
      if (isComplete) onComplete();
    }}
  />
);

interface CardFieldsProps {
  form: CardFormRecord;
  expiryLabel: string;
  hasDefaultSwitch: boolean;
  onChange: ChangeForm;
}

/** The fields of a new card. The focus moves on as soon as the expiry or the CVC is complete. */
export function CardFields({ form, expiryLabel, hasDefaultSwitch, onChange }: CardFieldsProps) {
  const cvcField = useRef<InputV2Handle>(null);
  const zipCodeField = useRef<InputV2Handle>(null);
  // Follows the card number on each render. A CVC typed earlier isn't cleared when the number
  // changes; it is judged against the new length.
  const { cvcLength } = PaymentUtil.formatCard(form.cardNumber);

  return (
    <>
      <CardNumberField value={form.cardNumber} onChange={(cardNumber) => onChange({ cardNumber })} />
      <View style={formStyles.row}>
        <View style={formStyles.half}>
          <ExpiryField
            label={expiryLabel}
            innerTestID="expiration date input"
            value={form.expirationDate}
            onChange={(expirationDate) => onChange({ expirationDate })}
            onComplete={() => cvcField.current?.focus()}
          />
        </View>
        <View style={formStyles.half}>
          <InputV2
            ref={cvcField}
            label="CVC"
            labelTransform="none"
            innerTestID="cvc input"
            keyboardType="numeric"
            maxLength={cvcLength}
            value={form.cvc}
            validator={(cvc) => cvcValidator(cvc, cvcLength)}
            style={formStyles.field}
            onChangeText={(cvc) => {
              onChange({ cvc });
              // With a `cvcLength` of 3, the third digit moves the focus to the zip code.
              if (cvc.length >= cvcLength) zipCodeField.current?.focus();
            }}
          />
        </View>
      </View>
      <ZipCodeField
        ref={zipCodeField}
        value={form.billingZipCode}
        onChange={(billingZipCode) => onChange({ billingZipCode })}
      />
      {hasDefaultSwitch && (
        <DefaultSwitch value={form.isDefault} onChange={(isDefault) => onChange({ isDefault })} />
      )}
    </>
  );
}
