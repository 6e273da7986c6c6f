import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Button,
  InputV2,
  type InputV2Handle,
  KeyboardScrollView,
  Screen,
  type TelInputHandle,
  Text,
} from '@/component';
import { KeyboardToolbarID } from '@/component/Keyboard/IOSKeyboardToolbar';
import { dispatch } from '@/framework';
import { checkAccountName, checkEmail, LegalConsent, PhoneField } from '@/module/login';
import { dismissKeyboard } from '@/platform/native/keyboard';
import type { RouteParams } from '@/service/navigation/RouteParams';
import { UserService } from '@/service/UserService';
import { Color } from '@/shared/Color';
import { CommonStyles } from '@/shared/CommonStyles';
import { FontStyle } from '@/shared/FontStyle';
import { FormatUtil } from '@/shared/FormatUtil';
import { PromptConfig } from '@/shared/PromptConfig';
import { scale } from '@/shared/scale';
import { useWaitListForm } from '../hooks';
import { WaitListRegisterActions } from '../index';
import { WaitListRegisterEvent } from '../WaitListRegisterEvent';
import { waitListRegisterModule } from '../WaitListRegisterModule';

const textField = {
  returnKeyType: 'next',
  blurOnSubmit: false,
  inputAccessoryViewID: KeyboardToolbarID,
} as const;

const nameField = {
  ...textField,
  maxLength: 30,
  autoCapitalize: 'sentences',
  validator: checkAccountName,
} as const;

/** Defaults for the request fields that the form doesn't fill. */
const notYetGiven = {
  code: '',
  allow_push_notification: false,
  address_alias_name: null,
  city_value_from_neighborhood: null,
};

function WaitListForm({ route: { params } }: StackScreenProps<RouteParams, 'JoinWaitList'>) {
  const request = params?.request;
  const { form, change, isBlocked, canJoin } = useWaitListForm();
  const lastName = useRef<InputV2Handle>(null);
  const email = useRef<InputV2Handle>(null);
  const phone = useRef<TelInputHandle>(null);
  const { bottom } = useSafeAreaInsets();

  const reportView = useEffectEvent(() => {
    if (!UserService.isLogin) WaitListRegisterEvent.signUpViewed(request);
  });
  useEffect(() => reportView(), []);

  const join = () => {
    dismissKeyboard();
    if (!request) return;
    dispatch(WaitListRegisterActions.checkExistence({ ...form, ...notYetGiven }));
    WaitListRegisterEvent.signUpSubmitted(request);
  };

  const footer = (
    <View style={[styles.footer, { paddingBottom: Math.max(bottom, scale(24)) }]}>
      <LegalConsent>By clicking join now, you agree to our</LegalConsent>
      <Button type="primary" disabled={!canJoin} innerTestID="wait list join btn" onPress={join}>
        JOIN NOW
      </Button>
    </View>
  );

  return (
    <Screen leftIconConfig={{ alwaysShow: true }} pageTestID="JOINWAITLIST_PAGE">
      <KeyboardScrollView footerComponent={footer}>
        <View style={styles.body}>
          <Text style={styles.eyebrow}>be the first to know</Text>
          <Text role="heading" style={styles.title}>
            Join the waitlist
          </Text>
          {isBlocked && (
            <Text role="alert" style={styles.block}>
              {PromptConfig.TOO_MANY_ATTEMPTS}
            </Text>
          )}
          <InputV2
            {...nameField}
            label="First Name"
            autoComplete="given-name"
            innerTestID="join waitlist first name input"
            style={[styles.field, styles.first]}
            value={form.first_name}
            onChangeText={(first_name) => change({ first_name })}
            onBlur={() => change({ first_name: FormatUtil.capitalize(form.first_name) ?? '' })}
            onSubmitEditing={() => lastName.current?.focus()}
          />
          <InputV2
            {...nameField}
            ref={lastName}
            label="Last Name"
            autoComplete="family-name"
            innerTestID="join waitlist last name input"
            style={styles.field}
            value={form.last_name}
            onChangeText={(last_name) => change({ last_name })}
            onBlur={() => change({ last_name: FormatUtil.capitalize(form.last_name) ?? '' })}
            onSubmitEditing={() => email.current?.focus()}
          />
          <InputV2
            {...textField}
            ref={email}
            label="Email"
            maxLength={50}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="email"
            keyboardType="email-address"
            innerTestID="join waitlist email input"
            style={styles.field}
            value={form.email}
            validator={checkEmail}
            onChangeText={(text) => change({ email: text })}
            onSubmitEditing={() => phone.current?.inputRef?.focus()}
          />
          <PhoneField
            flow="_JOIN_WAIT_LIST"
            ref={phone}
            innerTestID="join waitlist phone number input"
            style={styles.field}
            onChange={change}
          />
        </View>
      </KeyboardScrollView>
    </Screen>
  );
}

/** The form with which somebody whose address isn't served yet joins the wait list. */
export const JoinWaitList = waitListRegisterModule.attachLifecycle(WaitListForm);

const styles = StyleSheet.create({
  body: { paddingTop: scale(12), paddingHorizontal: CommonStyles.padding },
  eyebrow: { ...FontStyle.EyebrowSmall, color: Color.Text.Subtle, textTransform: 'uppercase' },
  title: { ...FontStyle.HeadingMedium, marginTop: scale(8) },
  block: { ...FontStyle.ParagraphSmallMed, marginTop: scale(12), color: Color.Text.Warning },
  first: { marginTop: scale(28) },
  // Leaves room for the field's error message.
  field: { marginBottom: scale(28) },
  footer: { gap: scale(20), paddingTop: scale(12), paddingHorizontal: CommonStyles.padding },
});
