/*
 * Builds the input fields for names, e-mail, password and phone on top of the shared inputs. The
 * text fields go through `Field`, which sets the common look and moves the focus along a chain of
 * `next` refs. Each wrapper puts its defaults before the caller's props, so a page can replace
 * them. Values live with the caller; the fields report changes and keep little more than whether
 * the password is hidden.
 */
import { type RefObject, useRef, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { InputV2, type InputV2Handle, TelInput, type TelInputHandle } from '@/component';
import type { InputV2Props } from '@/component/InputV2/InputV2';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import type { TelInputProps } from '@/component/TelInput/TelInput';
import { useDeviceEvent } from '@/component/useDeviceEvent';
import shown from '@/resources/icons/ablesee.png';
import hidden from '@/resources/icons/unablesee.png';
import type { PhoneData } from '@/service/api/records/customer';
import { CommonStyles } from '@/shared/CommonStyles';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { ValidatorUtil } from '@/shared/ValidatorUtil';
import { checkAccountName, checkEmail, unsupportedPhoneEvent } from '../LoginUtil';
import type { PhoneFlow } from '../type';

interface FieldProps extends InputV2Props {
  /** The field that the return key moves on to. */
  next?: RefObject<InputV2Handle | null>;
}

/**
 * With a `next` field the input doesn't blur on submit, so the keyboard stays up while the focus
 * moves. Without one the return key reads "done" and closes it. The caller's props come last and
 * win over all these defaults.
 */
const Field = ({ next, ...props }: FieldProps) => (
  <InputV2
    returnKeyType={next ? 'next' : 'done'}
    blurOnSubmit={!next}
    inputAccessoryViewID={KeyboardToolbarID}
    style={styles.field}
    onSubmitEditing={() => next?.current?.focus()}
    {...props}
  />
);

interface NameFieldProps extends FieldProps {
  value: string;
  onChangeText: (name: string) => void;
}

/** Gives the name a capital when the customer leaves the field. */
export function NameField(props: NameFieldProps) {
  // An empty or unchanged name isn't reported, so merely leaving the field doesn't count as an
  // edit. A caller that passes its own `onBlur` replaces this step.
  const capitalize = () => {
    const name = FormatUtil.capitalize(props.value);
    if (name && name !== props.value) props.onChangeText(name);
  };
  return (
    <Field
      maxLength={30}
      autoCapitalize="sentences"
      validator={checkAccountName}
      onBlur={capitalize}
      {...props}
    />
  );
}

interface Names {
  first_name: string;
  last_name: string;
}

interface NameFieldsProps {
  names: Names;
  onChange: (names: Partial<Names>) => void;
  firstNameTestID: string;
  lastNameTestID: string;
  /** The field that follows the last name. */
  next: RefObject<InputV2Handle | null>;
}

/**
 * `onChange` gets just the name that changed, so the caller has to merge it into the other one.
 * The return key leads from the first name to the last name and then to `next`.
 */
export function NameFields({ names, onChange, firstNameTestID, lastNameTestID, next }: NameFieldsProps) {
  const lastName = useRef<InputV2Handle>(null);
  return (
    <>
      <NameField
        next={lastName}
        label="First name"
        autoComplete="given-name"
        innerTestID={firstNameTestID}
        value={names.first_name}
        onChangeText={(first_name) => onChange({ first_name })}
      />
      <NameField
        next={next}
        ref={lastName}
        label="Last name"
        autoComplete="family-name"
        innerTestID={lastNameTestID}
        value={names.last_name}
        onChangeText={(last_name) => onChange({ last_name })}
      />
    </>
  );
}

export const EmailField = (props: FieldProps) => (
  <Field
    type="email"
    label="Email"
    keyboardType="email-address"
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="email"
    validator={checkEmail}
    {...props}
  />
);

/**
 * Both limits are allowed lengths: 8 and 25 characters pass the comparisons below, 7 and 26 don't.
 */
const [SHORTEST_PASSWORD, LONGEST_PASSWORD] = [8, 25];

interface PasswordFieldProps extends FieldProps {
  value: string;
  /** Shows the rule also while the password is still too short. */
  explainsRule?: boolean;
}

/**
 * With `explainsRule`, the rule shows from the empty field up to 7 characters, disappears from 8
 * to 25, and returns in red at 26. Without it, the rule shows from 26 on. This tip is separate
 * from `validator`, which checks the text by itself.
 */
export function PasswordField({ explainsRule = false, ...props }: PasswordFieldProps) {
  const [isHidden, setIsHidden] = useState(true);
  const isTooLong = props.value.length > LONGEST_PASSWORD;
  const showsRule = isTooLong || (explainsRule && props.value.length < SHORTEST_PASSWORD);

  return (
    <Field
      label="Password"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="new-password"
      secureTextEntry={isHidden}
      validator={(text) => ValidatorUtil.checkPassword(text)}
      colorInputText={isTooLong ? CommonStyles.color.red : CommonStyles.color.black}
      tipText={showsRule ? PromptConfig.SHOW_PASSWORD_TEXT_VALID : ''}
      tipTextDefaultColor={isTooLong ? CommonStyles.color.redAccent : undefined}
      suffix={
        <TouchableOpacity
          accessibilityLabel={isHidden ? 'Show password' : 'Hide password'}
          accessibilityRole="button"
          hitSlop={CommonStyles.hitSlop20}
          onPress={() => setIsHidden(!isHidden)}
        >
          <Image source={isHidden ? hidden : shown} style={styles.eye} />
        </TouchableOpacity>
      }
      {...props}
    />
  );
}

/**
 * `onChange` is left out of the inherited props because here it takes one `PhoneData` instead of
 * two arguments.
 */
interface PhoneFieldProps extends Omit<TelInputProps, 'onChange' | 'ref'> {
  ref?: RefObject<TelInputHandle | null>;
  flow: PhoneFlow;
  onChange: (phoneData: PhoneData) => void;
}

/** Shows the error itself when the backend rejects a number of its flow as unsupported. */
export function PhoneField({ ref, flow, onChange, ...props }: PhoneFieldProps) {
  // The field needs a ref of its own for the error message when the caller passes none. The hook
  // runs in both cases, as hooks must be called in the same order on each render.
  const ownRef = useRef<TelInputHandle>(null);
  const field = ref ?? ownRef;
  // `sendCodeErrors` emits this event with the flow of the failed request, so the flow given here
  // has to be the same for the message to appear.
  useDeviceEvent(unsupportedPhoneEvent(flow), () =>
    field.current?.setErrorMessage(PromptConfig.PHONE_NUMBER_IS_UNSUPPORTED),
  );
  // A caller may replace the style, but `ref` and `onChange` come after the props so that the
  // error message and the joined phone data keep working.
  return (
    <TelInput
      style={styles.field}
      {...props}
      ref={field}
      onChange={(country_calling_code, phone) => onChange({ country_calling_code, phone })}
    />
  );
}

const styles = StyleSheet.create({
  // Leaves room for the field's error message.
  field: { marginBottom: scale(20) },
  eye: { width: scale(24), height: scale(24) },
});
