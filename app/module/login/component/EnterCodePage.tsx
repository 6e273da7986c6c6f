/*
 * Shows the entry of a texted code and hands each complete one to onCode. Typed text goes from
 * CodeField through enter into the code held by useCodeEntry, which comes back to the boxes as a
 * prop; ResendPhoneCode can write to the same code through setCode. While attempts are blocked,
 * LoginPage shows an error in place of the description, and the resend control goes with it.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { Text } from '@/component';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { PhoneData } from '@/service/api/records/customer';
import { Color } from '@/shared/Color';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { useAttemptsBlock, useCodeEntry } from '../hooks';
import { BlockAuthenticationAttemptsPage } from '../type';
import { CodeField } from './CodeField';
import { loginFontStyles } from './loginFontStyles';
import { LoginPage } from './LoginPage';
import { ResendPhoneCode } from './ResendPhoneCode';

interface EnterCodePageProps {
  phoneData: PhoneData;
  /** The code confirms a new number in the profile, not a login. */
  isFromUpdatePage?: boolean;
  /** Called with each complete code. */
  onCode: (code: string) => void;
  footer?: ReactNode;
}

const { LoginByPhoneCode, UpdatePhone } = BlockAuthenticationAttemptsPage;

/** The code page of a login and of a phone change. */
export function EnterCodePage({ phoneData, isFromUpdatePage, onCode, footer }: EnterCodePageProps) {
  // The key depends on the use: UpdatePhone for a number change, LoginByPhoneCode otherwise, also
  // when the flag is left out.
  const { isBlocked, endBlock } = useAttemptsBlock(isFromUpdatePage ? UpdatePhone : LoginByPhoneCode);
  const { code, setCode, enter } = useCodeEntry({
    onComplete: (complete) => {
      dismissKeyboard();
      onCode(complete);
    },
  });
  const input = useRef<TextInput>(null);
  // Runs whenever the page gains focus, so the field is focused again on the way back from another
  // page, which autoFocus on mount wouldn't do. Without useCallback the effect would run again
  // after each render.
  useFocusEffect(useCallback(() => input.current?.focus(), []));

  return (
    <LoginPage
      pageTestID="VERIFY_CODE_PAGE"
      title="Enter your code"
      description={
        <>
          <Text style={loginFontStyles.description}>
            We’ve texted a code to {PhoneUtil.formatPhone(phoneData)}.{'\n'}
            Please enter the code below to log in.
          </Text>
          <ResendPhoneCode phoneData={phoneData} setMessage={setCode} isFromUpdatePage={isFromUpdatePage} />
        </>
      }
      isBlocked={isBlocked}
      blockStyle={loginFontStyles.strongBlock}
      gap={40}
      isSticky
      footer={footer}
    >
      <CodeField
        ref={input}
        code={code}
        boxStyle={styles.box}
        innerTestID="code_input"
        onChangeText={(text) => {
          // An edit lifts the block before the text is taken, which brings back the description
          // and the resend control.
          endBlock();
          enter(text);
        }}
      />
    </LoginPage>
  );
}

const styles = StyleSheet.create({ box: { backgroundColor: Color.Background.Subdued } });
