import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardScrollView, Screen, testID, Text } from '@/component';
import sent from '@/resources/icons/selected_16X16.png';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { PhoneUtil } from '@/shared/PhoneUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { useAttemptsBlock, useCodeEntry, useResendLock } from '../hooks';
import { LoginEvent } from '../LoginEvent';
import { BlockAuthenticationAttemptsPage } from '../type';
import { CodeField } from './CodeField';
import { loginFontStyles } from './loginFontStyles';

function ResendButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <TouchableOpacity
      {...testID('resend_code_button_on_register_verify_code_page')}
      role="button"
      disabled={disabled}
      style={[styles.resend, { marginBottom: Math.max(bottom, scale(12)) }]}
      onPress={onPress}
    >
      <Text style={[loginFontStyles.resendCode, disabled && styles.disabled]}>Resend code</Text>
    </TouchableOpacity>
  );
}

const SentNote = ({ phone }: { phone: string }) => (
  <View role="status" style={styles.note}>
    <Image source={sent} style={styles.check} />
    <Text style={styles.noteText}>New code sent to {phone}</Text>
  </View>
);

/** Asks for the code that was sent to a phone. The route params say how to check it and how to resend it. */
export function ConfirmVerifyCode({ route: { params } }: StackScreenProps<RouteParams, 'ConfirmVerifyCode'>) {
  const { phoneData, sendCode, confirmCode, isWaitList = false } = params;
  const { isBlocked, endBlock } = useAttemptsBlock(BlockAuthenticationAttemptsPage.ConfirmVerifyCode);
  const { code, enter, awaitNewCode } = useCodeEntry(confirmCode);
  const { isLocked, hasResent, lock } = useResendLock();
  const phone = PhoneUtil.formatPhone(phoneData);

  const reportView = useEffectEvent(() =>
    isWaitList ? LoginEvent.waitListPhoneVerificationViewed() : LoginEvent.phoneVerificationViewed(),
  );
  useEffect(() => reportView(), []);

  const resend = () => {
    sendCode(phoneData);
    awaitNewCode();
    lock();
  };

  return (
    <Screen pageTestID="REGISTER_VERIFY_CODE_PAGE">
      <KeyboardScrollView
        isSticky
        footerComponent={<ResendButton disabled={isLocked || isBlocked} onPress={resend} />}
      >
        <View style={styles.texts}>
          <Text role="heading" style={loginFontStyles.title}>
            Verify your {isWaitList ? 'phone number' : 'account'}
          </Text>
          {isBlocked ? (
            <Text role="alert" style={[styles.description, styles.block]}>
              {PromptConfig.TOO_MANY_ATTEMPTS}
            </Text>
          ) : (
            <Text style={styles.description}>
              Enter the 6-digit code sent to{'\n'}
              {phone}
            </Text>
          )}
        </View>
        <CodeField
          code={code}
          boxStyle={isWaitList && styles.plainBox}
          innerTestID="code_input_on_register_verify_code_page"
          onChangeText={(text) => {
            endBlock();
            enter(text);
          }}
        />
        {hasResent && <SentNote phone={phone} />}
      </KeyboardScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  texts: { paddingTop: scale(12), paddingHorizontal: CommonStyles.padding, marginBottom: scale(40) },
  description: { ...loginFontStyles.description, marginTop: scale(12) },
  block: { color: Color.Text.Warning },
  plainBox: { borderWidth: 0, backgroundColor: Color.Background.Subdued },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    marginTop: scale(20),
    marginHorizontal: CommonStyles.padding,
  },
  check: { width: scale(16), height: scale(16) },
  noteText: { ...loginFontStyles.description, flexShrink: 1 },
  resend: { alignSelf: 'center', padding: scale(12) },
  disabled: { color: Color.Text.Disabled },
});
