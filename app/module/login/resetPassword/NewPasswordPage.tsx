/*
 * Shows the last step of a password reset for both ways of getting a code, by e-mail and by text.
 * `method` picks the titles, test IDs and block page from a table, while the caller supplies the
 * two requests as callbacks. The passwords live in the blockable form and the code in
 * `useCodeEntry`, so an edit of the code has to be reported to both. Only a full code, an
 * acceptable password and an identical repetition enable the reset.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Button, type InputV2Handle } from '@/component';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { ValidatorUtil } from '@/shared/ValidatorUtil';
import { CodeField } from '../component/CodeField';
import { PasswordField } from '../component/fields';
import { LoginPage } from '../component/LoginPage';
import { restartSmsReader, useBlockableForm, useCodeEntry, useSendLock } from '../hooks';
import { LoginEvent } from '../LoginEvent';
import { CODE_LENGTH } from '../LoginUtil';
import { BlockAuthenticationAttemptsPage, type LoginMethod } from '../type';

/**
 * The keys must be the values of `LoginMethod`, and `satisfies` makes a method without an entry a
 * type error. Each `id` also ends up in the test IDs, as in
 * `code_input_on_reset_email_verify_code_page`, and in capitals as that of the page.
 */
const pages = {
  Email: {
    id: 'reset_email_verify_code_page',
    title: 'Check your email',
    blockPage: BlockAuthenticationAttemptsPage.CheckEmail,
    isByText: false,
  },
  Phone: {
    id: 'reset_phone_verify_code_page',
    title: 'Enter your code',
    blockPage: BlockAuthenticationAttemptsPage.ResetPhoneConfirmVerify,
    isByText: true,
  },
} as const satisfies Record<LoginMethod, object>;

interface NewPasswordPageProps {
  /** How the code was sent. */
  method: LoginMethod;
  description: string;
  /**
   * Given by a caller that controls the focus itself. The page for texts goes without it and
   * relies on `autoFocus`.
   */
  codeField?: RefObject<TextInput | null>;
  /**
   * The callers spread these fields into their requests, so the names have to stay as the requests
   * need them.
   */
  onReset: (fields: { verification_code: string; new_password: string }) => void;
  onResend: () => void;
}

/** Takes the reset code and, twice, the new password. */
export function NewPasswordPage({ method, description, codeField, onReset, onResend }: NewPasswordPageProps) {
  const { id, title, blockPage, isByText } = pages[method];
  const { form, change, isBlocked } = useBlockableForm(blockPage, { password: '', repeated: '' });
  const { code, setCode, enter } = useCodeEntry({ readsSms: isByText });
  const { isLocked, lock } = useSendLock();
  const repeatedField = useRef<InputV2Handle>(null);
  // Reported when the page opens and again if the method changes, not at each key pressed.
  useEffect(() => LoginEvent.resetCodeEntryViewed(method), [method]);

  const { password, repeated } = form;
  // The passwords are compared exactly: 'Harbor-2026' and 'harbor-2026' differ in one capital and
  // keep the button disabled. While the second field is empty its validator stays silent, so the
  // customer isn't told of a difference before typing anything there.
  const isComplete =
    code.length === CODE_LENGTH && !ValidatorUtil.checkPassword(password) && repeated === password;

  // The button is locked before the new request goes out. For texts the reader is then started
  // anew, with `setCode` to receive the code; an e-mail needs no reader.
  const resend = () => {
    LoginEvent.resendResetCodeClicked(method);
    lock();
    onResend();
    if (isByText) restartSmsReader(setCode);
  };

  return (
    <LoginPage
      pageTestID={id.toUpperCase()}
      title={title}
      description={description}
      isBlocked={isBlocked}
      footer={
        <>
          <Button
            type="primary"
            disabled={isBlocked || !isComplete}
            onPress={() => onReset({ verification_code: code, new_password: password })}
          >
            RESET PASSWORD
          </Button>
          <Button type="plain" disabled={isBlocked || isLocked} onPress={resend}>
            RESEND CODE
          </Button>
        </>
      }
    >
      <CodeField
        ref={codeField}
        autoFocus={isByText}
        code={code}
        innerTestID={`code_input_on_${id}`}
        onChangeText={(text) => {
          // The code isn't part of the form, so the empty change leaves both passwords alone and
          // merely tells the form that the customer has edited something.
          change({});
          enter(text);
        }}
      />
      <View style={styles.passwords}>
        <PasswordField
          next={repeatedField}
          label="New Password"
          innerTestID={`new_password_on_${id}`}
          value={password}
          onChangeText={(text) => change({ password: text })}
        />
        <PasswordField
          ref={repeatedField}
          label="Re-enter New Password"
          innerTestID={`confirm_password_on_${id}`}
          value={repeated}
          validator={(text) => (text && text !== password ? PromptConfig.SHOW_PASSWORD_DIFFERENT : undefined)}
          onChangeText={(text) => change({ repeated: text })}
        />
      </View>
    </LoginPage>
  );
}

const styles = StyleSheet.create({ passwords: { marginTop: scale(32) } });
