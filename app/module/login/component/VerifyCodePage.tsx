/*
 * Draws a page with a code field and a button for a new code, and leaves the requests to the
 * `sendCode` and `confirmCode` it is given. `useCodeEntry` holds the code, typed or read from a
 * message, and passes each complete one to `confirmCode`. Resending is held back by two things:
 * the 10-second lock, which also runs when the page opens, and the block after too many attempts.
 */
import { Image, StyleSheet, TouchableOpacity, View, type StyleProp, type ViewStyle } from 'react-native';
import { testID, Text } from '@/component';
import sent from '@/resources/icons/selected_16X16.png';
import { Color } from '@/shared/Color';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { scale } from '@/shared/scale';
import { restartSmsReader, useAttemptsBlock, useCodeEntry, useSendLock } from '../hooks';
import type { BlockAuthenticationAttemptsPage, VerifyCodeParams } from '../type';
import { CodeField } from './CodeField';
import { loginFontStyles } from './loginFontStyles';
import { LoginPage, type LoginPageProps } from './LoginPage';

interface VerifyCodePageProps
  extends Omit<VerifyCodeParams, 'isWaitList'>, Pick<LoginPageProps, 'pageTestID' | 'screenProps' | 'title'> {
  /**
   * Block events that name another page are ignored.
   */
  blockPage: BlockAuthenticationAttemptsPage;
  codeTestID: string;
  resendTestID: string;
  boxStyle?: StyleProp<ViewStyle>;
}

/** Asks for the code that verifies a phone, with "Resend code" at its foot. */
export function VerifyCodePage(props: VerifyCodePageProps) {
  // What isn't picked out here goes on to `LoginPage` unchanged.
  const { phoneData, sendCode, confirmCode, blockPage, codeTestID, resendTestID, boxStyle, ...page } = props;
  const { isBlocked, endBlock } = useAttemptsBlock(blockPage);
  const { code, setCode, enter } = useCodeEntry({ onComplete: confirmCode });
  const { isLocked, hasSent, lock } = useSendLock();
  const phone = PhoneUtil.formatPhone(phoneData);
  const canResend = !isLocked && !isBlocked;

  // The reader gets `setCode` itself, so a code from the new message replaces what was typed and
  // is submitted when complete. `lock` starts a new 10-second wait and makes `hasSent` true, which
  // keeps the note on the page from then on.
  const resend = () => {
    sendCode(phoneData);
    restartSmsReader(setCode);
    lock();
  };

  return (
    <LoginPage
      {...page}
      description={`Enter the 6-digit code sent to\n${phone}`}
      isBlocked={isBlocked}
      gap={40}
      isSticky
      footer={
        <TouchableOpacity
          {...testID(resendTestID)}
          accessibilityRole="button"
          disabled={!canResend}
          style={styles.resend}
          onPress={resend}
        >
          <Text style={[loginFontStyles.resendCode, !canResend && styles.disabled]}>Resend code</Text>
        </TouchableOpacity>
      }
    >
      <CodeField
        code={code}
        boxStyle={boxStyle}
        innerTestID={codeTestID}
        onChangeText={(text) => {
          // Typing is what lifts the block, and with it the button is enabled again unless the
          // lock still runs.
          endBlock();
          enter(text);
        }}
      />
      {hasSent && (
        <View role="status" style={styles.note}>
          <Image source={sent} style={styles.check} />
          <Text style={styles.noteText}>New code sent to {phone}</Text>
        </View>
      )}
    </LoginPage>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: scale(8), marginTop: scale(20) },
  check: { width: scale(16), height: scale(16) },
  noteText: { ...loginFontStyles.description, flexShrink: 1 },
  resend: { alignSelf: 'center', padding: scale(12) },
  disabled: { color: Color.Text.Disabled },
});
